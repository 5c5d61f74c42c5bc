using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The player's coins and boosters. All code that pays or charges the player uses this class, on the main thread.</summary>
/// <remarks>
/// A gain or a use is saved at once. If another preference belongs to it, change both inside <see cref="Preferences.SaveTogether"/>. The
/// parameter <c>where</c> names the source of a change, for analytics.
/// </remarks>
public static class Wallet
{
    private sealed class State
    {
        public readonly Multicast<Action<InventoryItem, int>> ItemChanged = new();
        public readonly Multicast<Action> LoadingDone = new();
        public WalletInstance? Current;
    }

    /// <summary>Raised after every change of a count. The number is the requested change, which is negative for a use.</summary>
    public static event Action<InventoryItem, int> itemChangedCallback
    {
        add => Own.ItemChanged.Add(value);
        remove => Own.ItemChanged.Remove(value);
    }

    public static event Action loadingDoneCallback
    {
        add => Own.LoadingDone.Add(value);
        remove => Own.LoadingDone.Remove(value);
    }

    /// <summary>False early in the start, and in a program without a store.</summary>
    internal static bool IsLoaded => Own.Current != null;

    /// <summary>The setter saves the old wallet first.</summary>
    public static WalletInstance? current
    {
        get
        {
            if (Own.Current == null)
                Debugger.LogError("Wallet.current is null");

            return Own.Current;
        }
        set
        {
            TillMasterInstance.SaveWallet();
            Own.Current = value;
        }
    }

    public static IReadOnlyList<InventoryItem>? inventory => current?.inventory;
    public static bool hasNonConsumable => current?.hasNonConsumable ?? false;

    private static State Own => Run.State<State>();

    public static bool IsValid() => Own.Current is { loaded: true };

    public static InventoryItem? Get(string id) => current?.Get(id);
    public static int GetItemCount(string id) => current?.GetItemCount(id) ?? 0;

    public static void Gain(string inventoryItemId, int count, string? where = null) => current?.Gain(inventoryItemId, count, where);
    public static void Gain(ShopItem shopItem, string? where = null) => current?.Gain(shopItem, where);

    /// <inheritdoc cref="WalletInstance.Use"/>
    public static bool Use(string id, int count, string? where = null) => current?.Use(id, count, where) ?? false;

    public static void Refund(ShopItem shopItem) => current?.Refund(shopItem);

    public static bool Save() => current?.Save() ?? false;
    public static string? ToJson() => current?.ToJson();
    public static bool LoadFromJson(string? json, bool ignoreChangedEvent) => current?.LoadFromJson(json, ignoreChangedEvent) ?? false;
    public static void MigrationFromBalanceToInventory(string inventoryItemId) => current?.MigrationFromBalanceToInventory(inventoryItemId);

    internal static void OnItemChanged(InventoryItem item, int amount)
    {
        // Catch exceptions here. Otherwise a listener could stop the grant of a bundle halfway.
        if (Own is { Current: not null, ItemChanged.Handlers: { } listeners })
            Log.Guard(() => listeners(item, amount));
    }

    internal static void OnLoadingDone()
    {
        if (Own.Current != null)
            Own.LoadingDone.Handlers?.Invoke();
    }
}
