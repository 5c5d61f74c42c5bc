namespace Lexiglade.Store;

/// <summary>An older name for the catalogue, which the shop's screens use. As a component it is obsolete.</summary>
public sealed class TillMasterContext : Component
{
    public InventoryItem[] inventoryItems = [];
    public ShopItem[] shopItems = [];

    public static TillMasterInstance? Instance => TillMasterInstance.Instance;
}
