/*
 * Pairs the name of each measurement with the delegate that carries it out on the shared table.
 * Building the list measures nothing. Program compares the words of the command line with the
 * names, ignoring case, then prints each chosen name as a heading and calls its delegate. The
 * names are therefore filters too, and renaming one changes which words select it.
 */
namespace Lexiglade.Benchmarks;

/// <summary>All that is measured, in the order of the table.</summary>
internal static class Measurements
{
    /// <summary>
    /// Each read builds a new list. Program reads it once to choose, and again to list the names
    /// when nothing was chosen. The chosen entries run in this order. A word takes every name that
    /// contains it: "chat" selects the six server entries, and "frames" selects the heavy frames as
    /// well as both windows of the longest frames.
    /// </summary>
    public static IReadOnlyList<Measurement> All =>
    [
        // The engine
        new("heavy frames", HeavyFrames.Measure),
        new("busy page", BusyFrame.Measure),
        new("start-up", StartUp.Measure),

        // The game
        new("platform", PlatformStartUp.Measure),
        new("table of 10,000 rows", TableScrolling.Measure),
        new("shop", ShopScrolling.Measure),
        new("first page", Sessions.MeasureWayIn),
        new("puzzle", PuzzleFrames.Measure),
        new("weekend game", WeekendFrames.Measure),
        new("longest frames, upright window of 720 x 1280", table => Sessions.MeasureTour(table, 720, 1280)),
        new("longest frames, wide window of 1600 x 900", table => Sessions.MeasureTour(table, 1600, 900)),
        new("at rest", AtRest.Measure),
        new("analytics events", QueuedEvents.Measure),
        new("team tab", Sessions.MeasureTeamTab),
        new("memory", Sessions.MeasureMemory),
        new("content", ContentLoading.Measure),
        new("level tool", LevelBuilding.Measure),

        // The server by itself
        new("chat of 1,000 players", ChatLoad.Measure),
        new("chat under attack: a flooded league", table => ChatLoad.Measure(table, attacker => attacker.FloodLeague())),
        new("chat under attack: a bloated leaderboard", table => ChatLoad.Measure(table, attacker => attacker.BloatLeaders())),
        new("chat under attack: large bodies", table => ChatLoad.Measure(table, attacker => attacker.SendLargeBodies())),
        new("chat under attack: new accounts", table => ChatLoad.Measure(table, attacker => attacker.OpenAccounts())),
        new("chat under attack: a loud member", table => ChatLoad.Measure(table, attacker => attacker.FloodChat())),
    ];
}

/// <summary>A named piece of measuring, which adds its rows to the table.</summary>
internal sealed record Measurement(string Name, Action<Table> Measure);
