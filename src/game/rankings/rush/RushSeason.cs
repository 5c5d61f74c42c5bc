using System.Globalization;
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RPlatform.GildmoreRush.Template;
using Q7RPlatform.GildmoreRush.Template.Rush;
using Q7RPlatform.Giftwell;

namespace Lexiglade.Rankings;

/// <summary>The books of the season that the player is in: its score, and whether its prize is paid.</summary>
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

    /// <summary>None while the player is in no season.</summary>
    public static int? Number => GildmoreRushHelper.GetMyData()?.rankingUniqueId is { } id
        && int.TryParse(id[(id.LastIndexOf('-') + 1)..], CultureInfo.InvariantCulture, out int number) ? number : null;

    /// <summary>It has ended, and its prize is paid or there was none.</summary>
    public static bool IsSettled => Number is { } season && RushPopupCore.GetReceiveReward(season) == 1;

    /// <summary>The number under which the prize is in the wallet's ledger. Each account has a prize of its own.</summary>
    private static string PrizeNumber => $"{GildmoreRushHelper.GetMyData()?.rankingUniqueId} {OrrinHelper.UserId}";

    /// <summary>Whoever pays the prize saves this with it.</summary>
    public static void MarkPaid(params Prize[] prizes)
    {
        WalletLedger.Add([.. prizes.Select(prize => ItemInfo.Of(Wallet.Get(prize.Item)!, prize.Count, PrizeNumber))]);
        MarkSettled();
        ReportPaid().Forget();
    }

    /// <summary>This device has nothing to pay.</summary>
    public static void MarkSettled() => SetSettled(true);

    /// <summary>The season is new to this account here, but another account may have settled the same season on this device.</summary>
    public static void MarkOpen() => SetSettled(false);

    /// <summary>Notes the rank in the standings, and answers with it if it is final and its prize is still to be paid.</summary>
    public static async Task<int?> ReadPrizeRank()
    {
        // Standings from before, even final ones, do not tell whether another device has paid since.
        var standings = await GildmoreRushHelper.GetFreshLeaderboardData();
        if (standings == null || Number is not { } season || GildmoreRushHelper.GetMyData() is not { myItemData: RushItemData row })
            return null;

        RushPopupCore.SetSeasonRank(season, row.Rank);
        if (!standings.isOver)
            return null;

        // The prize may have come with the cloud's copy, from a device that has not told the server yet.
        if (WalletLedger.Has(PrizeNumber))
            MarkSettled();

        bool isOwed = row.Rank <= LastPrizeRank && !row.IsRewarded;
        if (IsSettled)
        {
            if (isOwed)
                ReportPaid().Forget();

            return null;
        }

        // A game that reached the server only after the end has not counted, and the result must not show it.
        BestScore = row.Score;
        if (isOwed)
            return row.Rank;

        MarkSettled();
        return null;
    }

    /// <summary>The server no longer lists the season: another device has finished it, or only the reply to this one was lost.</summary>
    public static async Task<bool> IsConfirmedAlready() =>
        GildmoreRushHelper.GetMyData() != null && await GildmoreRushHelper.GetRankings() is { Length: > 0 } rankings
        && GildmoreRushHelper.User.SelectRanking(rankings) == null;

    private static void SetSettled(bool isSettled)
    {
        if (Number is { } season)
            RushPopupCore.SetReceiveReward(season, isSettled ? 1 : 0);
    }

    /// <summary>For the account's other devices. The server pays no prize again, so it must not hear of one that is not saved.</summary>
    private static async Task ReportPaid()
    {
        await Preferences.WaitSaved();

        // The player may be in the next season by now, whose prize is still to come.
        if (IsSettled)
            await GildmoreRushHelper.ReceiveReward();
    }
}
