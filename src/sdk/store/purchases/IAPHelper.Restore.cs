/*
 * Asks the store for earlier purchases, settles the deliveries that no order claims, and answers
 * questions about subscriptions. Restore only sends the request and waits; the goods arrive
 * separately through ProcessPurchase, which passes on deliveries that are restored, already in the
 * ledger, or don't match the waiting order. HandleRestorePurchase pays out a new one in full
 * through Settle, and for an old one only brings back lasting goods that the wallet lacks. The
 * subscription queries read the product list that the store sent at its start.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;
using static Lexiglade.Analytics.Constants;

namespace Lexiglade.Store;

// Deliveries of the store that no call is waiting for: earlier purchases, and late ones.
public partial class IAPHelper
{
    private const string Restored = "restore", Recovered = "recovery", Expired = "restore_expired";

    public async Task<RestoreOutput> Restore()
    {
        Platform.SetRecoverPoint(TillMaster.RecoverPoint);
        var output = await AskForEarlierPurchases();
        // Reached after a failure too, because AskForEarlierPurchases turns exceptions into an
        // output. The recover point stays set if a purchase is under way.
        ReleaseRecoverPoint();

        Debugger.Verbose("IAPHelper.Restore.Finally");
        Report(IAP_Events.RESTORE, Outcome(output), output.reason.ToString());
        return output;
    }

    /// <summary>
    /// The id is the catalogue id, not the store's product id. Returns null before the store has
    /// started, and for a subscription without a reported time left.
    /// </summary>
    public SubscriptionInfo? GetSubscriptionInfoById(string id)
    {
        Debugger.Verbose($"IAPHelper.GetSubscriptionInfoById::id : {id}");
        if (!HasStarted(nameof(GetSubscriptionInfoById)))
            return null;

        var info = Subscriptions().FirstOrDefault(info => info.ProductId == id);
        if (info == null)
            Debugger.Log($"IAPHelper.GetSubscriptionInfoById::exception: {id} is no subscription that was bought");

        return info;
    }

    public List<SubscriptionInfo> GetSubscriptionInfoList()
    {
        Debugger.Verbose("IAPHelper.GetSubscriptionInfoList");
        return HasStarted(nameof(GetSubscriptionInfoList)) ? [.. Subscriptions()] : [];
    }

    private static bool HasStarted(string caller)
    {
        if (!IapValidator.IsInitialized())
            Debugger.Log($"IAPHelper.{caller} - IAPHelper.Instance hasn't initialized");

        return IapValidator.IsInitialized();
    }

    private static async Task<RestoreOutput> AskForEarlierPurchases()
    {
        // This value is returned unchanged where no callback replaces it, which is the case
        // outside the Apple and Google stores.
        var output = new RestoreOutput(false, Reason.Unknown);
        try
        {
            Debugger.Verbose("IAPHelper.Restore ValidateRestore");
            IapValidator.ValidateRestore();

            // Only the Apple and Google stores report an end, so elsewhere the flag starts as true
            // and the wait below has nothing to wait for.
            bool isFinished = !ApplicationUtil.IsRuntimeAppleStore && !ApplicationUtil.IsRuntimeGoogleStore;
            if (!isFinished)
            {
                Debugger.Verbose($"IAPHelper.Restore {(ApplicationUtil.IsAppleStore ? "IsRuntimeAppleStore" : "IsRuntimeGoogleStore")}");
                PracticeStore.Restore(ok =>
                {
                    // Sets the result together with the flag, so the wait can't end with the
                    // initial output still in place.
                    Debugger.Verbose("IAPHelper.Restore OnFinishRestored");
                    (output, isFinished) = (new RestoreOutput(ok, ok ? Reason.None : Reason.FailRestoreTransactions), true);
                });
            }
            else if (ApplicationUtil.IsRuntimeWindowsStore)
            {
                // This store delivers the purchases, but never reports that it has finished.
                Debugger.Verbose("IAPHelper.Restore IsRuntimeWindowsStore");
                PracticeStore.Restore(done: null);
            }

            Debugger.Verbose("IAPHelper.Restore WaitUntil Start");
            await IapUtils.WaitUntil(() => isFinished);
            Debugger.Verbose("IAPHelper.Restore WaitUntil End");
            return output;
        }
        catch (Exception error)
        {
            Debugger.Verbose($"IAPHelper.Restore::exception: {error.Message}");
            // The reason is worked out from the exception's text, so changing a validator's
            // message can change the reason that callers see.
            return new RestoreOutput(false, IapUtils.Str2Reason(error.Message));
        }
    }

    /// <param name="isNew">True if the purchase was paid but never granted, because the payment was late or the game ended too
    /// early.</param>
    private static void HandleRestorePurchase(StoreDelivery delivery, bool isNew)
    {
        Debugger.Verbose("IAPHelper.HandleRestorePurchase");
        try
        {
            // The store's product carries the catalogue id that Listed gave it, so the lookup is
            // by id and not by productId.
            var item = Catalogue.GetShopItemByID(delivery.Product.Id)!;
            if (!isNew)
            {
                // These goods were paid out before, so a consumable gets nothing here. Confirm
                // comes after the save, and an exception before it leaves the delivery
                // unconfirmed.
                RestoreLasting(item);
                Wallet.Save();
                Confirm(delivery).Forget();
                return;
            }

            // Settle runs this inside its joint save, so the goods, the ledger entry and whatever
            // a listener sets are stored together.
            Settle(delivery, item, () =>
            {
                if (item.consumable)
                    Wallet.Gain(item, Recovered);

                RestoreLasting(item);
                // Guarded because an exception that escaped from a listener would leave Settle
                // before the ledger entry and the confirmation.
                Log.Guard(() => TillMaster.TellOfLatePurchase(item));
            });
            // Only new purchases get this far, so a restored one is not counted as revenue again.
            ReportRevenue(item);
        }
        catch (Exception error)
        {
            Debugger.LogError($"IAPHelper.HandleRestorePurchase::Resotre eexception: {error.Message}");
        }
    }

    private static void RestoreLasting(ShopItem item)
    {
        if (item.productType == ProductType.NonConsumable)
            RestoreNonConsumableType(item);
        else if (item.productType == ProductType.Subscription)
            RestoreSubscriptionType(item);
    }

    // The first package shows whether the player owns the product. If they have it, they have received the others too.
    private static void RestoreNonConsumableType(ShopItem item)
    {
        // The item needs at least one reward; an empty array throws here, and the caller catches
        // and logs it.
        var mark = item.rewards[0];
        // A finite holding doesn't prove ownership of an infinite reward. With an infinite mark, 3
        // held pieces still lead to a grant; with a finite mark of 5, even 2 held pieces count as
        // owned. A count of 0 or no entry leads to a grant.
        if (mark.GetItem() is { count: not 0 } held && (held.IsInfinite || !mark.IsInfinite))
            return;

        Debugger.Verbose($"IAPHelper.RestoreNonConsumableType::Restoring : {item.name}");
        Wallet.Gain(item, Restored);
    }

    /// <summary>
    /// Brings the wallet in line with the store. Expired with 2 held uses up both; active with 0
    /// held gains the item; expired with 0 or active with 1 changes nothing, so a repeated delivery
    /// adds no second one. A missing time left is taken as zero.
    /// </summary>
    private static void RestoreSubscriptionType(ShopItem item)
    {
        const string Tag = "IAPHelper.RestoreSubscriptionType::";
        var info = new SubscriptionInfo(item.id, PracticeStore.TimeLeft(item.id) ?? TimeSpan.Zero);
        Debugger.Verbose($"{Tag} info.isExpired : {info.IsExpired}, info.getRemainingTime : {info.RemainingTime}");
        Debugger.Verbose($"{Tag} {item.id} {(info.IsExpired ? "has" : "hasn't")} expired");

        int held = Wallet.GetItemCount(item.id);
        if (info.IsExpired && held > 0)
            Wallet.Use(item.id, held, Expired);
        else if (!info.IsExpired && held < 1)
            Wallet.Gain(item, Restored);

        Debugger.Verbose($"{Tag} storeSpecificId : {item.productId}");
    }

    /// <summary>
    /// Evaluated anew at each enumeration, so the times are current. A null time left drops the
    /// product, while a time of zero keeps it in the list.
    /// </summary>
    private IEnumerable<SubscriptionInfo> Subscriptions() =>
        from product in products
        where product.Kind == ProductKind.Subscription
        let left = PracticeStore.TimeLeft(product.Id)
        where left != null
        select new SubscriptionInfo(product.Id, left.Value);
}
