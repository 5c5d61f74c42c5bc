/*
 * Turns what the player gets and spends into economy events, with item values and aliases that
 * SetValue and SetAlias put into tables of the run. The tables must be filled before an item is
 * reported, because the transaction logger reads them through GetTotalPrice and GetAlias while it
 * sends. Events that belong together go through one transaction logger and so share an id.
 */
using Lexiglade.Store;
using Q7RPlatform.Core;

namespace Q7RModule.CommonLog;

/// <summary>Sends an event for each item that the player gets or spends. The game has events of its own instead.</summary>
public static class TillMasterLogger
{
    private const string PurchasingCountKey = "TILLMASTERLOG.V9";

    private sealed class State
    {
        public readonly Dictionary<string, float> inventoryValues = [];
        public readonly Dictionary<string, string> inventoryAliases = [];
    }

    /// <summary>
    /// The count is kept in the preferences, and starts from 0 when nothing is stored.
    /// </summary>
    public static int PurchasingCount
    {
        get => Preferences.Get(PurchasingCountKey, 0);
        set => SavedPreference.Set(PurchasingCountKey, value);
    }

    private static State Own => Run.State<State>();

    public static void SetValue(string itemId, float value) => Own.inventoryValues[itemId] = value;
    public static void SetAlias(string itemId, string alias) => Own.inventoryAliases[itemId] = alias;
    /// <summary>
    /// An item without an alias is reported under its own id.
    /// </summary>
    public static string GetAlias(string itemId) => Own.inventoryAliases.GetValueOrDefault(itemId, itemId);

    /// <summary>
    /// A value of 1.5 and a count of 3 give 4.5. An item without a value gives 0, so its event is
    /// still sent.
    /// </summary>
    public static float GetTotalPrice(string itemId, int count) =>
        Own.inventoryValues.TryGetValue(itemId, out float value) ? value * count : 0;

    public static void SendIapLog(string where, string shopItemId)
    {
        var transaction = new TillMasterTransactionLogger();
        if (TillMasterContext.Instance?.GetShopItemByID(shopItemId) is not { } item)
            return;

        // The count must rise before the events are sent, because SendLog reads it for Buy and
        // Earn_iap. With a stored count of 0, the buy event and all its rewards report 1. An
        // unknown shop item has returned above and is not counted.
        PurchasingCount++;
        transaction.SendBuyLog(where, shopItemId, item.price);
        foreach (var reward in item.rewards)
            transaction.SendInventoryLog(TillMasterStatus.Earn_iap, where, reward.itemId, reward.count);
    }

    public static void ExchangeLog(string where, string useItemId, int useCount, string earnItemId, int earnCount)
    {
        var transaction = new TillMasterTransactionLogger();
        transaction.SendInventoryLog(TillMasterStatus.Use, where, useItemId, useCount);
        transaction.SendInventoryLog(TillMasterStatus.Earn, where, earnItemId, earnCount);
    }

    /// <summary>Reports an item that an ad has granted and that the player spends at once.</summary>
    public static void ExchangeLogByAd(string where, string useItemId, int useCount)
    {
        var transaction = new TillMasterTransactionLogger();
        // The item is reported as earned before it is reported as spent, with the same count, so
        // the two events cancel out within one transaction.
        transaction.SendInventoryLog(TillMasterStatus.Earn_ad, where, useItemId, useCount);
        transaction.SendInventoryLog(TillMasterStatus.Use, where, useItemId, useCount);
    }

    /// <summary>
    /// Each call makes a new logger, so the event gets a transaction id of its own.
    /// </summary>
    public static void InventoryLog(TillMasterStatus status, string where, string itemId, int count) =>
        new TillMasterTransactionLogger().SendInventoryLog(status, where, itemId, count);
}
