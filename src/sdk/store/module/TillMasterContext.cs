namespace Lexiglade.Store;

/// <summary>The older name by which the shop's screens reach the catalogue. As a component it is obsolete: nothing reads its arrays.</summary>
public sealed class TillMasterContext : Component
{
    public InventoryItem[] inventoryItems = [];
    public ShopItem[] shopItems = [];

    public static TillMasterInstance? Instance => TillMasterInstance.Instance;
}
