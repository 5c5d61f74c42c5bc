namespace Lexiglade.Device;

/// <summary>Why a hosted service did not do what it was asked.</summary>
public enum HostedError
{
    /// <summary>No reply, an unreadable one, or a server in trouble: another try may go well.</summary>
    NoConnection,
    NotSignedIn,
    NotAllowed,
    NotFound,
    QuotaExceeded,
    Invalid,

    /// <summary>Someone else kept changing the value of a transaction.</summary>
    Conflict,
}

/// <summary>A refusal of a hosted service.</summary>
public sealed class HostedException(HostedError kind, string message) : Exception(message)
{
    public HostedError Kind => kind;

    /// <summary>The connection stood, but the server said nothing for too long.</summary>
    public bool TimedOut { get; init; }

    /// <summary>The server has had too many requests from here.</summary>
    public bool IsThrottled { get; init; }

    /// <summary>A reply came, but cannot be read.</summary>
    public bool IsGarbled { get; init; }
}
