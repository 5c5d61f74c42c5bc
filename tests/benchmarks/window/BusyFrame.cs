namespace Lexiglade.Benchmarks;

/// <summary>A whole frame of a busy moving page without a graphics card, beside copying one ready picture into the same window.</summary>
internal static class BusyFrame
{
    /// <summary>After this many frames, unused pictures are thrown away, and every tween has repeated many times.</summary>
    private const int FramesToSettle = 30 * 60;

    public static void Measure(Table table) => Display.Use(table, () =>
    {
        using var bench = new WindowBench(new HeadlessHost());
        BusyPage.SetMoving(BusyPage.Build());
        for (int i = 0; i < FramesToSettle; i++)
            bench.Frame();

        var (ours, bare) = Timing.ByTurns(bench.Frame, bench.Copy);
        table.Ratio($"{bench.Size}: one frame", ours, bare, goal: 4);
        table.Figure($"{bench.Size}: allocated in one frame", Timing.Allocated(bench.Frame), goal: 0, "B");

        bench.RepaintsAll = true;
        (ours, bare) = Timing.ByTurns(bench.Frame, bench.Copy);
        table.Ratio($"{bench.Size}: if all of it were painted anew", ours, bare, goal: null);
    });
}
