namespace Lexiglade.Benchmarks;

/// <summary>All that is measured, in the order of the table.</summary>
internal static class Measurements
{
    public static IReadOnlyList<Measurement> All =>
    [
        // The engine
        new("heavy frames", HeavyFrames.Measure),
        new("busy page", BusyFrame.Measure),
        new("start-up", StartUp.Measure),
        new("at rest", AtRest.Measure),

        // The game
        new("platform", PlatformStartUp.Measure),
        new("first page", WayToFirstPage.Measure),
        new("puzzle", PuzzleFrames.Measure),
        new("home", HomeFrames.Measure),
        new("content", ContentLoading.Measure),
        new("level tool", LevelBuilding.Measure),
    ];
}

/// <summary>A named piece of measuring, which adds its rows to the table.</summary>
internal sealed record Measurement(string Name, Action<Table> Measure);
