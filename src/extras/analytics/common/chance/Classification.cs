namespace Q7RModule.CommonLog;

/// <summary>The kind of offer that the player picked; <see cref="CHANCE"/> until one is picked.</summary>
public enum Classification { REWARD, INTERSTITIAL, IAP, CHANCE, USECOIN }
