/*
 * Runs a purchase or a restore through TillMaster and hands the outcome to the caller's callback.
 * Buying first checks that the item exists and costs money, then starts the purchase without
 * waiting for it. Restoring asks the player first, and only a yes reaches TillMaster. The public
 * methods therefore return before the outcome is known, and callers must continue in the callback.
 */
using Q7RModule.Core;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The module's ready-made ways to buy and to restore, for a game that has none of its own.</summary>
public static class StoreService
{
    /// <summary>
    /// The preference is set to 1 only after a restore that succeeded.
    /// </summary>
    public const string RestoredKey = "CorvellaPlatform.TillMaster.Restored";

    /// <summary>The callback is not called for an item that money does not buy.</summary>
    public static void ProcessBuyItem(ShopItem? shopItem, Action<PurchaseOutput>? buyCallback)
    {
        Debugger.Assert(shopItem != null, "item is null");
        if (shopItem == null)
            return;

        Debugger.Assert(shopItem.IsSellable, $"item is not sellable :{shopItem.id}");
        Debugger.Log($"StoreService.ProcessBuyItem >>> {shopItem.id}");
        // Only a cash price starts a purchase. An action price or any other price ends in a failed
        // assertion.
        if (shopItem.IsCashPrice())
            Buy(shopItem, buyCallback).Forget();
        else if (shopItem.IsActionPrice())
            Debugger.Assert(false, $"Action Price item buy : {shopItem.id}");
        else
            Debugger.Assert(false, "StoreService::ProcessBuyItem - Plz Don't use CoinPrice at ProcessBuyItem!!");
    }

    public static void ProcessRestoreAllPurchases(Action<RestoreOutput>? callback)
    {
        Debugger.Assert(callback != null);
        ProcessRestoreAllPurchasesDetail(callback);
    }

    /// <summary>Restores all purchases if the player agrees.</summary>
    public static void ProcessRestoreAllPurchasesDetail(Action<RestoreOutput>? callback)
    {
        Debugger.Assert(callback != null);
        Debugger.Log("StoreService.ProcessRestoreAllPurchasesDetail >>>");
        Platform.SystemAlert("restore", Locale.GetString("restore_message"), "ok", "cancel", agreed =>
        {
            // A refusal is answered too, one frame later, with false and UserCancelled, so the
            // caller can tell it from a restore that ran.
            if (agreed)
                Restore(callback).Forget();
            else
                TaskManager.DoNextFrame(() => callback?.Invoke(new RestoreOutput(false, Reason.UserCancelled)));
        });
    }

    private static async Task Buy(ShopItem item, Action<PurchaseOutput>? callback)
    {
        // The item is granted through the function handed to the purchase, not by the callback, so
        // a caller must not grant it again.
        var output = await TillMaster.Purchase(item.productId, () => Wallet.Gain(item, "iap"));
        Debugger.Log($"StoreService.ProcessBuyItem <<< : {(output.ok ? "S" : "F")} :{item.id}");
        // Failed purchases are reported here as well, so the callback has to check ok.
        callback?.Invoke(output);
    }

    private static async Task Restore(Action<RestoreOutput>? callback)
    {
        var output = await TillMaster.Restore();
        if (output.ok)
            Preferences.Set(RestoredKey, 1);

        Debugger.Log("StoreService.ProcessRestoreAllPurchasesDetail <<< ");
        callback?.Invoke(output);
    }
}
