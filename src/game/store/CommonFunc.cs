using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.UiFramework;
using Q7RPlatform.Core;
using Q7RPlatform.Transferra;

namespace Lexiglade.Store;

/// <summary>Buys products. Locks the screen meanwhile, puts the goods into the wallet, and raises <see cref="PurchaseCallback"/>.</summary>
public static class CommonFunc
{
    /// <summary>How many purchases the player has completed.</summary>
    public const string BuyCountKey = "BuyCount";

    /// <summary>1 from the first purchase on.</summary>
    public const string FirstBuyKey = "FirstBuyIAP";

    private const string LatePlace = "recovery";

    private sealed class State
    {
        public readonly Multicast<Action<bool, string>> PurchaseEnded = new();
    }

    /// <summary>Raised after each attempt to buy, with whether it succeeded and the id of the shop item.</summary>
    public static event Action<bool, string> PurchaseCallback
    {
        add => Run.State<State>().PurchaseEnded.Add(value);
        remove => Run.State<State>().PurchaseEnded.Remove(value);
    }

    public static void Install()
    {
        TillMaster.OnLatePurchase += CountLatePurchase;
        GiftClaim.OnGranted += _ => ShowBalances();
        ControlCenter.OnGranted += _ => ShowBalances();
        TransferraHelper.OnCompleteDataSync += (result, _) =>
        {
            if (result == SyncResult.Success && OrrinHelper.IsSocialLoggedIn && WalletLedger.GiveBack())
                ShowBalances();
        };
    }

    /// <param name="bundleName">The id of a shop item.</param>
    /// <param name="place">Where the buy button is, for analytics.</param>
    /// <param name="onAction">Runs once the goods are saved, while the screen is still locked.</param>
    public static void Purchase(string bundleName, string place, Action<bool>? onAction = null) =>
        PurchaseAsync(bundleName, place, onAction).Forget();

    public static void Restore(Action? onAction = null) => RestoreAsync(onAction).Forget();

    /// <summary>Writes prices into labels. The name of a label's button, or else of its parent, is the shop item's id.</summary>
    public static void SetPrice(params Text[] labels)
    {
        foreach (var label in labels)
        {
            var named = label.Owner.GetAbove<Button>()?.Owner ?? label.Owner.Parent;
            if (Find(named?.Name.ToLowerInvariant() ?? "") is { } item)
                label.Value = item.GetPriceString();
        }
    }

    internal static void OnPurchaseEnded(bool success, string bundleName)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Run.State<State>().PurchaseEnded.Handlers))
            Log.Guard(() => listener(success, bundleName));
    }

    private static ShopItem? Find(string id)
    {
        var item = TillMasterContext.Instance?.GetShopItemByID(id);
        if (item == null)
            Debugger.LogError($"The catalogue has no shop item \"{id}\"");

        return item;
    }

    private static async Task PurchaseAsync(string bundleName, string place, Action<bool>? onAction)
    {
        Scene.Lock(enableCurtain: true);
        int coinsBefore = Wallet.GetItemCount(ItemId.Coin);
        WordCustomLogger.Instance.SetChangeLock(true);

        bool ok = false;
        try
        {
            if (Find(bundleName) is { } item)
                ok = (await TillMaster.Purchase(item.productId, () => Grant(item, place, coinsBefore))).ok;
        }
        finally
        {
            Log.Guard(() => onAction?.Invoke(ok));
            Unlock();
            OnPurchaseEnded(ok, bundleName);
            WordCustomLogger.Instance.SetChangeLock(TillMaster.IsPurchasing);
        }

        if (!ok && Preferences.IsFailing)
        {
            NativeInterface.AskAsync("Nothing was bought", "Your purchase cannot be saved, because your disk may be full. "
                + "Please make some room, and try again.", "ok").Forget();
        }
    }

    private static async Task RestoreAsync(Action? onAction)
    {
        Scene.Lock(enableCurtain: true);
        try
        {
            await TillMaster.Restore();
        }
        finally
        {
            Unlock();
        }

        onAction?.Invoke();
    }

    // The lock does not count its calls. So a refused call must not unlock the screen while another purchase is running.
    private static void Unlock()
    {
        if (!TillMaster.IsPurchasing)
            Scene.Unlock();
    }

    private static void Grant(ShopItem item, string place, int coinsBefore)
    {
        MarkPayer(item, place);
        Wallet.Gain(item, "iap");
        Checkout.MarkBought(item.id);
        int count = CountPurchase();
        Log.Guard(() =>
            AnalyticsHelper.LogEvent("Get_Coin", "Buy_IAP", item.rewards[0].count, StageName(), coinsBefore, place, item.productId, count));
    }

    private static void CountLatePurchase(ShopItem item)
    {
        MarkPayer(item, LatePlace);
        Checkout.MarkBought(item.id);
        CountPurchase();
        Director.StopAds();
        ShowBalances();
    }

    /// <summary>Updates the coins and boosters on the open screens. Call this after goods that no screen waits for.</summary>
    internal static void ShowBalances()
    {
        foreach (var bar in SceneObject.FindAll<CoinBar>())
            bar.Set();
        foreach (var booster in SceneObject.FindAll<ItemButton>())
            booster.SetButton();
    }

    private static void MarkPayer(ShopItem item, string place)
    {
        RoreZururo.SetRewardPopupState();
        if (Preferences.Get(FirstBuyKey, 0) != 0)
            return;

        Preferences.Set(FirstBuyKey, 1);
        Log.Guard(() => AnalyticsHelper.LogEvent("FirstBuyIAP", StageName(), item.id, place));
    }

    private static int CountPurchase()
    {
        int count = Preferences.Get(BuyCountKey, 0) + 1;
        Preferences.Set(BuyCountKey, count);
        return count;
    }

    // The store delivers a purchase from an earlier run while the game is still loading. There is no current level then.
    private static string StageName()
    {
        if (!Shell.Director.InitEnd)
            return Profile.LastStageName;

        var (pack, level) = RoreZururo.GetCurrLevelInfo();
        return RoreZururo.GetStageName(pack, level);
    }
}
