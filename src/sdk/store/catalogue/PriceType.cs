namespace Lexiglade.Store;

/// <summary>How the player gets a product: for money, or by an action.</summary>
public enum PriceType { Cash, Action }

/// <summary>A price's name, and its id in the store. No product uses this.</summary>
public sealed record Price(string name, string priceID);
