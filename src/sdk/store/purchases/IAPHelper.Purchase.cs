using System.Globalization;
using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RPlatform.Core;
using Q7RPlatform.Giftwell;
using Q7RPlatform.Kavo;
using static Lexiglade.Analytics.Constants;

namespace Lexiglade.Store;

// One purchase at a time, from the request to the store's confirmation.
public partial class IAPHelper
{
    private const int SecondsWithoutInterstitials = 50, LongestReasonText = 64;
    private const string TriesKey = "CorvellaPlatform.TillMaster.Tries";

    /// <summary>A purchase whose caller waits for the store.</summary>
    /// <param name="StoreItem">The product to buy in the store: the item itself, or its child.</param>
    private sealed record Order(ShopItem Item, ShopItem StoreItem, Action Grant)
    {
        public TaskCompletionSource<PurchaseOutput> Result { get; } = new();
    }

    private Order? order;

    public static bool IsPurchasing => Instance.order != null;

    /// <inheritdoc cref="TillMaster.Purchase"/>
    public async Task<PurchaseOutput> Purchase(string productId, Action grant)
    {
        Debugger.Verbose("IAPHelper.Purchase");
        Check.NotEmpty(productId, "productID");
        Platform.SetRecoverPoint(TillMaster.RecoverPoint);
        double began = Run.Clock.RealTime;
        AdManager.Instance.SkipInterstitial(SecondsWithoutInterstitials);
        Report(IAP_Events.PURCHASE, Constants.TRY, productId, Profile.LastStageName);

        var output = await Buy(productId, grant);
        ReleaseRecoverPoint();

        string reason = output is { reason: Reason.Unknown, detailReason: { Length: > 0 } detail }
            ? detail[..Math.Min(detail.Length, LongestReasonText)]
            : output.reason.ToString();
        float seconds = (float)(Run.Clock.RealTime - began);
        Report(IAP_Events.PURCHASE, Outcome(output), productId, reason, seconds, output.transactionId, Profile.LastStageName);
        if (output.ok)
            Log.Guard(() => ReportRevenue(Catalogue.GetShopItemByProductID(productId)!));

        return output;
    }

    public void ProcessPurchase(StoreDelivery delivery)
    {
        bool isNew = !delivery.IsRestored && !WalletLedger.Has(delivery.Transaction);
        if (!isNew || order is not { } waiting || waiting.StoreItem.id != delivery.Product.Id)
        {
            HandleRestorePurchase(delivery, isNew);
            return;
        }

        Debugger.Verbose("IAPHelper.ProcessPurchaseAsync");
        var output = new PurchaseOutput(true, Reason.None, delivery.Transaction, "");
        try
        {
            Settle(delivery, waiting.Item, waiting.Grant);
        }
        catch (Exception error)
        {
            // The purchase is not confirmed, so the store delivers it again at the next start.
            Debugger.LogError($"IAPHelper.ProcessPurchaseAsync : {error}");
            output = output with { ok = false, reason = IapUtils.Str2Reason(error.Message), detailReason = error.Message };
        }

        Debugger.Verbose("IAPHelper.ProcessPurchaseAsync Done");
        Finish(output);
    }

    public void OnPurchaseFailed(StoreProduct product, string reason)
    {
        Debugger.Verbose($"IAPHelper.OnPurchaseFailed::product.definition.id: {product.Id}, reason: {reason}, "
            + "LastStoreSpecificPurchaseErrorCode: , LastPurchaseFailureDescription: ");
        if (order?.StoreItem.id == product.Id)
            Finish(new PurchaseOutput(false, IapUtils.Str2Reason(reason)));
    }

    public void OnDeferred(StoreProduct product) => Debugger.Log($"IAPHelper.OnDeferred - Purchase deferred : {product.Id}");

    /// <summary>Called for a purchase that the player has started on the store's own pages. It is ignored.</summary>
    public void OnPromotionalPurchase(StoreProduct product) =>
        Debugger.Log($"IAPHelper.OnPromotionalPurchase - Attempted promotional purchase: {product.Id}");

    /// <summary>Saves the goods, the totals and the transaction's id together, and then confirms the purchase to the store.</summary>
    private static void Settle(StoreDelivery delivery, ShopItem item, Action grant)
    {
        using (Preferences.SaveTogether())
        {
            // Set this first, because listeners of the wallet check it.
            IsRich = true;
            grant();
            SetPurchasedUserProperty(item);
            WalletLedger.Add(ItemInfo.Of(item, id: delivery.Transaction));
            Wallet.Save();
        }

        Confirm(delivery).Forget();
        var (product, price) = (delivery.Product, delivery.Product.Price);
        OnlineServices.Transaction(product.Id, price.Amount, price.Currency, delivery.Receipt);
    }

    /// <summary>Waits until the purchase is saved. If the game is killed before that, the store delivers it again.</summary>
    private static async Task Confirm(StoreDelivery delivery)
    {
        await Preferences.WaitSaved();
        PracticeStore.Confirm(delivery.Transaction);
    }

    /// <summary>Returns whether the disk can be written. Changes a value first, because a save without changes writes nothing.</summary>
    private static Task<bool> HasRoom()
    {
        Preferences.Set(TriesKey, Preferences.Get(TriesKey, 0) + 1);
        return Preferences.TrySave();
    }

    private static void SetPurchasedUserProperty(ShopItem item)
    {
        int dollars = (int)Math.Round(IapUtils.PriceOf(item) ?? 0, MidpointRounding.ToEven);
        Tell(Platform.TOTAL_PURCHASE_COUNT_KEY, Platform.TotalPurchaseCount += 1);
        Tell(Platform.TOTAL_PURCHASE_AMOUNT_KEY, Platform.TotalPurchaseAmount += dollars);
        Tell(Platform.LTV_KEY, Platform.LTV += dollars);

        static void Tell(string key, IFormattable value) =>
            Log.Guard(() => AnalyticsHelper.SetUserProperty(key, value.ToString(null, CultureInfo.InvariantCulture)));
    }

    private static void ReportRevenue(ShopItem item)
    {
        if (IapUtils.PriceOf(item) is not { } price)
        {
            Debugger.LogError($"can't parse ShopItem price to float : {item.productId}");
            return;
        }

        (ActionEventManager.GetActionEvent(AEO_Events.PURCHASE) as PriceEvent)?.AddPrice((float)price);
        KavoHelper.UpdatePurchase(item.id, item.price);
    }

    // The store's sheet does not send the game to the background, so no return clears the recover point.
    private void ReleaseRecoverPoint()
    {
        if (order == null)
            Platform.ClearRecoverPoint(TillMaster.RecoverPoint);
    }

    private async Task<PurchaseOutput> Buy(string productId, Action grant)
    {
        Order? own = null;
        try
        {
            IapValidator.ValidatePurchase(productId, products);
            var item = Catalogue.GetShopItemByProductID(productId)!;
            order = own = new Order(item, AmazonStoreSupport.SellsThroughChild(item) ? AmazonStoreSupport.SoldChild(item) : item, grant);
            if (!await HasRoom())
                throw new IOException("The purchase cannot be saved.");

            PracticeStore.Buy(own.StoreItem.id);
            return await own.Result.Task;
        }
        catch (Exception error)
        {
            Debugger.Verbose("IAPHelper.Purchase Exception");
            if (own != null)
                order = null;

            var reason = IapUtils.Str2Reason(error.Message);
            return new PurchaseOutput(false, reason, detailReason: reason == Reason.Unknown ? error.Message : null);
        }
    }

    private void Finish(PurchaseOutput output)
    {
        var ended = order;
        order = null;
        ended?.Result.SetResult(output);
    }
}
