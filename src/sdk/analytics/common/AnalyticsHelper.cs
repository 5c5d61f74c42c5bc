namespace Q7RModule.CommonLog;

/// <summary>Passes the common loggers' events to the analytics hub.</summary>
internal sealed class AnalyticsHelper : IAnalyticsTemplate
{
    public void LogEvent(string logName, IReadOnlyList<string> parameters) =>
        Lexiglade.Analytics.AnalyticsHelper.LogEvent(logName, values: [.. parameters]);
}
