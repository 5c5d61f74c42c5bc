using Newtonsoft.Json;

namespace Lexiglade.Store;

/// <summary>The catalogue: all that a player can own, and all that is sold, in the authored order.</summary>
public sealed class TillMasterScriptable
{
    private const string Resource = "TillMasterScriptable.json";

    public InventoryItem[] inventoryItems { get; init; } = [];
    public ShopItem[] shopItems { get; init; } = [];

    /// <summary>A fresh copy of the built-in one; none when that is missing or damaged.</summary>
    public static TillMasterScriptable? Load() => Resources.Data(Resource, JsonConvert.DeserializeObject<TillMasterScriptable>);
}
