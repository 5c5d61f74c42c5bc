using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>The frames of the home page's tabs and of the chapter list, each move made for the first time.</summary>
internal static class HomeFrames
{
    private const double LongestFrame = 50, SmoothFrame = 1000 / 60.0;
    private const int Level = 150;

    public static void Measure(Table table)
    {
        using var host = new HeadlessHost(new LexigladeApp()) { BeforeStart = StorePlayer, WindowPixels = (720, 1280) }.Start();
        host.Until(() => Director.InitEnd && !TZLPageManager.IsPlayingTransition);
        var page = TZLPageManager.Find<MainPage>()!;

        // Without a window a frame waits for the workers, which draw the next chapter's scene in the first seconds.
        Frames(300, () => { });

        table.Figure("sliding to the chapters, longest frame", After(() => page.ButtonAction("Package")), LongestFrame, "ms");
        var chapter = page.Owner.GetAllBelow<PackageObject>().ElementAt(12);
        table.Figure("unfolding a chapter, longest frame", After(chapter.Select), LongestFrame, "ms");

        var list = page.Owner.GetBelow<LevelPage>()!.scrollRect;
        list.VerticalPosition = 1;
        double[] scrolling = Frames(120, () => list.VerticalPosition -= 1 / 120f);
        table.Figure("scrolling through all chapters, one frame", Timing.Median(scrolling), SmoothFrame, "ms");
        table.Figure("scrolling through all chapters, longest frame", scrolling.Max(), LongestFrame, "ms");
        table.Figure("sliding to the leaders, longest frame", After(() => page.ButtonAction("Tallyboard")), LongestFrame, "ms");

        page.ButtonAction("Main");
        Frames(60, Ambient.Wake);
        table.Figure("allocated in a frame of the main tab, timers included", Timing.Allocated(() => host.Step()), goal: null, "B");

        double After(Action move)
        {
            Run.Post(move);
            return Frames(30, () => { }).Max();
        }

        double[] Frames(int count, Action each) => [.. Enumerable.Range(0, count).Select(_ => Timing.Milliseconds(() =>
        {
            each();
            host.Step();
            host.Draw();
        }))];
    }

    private static void StorePlayer()
    {
        Preferences.Set("DAILYPUZZLE_TUTORIAL_STATE", "DONE");
        Root.SetPostfix(Director.MasterDataSet);
        RoreZururo.AdvanceTo(Level);
    }
}
