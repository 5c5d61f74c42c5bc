using Figures = System.Collections.Generic.List<(string What, double Figure)>;

namespace Lexiglade.Benchmarks;

/// <summary>The figures of whole visits to the game, each in a fresh process.</summary>
internal static class Sessions
{
    private const int Starts = 7, Tours = 3;

    /// <summary>In milliseconds: 900 for the loading bar, 500 for the fade, and 300 for everything else.</summary>
    private const double MostOnTheWayIn = 1700;

    /// <summary>The memory of the whole process, in megabytes.</summary>
    private const double MostAtHome = 185, MostAfterLevels = 235;

    private const double LongestFrame = 50, LongestOfAnEntry = 30;

    public static void MeasureWayIn(Table table) => WithGame(table, (program, scratch) =>
    {
        foreach (string page in new[] { "level 1", "the home page" })
        {
            var figures = Medians(Starts, turn => TimedGame.Start(program, nameof(Visits.FirstPage), Path.Combine(scratch, $"{turn}")));
            table.Figure($"from the first picture to {page}", figures[Visits.WayIn], MostOnTheWayIn, "ms");
            table.Figure($"longest frame on the way to {page}", figures[Visits.LongestOnTheWay], LongestFrame, "ms");
        }
    });

    public static void MeasureTour(Table table, int width, int height) => WithGame(table, (program, scratch) =>
    {
        foreach (var (what, longest) in Medians(Tours, _ => Advanced(program, nameof(Visits.Tour), scratch, width, height)))
            table.Figure(what, longest, what == Visits.EnteringALevel ? LongestOfAnEntry : LongestFrame, "ms");
    });

    public static void MeasureRest(Table table) => WithGame(table, (program, scratch) =>
    {
        foreach (var (what, share) in Advanced(program, nameof(Visits.Rest), scratch))
            table.Figure($"{what}, of one core", share, goal: 1, "%");
    });

    public static void MeasureTeamTab(Table table) => WithGame(table, (program, scratch) =>
    {
        foreach (var (what, figure) in Advanced(program, nameof(TeamVisit.Chat), scratch))
        {
            double? goal = what switch { TeamVisit.AtRest => 1, TeamVisit.Typical or TeamVisit.Slowest => 200, _ => null };
            table.Figure(what, figure, goal, what is TeamVisit.AtRest or TeamVisit.HomeAtRest ? "%" : "ms");
        }
    });

    public static void MeasureMemory(Table table) => WithGame(table, (program, scratch) =>
        Advanced(program, nameof(Visits.Memory), scratch)
            .ForEach(row => table.Figure(row.What, row.Figure, row.What == Visits.AtHome ? MostAtHome : MostAfterLevels, "MB")));

    private static void WithGame(Table table, Action<string, string> measure) => Display.Use(table, () =>
    {
        using var scratch = new HeadlessHost();
        measure(TimedGame.CopyBesideTheGame(scratch.DataFolder), scratch.DataFolder);
    });

    /// <summary>Runs a visit of a player who has reached a late level.</summary>
    private static Figures Advanced(string program, string visit, string scratch, int width = 720, int height = 1280)
    {
        string store = Path.Combine(scratch, Path.GetRandomFileName());
        TimedGame.Start(program, nameof(Visits.Advance), store);
        new WindowPlace(0, 0, width, height).Write(store);
        return TimedGame.Start(program, visit, store);
    }

    private static OrderedDictionary<string, double> Medians(int turns, Func<int, Figures> visit) => new(
        Enumerable.Range(0, turns).SelectMany(visit).GroupBy(row => row.What, row => row.Figure)
            .Select(figures => KeyValuePair.Create(figures.Key, Timing.Median([.. figures]))));
}
