using Corvella.Promotion;
using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Analytics;

/// <summary>Reports each item that the player earns, spends or buys. The events of one deal share a transaction id.</summary>
public sealed class WordTillmasterLog
{
    public enum Status { Use, Earn, Earn_ad, Earn_iap, Buy }

    private const string EventName = "Tillmaster";

    private bool isLock, isAds, isInst, isFix, isPreviousPack;
    private string customWhere = "";
    private string txID = NewTransactionId();

    internal string StageName
    {
        get
        {
            var (pack, level) = RoreZururo.GetCurrLevelInfo();
            return isPreviousPack && pack > 0 && RoreZururo.gameMode is GAME_MODE.NONE or GAME_MODE.NORMAL
                ? RoreZururo.GetStageName(pack - 1, Root.Data.packs[pack - 1].levels.Length - 1)
                : RoreZururo.GetStageName(pack, level);
        }
    }

    private static int BuyCount => Preferences.Get(CommonFunc.BuyCountKey, 0);

    public void Init()
    {
        CommonFunc.PurchaseCallback += DoPurchase;
        AdManager.Instance.OnPrevShow += _ => isAds = true;
        AdManager.Instance.OnClosed += _ => isAds = false;
        Wallet.itemChangedCallback += DoItemChange;
    }

    /// <summary>While locked, changes of the wallet are not reported.</summary>
    public void SetChangeLock(bool isLock) => this.isLock = isLock;

    /// <summary>Runs a callback that gives the player the first coins, and reports them with fixed values.</summary>
    public void FirstLog(Action callback)
    {
        During(on => isLock = on, callback);
        WordCustomLogger.Instance.SendLog(
            EventName, txID, nameof(Status.Earn), "initial", RoreZururo.GetStageName(0, 0), ItemId.Coin, 150, .75f, 150, 0);
    }

    /// <summary>Runs a callback, and reports its changes of the wallet as one deal.</summary>
    public void SetTxIdFix(Action callback, bool isAds)
    {
        txID = NewTransactionId();
        During(on => (isFix, this.isAds) = (on, on && isAds), callback);
    }

    public void SetTxIdFixAndInstLog(Action callback, bool isAds) => SetTxIdFix(() => IsInstLog(callback), isAds);

    /// <summary>Runs a callback in which boosters are bought and used at once. The reports mark them with "inst_".</summary>
    public void IsInstLog(Action callback) => During(on => isInst = on, callback);

    public void UseCustomWhere(string customWhere, Action callback) => During(on => this.customWhere = on ? customWhere : "", callback);

    /// <summary>Runs a callback that pays the reward of the chapter just finished. The reports name that chapter's last level.</summary>
    public void PrevLevelLog(Action callback) => During(on => isPreviousPack = on, callback);

    public void DoItemChange(InventoryItem item, int count)
    {
        if (isLock || item.id == "GainLevel")
            return;

        BeginDeal();
        var status = isAds ? Status.Earn_ad : count >= 1 ? Status.Earn : Status.Use;
        string itemId = isInst && item.id != ItemId.Coin ? $"inst_{item.id}" : item.id;
        Send(status, TillMasterWhere.GetWhere(customWhere), itemId, Math.Abs(count), Math.Abs(ValueOf(item.id, count)), item.count);
    }

    public void DoPurchase(bool success, string bundleName)
    {
        if (!success)
            return;

        BeginDeal();
        string where = TillMasterWhere.GetWhere();
        var bundle = TillMasterInstance.Instance?.GetShopItemByID(bundleName);
        Send(Status.Buy, where, bundleName, 1, bundle?.price ?? "", "");

        foreach (var reward in bundle?.rewards.Where(reward => ValueOf(reward.itemId, 1) >= 0) ?? [])
        {
            var (id, count) = (reward.itemId, reward.count);
            Send(Status.Earn_iap, where, id, count, ValueOf(id, count), Wallet.GetItemCount(id));
        }
    }

    internal static string NewTransactionId() => Run.Random.NewGuid().ToString();

    /// <summary>Returns the value in dollars, or a negative number for an item that only marks a purchase.</summary>
    private static float ValueOf(string itemId, int count) => (float)(count * itemId switch
    {
        ItemId.Coin => .01m,
        ItemId.Magnifier or "inst_board" => 1,
        ItemId.Wand or "inst_magic" => 2,
        ItemId.Bulb or "inst_answer" => .75m,
        "starter" or "adsfree" => -1,
        _ => 0,
    });

    private static void During(Action<bool> setting, Action callback)
    {
        setting(true);
        try
        {
            callback();
        }
        finally
        {
            setting(false);
        }
    }

    private void BeginDeal()
    {
        if (!isFix)
            txID = NewTransactionId();
    }

    private void Send(Status status, string where, string itemId, int count, object value, object total) =>
        WordCustomLogger.Instance.SendLog(EventName, txID, status.ToString(), where, StageName, itemId, count, value, total, BuyCount);
}
