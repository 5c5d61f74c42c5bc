namespace Lexiglade.Device;

/// <summary>Why a hosted service has refused or failed.</summary>
public enum HostedError
{
    /// <summary>There was no usable reply, or the server had an error. Another try may succeed.</summary>
    NoConnection,
    NotSignedIn,
    NotAllowed,
    NotFound,
    QuotaExceeded,
    Invalid,

    /// <summary>Other players kept changing the value of a transaction.</summary>
    Conflict,
}

/// <summary>Thrown when a hosted service refuses a request, or fails.</summary>
public sealed class HostedException(HostedError kind, string message) : Exception(message)
{
    public HostedError Kind => kind;

    /// <summary>Whether the server was connected, but sent nothing for too long.</summary>
    public bool TimedOut { get; init; }

    /// <summary>Whether the server has refused because there were too many requests.</summary>
    public bool IsThrottled { get; init; }

    /// <summary>Whether there was a reply that cannot be read.</summary>
    public bool IsGarbled { get; init; }
}
