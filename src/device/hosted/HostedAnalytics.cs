namespace Lexiglade.Device;

/// <summary>Stands in for the hosted analytics: what it is told goes no further than <see cref="Calls"/>.</summary>
public static class HostedAnalytics
{
    public const string Service = "hosted";

    public static void SetUserId(string id) => Calls.Note(Service, $"user {id}");
    public static void SetUserProperty(string key, string? value) => Calls.Note(Service, $"property {key}={value}");
    public static void SetCollectionEnabled(bool enabled) => Calls.Note(Service, $"collection {(enabled ? "on" : "off")}");
    public static void SetConsent(string kind, bool granted) => Calls.Note(Service, $"consent {kind}={(granted ? "granted" : "denied")}");

    public static void LogEvent(string name, params KeyValuePair<string, string>[] parameters) =>
        Calls.Note(Service, string.Join(' ', ["event", name, .. parameters.Select(pair => $"{pair.Key}={pair.Value}")]));
}
