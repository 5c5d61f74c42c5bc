namespace Lexiglade.Device;

/// <summary>The settings with which a script or a test changes the game service.</summary>
public sealed class GameServiceMode
{
    /// <summary>Sign-ins and reports fail.</summary>
    public bool Fails { get; set; }

    /// <summary>Runs with the same lobby can meet in a match.</summary>
    public Lobby Lobby { get; set; } = new();
}
