namespace Q7RModule.CommonLog;

/// <summary>Sends nothing and keeps the last event, to check a logger without the hub.</summary>
public sealed class MockAnalytics : IAnalyticsTemplate
{
    public readonly record struct LastLog(string logName, IReadOnlyList<string> parameters);

    public LastLog lastLog { get; private set; }

    public void LogEvent(string logName, IReadOnlyList<string> parameters) => lastLog = new LastLog(logName, parameters);
}
