namespace Lexiglade.Analytics;

/// <summary>Whether the player got what was offered. Events contain the name.</summary>
public enum RESULT_TYPE { success, fail }
