namespace Q7RPlatform;

/// <summary>One push message. A missing title or body is an empty text.</summary>
public sealed record FirebaseMessageArgs(string NotificationTitle, string NotificationBody, IReadOnlyDictionary<string, string> Data);
