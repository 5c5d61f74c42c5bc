namespace Lexiglade.Store;

/// <summary>What a product asks of the player.</summary>
public enum PriceType { Cash, Action }
