namespace Lexiglade.Analytics;

/// <summary>Which side raises a counter: the SDK or the game.</summary>
public enum CallResponsibility { PLATFORM, STUDIO }
