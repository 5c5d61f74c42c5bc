namespace Lexiglade.Store;

/// <summary>What a product asks of the player.</summary>
public enum PriceType { Cash, Action }

/// <summary>A price by its name and its id in the store. No product holds one.</summary>
public sealed record Price(string name, string priceID);
