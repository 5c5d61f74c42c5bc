namespace Q7RPlatform;

/// <summary>Stands in for the hosted analytics, which are not available: events are dropped.</summary>
public static class FirebaseAnalytics
{
    public static void LogEvent(string eventName, params KeyValuePair<string, string>[] parameters) { }
}
