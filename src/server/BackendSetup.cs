namespace Lexiglade.Server;

/// <summary>What a host chooses for its back end.</summary>
public sealed record BackendSetup
{
    /// <summary>Where the database and the settings lie. Without one, all is kept in memory.</summary>
    public string? Folder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>It lives inside one player's game, where everyone is a publisher.</summary>
    public bool IsHome { get; init; }

    /// <summary>How long a request is held at most while nothing happens.</summary>
    public TimeSpan Heartbeat { get; init; } = TimeSpan.FromSeconds(25);

    /// <summary>Of PBKDF2, for the passwords that players choose.</summary>
    public int PasswordRounds { get; init; } = 600_000;

    /// <summary>Told of a file that is damaged or cannot be written.</summary>
    public Action<string> Warn { get; init; } = Console.Error.WriteLine;

    /// <summary>Told of an error that ended a call with the status 500.</summary>
    public Action<Exception> Fault { get; init; } = Console.Error.WriteLine;
}
