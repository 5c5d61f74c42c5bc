using Newtonsoft.Json;

namespace Lexiglade.Store;

/// <summary>The catalogue: all items that a player can own, and all products that are sold, in the order of the file.</summary>
public sealed class TillMasterScriptable
{
    private const string Resource = "TillMasterScriptable.json";

    public InventoryItem[] inventoryItems { get; init; } = [];
    public ShopItem[] shopItems { get; init; } = [];

    /// <summary>Reads the built-in catalogue. Returns null if it is missing or damaged.</summary>
    public static TillMasterScriptable? Load() => Resources.Data(Resource, JsonConvert.DeserializeObject<TillMasterScriptable>);
}
