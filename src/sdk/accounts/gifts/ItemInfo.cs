using System.Globalization;
using Lexiglade.Store;

namespace Q7RPlatform.Giftwell;

/// <summary>A gift in the account's queue on the server.</summary>
public sealed class ItemInfo
{
    private const string Shop = "shop";
    private const string Inventory = "inventory";
    private const string Source = "giftwell", Restored = "restore";

    /// <summary>Products are granted one by one, so a count from outside needs a limit.</summary>
    private const int MostProducts = 1000;

    /// <summary>The gift's id in the queue, by which it is claimed.</summary>
    public string? _id { get; init; }

    /// <summary>"shop" for a product of the catalogue, "inventory" for a single item.</summary>
    public string? type { get; init; }

    public string? itemId { get; init; }
    public string? itemName { get; init; }
    public int itemCount { get; init; }
    public string? inGameNotiTitle { get; init; }
    public string? inGameNotiMsg { get; init; }

    /// <summary>Describes goods that did not come from the queue.</summary>
    public static ItemInfo Of(ShopItem product, int count = 1, string? id = null) =>
        new() { _id = id, type = Shop, itemId = product.id, itemCount = count };

    public static ItemInfo Of(InventoryItem item, int count, string? id = null) =>
        new() { _id = id, type = Inventory, itemId = item.id, itemCount = count };

    /// <summary>The catalogue's name, or else the server's.</summary>
    private string Name =>
        (type == Shop ? Product?.name : Item?.name) is { Length: > 0 } listed ? listed : itemName ?? itemId ?? "";

    private ShopItem? Product => TillMasterInstance.Instance?.GetShopItemByID(itemId ?? "");
    private InventoryItem? Item => TillMasterInstance.Instance?.GetInventoryItemByID(itemId ?? "");

    /// <summary>Returns the text that tells the player what they receive, such as "Wand x 3" or "Skip to level 12".</summary>
    /// <param name="sign">Stands between the name and the count, unless the name contains the count.</param>
    public string Describe(string sign)
    {
        string count = itemCount.ToString(CultureInfo.InvariantCulture);
        return Name.Contains("{0}", StringComparison.Ordinal) ? Name.Replace("{0}", count, StringComparison.Ordinal) : Name + sign + count;
    }

    /// <summary>Puts the gift into the wallet. A gift that this version cannot grant is only logged.</summary>
    public void Gain() => Gain(Source);

    /// <param name="where">The source that the wallet reports.</param>
    public void Gain(string where)
    {
        Debugger.Log($"------- ItemInfo.Gain : type : {type}");
        if (!CanBeGranted())
            return;

        if (type == Inventory)
        {
            Wallet.Gain(itemId!, itemCount, where);
            return;
        }

        for (int i = 0; i < itemCount; i++)
            Wallet.Gain(Product!, where);
    }

    /// <summary>Puts the goods into a copy of the wallet that lacks them. The player has received them in another copy.</summary>
    internal void Restore()
    {
        if (type == Inventory)
        {
            Gain(Restored);
            return;
        }

        // A subscription ends, and only the store of the device that bought it knows when.
        if (Product!.productType == ProductType.Subscription)
            return;

        // A lasting item is owned once, even if two devices have bought it.
        foreach (var package in Product.rewards.Where(package => package.GetItem() is not { consumable: false, count: > 0 }))
            Wallet.Gain(package.itemId, int.CreateSaturating((long)itemCount * package.count), Restored);
    }

    public override string ToString() => $"{_id} / {type} / {itemId} / {itemCount} / {inGameNotiTitle} / {inGameNotiMsg}";

    /// <summary>Returns whether this version can grant the gift, and logs why not.</summary>
    internal bool CanBeGranted()
    {
        string? fault = type switch
        {
            not (Shop or Inventory) => $"not support type : {type}",
            Shop when Product == null => $"wrong itemId (shop item) : {itemId}",
            Inventory when Item == null =>
                $"wrong itemId (inventory item) : {itemId}",
            _ when itemCount < 1 || (type == Shop && itemCount > MostProducts) => $"wrong itemCount : {this}",
            _ => null,
        };
        if (fault != null)
            Debugger.Error(fault);

        return fault == null;
    }
}
