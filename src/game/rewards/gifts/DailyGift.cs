using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>Draws the daily gift. A player with few coins gets more, and one who is stuck at a level gets a booster.</summary>
public static class DailyGift
{
    /// <summary>The server's day on which the last gift was taken.</summary>
    public const string LastDayKey = "DAILYREWARD_LastDay";

    private const string StuckDaysKey = "DailyReward_Day3CheckCount", CheckedKey = "DailyReward_Day3CheckTime";
    private const string PackKey = "DailyReward_Day3CheckPackIndex", LevelKey = "DailyReward_Day3CheckLevelIndex";
    private const string CoinPrefix = "coin_";
    private const int DaysUntilStuck = 3;

    /// <summary>Whether the gift of a day has not been taken yet.</summary>
    public static bool IsDue(DateTime today) => Preferences.GetPastDate(LastDayKey, today) < today;

    /// <summary>Draws today's prize and pays it. The prize and the day are saved in one go.</summary>
    public static Prize Take()
    {
        using var together = Preferences.SaveTogether();
        var (items, weights) = ChooseTable();
        var prize = PrizeFor(RoreZururo.GetDailyRewardItem(weights, items));

        var today = ServerTimeRef.GetServerTime().Date;
        Preferences.SetDate(LastDayKey, today);
        Log.Info($"on recieve! : {today.ToExactString()}");
        Prize.Pay(prize);
        return prize;
    }

    private static (string[] Items, float[] Weights) ChooseTable() => Wallet.GetItemCount(ItemId.Coin) switch
    {
        _ when Owns(Prize.Hint) || Owns(Prize.Magnifier) || Owns(Prize.Wand) => (["coin_10", "coin_25", "coin_30"], [40, 30, 30]),
        < 75 => CheckStuck() ? ([ItemId.Bulb, ItemId.Magnifier, ItemId.Wand], [45, 40, 15]) : (["coin_25", "coin_30", "coin_45"], [25, 40, 35]),
        < 150 => (["coin_10", "coin_25", "coin_30", "coin_45"], [20, 45, 30, 5]),
        <= 750 => (["coin_10", "coin_25", "coin_30"], [35, 50, 15]),
        _ => (["coin_10", "coin_25", "coin_30"], [55, 40, 5]),
    };

    private static bool Owns(Prize booster) => Wallet.GetItemCount(booster.Item) > 0;

    /// <summary>Returns the prize for a drawn item. For a booster that the player does not know yet, this is its price in coins.</summary>
    private static Prize PrizeFor(string drawn) => drawn switch
    {
        ItemId.Bulb => RoreZururo.IsCleared(0, 2) ? Prize.Hint : Prize.Coins(RoreZururo.answerItemPrice),
        ItemId.Magnifier => RoreZururo.IsCleared(1, 0) ? Prize.Magnifier : Prize.Coins(RoreZururo.boardItemPrice),
        ItemId.Wand => RoreZururo.IsCleared(2, 1) ? Prize.Wand : Prize.Coins(RoreZururo.magicItemPrice),
        _ => Prize.Coins(int.Parse(drawn[CoinPrefix.Length..], System.Globalization.CultureInfo.InvariantCulture)),
    };

    /// <summary>Counts the days on which the player is at the same level. Returns true on the fifth day, and starts again.</summary>
    private static bool CheckStuck()
    {
        int days = Preferences.Get(StuckDaysKey, 0);
        if (days >= DaysUntilStuck)
        {
            Preferences.Set(StuckDaysKey, 0);
            return true;
        }

        var today = Run.Clock.Now.Date;
        var (pack, level) = (Root.Data.gameData.record.currPackIndex, Root.Data.gameData.record.currLevelIndex);
        if (Preferences.GetPastDate(CheckedKey, today) < today && !RoreZururo.IsCleared(pack, level))
        {
            bool isSameLevel = (Preferences.Get(PackKey, -1), Preferences.Get(LevelKey, -1)) == (pack, level);
            Preferences.Set(StuckDaysKey, isSameLevel ? days + 1 : 0);
            Preferences.Set(PackKey, pack);
            Preferences.Set(LevelKey, level);
        }

        Preferences.SetDate(CheckedKey, today);
        return false;
    }
}
