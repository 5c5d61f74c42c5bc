/*
 * Starts the purchase service with the catalogue as its product list, copies the returned prices
 * back, and keeps the mark of a paying player. Initialize calls StartService, which registers this
 * object as the listener and waits until a callback moves initState away from Initializing.
 * UpdateServerPrices works only after a successful start, because it reads the products that
 * OnInitialized stored. The instance comes from Run.State, and the purchase and restore code
 * shares its product list.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RPlatform.Core;
using static Lexiglade.Analytics.Constants;

namespace Lexiglade.Store;

/// <summary>The client of the store's purchase service. Its asynchronous methods return a record, and do not throw.</summary>
/// <remarks>This file starts the service and reads its prices. The game uses <see cref="TillMaster"/> instead.</remarks>
public sealed partial class IAPHelper : IStoreListener
{
    private const ANALYTICS_TYPE StoreAnalyticsType = DEFAULT_ANALYTICS_TYPE;

    private static readonly ArgumentCheck Check = new(nameof(IAPHelper));

    /// <summary>
    /// Empty until OnInitialized replaces it as a whole. Each product's Id is the id of a ShopItem,
    /// as Listed sets it.
    /// </summary>
    private IReadOnlyList<StoreProduct> products = [];
    /// <summary>
    /// StartService returns this when its wait ends. The wait watches only initState, so a callback
    /// must set this output before it changes the state.
    /// </summary>
    private InitializationOutput latestInitializationOutput = new(false, Reason.Uninitialized);
    private InitStateType initState;
    private bool isRich;

    public static IAPHelper Instance => Run.State<IAPHelper>();
    public static InitStateType InitState => Instance.initState;

    /// <summary>True if the player has paid once, owns an item that only money buys, or is known as a big spender.</summary>
    public static bool IsRich
    {
        get
        {
            // Reading the property can write: a loaded wallet with a lasting item sets the mark
            // and its preference, but doesn't save. The setter does save. Profile.IsIapWhale
            // counts for the answer but is not stored.
            if (!Instance.isRich && Wallet.IsLoaded && Wallet.hasNonConsumable)
                MarkRich(true);

            return Instance.isRich || Profile.IsIapWhale;
        }
        set
        {
            MarkRich(value);
            Preferences.Save();
        }
    }

    private static TillMasterInstance Catalogue => TillMasterInstance.Instance ?? throw new InvalidOperationException("No catalogue");

    public static void InitIsRich() => Instance.isRich = Preferences.Get(Constants.IS_RICH_KEY, "") == Constants.YES;

    /// <summary>
    /// Trims before it removes signs, so a space next to a sign stays: "$ 4.99" becomes " 4.99".
    /// </summary>
    public static string WithoutSigns(string priceText) => Signs().Replace(priceText.Trim(), "");

    public async Task<InitializationOutput> Initialize()
    {
        var output = await StartService();
        Report(IAP_Events.PREPARE_STORE, Outcome(output), output.reason.ToString(), output.detailReason);
        // Runs before Initialize returns, so in the usual start the new prices are not yet in the
        // catalogue when this is called.
        if (TillMaster.OnFinishInitialize is { } finished)
            Log.Guard(finished);

        return output;
    }

    /// <summary>Copies the store's prices into the catalogue. The caller must save the preferences.</summary>
    public bool UpdateServerPrices()
    {
        try
        {
            if (!IapValidator.IsInitialized())
                throw new InvalidOperationException(nameof(Reason.Uninitialized));

            // The first exception stops the loop and gives false, but items handled before it keep
            // their new prices.
            foreach (var product in products)
            {
                var item = Catalogue.GetShopItemByID(product.Id)!;
                if (!AmazonStoreSupport.SellsThroughChild(item))
                    item.SetServerPrice(PriceText(product.Price));
                else if (AmazonStoreSupport.PricedChild(item, products) is { } child)
                    item.SetServerPrice(PriceText(child.Price));
            }

            return true;
        }
        catch (Exception error)
        {
            Debugger.Verbose($"IAPHelper.UpdateServerPrices::exception.Message: {error.Message}");
            return false;
        }
    }

    public void OnInitialized(IReadOnlyList<StoreProduct> products)
    {
        Debugger.Verbose("IAPHelper.OnInitialized::");
        // Stored before the state changes, so code that sees Initialized also finds the products.
        this.products = products;
        (latestInitializationOutput, initState) = (new InitializationOutput(true, Reason.None), InitStateType.Initialized);
        Report(IAP_Events.INITIALIZED, Constants.SUCCESS);
    }

    /// <summary>
    /// Only logs. The overload with a message is the one that records the failure and ends the wait
    /// in StartService.
    /// </summary>
    public void OnInitializeFailed(string reason) => Debugger.Verbose($"IAPHelper.OnInitializeFailed::reason : {reason}");

    public void OnInitializeFailed(string reason, string message)
    {
        Debugger.Verbose($"IAPHelper.OnInitializeFailed::reason : {reason} / message : {message}");
        latestInitializationOutput = new InitializationOutput(false, IapUtils.Str2Reason(reason), message);
        initState = InitStateType.None;
    }

    /// <summary>
    /// Changes the value in memory and in the preferences, and leaves the saving to the caller.
    /// </summary>
    private static void MarkRich(bool isRich)
    {
        Instance.isRich = isRich;
        Preferences.Set(Constants.IS_RICH_KEY, isRich ? Constants.YES : Constants.NO);
    }

    private static string Outcome(CoreOutput output) => output.ok ? Constants.SUCCESS : Constants.FAIL;

    private static void Report(string eventName, params object?[] values) =>
        Log.Guard(() => AnalyticsHelper.LogEvent(eventName, StoreAnalyticsType, values));

    /// <summary>
    /// Describes a catalogue item to the store. The product type is cast by number, so ProductType
    /// and ProductKind must keep matching values. If no price can be read, the amount is 0 while
    /// the text still shows the catalogue's price.
    /// </summary>
    private static StoreProduct Listed(ShopItem item) =>
        new(item.id, (ProductKind)item.productType, item.productId, new StorePrice($"$ {item.price}", IapUtils.PriceOf(item) ?? 0, "USD"))
        {
            StoreName = IapUtils.GetIapStoreName(),
            Title = item.name,
            Icon = item.icon,
            Goods = [.. item.rewards.Select(package => (package.itemId, package.count))],
        };

    /// <summary>Whether a price in this currency is shown in the store's own text.</summary>
    private static bool IsSymbolSupported(string iso) => iso is "USD" or "CAD" or "AUD" or "JPY" or "EUR" or "GBP" or "KRW" or "RUB"
        or "BRL" or "MXN" or "CNY" or "TWD" or "HKD" or "INR" or "EGP" or "TRY";

    /// <summary>
    /// Other currencies are written as code and amount, because their own signs may not be shown.
    /// PLN with 4.99 gives "PLN 4.99", or "PLN 4,99" where the culture uses a decimal comma. In the
    /// Windows store, amount 0 with the text "zł4.99" also gives "PLN 4.99".
    /// </summary>
    private static string PriceText(StorePrice price)
    {
        if (IsSymbolSupported(price.Currency))
            return price.Text;

        // The Windows store may send the price only as a text.
        return ApplicationUtil.IsRuntimeWindowsStore && price.Amount == 0
            ? $"{price.Currency} {WithoutSigns(price.Text)}"
            : $"{price.Currency} {price.Amount.ToString(CultureInfo.CurrentCulture)}";
    }

    /// <summary>
    /// Matches one character to remove. Inside the brackets the plus is a literal, so plus signs
    /// are kept, as are capitals, digits, dots, commas and white space; lower-case letters go.
    /// </summary>
    [GeneratedRegex(@"[^A-Z0-9.,\s+]")]
    private static partial Regex Signs();

    private async Task<InitializationOutput> StartService()
    {
        try
        {
            await OnlineServices.Start("production");
            IapValidator.ValidateInitialization();

            // The store replies one frame later or more, so an exception here leaves the state unchanged.
            PracticeStore.Start([.. Catalogue.shopItems.Select(Listed)], this);
            // Relies on the later reply: one that came during Start would be overwritten here, and
            // the wait below would not end.
            initState = InitStateType.Initializing;
            await IapUtils.WaitUntil(() => initState != InitStateType.Initializing);
            return latestInitializationOutput;
        }
        catch (Exception error)
        {
            Debugger.Verbose($"IAPHelper.Initialize::exception.Message: {error.Message}");
            // Covers failures before the store could answer, such as a failed validation. Failures
            // that the store reports come through latestInitializationOutput instead.
            return new InitializationOutput(false, IapUtils.Str2Reason(error.Message));
        }
    }
}
