namespace Q7RModule.CommonLog;

/// <summary>Where the common loggers send their events.</summary>
public interface IAnalyticsTemplate
{
    void LogEvent(string logName, IReadOnlyList<string> parameters);
}
