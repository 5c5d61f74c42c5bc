using Lexiglade.Analytics;
using Lexiglade.Shell;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>A number of one item in a gift, such as 50 coins.</summary>
public sealed record Prize(string Item, int Count, string Sprite)
{
    public static readonly Prize Hint = new(ItemId.Bulb, 1, SpriteNames.Hint);
    public static readonly Prize Magnifier = new(ItemId.Magnifier, 1, SpriteNames.Magnifier);
    public static readonly Prize Wand = new(ItemId.Wand, 1, SpriteNames.Wand);

    public bool IsCoins => Item == ItemId.Coin;

    public static Prize Coins(int count) => new(ItemId.Coin, count, SpriteNames.Coin);

    /// <summary>Puts a gift into the wallet, coins first. Analytics reports several prizes as one transaction.</summary>
    public static void Pay(params Prize[] prizes)
    {
        if (prizes.Length > 1)
            WordCustomLogger.Instance.TxIDFix(PayEach);
        else
            PayEach();

        void PayEach()
        {
            foreach (var prize in prizes.OrderBy(prize => !prize.IsCoins))
                Wallet.Gain(prize.Item, prize.Count, "attend");
        }
    }
}
