namespace Q7RPlatform;

/// <summary>One push message. What it lacks is empty.</summary>
public sealed record FirebaseMessageArgs(string NotificationTitle, string NotificationBody, IReadOnlyDictionary<string, string> Data);
