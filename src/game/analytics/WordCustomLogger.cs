using System.Globalization;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Sends the analytics events of the game's pages and popups.</summary>
public sealed class WordCustomLogger : Singleton<WordCustomLogger>
{
    private readonly WordClearInfoLog wordClearInfoLog = new();
    private readonly WordTillmasterLog wordTillmasterLog = new();

    /// <summary>Starts to report purchases and changes of the wallet.</summary>
    public void Init() => wordTillmasterLog.Init();

    public void SendLog(string eventName, params object?[] values) => SendLog(Color.Black, eventName, values);

    /// <param name="color">The colour of the event's line in the log.</param>
    public void SendLog(Color color, string eventName, params object?[] values)
    {
        AnalyticsHelper.LogEvent(eventName, values);

        string?[] texts = [.. values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture))];
        if (texts is [_, nameof(WordTillmasterLog.Status.Use), _, ..])
            AnalyticsHelper.LogEvent("item_use", ANALYTICS_TYPE.ALL, "success");

        Log.Info($"<color={color.ToString()[..^2]}>CustomLog : {string.Join(" / ", [eventName, .. texts])}</color>");
    }

    /// <summary>Reports coins that the player gets. Call this before they are paid, because the event contains the old balance.</summary>
    public static void SendCoinsEarned(string reason, int coins, int packIndex, int levelIndex) =>
        AnalyticsHelper.LogEvent("Get_Coin", reason, coins, RoreZururo.GetStageName(packIndex, levelIndex), Wallet.GetItemCount(ItemId.Coin));

    /// <summary>Reports a milestone to all analytics services.</summary>
    public void SendEvent(string eventName) => AnalyticsHelper.LogEvent(eventName, ANALYTICS_TYPE.ALL, "Success");

    /// <inheritdoc cref="TillMasterWhere.GetWhere"/>
    public string GetWhere(string? name = null) => TillMasterWhere.GetWhere(name);

    /// <inheritdoc cref="WordClearInfoLog.ReadySendClearInfo"/>
    public void ReadySendClearInfo(bool isLoadTime) => wordClearInfoLog.ReadySendClearInfo(isLoadTime);

    public void SavePlayTime() => wordClearInfoLog.SavePlayTime();
    public void ResetPlayTime() => WordClearInfoLog.ResetPlayTime();

    /// <param name="clearState">1 for a cleared level, -1 for one that was left.</param>
    public void SendClearInfo(int clearState, int score, int swipeCount, int answerCount, int packIndex, int levelIndex) =>
        wordClearInfoLog.SendClearInfo(clearState, score, swipeCount, answerCount, packIndex, levelIndex);

    public void SetChangeLock(bool isLock) => wordTillmasterLog.SetChangeLock(isLock);
    public void UseCustomWhere(string customWhere, Action callback) => wordTillmasterLog.UseCustomWhere(customWhere, callback);
    public void TxIDFix(Action callback, bool isAds = false) => wordTillmasterLog.SetTxIdFix(callback, isAds);
    public void TxIDFixAndInstLog(Action callback, bool isAds = false) => wordTillmasterLog.SetTxIdFixAndInstLog(callback, isAds);
    public void IsInstLog(Action callback) => wordTillmasterLog.IsInstLog(callback);
    public void PrevLevelLog(Action callback) => wordTillmasterLog.PrevLevelLog(callback);
    public void InitialEarnLog(Action callback) => wordTillmasterLog.FirstLog(callback);

    /// <summary>Reports seconds that were bought and used at once. These events are called "TillMaster", all others "Tillmaster".</summary>
    public void SendTillMasterContinueLog(bool isRewardAd, string where, int seconds)
    {
        string id = WordTillmasterLog.NewTransactionId();
        Send(isRewardAd ? WordTillmasterLog.Status.Earn_ad : WordTillmasterLog.Status.Earn);
        Send(WordTillmasterLog.Status.Use);

        void Send(WordTillmasterLog.Status status) =>
            SendLog("TillMaster", id, status.ToString(), where, wordTillmasterLog.StageName, "inst_seconds", seconds, 0, 0, 0);
    }

    /// <summary>Returns whole seconds with a colon before the last two digits. They are not minutes: 75 seconds are "0:75".</summary>
    internal static string Seconds(TimeSpan time) => time.TotalSeconds.ToString("0:00", CultureInfo.InvariantCulture);
}
