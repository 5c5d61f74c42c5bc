/*
 * Forwards events to one IAnalyticsTemplate in the run's state, by default this namespace's
 * AnalyticsHelper. Assigning analyticsTemplate redirects the events that follow.
 */
namespace Q7RModule.CommonLog;

/// <summary>Sends the events of all common loggers.</summary>
public static class LogHelper
{
    private sealed class State
    {
        public IAnalyticsTemplate Template = new AnalyticsHelper();
    }

    internal static IAnalyticsTemplate analyticsTemplate { get => Run.State<State>().Template; set => Run.State<State>().Template = value; }

    public static void Log(string logName, params IReadOnlyList<string> parameters) => analyticsTemplate.LogEvent(logName, parameters);
}
