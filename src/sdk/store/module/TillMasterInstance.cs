/*
 * Loads the catalogue and brings the store up in two stages. Initialize loads the catalogue,
 * publishes this object through Run.State, opens the wallet and starts InitTillMaster without
 * awaiting it. InitTillMaster then waits for a network, starts the purchase service and copies its
 * prices into the same catalogue. The lookups scan the catalogue arrays, and the purchase code
 * uses them to get from a store product to its item.
 */
using Newtonsoft.Json.Linq;
using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The store module. Loads the catalogue, and opens the player's wallet when the platform starts.</summary>
[SendInterface(typeof(IModuleContext))]
public sealed class TillMasterInstance : IModuleContext, IApplicationEventListener
{
    private const string LogTag = "q7rplatform.store :: TillMasterContext";

    private static readonly ArgumentCheck Check = new(nameof(TillMasterInstance));

    private sealed class State
    {
        public TillMasterInstance? Instance;
    }

    /// <summary>Null until the platform has started the module.</summary>
    public static TillMasterInstance? Instance => Run.State<State>().Instance;

    public TillMasterScriptable scriptable { get; set; } = new();

    public InventoryItem[] inventoryItems => scriptable.inventoryItems;
    public ShopItem[] shopItems => scriptable.shopItems;

    public static void SaveWallet()
    {
        if (Wallet.IsValid())
            Wallet.Save();
    }

    /// <summary>Starts the purchase service once there is a network, reads its prices, and restores what the player owns.</summary>
    public static async Task InitTillMaster()
    {
        await Wait.NextFrame;
        Debugger.Verbose($"{LogTag} InitTillMaster Start");
        // Checks once a second, without a limit, so a game that starts offline gets its store as
        // soon as a network appears.
        while (!Run.Outside.IsReachable)
            await Wait.Seconds(1);

        // A failed start ends the sequence here: no prices are copied and no restore is requested.
        if (!(await TillMaster.Initialize()).ok)
            return;

        // UpdateServerPrices also calls the OnPricesUpdated listeners before it returns, so
        // preferences that they set go into this save too.
        if (TillMaster.UpdateServerPrices())
            Preferences.Save();

        // Not awaited, so the end message below can be logged while the restore is still running.
        if (ApplicationUtil.IsRuntimeGoogleStore)
            TillMaster.Restore().Forget();

        Debugger.Verbose($"{LogTag} InitTillMaster End");
    }

    /// <summary>Runs the module's JSON code once on a worker, because its first use is slow. Keeps no result.</summary>
    public static void Rehearse()
    {
        TillMasterScriptable.Load();
        _ = JArray.Parse("""["coin", 1]""").Select(value => value.ToString()).ToList();
    }

    /// <summary>For the gallery: loads only the catalogue, without a wallet or a store.</summary>
    public static void OpenCatalogueOnly() => (Run.State<State>().Instance ??= new TillMasterInstance()).LoadScriptable();

    public void Initialize()
    {
        Debugger.Verbose($"{LogTag} Initialize Start");
        LoadScriptable();
        // TillMaster and IAPHelper find the catalogue through this slot, and IAPHelper throws
        // while it is null, so it must be set before InitTillMaster starts the service.
        Run.State<State>().Instance = this;

        var wallet = new WalletInstance(this);
        Wallet.current = wallet;
        wallet.Load();

        ApplicationEventHelper.AddListener(this);
        Debugger.Verbose($"{LogTag} Initialize End");
        InitTillMaster().Forget();
    }

    public void LoadScriptable()
    {
        var loaded = TillMasterScriptable.Load();
        Debugger.Assert(loaded != null, "TillMasterScriptable리소스를 로드할 수 없습니다. Platform 가이드에 따라 생성되었는지 확인해주세요.");
        // A missing resource leaves an empty scriptable instead of null, because the two array
        // properties read through it.
        scriptable = loaded ?? new TillMasterScriptable();
    }

    public void OnAppPause(bool paused)
    {
        if (paused)
            SaveWallet();
    }

    public void OnAppQuit() => SaveWallet();

    public InventoryItem? GetInventoryItemByID(string id)
    {
        Check.NotEmpty(id);
        return Array.Find(inventoryItems, item => item.id == id);
    }

    public ShopItem? GetShopItemByID(string id)
    {
        Check.NotEmpty(id);
        return Array.Find(shopItems, item => item.id == id);
    }

    public ShopItem? GetShopItemByPriceID(string id)
    {
        Check.NotEmpty(id);
        return FindProduct(id);
    }

    public ShopItem? GetShopItemByProductID(string id)
    {
        Check.NotEmpty(id);
        return FindProduct(id);
    }

    /// <summary>
    /// Goes from one kind of id to the other: the argument is the parent's productId, but children
    /// name the parent's id. For a parent with id "club" and productId "club.sku", it returns the
    /// productId of each item whose parentId is "club". An unknown parent gives an empty list.
    /// </summary>
    public List<string> GetChildProductIDs(string parentProductId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(parentProductId),
            "TillMasterInstance.GetChildProductIDs parentProductId instance is null or emtpy");
        if (FindProduct(parentProductId) is not { } parent)
            return [];

        return [.. shopItems.Where(item => item.parentId == parent.id).Select(item => item.productId)];
    }

    /// <summary>
    /// An empty id gives null without a search, so it can't match an item that has no product id.
    /// If two items share a product id, the first in the catalogue wins.
    /// </summary>
    private ShopItem? FindProduct(string productId) =>
        string.IsNullOrEmpty(productId) ? null : Array.Find(shopItems, item => item.productId == productId);
}
