/*
 * Keeps item counts in a list of entries, one per id, that start as copies of the catalogue's.
 * Load has to come first: earlier calls log an error but still go on, and their changes are not
 * saved. Gain and Use change an entry's count, then save it, raise the change event and report to
 * analytics, in that order. One count value stands for an infinite supply, which neither of them
 * alters.
 */
using Lexiglade.Analytics;
using static Lexiglade.Analytics.Constants;

namespace Lexiglade.Store;

/// <summary>One player's items, and the rules for counting them. The entries are copies of the catalogue's.</summary>
public sealed partial class WalletInstance
{
    // The sources that analytics report differently.
    private const string Bought = "iap";
    /// <summary>
    /// Gaining a shop item with this source is reported as a purchase, but gaining by item id is
    /// reported as earning.
    /// </summary>
    private const string Recovered = "recovery";
    private const string Restored = "restore";
    /// <summary>
    /// A use with this source lowers the count but is not reported.
    /// </summary>
    private const string Expired = "restore_expired";

    private delegate bool ItemLog(string item, int count, int total, string where, float unitPrice);

    private readonly TillMasterInstance catalogue;
    private readonly List<InventoryItem> items;

    /// <summary>Creates an entry for each item that can be used up. The others get their entry when the player first owns them.</summary>
    public WalletInstance(TillMasterInstance catalogue)
    {
        this.catalogue = catalogue;
        items = [.. catalogue.inventoryItems.Where(item => item.consumable).Select(NewEntry)];
    }

    public IReadOnlyList<InventoryItem> inventory
    {
        get
        {
            ExpectLoaded();
            return items;
        }
    }

    public bool hasNonConsumable => items.Exists(item => item is { consumable: false, count: >= 1 });

    public InventoryItem? Get(string id)
    {
        ExpectLoaded();
        return Find(id);
    }

    public int GetItemCount(string id) => Get(id)?.count ?? 0;

    public void Gain(string inventoryItemId, int count, string? where)
    {
        ExpectLoaded();
        Debugger.Log($"wallet.Gain : {inventoryItemId}  count:{count}");
        Add(inventoryItemId, count, where, isPurchase: where == Bought);
    }

    public void Gain(ShopItem shopItem, string? where)
    {
        ExpectLoaded();
        Debugger.Log($"wallet.Gain : {shopItem.id}");

        // Each Add below saves by itself. This joins them into one save for the whole product.
        using var oneSave = Preferences.SaveTogether();
        foreach (var package in shopItem.rewards)
            Add(package.itemId, package.count, where, isPurchase: where is Bought or Recovered);
    }

    /// <summary>Uses up an item. Returns false if the player has none. The caller must check whether there are enough.</summary>
    public bool Use(string id, int count, string? where)
    {
        if (Get(id) is not { } item)
        {
            Debugger.LogError($"Wallet Error : Use of non-existing item [{id}]");
            return false;
        }

        // A count of zero gives false. An infinite item gives true at once, with no change, save,
        // event or report.
        if (item.count == 0 || item.IsInfinite)
            return item.IsInfinite;

        // The long keeps the subtraction from overflowing, and Finite stops at zero: using 5 of 3
        // leaves 0, while the event still gets -5.
        item.count = Finite((long)item.count - count);
        SaveAndTell(item, -count);

        Debugger.Assert(where != Bought, "WalletInstance.Use where is iap!!");
        if (where != Expired)
            Report(AnalyticsHelper.LogItemUse, AEO_Events.USE_COIN_PRICE, item, count, where);

        return true;
    }

    /// <summary>Takes back the items of a product, as far as the player still has them.</summary>
    public void Refund(ShopItem shopItem)
    {
        ExpectLoaded();
        Debugger.Log($"wallet.Refund : {shopItem.id}");
        foreach (var package in shopItem.rewards)
        {
            if (Find(package.itemId) is not { } item)
                continue;

            // An infinite package puts the item back to its catalogue count. A finite one takes
            // nothing from an infinite item, and otherwise stops at zero: 30 held minus 100 leaves
            // 0.
            if (package.IsInfinite && catalogue.GetInventoryItemByID(item.id) is { } listed)
                item.count = StartingCount(listed);
            else if (!package.IsInfinite && !item.IsInfinite)
                item.count = Finite((long)item.count - package.count);

            Wallet.OnItemChanged(item, -package.count);
        }
    }

    /// <summary>
    /// A negative count in the catalogue means infinite, so -1 becomes Infinite.
    /// </summary>
    private static int StartingCount(InventoryItem listed) => listed.count < 0 ? InventoryItem.Infinite : listed.count;

    /// <summary>
    /// The copy leaves the catalogue's count untouched, and Refund reads that count again to reset
    /// an item.
    /// </summary>
    private static InventoryItem NewEntry(InventoryItem listed) => listed with { count = StartingCount(listed) };

    /// <summary>
    /// Stays one below Infinite, so that finite gains can't add up to an infinite item.
    /// </summary>
    private static int Finite(long count) => (int)Math.Clamp(count, 0, InventoryItem.Infinite - 1);

    /// <summary>
    /// Call this after the count has changed, because item.count is sent as the new total.
    /// </summary>
    private static void Report(ItemLog log, string counter, InventoryItem item, int count, string? where)
    {
        // Rounds to four decimals: 0.12346 becomes 0.1235.
        float unitPrice = MathF.Round(item.unitPrice * 10000) / 10000;
        log(item.id, count, item.count, where ?? "", unitPrice);
        if (item.id == ActionEventManager.CoinInventoryId)
            (ActionEventManager.GetActionEvent(counter) as PriceEvent)?.AddPrice(unitPrice * count);
    }

    private void Add(string id, int count, string? where, bool isPurchase)
    {
        var item = Find(id) ?? Append(id);
        item.count = count == InventoryItem.Infinite || item.IsInfinite ? InventoryItem.Infinite : Finite((long)item.count + count);
        SaveAndTell(item, count);

        ItemLog log = isPurchase ? AnalyticsHelper.LogItemBuy : AnalyticsHelper.LogItemEarn;
        if (where != Restored)
            Report(log, AEO_Events.GAIN_COIN_PRICE, item, count, where);
    }

    // Save each change at once, because a desktop program can end without a pause.
    private void SaveAndTell(InventoryItem item, int amount)
    {
        using var oneSave = Preferences.SaveTogether();
        if (loaded)
            Save();

        Wallet.OnItemChanged(item, amount);
    }

    // A plain loop allocates nothing, and screens read counts in every frame.
    private InventoryItem? Find(string id)
    {
        foreach (var item in items)
        {
            if (item.id == id)
                return item;
        }

        return null;
    }

    private InventoryItem Append(string id)
    {
        var listed = catalogue.GetInventoryItemByID(id);
        Debugger.Assert(listed != null, $"Inventory Item Not Found : {id}");
        // Moves a stored count out of the unlisted items, because Save writes both lists and the
        // id would appear twice. With 7 stored, a gain of 2 makes 9.
        unlisted.Remove(id, out int stored);
        items.Add(listed == null ? new InventoryItem { id = id, hidden = false, count = stored } : NewEntry(listed));
        return items[^1];
    }

    private void ExpectLoaded()
    {
        if (!loaded)
            Debugger.LogError("Accessing Unloaded Wallet");
    }
}
