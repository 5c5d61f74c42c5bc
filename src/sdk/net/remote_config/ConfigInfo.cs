namespace Lexiglade.Net;

/// <summary>How the last fetch of the remote configuration went.</summary>
public sealed class ConfigInfo
{
    /// <summary>Null after an attempt that failed or was throttled.</summary>
    public IReadOnlyDictionary<string, string?>? Data { get; internal set; }

    /// <summary>When the last attempt that was sent or throttled ended, in UTC.</summary>
    public DateTime FetchTime { get; internal set; }

    public FetchFailureReason LastFetchFailureReason { get; internal set; }
    public LastFetchStatus LastFetchStatus { get; internal set; }

    /// <summary>No request is sent before this time, in UTC.</summary>
    public DateTime ThrottledEndTime { get; internal set; }

    public override string ToString() =>
        FormattableString.Invariant($"ConfigInfo[FetchTime:{FetchTime}-LastFetchFailureReason:{LastFetchFailureReason}") +
        FormattableString.Invariant($"-LastFetchStatus:{LastFetchStatus}-ThrottledEndTime:{ThrottledEndTime}]");
}

/// <summary>The status before the first fetch is Failure.</summary>
public enum LastFetchStatus { Failure, Pending, Success }

/// <summary>Invalid means that the fetch did not fail.</summary>
public enum FetchFailureReason { Invalid, Error, Throttled }
