using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

// Pays a chapter's reward, and twice as much again for watching a video.
public partial class ClearPopup
{
    private const int VideoBonusFactor = 2;

    private bool isVideoPending;

    /// <summary>Pays the bonus for a watched video, and goes on to the next level. Later calls do nothing.</summary>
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

    /// <summary>Pays the chapter's reward. The puzzle page saves it together with the cleared level.</summary>
    private void PayChapterReward()
    {
        LogCoins("Clear_Package", Chapter.reward);

        // PrevLevelLog reports the chapter before the current one. After the last chapter, the current one has not changed.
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
