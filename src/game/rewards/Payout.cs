using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>Shows coins on their way to the coin bar. They must be in the wallet already.</summary>
public static class Payout
{
    private const int Coins = 5;
    private const float FliesIn = .8f;
    private const double Apart = .1, RestsFor = 1.3;

    /// <summary>Five coins fly from a prize, and the bar counts up with each. Call <see cref="CoinBar.Set"/> afterwards.</summary>
    public static IEnumerator<Wait> Collect(this CoinBar bar, SceneObject prize) => bar.Collect(() => prize.Position);

    /// <summary>Five coins fly from a point in world coordinates. Call <see cref="CoinBar.Set"/> afterwards.</summary>
    public static IEnumerator<Wait> Collect(this CoinBar bar, Vector3 from) => bar.Collect(() => from);

    private static IEnumerator<Wait> Collect(this CoinBar bar, Func<Vector3> from)
    {
        float gain = Wallet.GetItemCount(ItemId.Coin) - bar.coin;
        for (int flown = 1; flown <= Coins; flown++)
        {
            RoreZururo.GetItem(ItemId.Coin, from(), bar.target.Position, FliesIn);
            bar.CoinCountAnimation(gain * flown / Coins, FliesIn);
            yield return Wait.Seconds(Apart);
        }

        yield return Wait.Seconds(RestsFor);
    }
}
