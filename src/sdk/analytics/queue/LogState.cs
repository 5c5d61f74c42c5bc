namespace Lexiglade.Analytics;

/// <summary>A stored event waits, is on its way, or waits again after an attempt that failed.</summary>
public enum LogState { PENDING, SENDING, FAILURE }
