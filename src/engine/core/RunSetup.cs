namespace Lexiglade.Engine;

/// <summary>What a host gives to a run: its folders, its clock, its random numbers and its access to the outside.</summary>
public sealed record RunSetup
{
    public required string DataFolder { get; init; }
    public required Outside Outside { get; init; }
    public string ResourceFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "resources");

    /// <summary>Resources that take the place of the files; a null value makes one missing.</summary>
    public IReadOnlyDictionary<string, byte[]?> ResourceOverrides { get; init; } = new Dictionary<string, byte[]?>();

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The seed of the random numbers. If null, every run gets other numbers.</summary>
    public int? Seed { get; init; }

    /// <summary>Where log lines are printed. Called on the writing thread.</summary>
    public Action<LogLine> Console { get; init; } = Log.PrintToTerminal;

    /// <summary>If null, the run is silent, and its sounds end by its clock.</summary>
    public IAudioOutput? AudioOutput { get; init; }

    /// <summary>Called from any thread when work was posted, so that a sleeping host runs a frame.</summary>
    public Action? Wake { get; init; }

    /// <summary>Whether the process does nothing else. If so, the run may pause it at rest to return memory to the system.</summary>
    public bool OwnsProcess { get; init; }
}
