using Lexiglade.Rewards;
using Lexiglade.Store;

namespace Lexiglade.Puzzle;

// The payout of a full star: the star shines, and its coins fly to the coin bar.
public partial class BonusWordButton
{
    private const float ShinesFor = 1;

    /// <summary>Shows the payout. The coins are in the wallet already.</summary>
    public void GetReward(CoinBar coinBar, Action action) => StartRoutine(PayOut(coinBar, action));

    private IEnumerator<Wait> PayOut(CoinBar coinBar, Action action)
    {
        rewardEffect.Active = true;
        FindAnimation();
        yield return Wait.Seconds(ShinesFor);
        yield return Wait.For(coinBar.Collect(Owner));

        rewardEffect.Active = false;
        coinBar.Set();
        SetCount();
        action();
    }
}
