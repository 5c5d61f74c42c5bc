namespace Lexiglade.Analytics;

/// <summary>Who feeds a counter: the SDK or the game.</summary>
public enum CallResponsibility { PLATFORM, STUDIO }
