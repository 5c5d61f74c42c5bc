using System.Net;
using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>What the queue of events costs the main thread: while it is full, and while the game rests.</summary>
internal sealed class QueuedEvents : IDisposable
{
    private const int Backlog = 5000, Turns = 7, SecondsAtRest = 30;

    /// <summary>A window runs a frame this often over a still picture, whatever is due.</summary>
    private const double LongestSleep = .2;

    private readonly HeadlessHost host = new(new AgreedGame());
    private int requests;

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
        var turns = Enumerable.Range(0, Turns).Select(_ => (Empty: LongestFrame(0), Full: LongestFrame(Backlog))).ToList();
        var (empty, full) = (Timing.Median([.. turns.Select(turn => turn.Empty)]), Timing.Median([.. turns.Select(turn => turn.Full)]));
        table.Figure("a cleared level, undrawn: longest frame", empty, goal: null, "ms");
        table.Figure("longer with 5,000 events queued", Math.Max(0, full - empty), goal: 2, "ms");

        using var resting = new QueuedEvents(0);
        table.Figure("at rest: wakes a second for all the game's timers", resting.WakesASecond(), goal: 2, "");
    }

    public void Dispose() => host.Dispose();

    private static double LongestFrame(int queued)
    {
        using var game = new QueuedEvents(queued);
        return game.ClearLevel(isSending: queued > 0);
    }

    /// <summary>From a worker, as the server inside the game does. All but the collector are out of reach.</summary>
    private Task<HttpResponseMessage> Answer(HttpRequestMessage request, CancellationToken cancellation)
    {
        bool isEvent = request.RequestUri!.AbsolutePath == "/events/";
        requests += isEvent ? 1 : 0;
        return Workers.Run(() => isEvent ? new HttpResponseMessage(HttpStatusCode.OK) : throw new HttpRequestException("No server."));
    }

    private double ClearLevel(bool isSending)
    {
        TZLPageManager.Change("PlayPage", new object[] { 0, 1, "normal" });
        Until(() => !TZLPageManager.IsPlayingTransition && RoreZururo.gameState == GAME_STATE.PLAY);
        GC.Collect();
        (double longest, requests) = (0.0, 0);
        foreach (var word in Player.Level.playBoard.boardWordList)
        {
            var first = HeadlessHost.CenterOf(word.BlockOf(0).Owner);
            var last = HeadlessHost.CenterOf(word.BlockOf(word.answer.Length - 1).Owner);
            foreach (var step in new[] { InputEvent.Press(first), InputEvent.Move(last), InputEvent.Release(last) })
            {
                Input.Send(step);
                Frames(10);
            }
        }

        Frames(360);
        return RoreZururo.gameState == GAME_STATE.RESULT && (!isSending || requests >= 50)
            ? longest
            : throw new InvalidOperationException($"The level stands at {RoreZururo.gameState}, after {requests} events.");

        void Frames(int count)
        {
            for (int i = 0; i < count; i++)
            {
                Workers.Finish();
                longest = Math.Max(longest, Timing.Milliseconds(() => host.Step()));
            }
        }
    }

    private double WakesASecond()
    {
        host.Wait(25);
        int wakes = 0;
        for (double end = Run.Clock.RealTime + SecondsAtRest; Run.Clock.RealTime < end;)
        {
            wakes += host.Run.IdleFor < LongestSleep ? 1 : 0;
            host.Step(1, Math.Clamp(host.Run.IdleFor, HeadlessHost.FrameSeconds, LongestSleep));
        }

        return (double)wakes / SecondsAtRest;
    }

    private void Until(Func<bool> done)
    {
        if (!host.Until(done, 30))
            throw new TimeoutException($"The game stands at {TZLPopupManager.CurrentPopup?.Name}, {RoreZururo.gameState}.");
    }
}
