using Lexiglade.Device;

namespace Lexiglade.Shell;

/// <summary>Sends an event only to the two services that report where players come from.</summary>
public static class UA_LogEventWrapper
{
    public static void LogEvent(string eventName, IReadOnlyDictionary<string, string> data)
    {
        Attribution.SendEvent(eventName, data);
        HostedAnalytics.LogEvent(eventName, [.. data.Select(entry => new HostedAnalytics.Parameter(entry.Key, entry.Value))]);
    }
}
