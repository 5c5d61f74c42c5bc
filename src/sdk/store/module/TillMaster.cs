using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The game's access to the store: purchases, earlier purchases, prices, and the store's own pages.</summary>
public static partial class TillMaster
{
    internal const string RecoverPoint = "tillmaster";

    private sealed class State
    {
        public readonly Multicast<Action<ShopItem>> LatePurchase = new();
        public readonly Multicast<Action> PricesUpdated = new();
        public Action? OnFinishInitialize;
    }

    /// <summary>Raised after a purchase that no call was waiting for. Preferences that a listener sets are saved with it.</summary>
    public static event Action<ShopItem> OnLatePurchase
    {
        add => Own.LatePurchase.Add(value);
        remove => Own.LatePurchase.Remove(value);
    }

    /// <summary>Raised when the store has sent its prices. Until then a label shows the price that was stored in an earlier run.</summary>
    public static event Action OnPricesUpdated
    {
        add => Own.PricesUpdated.Add(value);
        remove => Own.PricesUpdated.Remove(value);
    }

    /// <summary>Called at the end of every <see cref="Initialize"/>, even if that failed.</summary>
    public static Action? OnFinishInitialize { get => Own.OnFinishInitialize; set => Own.OnFinishInitialize = value; }

    public static InitStateType InitState => IAPHelper.InitState;
    public static bool IsInitialized => IapValidator.IsInitialized();
    public static bool IsPurchasing => IAPHelper.IsPurchasing;

    /// <summary>Whether the player counts as a paying one.</summary>
    public static bool IsRich => IAPHelper.IsRich;

    private static TillMasterInstance? Catalogue => TillMasterInstance.Instance;
    private static State Own => Run.State<State>();

    public static Task<InitializationOutput> Initialize() => IAPHelper.Instance.Initialize();

    /// <summary>Buys a product. <paramref name="productId"/> is its id in the store.</summary>
    /// <param name="grant">Gives the player the goods. The goods and the mark of the purchase are saved together.</param>
    public static Task<PurchaseOutput> Purchase(string productId, Action grant) => IAPHelper.Instance.Purchase(productId, grant);

    /// <summary>Restores earlier purchases. Items that are owned for good return to the wallet.</summary>
    public static Task<RestoreOutput> Restore() => IAPHelper.Instance.Restore();

    /// <inheritdoc cref="IAPHelper.UpdateServerPrices"/>
    public static bool UpdateServerPrices()
    {
        if (!IAPHelper.Instance.UpdateServerPrices())
            return false;

        Own.PricesUpdated.Handlers?.Invoke();
        return true;
    }

    public static SubscriptionInfo? GetSubscriptionInfoById(string id) => IAPHelper.Instance.GetSubscriptionInfoById(id);
    public static List<SubscriptionInfo> GetSubscriptionInfoList() => IAPHelper.Instance.GetSubscriptionInfoList();

    /// <summary>Makes all products that cost money unavailable for this run.</summary>
    public static void DisableCashPurchase()
    {
        Debugger.Verbose("IAPHelper.DisableCashPurchase::");
        foreach (var item in Catalogue?.shopItems.Where(item => item.IsCashPrice()) ?? [])
            item.enabled = false;
    }

    /// <summary>Makes one product unavailable for this run.</summary>
    public static void DisableShopItemByPriceID(string priceId)
    {
        string message = $"IAPHelper.DisableShopItemByPriceID::priceID: {priceId}";
        Debugger.Verbose(message);
        Debugger.Assert(!string.IsNullOrEmpty(priceId), "IAPHelper.DisableShopItemByPriceID priceId is null or empty");

        var item = Catalogue?.GetShopItemByPriceID(priceId);
        Debugger.Assert(item != null, message);
        item?.enabled = false;
    }

    public static void Refund(string priceId)
    {
        if (Catalogue?.GetShopItemByPriceID(priceId) is { } item)
            Wallet.Refund(item);
        else
            Debugger.Assert(false, $"IAPHelper.Refund::sitem is null - productId: {priceId}");
    }

    internal static void TellOfLatePurchase(ShopItem item) => Own.LatePurchase.Handlers?.Invoke(item);
}
