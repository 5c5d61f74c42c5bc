/*
 * Measures what a backlog of analytics events adds to the frames of a level, and how often a
 * resting game has to wake. Each instance owns a headless game, started and restarted by the
 * constructor with a given number of events logged in between. Measure plays the same level with
 * and without a backlog in alternate turns, keeps the shortest time of each frame and compares the
 * two series. A last instance without a backlog is left alone while its wakes are counted.
 */
using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>What the queue of events costs the main thread: while it is full, and while the game rests.</summary>
internal sealed class QueuedEvents : IDisposable
{
    private const int Backlog = 5000, Turns = 11, SecondsAtRest = 30;

    /// <summary>A window runs a frame this often over a still picture, whatever is due.</summary>
    private const double LongestSleep = .2;

    private readonly HeadlessHost host = new(new AgreedGame());
    /// <summary>
    /// Counts requests to the events path since ClearLevel last set it to zero. ClearLevel reads it
    /// at the end as proof that events were being sent.
    /// </summary>
    private int requests;

    /// <summary>
    /// The peer must be in place before the start, so that the first request already finds it. The
    /// events are logged before the restart, and the waits keep start-up and page transitions out
    /// of the measured frames.
    /// </summary>
    private QueuedEvents(int queued)
    {
        host.Outside.Peer = Answer;
        host.Start();
        Until(() => Director.InitEnd);
        RoreZururo.AdvanceTo(2);
        for (int i = 0; i < queued; i++)
            AnalyticsHelper.LogEvent("backlog", ANALYTICS_TYPE.JAVELIN, i);

        host.Restart();
        Until(() => Director.InitEnd && !TZLPageManager.IsPlayingTransition);
    }

    public static void Measure(Table table)
    {
        var turns = Enumerable.Range(0, Turns).Select(_ => (Empty: FramesOfALevel(0), Full: FramesOfALevel(Backlog))).ToList();
        var (empty, full) = (Quietest(turns.Select(turn => turn.Empty)), Quietest(turns.Select(turn => turn.Full)));
        table.Figure("a cleared level, undrawn: longest frame", empty.Max(), goal: null, "ms");
        table.Figure("longer with 5,000 events queued", Math.Max(0, full.Max() - empty.Max()), goal: 2, "ms");
        // Compares frame by frame, because a smaller frame can grow while the longest stays the
        // same. Empty times of 1, 8 and 2 against full ones of 4, 8 and 2 give 0 in the row above
        // but 3 here.
        table.Figure("the most that any of its frames grows", full.Zip(empty, (with, without) => with - without).Max(), goal: 2, "ms");

        using var resting = new QueuedEvents(0);
        table.Figure("at rest: wakes a second for all the game's timers", resting.WakesASecond(), goal: 2, "");
    }

    public void Dispose() => host.Dispose();

    /// <summary>Every turn has the same frames, so the shortest time of each is the one that the machine disturbed least.</summary>
    private static double[] Quietest(IEnumerable<double[]> turns) => turns.Aggregate((least, turn) => [.. least.Zip(turn, Math.Min)]);

    private static double[] FramesOfALevel(int queued)
    {
        using var game = new QueuedEvents(queued);
        return game.ClearLevel(isSending: queued > 0);
    }

    /// <summary>Replies to events in the next frame, without the work of a real server. All other requests fail.</summary>
    private async Task<HttpResponseMessage> Answer(HttpRequestMessage request, CancellationToken cancellation)
    {
        bool isEvent = request.RequestUri!.AbsolutePath == "/events/";
        requests += isEvent ? 1 : 0;
        await Wait.NextFrame;
        return isEvent ? new HttpResponseMessage { Content = new StringContent("{}") } : throw new HttpRequestException("No server.");
    }

    private double[] ClearLevel(bool isSending)
    {
        TZLPageManager.Change("PlayPage", new object[] { 0, 1, "normal" });
        Until(() => !TZLPageManager.IsPlayingTransition && RoreZururo.gameState == GAME_STATE.PLAY);
        // Clears away the garbage of the start now, so that it is less likely to cause a
        // collection in a timed frame.
        GC.Collect();
        List<double> frames = [];
        requests = 0;
        foreach (var word in Player.Level.playBoard.boardWordList)
        {
            var first = HeadlessHost.CenterOf(word.BlockOf(0).Owner);
            var last = HeadlessHost.CenterOf(word.BlockOf(word.answer.Length - 1).Owner);
            foreach (var step in new[] { InputEvent.Press(first), InputEvent.Move(last), InputEvent.Release(last) })
            {
                Input.Send(step);
                // A fixed number of frames follows each step, never a wait for a condition. That
                // gives every run equally many frames, which Quietest and Zip need to pair them by
                // position.
                Frames(10);
            }
        }

        Frames(360);
        // A level that was not cleared, or a backlog that was hardly sent, would give pleasantly
        // short frames that mean nothing, so such a run throws instead.
        return RoreZururo.gameState == GAME_STATE.RESULT && (!isSending || requests >= 50)
            ? [.. frames]
            : throw new InvalidOperationException($"The level stands at {RoreZururo.gameState}, after {requests} events.");

        void Frames(int count)
        {
            for (int i = 0; i < count; i++)
            {
                // Work of the workers ends here, outside the stopwatch, so only the step itself is
                // timed.
                Workers.Finish();
                frames.Add(Timing.Milliseconds(() => host.Step()));
            }
        }
    }

    private double WakesASecond()
    {
        host.Wait(25);
        int wakes = 0;
        for (double end = Run.Clock.RealTime + SecondsAtRest; Run.Clock.RealTime < end;)
        {
            // Only a timer due sooner than the window's own frame counts as a wake. An idle time
            // of .1 counts; one of 3 does not, and the step below is then cut to .2. Sixty wakes
            // in the 30 seconds give 2, which just meets the goal.
            wakes += host.Run.IdleFor < LongestSleep ? 1 : 0;
            host.Step(1, Math.Clamp(host.Run.IdleFor, HeadlessHost.FrameSeconds, LongestSleep));
        }

        return (double)wakes / SecondsAtRest;
    }

    /// <summary>
    /// Turns a condition that the host does not reach within its limit into an exception that says
    /// where the game stands.
    /// </summary>
    private void Until(Func<bool> done)
    {
        if (!host.Until(done, 30))
            throw new TimeoutException($"The game stands at {TZLPopupManager.CurrentPopup?.Name}, {RoreZururo.gameState}.");
    }
}
