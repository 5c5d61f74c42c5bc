/*
 * Counts the run when it is created, then waits for SendLog to report the time once. A pause
 * before that call suppresses the report.
 */
using Q7RModule.Core;

namespace Q7RModule.CommonLog;

/// <summary>Reports once how long the loading took, unless the game was in the background meanwhile.</summary>
public sealed class LoadingTimeLogger : ICommonLogger, IDisposable
{
    private readonly IntPlayerPrefs totalRunCounter = new("LOADING_TIME_LOGGER_TOTAL_RUN_COUNT");
    private readonly DailyCounter dailyRunCounter = new("LOADING_TIME_LOGGER_DAILY_RUN_COUNT", "LOADING_TIME_LOGGER_SEND_DATE");
    private bool hasBeenPaused, hasBeenSent;

    public LoadingTimeLogger()
    {
        // Both counters rise here and not in SendLog, so they also count runs that report nothing.
        totalRunCounter.Set(totalRunCounter.Get() + 1);
        dailyRunCounter.Raise();
        CommonLogEventSender.Register(this);
    }

    /// <summary>
    /// Once set, the flag stays set: a later call with false does not clear it.
    /// </summary>
    public void OnPause(bool isPaused) => hasBeenPaused |= isPaused;

    public void SendLog()
    {
        Debugger.Debug($"LoadingTimeLogger.SendLog hasBeenPaused: {hasBeenPaused}, hasBeenSent: {hasBeenSent}");
        if (hasBeenPaused || hasBeenSent)
            return;

        // The time is read from the run's clock, not measured from the creation of this logger.
        float seconds = (float)Run.Clock.RealTime;
        Lexiglade.Analytics.AnalyticsHelper.LogEvent(Constants.LoadingTimeEventName, totalRunCounter.Get(), dailyRunCounter.Count, seconds);
        hasBeenSent = true;
    }

    public void Dispose() => CommonLogEventSender.Unregister(this);
}
