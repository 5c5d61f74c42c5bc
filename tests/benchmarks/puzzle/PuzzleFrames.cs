using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>The puzzle screen on its largest boards: entering a level, a swipe, and a word that flies in.</summary>
internal sealed class PuzzleFrames(WindowBench bench)
{
    private const int Entries = 7, FramesOnACell = 4, FlightFrames = 60;
    private const int FramesInTheAir = (int)(LetterFlights.Takes / HeadlessHost.FrameSeconds) + 2;

    private static PlayBoard Board => TZLPageManager.Find<PlayPage>()!.playBoard;

    public static void Measure(Table table) => Display.Use(table, () =>
    {
        var host = new HeadlessHost(new AgreedGame());

        // Without a reply, the game would send its events again and again, and that would count as memory of the frames.
        host.Outside.Peer = static (_, _) => Task.FromResult(new HttpResponseMessage());
        using var bench = new WindowBench(host);
        var frames = new PuzzleFrames(bench);
        frames.LongestUntil(() => Director.InitEnd && RoreZururo.gameState == GAME_STATE.TUTORIAL_PLAY);
        frames.MeasureEntries(table);
        frames.MeasureSwipe(table);
        frames.MeasureFlights(table);
    });

    private static Vector2 PointOf(LetterBlock cell) => HeadlessHost.CenterOf(cell.Owner);

    private void MeasureEntries(Table table)
    {
        var largest = Root.Data.packs.SelectMany((pack, p) => pack.levels.Select((level, l) => (Level: level, Pack: p, Index: l)))
            .Where(each => each.Level is { size: 10, isHardLevel: false } && each.Index is not (5 or 11)).Take(Entries);

        List<double> longest = [];
        foreach (var (level, pack, index) in largest)
        {
            RoreZururo.AdvanceTo(level.index);
            TZLPageManager.Change("MainPage");
            LongestUntil(() => !TZLPageManager.IsPlayingTransition);
            TZLPageManager.Change("PlayPage", new object[] { pack, index, "normal" });
            longest.Add(LongestUntil(() => !TZLPageManager.IsPlayingTransition && RoreZururo.gameState != GAME_STATE.LOADING));
        }

        table.Figure("entering a level of 10 x 10: longest frame", Timing.Median(longest), goal: 30, "ms");
    }

    private void MeasureSwipe(Table table)
    {
        var (start, frame) = (Board.ScreenPointOf(Point.Empty), 0);
        Input.Send(InputEvent.Press(start));
        int frames = 0;
        for (; Board.selectedLetterBlockList.Count == 0; frames++)
            bench.Frame();

        table.Figure("until the letter under the pointer reacts", frames, goal: 1, "frames");
        var (ours, bare) = Timing.ByTurns(Swipe, bench.Copy);
        table.Ratio("a frame of a swipe up and down the diagonal", ours, bare, goal: 2);

        var resting = Board.ScreenPointOf(new Point(5, 5));
        Action tremble = Tremble;
        double allocated = Timing.Median([.. Enumerable.Range(0, 15).Select(_ => Timing.Allocated(tremble, calls: 30))]);
        table.Figure("allocated while the selection stays", allocated, goal: 0, "B");

        // The selected letters could be a bonus word, whose lesson would then begin.
        MoveTo(start);
        Input.Send(InputEvent.Release(start));

        void Swipe()
        {
            float cells = Math.Abs(frame++ / (float)FramesOnACell % 18 - 9);
            MoveTo(start + new Vector2(cells * LetterBlock.Pitch));
        }

        void Tremble() => MoveTo(resting + new Vector2(frame++ % 2));
    }

    private void MeasureFlights(Table table)
    {
        // The first list grows while the frames are measured, so it gets all its room here.
        List<double> ours = new(FlightFrames * Board.boardWordList.Count), bare = [], allocated = [];
        Action frame = bench.Frame, timedFrame = () => ours.Add(Timing.Milliseconds(frame));
        foreach (var word in Board.boardWordList.SkipLast(1))
        {
            SwipeOver(word);
            for (int i = 0; i < FlightFrames; i++)
                allocated.Add(Timing.Allocated(timedFrame, calls: 1));

            bare.AddRange(Enumerable.Range(0, FlightFrames).Select(_ => Timing.Milliseconds(bench.Copy)));
        }

        if (Board.boardWordList.Count(word => !word.isClear) != 1)
            throw new InvalidOperationException($"The board did not take the swipes: {RoreZururo.gameState}.");

        table.Ratio("a frame with a word flying in", Timing.Median(ours), Timing.Median(bare), goal: 4);
        table.Figure("allocated in such a frame", Timing.Median(allocated), goal: 0, "B");

        // The frame of the release arranges the whole flight. The first word also draws pictures that all words share.
        var inTheAir = allocated.Chunk(FlightFrames).Skip(1).Select(frames => frames[1..FramesInTheAir].Sum());
        table.Figure("allocated until its last letter has landed", Timing.Median([.. inTheAir]), goal: 0, "B");
    }

    /// <summary>Swipes over a word. The release comes in the next frame.</summary>
    private void SwipeOver(BoardWord word)
    {
        Input.Send(InputEvent.Press(PointOf(word.BlockOf(0))));
        bench.Frame();
        bench.Frame();
        MoveTo(PointOf(word.BlockOf(word.answer.Length - 1)));
        Input.Send(InputEvent.Release(Input.PointerPosition));
    }

    private void MoveTo(Vector2 point)
    {
        Input.Send(InputEvent.Move(point));
        bench.Frame();
    }

    /// <summary>Runs frames at the pace of a display, because workers paint ahead between them. Returns the longest one.</summary>
    private double LongestUntil(Func<bool> done)
    {
        double longest = 0;
        do
        {
            double took = Timing.Milliseconds(bench.Frame);
            longest = Math.Max(longest, took);
            Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, HeadlessHost.FrameSeconds * 1000 - took)));
        }
        while (!done());

        return longest;
    }
}
