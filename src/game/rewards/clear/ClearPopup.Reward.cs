using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

// A chapter's reward, and the video that adds twice as much.
public partial class ClearPopup
{
    private const int VideoBonusFactor = 2;

    private bool isVideoPending;

    /// <summary>Pays the bonus of a video that was watched to its end, and goes on. Going on locks the popup, so it pays once.</summary>
    public void GetReward()
    {
        if (!isReward || isLock)
            return;

        int bonus = VideoBonusFactor * Chapter.reward;
        LogCoins("Clear_Package_Reward", bonus);
        WordCustomLogger.Instance.TxIDFix(() => Pay(bonus), isAds: true);
        ShowPrizeCount(Chapter.reward + bonus);
        GoOn();
    }

    /// <summary>The puzzle screen holds the saves while it opens this popup: the coins are kept or lost together with the clear.</summary>
    private void PayChapterReward()
    {
        LogCoins("Clear_Package", Chapter.reward);

        // The log books it on the chapter before the cursor's, but after the last of all the cursor has not moved on.
        if (packIndex == Root.Data.packs.Length - 1)
            Pay(Chapter.reward);
        else
            WordCustomLogger.Instance.PrevLevelLog(() => Pay(Chapter.reward));
    }

    private static void Pay(int coins) => Wallet.Gain(ItemId.Coin, coins, "clear");

    private void LogCoins(string source, int coins) => WordCustomLogger.SendCoinsEarned(source, coins, packIndex, levelIndex);

    private void WatchVideo()
    {
        if (!isReward || Director.Instance.CheckAdManager(AdZone))
            return;

        isVideoPending = true;
        AdManager.Instance.ShowVideo(AdZone, OnVideoClosed);
        WordCustomLogger.Instance.SendEvent("reward");
    }

    private void OnVideoClosed(Video.Result result)
    {
        isVideoPending = false;
        chanceLogger.SetAdsInfo(result == Video.Result.COMPLETE_SHOW);
        if (result == Video.Result.COMPLETE_SHOW)
            GetReward();
        else if (result == Video.Result.LOAD_TIMEOUT)
            Director.ShowVideoTimeOutMessage();
    }
}
