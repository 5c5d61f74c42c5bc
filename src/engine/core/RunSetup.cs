namespace Lexiglade.Engine;

/// <summary>All that a host gives a run: its folders, its clocks, its chance and its outside.</summary>
public sealed record RunSetup
{
    public required string DataFolder { get; init; }
    public required Outside Outside { get; init; }
    public string ResourceFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "resources");

    /// <summary>Resources that take the place of the files; a null value makes one missing.</summary>
    public IReadOnlyDictionary<string, byte[]?> ResourceOverrides { get; init; } = new Dictionary<string, byte[]?>();

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The same seed gives the same chance; none gives another in every run.</summary>
    public int? Seed { get; init; }

    /// <summary>Where log lines are printed. Called on the writing thread.</summary>
    public Action<LogLine> Console { get; init; } = Log.PrintToTerminal;

    /// <summary>The loudspeaker; without one the run is silent, and its sounds end by its clock.</summary>
    public IAudioOutput? AudioOutput { get; init; }

    /// <summary>Called from any thread when work was posted, so that a sleeping host runs a frame.</summary>
    public Action? Wake { get; init; }

    /// <summary>The process does nothing else, so at rest the run may hold it up to give memory back.</summary>
    public bool OwnsProcess { get; init; }
}
