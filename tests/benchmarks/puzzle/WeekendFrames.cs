/*
 * Plays the weekend game through ten boards in a real window and sorts its frames into those of
 * the running clock, those that bring a new board and those in which boards slide. Play swipes
 * over one open word after another; copies of a picture, timed between the running frames, serve
 * as the bare side of both ratios. Frame keeps the pace of a display and returns only the time of
 * the work. At the end, boards are made directly, without a window, to find the slowest.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>The weekend game at the pace of a display: the frames that bring a new board, and those in which the clock runs.</summary>
internal sealed class WeekendFrames(WindowBench bench)
{
    private const int Boards = 10, FramesOfThought = 40, FramesOfAFlight = 36, MadeBoards = 1000;

    private readonly List<double> running = [], copies = [];

    private static PlayBoard Board => TZLPageManager.Find<PlayPage>()!.playBoard;

    public static void Measure(Table table) => Display.Use(table, () =>
    {
        using var bench = new WindowBench(new HeadlessHost(new AgreedGame()));
        new WeekendFrames(bench).Play(table);
    });

    private static Vector2 PointOf(LetterBlock cell) => HeadlessHost.CenterOf(cell.Owner);

    /// <summary>Returns the time without garbage collections, which come only because so many boards are made in one go.</summary>
    private static double LessCollections(Action work)
    {
        // The runtime reports the total pause of the process, so the difference belongs to this
        // call. Work of 9 ms with a pause of 4 ms counts as 5 ms.
        var paused = GC.GetTotalPauseDuration();
        return Timing.Milliseconds(work) - (GC.GetTotalPauseDuration() - paused).TotalMilliseconds;
    }

    private void Play(Table table)
    {
        Until(() => Director.InitEnd && RoreZururo.gameState == GAME_STATE.TUTORIAL_PLAY);
        RoreZururo.AdvanceTo(30);
        Root.Data.gameData.record.isClearWeekend = true;
        PlayPage.ChangeTo(0, 1, GAME_MODE.WEEKEND);
        Until(() => RoreZururo.gameMode == GAME_MODE.WEEKEND && RoreZururo.gameState == GAME_STATE.PLAY);

        List<double> longest = [], changing = [];
        // The list grows only when a board is finished, so the loop swipes as many words as ten
        // boards hold.
        while (longest.Count < Boards)
        {
            for (int i = 0; i < FramesOfThought; i++)
            {
                // Frames and copies alternate, so a disturbance of the machine tends to hit both
                // medians alike.
                running.Add(Frame());
                copies.Add(Timing.Milliseconds(bench.Copy));
            }

            SwipeOver(Board.boardWordList.First(word => !word.isClear));
            // Must be asked before the wait below, after which the next board may already be in
            // place.
            bool endsBoard = Board.CheckAllClear();

            // The next board is made once the letters have landed.
            var frames = Until(() => RoreZururo.gameState == GAME_STATE.PLAY)[FramesOfAFlight..];
            // A word that leaves others open brings no new board, so its frames are not kept.
            if (!endsBoard)
                continue;

            longest.Add(frames.Max());
            // The slide comes last before play resumes, so its frames are counted from the end.
            // The cast drops a part of a frame.
            changing.AddRange(frames[^(int)(PlayBoard.ScrollsIn / HeadlessHost.FrameSeconds)..]);
        }

        table.Figure("a new board: longest frame, of the usual board", Timing.Median(longest), goal: 17, "ms");
        table.Figure("a new board: longest frame of all", longest.Max(), goal: 17, "ms");
        table.Ratio("a frame of the running game", Timing.Median(running), Timing.Median(copies), goal: 3);
        table.Ratio("a frame in which the boards slide", Timing.Median(changing), Timing.Median(copies), goal: 4);

        var maker = new MakeWeekendLevel();
        // Three boards are made untimed, so that one-time costs of the maker do not pass for its
        // slowest board.
        for (int step = 0; step < 3; step++)
            maker.GetLevel(step);

        // The steps run from 3 to 3,000 in threes, so the slowest board is sought far beyond the
        // ten that were played.
        var made = Enumerable.Range(1, MadeBoards).Select(board => LessCollections(() => maker.GetLevel(3 * board))).ToList();
        table.Figure("making one of 1,000 boards: the usual", Timing.Median(made), goal: null, "ms");
        table.Figure("making one of 1,000 boards: the slowest, less GC", made.Max(), goal: 17, "ms");
    }

    private void SwipeOver(BoardWord word)
    {
        // Both points are taken before any input, so frames that run during the swipe cannot shift
        // its end.
        var (from, to) = (PointOf(word.BlockOf(0)), PointOf(word.BlockOf(word.answer.Length - 1)));
        foreach (var move in (InputEvent[])[InputEvent.Press(from), InputEvent.Move(to), InputEvent.Release(to)])
        {
            Input.Send(move);
            Frame();
            Frame();
        }

        if (!word.isClear)
            throw new InvalidOperationException($"The board did not take the swipe: {RoreZururo.gameState}.");
    }

    /// <summary>
    /// Runs at least one frame before it first asks, so a condition that still holds from before
    /// gets a frame in which to change.
    /// </summary>
    private List<double> Until(Func<bool> done)
    {
        List<double> frames = [Frame()];
        while (!done())
            frames.Add(Frame());

        return frames;
    }

    /// <summary>Runs a frame and waits for the rest of its time, because workers paint ahead between frames.</summary>
    private double Frame()
    {
        double took = Timing.Milliseconds(bench.Frame);
        Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, HeadlessHost.FrameSeconds * 1000 - took)));
        return took;
    }
}
