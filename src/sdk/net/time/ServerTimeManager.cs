/*
 * Keeps two starting points for timers: the device's time when the component was created, and the
 * server-based local time of the latest start or resume. The first frame and each return from a
 * pause go through NoteStart, which begins the fetch if there has been none and starts a routine
 * that waits for it, then moves the server start forward and passes it to the cached timers. The
 * state belongs to Run, so the static members work without an instance.
 */
using Utility;

namespace Lexiglade.Net;

/// <summary>Local time for the game's timers, and the moment at which the game last started or came back from the background.</summary>
public sealed class ServerTimeManager : Component
{
    public const string MostRecentStartServerTimeKey = "MOST_RECENT_START_SERVER_TIME";
    public const string GapTotalSecondsKey = "GAP_TOTAL_SECONDS";

    private const double SecondsToWaitForServer = 5;

    private sealed class State
    {
        public bool IsSuccessServerTime;
        public DateTime StartByServer;
        public DateTime StartByDevice;
    }

    private Task? fetch;

    /// <summary>
    /// Once set, the flag stays set, so a lost connection shows only through IsReachable.
    /// </summary>
    public static bool CanUseServerTime => Run.Outside.IsReachable && Own.IsSuccessServerTime;

    private static State Own => Run.State<State>();

    public static DateTime GetLocalTime(bool useServerTime) => useServerTime ? GetLocalCurrentServerTime() : Run.Clock.Now;
    public static DateTime GetLocalCurrentServerTime() => Run.Clock.ToLocal(GetUtcCurrentServerTime());
    public static DateTime GetUtcCurrentServerTime() => ClientTime.GetClientTime();
    public static DateTime GetMostRecentStartTime(bool useServerTime) => useServerTime ? Own.StartByServer : Own.StartByDevice;

    /// <summary>The start only moves forward.</summary>
    public static void SetMostRecentStartServerTime(DateTime newStartTime)
    {
        if (newStartTime <= Own.StartByServer)
            return;

        Own.StartByServer = newStartTime;
        Preferences.Set(MostRecentStartServerTimeKey, newStartTime.ToYearFirstString());
    }

    protected override void OnCreated()
    {
        Own.StartByDevice = Run.Clock.Now;
        // Loading the stored start first lets the rule that it only moves forward hold across
        // runs.
        if (Preferences.Get(MostRecentStartServerTimeKey, "").TryParseToDateTime(out var stored))
            Own.StartByServer = stored;
    }

    protected override void OnFirstFrame() => NoteStart();

    protected override void OnPause(bool paused)
    {
        if (!paused)
            NoteStart();
    }

    private void NoteStart()
    {
        // The task is kept after it ends, so a component fetches once, while the routine below
        // runs at every start and resume.
        if (fetch == null)
            (fetch = CoGetServerTime()).Forget();

        StartRoutine(CoUpdateMostRecentStartServerTime());
    }

    private static async Task CoGetServerTime()
    {
        // Without an endpoint the device's clock is server time, so there is nothing to wait for.
        if (ServiceAddresses.TimeEndpoint is not { } url)
        {
            Own.IsSuccessServerTime = true;
            return;
        }

        using var source = new CorvellaTimeGetter(url);
        var (success, time, _) = await source.GetTime();
        if (!success)
            return;

        // Positive if the device's clock is behind: 12:00:10 fetched at 12:00:00 on the device
        // stores 10.
        Preferences.Set(GapTotalSecondsKey, (float)(time - Run.Clock.UtcNow).TotalSeconds);
        Preferences.Save();
        Own.IsSuccessServerTime = true;
    }

    private static IEnumerator<Wait> CoUpdateMostRecentStartServerTime()
    {
        double latest = Run.Clock.RealTime + SecondsToWaitForServer;
        // After five seconds of real time the routine goes on with whatever time ClientTime gives,
        // so a start is noted even if the fetch fails.
        yield return Wait.Until(() => Own.IsSuccessServerTime || Run.Clock.RealTime > latest);

        SetMostRecentStartServerTime(GetLocalCurrentServerTime());
        // Must follow the line above, because the timers read the start that it sets.
        TimerManager.UpdateCachedTimersStartTime();
    }
}
