namespace Lexiglade.Store;

/// <summary>Something that a player can own: in the catalogue with the count it starts with, in the wallet with the count held.</summary>
public sealed record InventoryItem
{
    /// <summary>The count that never runs out. The catalogue writes it as any negative number.</summary>
    public const int Infinite = int.MaxValue;

    public string id { get; init; } = "";

    /// <summary>For the player, with "{0}" where a gift names its count. Code and the economy log use <see cref="id"/>.</summary>
    public string name { get; init; } = "";

    public int count { get; set; }

    /// <summary>False for what is owned once and never spent, such as the freedom from ads.</summary>
    public bool consumable { get; init; }

    public bool hidden { get; init; } = true;

    /// <summary>What one is worth in dollars, for analytics only.</summary>
    public float unitPrice { get; init; }

    public bool IsInfinite => count == Infinite;
}
