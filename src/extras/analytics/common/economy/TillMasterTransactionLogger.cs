/*
 * Sends buy and inventory events through SendLog, which adds the alias, the stage and the purchase
 * count and formats the numbers in the invariant culture. The id is drawn once for each instance,
 * so every new transaction needs a new instance.
 */
using System.Globalization;
using Lexiglade.Store;

namespace Q7RModule.CommonLog;

/// <summary>Sends the economy events of one transaction. They share its id.</summary>
public sealed class TillMasterTransactionLogger
{
    private readonly string transactionId = Run.Random.NewGuid().ToString();

    public void SendBuyLog(string where, string shopItemId, string priceText)
    {
        // TryParse also accepts "NaN", which IsFinite then rejects. A price such as "$4.99" does
        // not parse, so an error is logged and no buy event is sent.
        if (float.TryParse(priceText, NumberStyles.Float, CultureInfo.InvariantCulture, out float price) && float.IsFinite(price))
            SendLog(TillMasterStatus.Buy, where, shopItemId, 1, price, 0);
        else
            Debugger.Error($"Cannot Parse shopItemPriceString: {where}, {shopItemId}, {priceText}");
    }

    /// <summary>
    /// The item count is read from the wallet at the moment of the call.
    /// </summary>
    public void SendInventoryLog(TillMasterStatus status, string where, string itemId, int count) =>
        SendLog(status, where, itemId, count, TillMasterLogger.GetTotalPrice(itemId, count), Wallet.GetItemCount(itemId));

    public void SendLog(TillMasterStatus status, string where, string itemId, int count, float totalPrice, int totalCount)
    {
        var plain = CultureInfo.InvariantCulture;
        int purchases = status == TillMasterStatus.Earn_iap || status == TillMasterStatus.Buy ? TillMasterLogger.PurchasingCount : 0;
        // A total price of 4.5 is sent as "4.50", and a negative total count as "0".
        LogHelper.Log(
            Constants.TillMasterInfoEventName, transactionId, status.ToString(), where.ToLowerInvariant(), TillMasterStage.StageName,
            TillMasterLogger.GetAlias(itemId), count.ToString(plain), totalPrice.ToString("F2", plain),
            Math.Max(0, totalCount).ToString(plain), purchases.ToString(plain));
    }
}
