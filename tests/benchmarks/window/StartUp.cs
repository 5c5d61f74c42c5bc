namespace Lexiglade.Benchmarks;

/// <summary>From the start of the process to the first picture in the window, beside a bare window that draws one text.</summary>
internal static class StartUp
{
    private const int Turns = 11;

    public static void Measure(Table table) => Display.Use(table, () =>
    {
        using var store = new HeadlessHost();
        List<double> first = [], again = [], bare = [];
        for (int turn = 0; turn < Turns; turn++)
        {
            string folder = Path.Combine(store.DataFolder, $"{turn}");
            first.Add(Time(WindowProcess.Game(folder)));
            bare.Add(Time(WindowProcess.Bare()));
            again.Add(Time(WindowProcess.Game(folder)));
        }

        table.Ratio("to the first picture, the very first time", Timing.Median(first), Timing.Median(bare), goal: 1.5);
        table.Ratio("to the first picture, every later time", Timing.Median(again), Timing.Median(bare), goal: 1.5);
    });

    private static double Time(WindowProcess started)
    {
        using (started)
            return started.MillisecondsToPicture;
    }
}
