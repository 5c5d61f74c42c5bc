using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>Charges for the puzzle of an earlier day. A player who returns to it after a kill of the game does not pay again.</summary>
public static class EarlierDay
{
    public const int Price = 25;

    private const string PaidKey = "DAILYPUZZLE_PAID_DAY";

    /// <summary>The days whose puzzles the player has paid for and not left yet.</summary>
    private static string[] Paid => Preferences.Get(PaidKey, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static bool IsPaid(int month, int day) => Paid.Contains(Named(month, day));

    /// <summary>Takes the coins. The wallet saves at once, and so saves the paid day too.</summary>
    public static void Pay(int month, int day)
    {
        Preferences.Set(PaidKey, string.Join(' ', Paid.Append(Named(month, day))));
        Wallet.Use(ItemId.Coin, Price);
    }

    public static void Leave(int month, int day)
    {
        if (IsPaid(month, day))
            Preferences.Set(PaidKey, string.Join(' ', Paid.Except([Named(month, day)])));
    }

    private static string Named(int month, int day) => FormattableString.Invariant($"{RoreZururo.DailyYear}-{month}-{day}");
}
