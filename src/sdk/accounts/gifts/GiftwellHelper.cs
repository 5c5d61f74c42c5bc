using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Q7RPlatform.Giftwell;
using static Lexiglade.Accounts.DefaultReceiveItemsResult;

namespace Lexiglade.Accounts;

/// <summary>The gifts that wait for the account on the server: loads them, offers them in an alert, and claims them.</summary>
public static class GiftwellHelper
{
    /// <summary>In seconds.</summary>
    public const int TimeOutForPlatformInit = ReadyWait.LongestSeconds;

    private sealed class State
    {
        public Task<ItemInfo[]?>? LoadedAhead;
    }

    /// <summary>Loads the queue for the next offer now, so that the first page does not wait for it.</summary>
    public static void LoadAhead()
    {
        // With a claim open the queue may still list its gifts, and they would be offered a second time.
        if (!GiftClaim.IsOpen)
            Run.State<State>().LoadedAhead = LoadItems();
    }

    /// <summary>
    /// Settles an open claim and loads the queue for the next offer, without locking the screen. Returns null if either fails.
    /// </summary>
    public static async Task<ItemInfo[]?> LoadUnnoticed()
    {
        // Wait for the save here. Otherwise the player would wait for it when the gifts are offered.
        await Preferences.WaitSaved();
        if (GiftClaim.IsOpen)
            await GiftClaim.Settle();

        if (GiftClaim.IsOpen)
            return null;

        LoadAhead();
        return await Run.State<State>().LoadedAhead!;
    }

    /// <summary>Returns null if the gifts could not be loaded.</summary>
    public static async Task<ItemInfo[]?> LoadItems() =>
        OrrinHelper.IsReady && await Backend.LoadItems(OrrinHelper.SessionKey) is { result: not ResponseMessages.Failure } reply
            ? reply.items?.OfType<ItemInfo>().ToArray()
            : null;

    /// <summary>Takes a gift out of the queue. The caller must grant it.</summary>
    public static async Task<bool> ReceiveItem(string? itemId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(itemId), "GiftwellHelper :: ReceiveItem :: itemId is null or empty");
        return OrrinHelper.IsReady && Verdict((await Backend.ReceiveItems(OrrinHelper.SessionKey, new(itemId)))?.result) == true;
    }

    public static Task<bool> ReceiveItem(ItemInfo item) => ReceiveItem(item._id);

    public static async Task<bool> ReceiveMultipleItems(string?[]? itemIds)
    {
        Debugger.Assert(itemIds != null, "GiftwellHelper :: ReceiveMultipleItems :: itemIds is null");
        return await Claim(itemIds) == true;
    }

    public static async Task<bool> ReceiveMultipleItems(ItemInfo[]? itemInfoArray)
    {
        Debugger.Assert(itemInfoArray != null, "GiftwellHelper :: ReceiveMultipleItems :: itemInfoArray is null");
        return itemInfoArray != null && await ReceiveMultipleItems([.. itemInfoArray.Select(item => item._id)]);
    }

    public static string GetDefaultTitle() => "Received Items";

    public static string GetTitle(ItemInfo[] items) =>
        items is [{ inGameNotiTitle: { Length: > 0 } title }, ..] ? title : GetDefaultTitle();

    public static string GetDescription(ItemInfo[] items) =>
        (items is [{ inGameNotiMsg: { Length: > 0 } message }, ..] ? $"{message}\n" : "") + GetDefaultDescription(items);

    public static string GetDefaultDescription(ItemInfo[] items) =>
        string.Concat(items.Select(item => $"- [{item.type}] {item.Describe(" : ")}\n"));

    public static string GetRepositoryId() => NativeInterface.GetBundleIdentifier().Split('.')[^1];

    public static Task<bool> WaitUntilPlatformInit() =>
        ReadyWait.Until(() => Platform.IsInitialized, "Giftwell :: WaitUntilPlatformInit", "Giftwell :: WaitUntilPlatformInit");

    /// <summary>Lists the waiting gifts in an alert, whose OK puts them into the wallet. The screen is locked until then.</summary>
    public static async Task<DefaultReceiveItemsResult> ShowDefaultReceiveItemsPopup()
    {
        using var held = ScreenLock.Hold();
        return await OrrinHelper.WaitReady() ? await OfferGifts() : LoadItemFail;
    }

    /// <summary>Returns whether the server accepted the claim, or null if there is no answer.</summary>
    internal static async Task<bool?> Claim(string?[]? ids) =>
        OrrinHelper.IsReady ? Verdict((await Backend.ReceiveMultipleItems(OrrinHelper.SessionKey, new(ids)))?.result) : null;

    private static bool? Verdict(string? result) => result == null ? null : result != ResponseMessages.Failure;

    private static async Task<DefaultReceiveItemsResult> OfferGifts()
    {
        // A gift that cannot be saved would be lost, so it stays on the server.
        if (!await Preferences.TrySave())
            return LoadItemFail;

        if (GiftClaim.IsOpen && !await WaitUntilPlatformInit())
            return PlatformInitFail;

        bool granted = GiftClaim.IsOpen && await GiftClaim.Settle();
        if (GiftClaim.IsOpen)
            return ReceiveItemFail;

        var outcome = await OfferQueue();
        return granted && outcome == Empty ? Success : outcome;
    }

    private static async Task<DefaultReceiveItemsResult> OfferQueue()
    {
        var loading = Run.State<State>().LoadedAhead ?? LoadItems();
        Run.State<State>().LoadedAhead = null;
        if (await loading is not { } queue)
            return LoadItemFail;

        if (queue.Length > 0 && !await WaitUntilPlatformInit())
            return PlatformInitFail;

        // A gift that this version cannot grant stays in the queue for a later one. The server offers a gift that the wallet has
        // already received if its operator has gone back to an older copy of its data.
        ItemInfo[] gifts = [.. queue.DistinctBy(gift => gift._id).Where(gift => !WalletLedger.Has(gift._id ?? "") && gift.CanBeGranted())];
        if (gifts is [])
            return Empty;

        if (!await NativeInterface.AskAsync(GetTitle(gifts), GetDescription(gifts), "OK"))
            return UserCancelled;

        return await GiftClaim.Make(gifts) ? Success : ReceiveItemFail;
    }
}
