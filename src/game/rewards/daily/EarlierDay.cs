using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>What an earlier day's puzzle costs. Until the player leaves it, a game that ends and starts again takes nothing more.</summary>
public static class EarlierDay
{
    public const int Price = 25;

    private const string PaidKey = "DAILYPUZZLE_PAID_DAY";

    /// <summary>The days that were paid for and not left yet, with blanks between them.</summary>
    private static string[] Paid => Preferences.Get(PaidKey, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static bool IsPaid(int month, int day) => Paid.Contains(Named(month, day));

    /// <summary>The wallet saves at once, and with it goes the day that was paid for.</summary>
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
