namespace Lexiglade.Server;

/// <summary>The options that a host sets for its back end.</summary>
public sealed record BackendSetup
{
    /// <summary>The folder for the database and the settings. If null, everything stays in memory.</summary>
    public string? Folder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Whether this back end runs inside one player's game. Every hosted user is a publisher there.</summary>
    public bool IsHome { get; init; }

    /// <summary>The longest time that a request is held while nothing happens.</summary>
    public TimeSpan Heartbeat { get; init; } = TimeSpan.FromSeconds(25);

    /// <summary>The number of PBKDF2 rounds, for the passwords that players choose.</summary>
    public int PasswordRounds { get; init; } = 600_000;

    /// <summary>Called with a warning, for example about a file that is damaged or cannot be written.</summary>
    public Action<string> Warn { get; init; } = Console.Error.WriteLine;

    /// <summary>Called with an exception that has ended a call with the status 500.</summary>
    public Action<Exception> Fault { get; init; } = Console.Error.WriteLine;
}
