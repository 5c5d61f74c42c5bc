/*
 * Compares a recycling table of 10,000 rows with a plain list of twelve, built from the same page,
 * rows and mask of HeavyFrames. Two hosts live side by side for each window size, and Frame makes
 * the right one current before it moves and draws anything. After the timed comparisons, the same
 * table shows how many cells it made and what a quiet frame allocates.
 */
using Q7RModule.UI.Extensions;

namespace Lexiglade.Benchmarks;

/// <summary>The SDK's table in the middle of 10,000 rows, against a plain list of one screenful of the same rows.</summary>
internal static class TableScrolling
{
    private const int Rows = 10_000;
    private const float Pitch = 110, Middle = Rows / 2 * Pitch;

    public static void Measure(Table table)
    {
        foreach (var window in new[] { (720, 1280), (1440, 2560) })
            Measure(table, window);
    }

    private static void Measure(Table table, (int Width, int Height) window)
    {
        using var plainHost = new HeadlessHost { WindowPixels = window }.Start();
        var plainPage = HeavyFrames.Page();
        var movePlain = HeavyFrames.ScrollUnderFade(plainPage, plainPage.Child("List", HeavyFrames.Rows));

        using var host = new HeadlessHost { WindowPixels = window }.Start();
        var content = LongTable(HeavyFrames.Page()).Content;

        void Plain() => Frame(plainHost, movePlain);
        void Compare(string what, Action<float> move) =>
            Report($"{window.Width} x {window.Height}: {what}", Timing.ByTurns(() => Frame(host, move), Plain, turns: 10));
        void Report(string what, (double Ours, double Bare) times) => table.Ratio(what, times.Ours, times.Bare, goal: 1.5);

        Compare("it sways as the list does", wave => content.At(0, Middle + wave * 100));
        // At 26 a frame and a pitch of 110, a new row is due about every 4.2 frames, which is some
        // 14 a second at 60 frames a second.
        Compare("it runs, 14 new rows a second", _ => content.AnchoredPosition += new Vector2(0, 26));
        // Released rows are only switched off and stay children of the content, so this counts
        // spare cells too. It must follow the run above, which makes cells change hands.
        table.Figure("cells that were ever made", content.Children.Count, goal: 15, "");

        // The content moves only between 45 and 55 past a row's start, well within the pitch of
        // 110, so no cell has to change.
        Action<float> stir = wave => content.At(0, Middle + 50 + wave * 5);
        Action still = () => Frame(host, stir);
        // The first result is dropped: these calls take the jump back to the middle and other
        // one-time allocations out of the figure below.
        Timing.Allocated(still);
        table.Figure("allocated in a frame without a new cell", Timing.Allocated(still), goal: 0, "B");
    }

    public static void Frame(HeadlessHost host, Action<float> move)
    {
        // Both hosts take turns on one thread, and the clock and the scene below belong to the
        // current run, so it must be switched first.
        if (Run.CurrentOrNone != host.Run)
            host.Run.Enter();

        move(MathF.Sin(Run.Clock.Frame * .11f));
        host.Run.Frame(HeadlessHost.FrameSeconds);
        host.Draw();
    }

    private static TableView LongTable(SceneObject page)
    {
        var viewport = page.Child("Viewport").Stretched(top: 98).Add(new Mask { FadeTop = 20 }).Owner;
        var view = ScrollView.AddTo(viewport, new TableView { Spacing = new Vector2(0, Pitch - 100) });
        var spare = new Stack<SceneObject>();
        view.OnGetTotalCellItemCount += () => Rows;
        view.OnGetCellItemSize += _ => new Vector2(656, 100);
        view.OnReleaseCellItem += row =>
        {
            row.Active = false;
            spare.Push(row);
        };
        view.OnGetCellItem += index =>
        {
            var row = spare.TryPop(out var used) ? used : HeavyFrames.Row(view.Content);
            row.Active = true;
            return HeavyFrames.FillRow(row, index);
        };
        // Comes after the handlers, because filling the table needs the row count, the sizes and
        // the cells they supply.
        view.RefreshAll(resetPos: true, Rows / 2);
        return view;
    }
}
