namespace Lexiglade.Analytics;

/// <summary>How the player chose to get what was offered; <see cref="chance"/> means not at all. Events contain the name.</summary>
public enum CHANCE_TYPE { chance, reward, iap, usecoin }
