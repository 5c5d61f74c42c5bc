namespace Lexiglade.Benchmarks;

/// <summary>What the game costs while the player does nothing.</summary>
internal static class AtRest
{
    private static readonly TimeSpan UntilRest = TimeSpan.FromSeconds(10), Watched = TimeSpan.FromSeconds(10);

    public static void Measure(Table table)
    {
        CountDrawnFrames(table);
        Display.Use(table, () => WatchWindow(table));
    }

    private static void CountDrawnFrames(Table table)
    {
        using var host = new HeadlessHost().Start();
        BusyPage.Build();
        DrawnWithin(UntilRest);
        table.Figure("the busy page without its tweens, frames drawn", DrawnWithin(Watched), goal: 0, "");

        int DrawnWithin(TimeSpan time) => Enumerable.Range(0, (int)(time.TotalSeconds / HeadlessHost.FrameSeconds)).Count(_ =>
        {
            host.Step();
            return host.Draw();
        });
    }

    private static void WatchWindow(Table table)
    {
        using var store = new HeadlessHost();
        using var game = WindowProcess.Game(store.DataFolder);
        Thread.Sleep(UntilRest);
        var before = game.ProcessorTime;
        Thread.Sleep(Watched);
        table.Figure("the game in its window, of one core", 100 * (game.ProcessorTime - before) / Watched, goal: 1, "%");
    }
}
