namespace Lexiglade.Device;

public enum ProductKind { Consumable, NonConsumable, Subscription }

/// <summary>What a product costs where the player lives.</summary>
/// <param name="Text">With its currency sign, for a button.</param>
public sealed record StorePrice(string Text, decimal Amount, string Currency);

/// <summary>Something that the store sells, with what its sheet shows of it.</summary>
/// <param name="StoreId">What the store of the name <see cref="StoreName"/> calls it.</param>
public sealed record StoreProduct(string Id, ProductKind Kind, string StoreId, StorePrice Price)
{
    public string StoreName { get; init; } = "";
    public string Title { get; init; } = "";

    /// <summary>The name of a sprite.</summary>
    public string Icon { get; init; } = "";

    public IReadOnlyList<(string Item, int Count)> Goods { get; init; } = [];
}
