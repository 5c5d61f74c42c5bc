using System.Globalization;
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RPlatform.GildmoreRush.Template;
using Q7RPlatform.GildmoreRush.Template.Rush;
using Q7RPlatform.Giftwell;

namespace Lexiglade.Rankings;

/// <summary>The season of the rush that the player is in: its number, its score, and whether its prize is paid.</summary>
public static class RushSeason
{
    public const int LastPrizeRank = 10;

    /// <summary>The weekend game's best score, which is the season's score.</summary>
    public static int BestScore
    {
        get => Root.Data.gameData.record.weekendBestScore;
        set
        {
            if (value == BestScore)
                return;

            Root.Data.gameData.record.weekendBestScore = value;
            Root.Data.gameData.SaveContext();
        }
    }

    /// <summary>The season's number, or null while the player is in no season.</summary>
    public static int? Number => GildmoreRushHelper.GetMyData()?.rankingUniqueId is { } id
        && int.TryParse(id[(id.LastIndexOf('-') + 1)..], CultureInfo.InvariantCulture, out int number) ? number : null;

    /// <summary>True if the season has ended, and its prize is paid or there was none.</summary>
    public static bool IsSettled => Number is { } season && RushPopupCore.GetReceiveReward(season) == 1;

    /// <summary>The prize's number in <see cref="WalletLedger"/>. Each account gets its own prize.</summary>
    private static string PrizeNumber => $"{GildmoreRushHelper.GetMyData()?.rankingUniqueId} {OrrinHelper.UserId}";

    /// <summary>Notes that the prize is paid. Save this together with the prize.</summary>
    public static void MarkPaid(params Prize[] prizes)
    {
        WalletLedger.Add([.. prizes.Select(prize => ItemInfo.Of(Wallet.Get(prize.Item)!, prize.Count, PrizeNumber))]);
        MarkSettled();
        ReportPaid().Forget();
    }

    /// <summary>Notes that the season has no prize, or that its prize is paid.</summary>
    public static void MarkSettled() => SetSettled(true);

    /// <summary>Notes that a prize may come. Another account may have been paid for the same season on this device.</summary>
    public static void MarkOpen() => SetSettled(false);

    /// <summary>Reads and stores the player's rank. Returns it if the season is over and its prize unpaid, and otherwise null.</summary>
    public static async Task<int?> ReadPrizeRank()
    {
        // Older standings, even final ones, do not tell whether another device has paid the prize since.
        var standings = await GildmoreRushHelper.GetFreshLeaderboardData();
        if (standings == null || Number is not { } season || GildmoreRushHelper.GetMyData() is not { myItemData: RushItemData row })
            return null;

        RushPopupCore.SetSeasonRank(season, row.Rank);
        if (!standings.isOver)
            return null;

        // Another device may have paid the prize without telling the server yet. It has then come with the wallet's copy in the cloud.
        if (WalletLedger.Has(PrizeNumber))
            MarkSettled();

        bool isOwed = row.Rank <= LastPrizeRank && !row.IsRewarded;
        if (IsSettled)
        {
            if (isOwed)
                ReportPaid().Forget();

            return null;
        }

        // Points that reached the server after the end do not count, so the result must not show them.
        BestScore = row.Score;
        if (isOwed)
            return row.Rank;

        MarkSettled();
        return null;
    }

    /// <summary>Returns true if the server no longer lists the season, because this device or another one has confirmed its end.</summary>
    public static async Task<bool> IsConfirmedAlready() =>
        GildmoreRushHelper.GetMyData() != null && await GildmoreRushHelper.GetRankings() is { Length: > 0 } rankings
        && GildmoreRushHelper.User.SelectRanking(rankings) == null;

    private static void SetSettled(bool isSettled)
    {
        if (Number is { } season)
            RushPopupCore.SetReceiveReward(season, isSettled ? 1 : 0);
    }

    /// <summary>Tells the server that the prize is paid, so that no other device pays it. Waits until the prize is saved.</summary>
    private static async Task ReportPaid()
    {
        await Preferences.WaitSaved();

        // The player may be in the next season by now, whose prize is still to come.
        if (IsSettled)
            await GildmoreRushHelper.ReceiveReward();
    }
}
