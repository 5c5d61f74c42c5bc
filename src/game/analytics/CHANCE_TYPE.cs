namespace Lexiglade.Analytics;

/// <summary>Which way to get something the player took; <see cref="chance"/> is none. Events carry the name.</summary>
public enum CHANCE_TYPE { chance, reward, iap, usecoin }
