namespace Lexiglade.Device;

/// <summary>What a script or a test sets about the game service.</summary>
public sealed class GameServiceMode
{
    /// <summary>Sign-ins and reports fail.</summary>
    public bool Fails { get; set; }

    /// <summary>Runs that are given the same one can meet in a match.</summary>
    public Lobby Lobby { get; set; } = new();
}
