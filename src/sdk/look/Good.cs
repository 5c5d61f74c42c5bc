namespace Lexiglade.Look;

/// <summary>Something that is won, bought or paid: its icon, and its count as a text.</summary>
public sealed record Good(string Icon, string Count)
{
    /// <summary>A prize: "+25" coins or "x3" boosters.</summary>
    public static Good Prize(string icon, int count) => new(icon, PrizeCount(count, isCoins: icon == "coin"));

    public static string PrizeCount(int count, bool isCoins) => isCoins ? $"+{count}" : $"x{count}";
}
