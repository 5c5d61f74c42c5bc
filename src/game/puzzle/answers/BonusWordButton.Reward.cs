using Lexiglade.Store;

namespace Lexiglade.Puzzle;

// The star runs over, and its coins fly to the bar.
partial class BonusWordButton
{
    private const int Coins = 5;
    private const float ShinesFor = 1, CoinsApart = .1f, CoinFlight = .8f, RestsFor = 1.3f;

    /// <summary>Shows a payout that is in the wallet already.</summary>
    public void GetReward(CoinBar coinBar, Action action) => StartRoutine(PayOut(coinBar, action));

    private IEnumerator<Wait> PayOut(CoinBar coinBar, Action action)
    {
        rewardEffect.Active = true;
        FindAnimation();
        float gain = Wallet.GetItemCount("coin") - coinBar.coin;
        yield return Wait.Seconds(ShinesFor);

        for (int flown = 1; flown <= Coins; flown++)
        {
            RoreZururo.GetItem("coin", Owner.Position, coinBar.target.Position, CoinFlight);
            coinBar.CoinCountAnimation(gain * flown / Coins, CoinFlight);
            yield return Wait.Seconds(CoinsApart);
        }

        yield return Wait.Seconds(RestsFor);
        rewardEffect.Active = false;
        coinBar.Set();
        SetCount();
        action();
    }
}
