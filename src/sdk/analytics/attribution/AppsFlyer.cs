namespace Lexiglade.Analytics;

/// <summary>The attribution kit. The game has none so far: events are dropped.</summary>
public static class AppsFlyer
{
    public static void SendEvent(string eventName, IReadOnlyDictionary<string, string> values) { }
}
