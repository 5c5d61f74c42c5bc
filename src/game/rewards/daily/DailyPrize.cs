using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>Pays the prizes for a month of daily puzzles: coins at three milestones, and a gift for clearing every day.</summary>
/// <remarks>
/// The player earns a prize by clearing a puzzle, and gets it seconds later in the calendar. In between it is stored as owed, so that it
/// is paid exactly once, even if the game is killed.
/// </remarks>
public static class DailyPrize
{
    /// <summary>The number of the prize for a whole month. The milestones have the numbers 0, 1 and 2.</summary>
    public const int WholeMonth = 3;

    public const int WholeMonthCoins = 100;

    public static readonly IReadOnlyList<(int Days, int Coins)> Milestones = [(3, 15), (9, 50), (21, 200)];

    private const string OwedKey = "DAILYPUZZLE_PRIZE_OWED", Source = "quest";

    public static int? Owed => Preferences.Get(OwedKey, -1) is >= 0 and <= WholeMonth and var prize ? prize : null;

    /// <summary>Notes a prize that the player has reached. Call this in the save that marks a day of the month as cleared.</summary>
    public static void Earn(int month)
    {
        if (Reached(new DailyMonth(RoreZururo.DailyYear, month)) is not { } prize)
            return;

        PayOwed();
        Preferences.Set(OwedKey, prize);
    }

    public static void PayOwed()
    {
        if (Owed is not { } prize)
            return;

        int coins = prize == WholeMonth ? WholeMonthCoins : Milestones[prize].Coins;
        var (pack, level) = RoreZururo.GetCurrLevelInfo();
        WordCustomLogger.SendCoinsEarned("Daily_Puzzle_Reward", coins, pack, level);

        using var together = Preferences.SaveTogether();
        Preferences.Delete(OwedKey);
        if (prize == WholeMonth)
            WordCustomLogger.Instance.TxIDFix(PayWholeMonth);
        else
            Wallet.Gain(ItemId.Coin, coins, Source);
    }

    private static int? Reached(DailyMonth month) => month.ClearCount == month.Days
        ? WholeMonth
        : Milestones.Index().Where(each => each.Item.Days == month.ClearCount).Select(each => (int?)each.Index).FirstOrDefault();

    private static void PayWholeMonth()
    {
        Wallet.Gain(ItemId.Coin, WholeMonthCoins, Source);
        Wallet.Gain(ItemId.Magnifier, 1, Source);
        Wallet.Gain(ItemId.Bulb, 1, Source);
    }
}
