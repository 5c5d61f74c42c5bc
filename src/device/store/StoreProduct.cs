namespace Lexiglade.Device;

public enum ProductKind { Consumable, NonConsumable, Subscription }

/// <summary>The price of a product in the player's country.</summary>
/// <param name="Text">The price with its currency sign, for a button.</param>
public sealed record StorePrice(string Text, decimal Amount, string Currency);

/// <summary>A product of the store, with the texts for its sheet.</summary>
/// <param name="StoreId">The product's id in the store <see cref="StoreName"/>.</param>
public sealed record StoreProduct(string Id, ProductKind Kind, string StoreId, StorePrice Price)
{
    public string StoreName { get; init; } = "";
    public string Title { get; init; } = "";

    /// <summary>The name of a sprite.</summary>
    public string Icon { get; init; } = "";

    public IReadOnlyList<(string Item, int Count)> Goods { get; init; } = [];
}
