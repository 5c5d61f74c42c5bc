namespace Lexiglade.Analytics;

/// <summary>
/// One bit for each back end. A sender gets the events whose mask has all of the sender's bits, so a sender with NONE gets all events.
/// </summary>
[Flags]
public enum ANALYTICS_TYPE { NONE = 0, JAVELIN = 1, FACEBOOK = 2, FIREBASE = 4, APPSFLYER = 8, ALL = 15 }
