namespace Lexiglade.Store;

/// <summary>What the game asks of the store. There is no purchase service so far, so nothing can be bought or restored.</summary>
public static partial class TillMaster
{
    /// <summary>The player counts as one who pays.</summary>
    public static bool IsRich => IAPHelper.IsRich;

    private static TillMasterInstance? Catalogue => TillMasterInstance.Instance;

    /// <summary>Takes all that costs money off sale, for this run.</summary>
    public static void DisableCashPurchase()
    {
        Debugger.Verbose("IAPHelper.DisableCashPurchase::");
        foreach (var item in Catalogue?.shopItems.Where(item => item.IsCashPrice()) ?? [])
            item.enabled = false;
    }

    /// <summary>Takes one product off sale, for this run.</summary>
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
}
