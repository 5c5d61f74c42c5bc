namespace Lexiglade.Store;

/// <summary>An item that a player can own. The count is the one at the start in the catalogue, and the player's in the wallet.</summary>
public sealed record InventoryItem
{
    /// <summary>The count that never runs out. The catalogue writes it as any negative number.</summary>
    public const int Infinite = int.MaxValue;

    public string id { get; init; } = "";

    /// <summary>The name that the player sees, with "{0}" for the count in a gift. Code and logs use <see cref="id"/>.</summary>
    public string name { get; init; } = "";

    public int count { get; set; }

    /// <summary>False for an item that is owned once and never used up, such as the removal of ads.</summary>
    public bool consumable { get; init; }

    public bool hidden { get; init; } = true;

    /// <summary>The value of one in dollars, for analytics only.</summary>
    public float unitPrice { get; init; }

    public bool IsInfinite => count == Infinite;
}
