namespace Lexiglade.Store;

/// <summary>The kinds of product that a store tells apart.</summary>
public enum ProductType { Consumable, NonConsumable, Subscription }
