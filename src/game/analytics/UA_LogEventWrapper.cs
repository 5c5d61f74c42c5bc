using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RPlatform;

namespace Lexiglade.Shell;

/// <summary>Sends an event past the analytics hub, straight to the two services that tell where players come from.</summary>
public static class UA_LogEventWrapper
{
    public static void LogEvent(string eventName, IReadOnlyDictionary<string, string> data)
    {
        AppsFlyer.SendEvent(eventName, data);
        HostedAnalytics.LogEvent(eventName, [.. data]);
    }
}
