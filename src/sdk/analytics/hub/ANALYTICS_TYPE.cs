namespace Lexiglade.Analytics;

/// <summary>One bit for each back end. A sender gets the events whose mask has all of its bits, so one with NONE gets all.</summary>
[Flags]
public enum ANALYTICS_TYPE { NONE = 0, JAVELIN = 1, FACEBOOK = 2, FIREBASE = 4, APPSFLYER = 8, ALL = 15 }
