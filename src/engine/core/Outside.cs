namespace Lexiglade.Engine;

/// <summary>The run's door to the world: network, facts of program and device, clipboard and links.</summary>
public abstract class Outside
{
    public abstract bool IsReachable { get; }

    /// <summary>Every HTTP request of the program goes through this handler.</summary>
    public abstract HttpMessageHandler Http { get; }

    public abstract string Clipboard { get; set; }
    public abstract Facts Facts { get; }

    public Sockets Sockets { get; set; } = new();
    public IReadOnlyList<string> Arguments { get; set; } = [];

    /// <summary>The link with which the program was started, if any.</summary>
    public string? LaunchLink { get; set; }

    /// <summary>Opens an address in the player's browser or mail program; false when that could not be done.</summary>
    public abstract bool OpenLink(string address);
}
