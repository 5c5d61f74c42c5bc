/*
 * Shows a message in an alert and, once the player confirms it, puts its item in the wallet.
 * ShowAlert builds the text and starts Offer, which keeps the message in Own.Offered while its
 * alert waits or is open, and calls UseMessage on a yes. UseMessage goes through Gain to the
 * inventory or shop path, chosen by the message's source. Both paths reach Tell for an item they
 * find, which writes the ledger and informs the subscribers of OnGranted, and then save the
 * wallet.
 */
using System.Globalization;
using System.Net;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Q7RPlatform.Giftwell;

namespace Lexiglade.Net;

// A message on its way to the player: the alert, and what it grants.
public partial class ControlCenter
{
    private const string GameMoney = "gamemoney", Coin = "coin";
    private const string PackageSuffix = "_pkg";

    /// <summary>Shows the message once no other alert is open. A message that is not confirmed comes again with the next fetch.</summary>
    public static void ShowAlert(Msg msg)
    {
        if (msg.IsEmpty)
        {
            Debugger.Assert(false, "ControlCenter.ShowMessage item and desc is null");
            return;
        }

        Debugger.Verbose($"ControlCenter.ShowMessage - {msg.idx}");
        string body = WebUtility.UrlDecode(msg.desc) ?? "";
        if (!string.IsNullOrEmpty(msg.item))
        {
            // An unreadable amount or an item missing from the catalogue ends here, without an
            // alert and without the used mark.
            if (AmountOf(msg, "ShowMessage") is not { } amount || DescribeItem(msg, amount) is not { } gift)
                return;

            body += (body == "" ? "" : "\n") + gift;
        }

        Offer(msg, WebUtility.UrlDecode(msg.title) ?? "", body).Forget();
    }

    /// <summary>Grants the message's item and marks it used, in one save.</summary>
    public static void UseMessage(Msg? msg)
    {
        Debugger.Assert(msg != null, "ControlCenter.UseMessage msg is null");
        Debugger.Assert(msg is not { IsEmpty: true }, "ControlCenter.UseMessage item or desc is null");
        Debugger.Verbose($"ControlCenter::UseMessage - {msg}");
        if (msg is not { IsEmpty: false })
            return;

        // Gift and used mark must be stored together: a mark without its gift would lose the gift,
        // because IsNew then drops the message.
        using var oneSave = Preferences.SaveTogether();
        if (!string.IsNullOrEmpty(msg.item) && AmountOf(msg, "UseMessage") is { } count)
        {
            if (count == 0)
                return;

            Gain(msg, count);
        }

        Preferences.Set(msg.UsedKey, 1);
        Preferences.Save();
    }

    public static void GainInventoryItem(Msg msg, int count)
    {
        // HandlePackageItem grants as a side effect: when it returns true, the contents are in the
        // wallet and the package item itself must not be added too.
        if (InventoryItemOf(msg) is { } item && !HandlePackageItem(item, count, msg))
        {
            Wallet.Gain(item.id, count, Reason(msg));
            Tell(ItemInfo.Of(item, count, NumberOf(msg)));
        }

        // Comes after Tell, so that what the subscribers store is saved with the wallet.
        Wallet.Save();
    }

    public static void GainShopItem(Msg msg, int count)
    {
        if (ShopItemOf(msg) is not { } product)
            return;

        GainRewards(product, count, msg);
        Wallet.Save();
    }

    /// <summary>Grants a product's goods if the item's id is the product's id and "_pkg". Returns false for any other item.</summary>
    public static bool HandlePackageItem(InventoryItem? item, int count, Msg? msg)
    {
        Debugger.Assert(item != null, "ControlCenter.HandlePackageItem item is null");
        Debugger.Assert(count > 0, "ControlCenter.HandlePackageItem count is zero or minus");
        Debugger.Assert(msg != null, "ControlCenter.HandlePackageItem msg is null");
        if (item == null || msg == null || count < 1 || !item.id.EndsWith(PackageSuffix, StringComparison.Ordinal))
            return false;

        // "starter_pkg" gives "starter". If the shop has no such product, false lets
        // GainInventoryItem add the item itself.
        string shopId = item.id[..^PackageSuffix.Length];
        Debugger.Verbose($"shopItem: {shopId}");
        if (TillMasterInstance.Instance?.GetShopItemByID(shopId) is not { } product)
            return false;

        GainRewards(product, count, msg);
        return true;
    }

    private static async Task Offer(Msg msg, string title, string body)
    {
        // Added before the await, so that IsNew drops the same id from a fetch made meanwhile. The
        // finally block removes it even if the alert throws, or the id would stay blocked.
        Own.Offered.Add(msg);
        try
        {
            if (await NativeInterface.AskAsync(title, body, "OK"))
                UseMessage(msg);
        }
        finally
        {
            Own.Offered.Remove(msg);
        }
    }

    private static void Gain(Msg msg, int count)
    {
        if (IsFromInventory(msg))
            GainInventoryItem(msg, count);
        else if (msg.source == "shop")
            GainShopItem(msg, count);
        else
            ReportSource(msg);
    }

    private static void GainRewards(ShopItem product, int times, Msg msg)
    {
        // Multiplied as long and capped, because int would overflow: 100,000 times 30,000 is
        // 3,000,000,000 and becomes 2,147,483,647.
        foreach (var package in product.rewards)
            Wallet.Gain(package.itemId, int.CreateSaturating((long)times * package.count), Reason(msg));

        Tell(ItemInfo.Of(product, times, NumberOf(msg)));
    }

    private static void Tell(ItemInfo gift)
    {
        // The caller has already asked NumberOf, which must look in the ledger before this gift is
        // added.
        WalletLedger.Add(gift);
        Own.Granted.Handlers?.Invoke(gift);
    }

    /// <summary>Null for a push without an id, and for one that repeats an id: the player receives its gift all the same.</summary>
    private static string? NumberOf(Msg msg) => msg.idx is null or PushIdx || WalletLedger.Has(msg.idx) ? null : msg.idx;

    private static int? AmountOf(Msg msg, string operation)
    {
        // A missing amount is read as 0, while "ten" or a number too large for int gives null.
        if (!int.TryParse(msg.amount ?? "0", CultureInfo.InvariantCulture, out int amount))
        {
            Debugger.Error($"ControlCenter.{operation} The amount '{msg.amount}' is no number.");
            return null;
        }

        Debugger.Assert(amount > 0, $"ControlCenter.{operation} amount is Zero");
        return amount;
    }

    /// <summary>Returns null for an item that the catalogue lacks.</summary>
    private static string? DescribeItem(Msg msg, int amount)
    {
        const string Sign = " x ";

        if (IsFromInventory(msg))
            return InventoryItemOf(msg) is { } item ? ItemInfo.Of(item, amount).Describe(Sign) : null;

        if (msg.source == "shop")
            return ShopItemOf(msg) is { } product ? ItemInfo.Of(product, amount).Describe(Sign) : null;

        ReportSource(msg);
        return FormattableString.Invariant($"{Sign}{amount}");
    }

    private static InventoryItem? InventoryItemOf(Msg msg)
    {
        // "gamemoney" is looked up as "coin", and GainInventoryItem then grants by the found
        // item's id, not by the message's name.
        var item = TillMasterInstance.Instance?.GetInventoryItemByID(msg.item == GameMoney ? Coin : msg.item ?? "");
        Debugger.Assert(item != null, $"ControlCenter.Showmessage inventory item not found {msg.item}");
        return item;
    }

    private static ShopItem? ShopItemOf(Msg msg)
    {
        var product = TillMasterInstance.Instance?.GetShopItemByID(msg.item ?? "");
        Debugger.Assert(product != null, $"ControlCenter.Showmessage shop item not found {msg.item}");
        return product;
    }

    /// <summary>
    /// The comparison is case-sensitive: "Inventory" is reported as an unsupported source.
    /// </summary>
    private static bool IsFromInventory(Msg msg) => msg.source is null or "" or "inventory";
    private static void ReportSource(Msg msg) => Debugger.Error($"ControlCenter.UseMessage _ UnSupported source : {msg.source}");
    private static string Reason(Msg msg) => $"ControlCenter_{msg.idx}";
}
