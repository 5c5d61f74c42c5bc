using System.Globalization;
using Lexiglade.Look;

namespace Lexiglade.Store;

/// <summary>Shows the player's coins at the top of a screen. The screen must call <see cref="Set"/> when the wallet has changed.</summary>
public sealed partial class CoinBar : Component
{
    private const float Pressed = 1.15f, Swollen = 1.2f;
    private const double PulseSeconds = .05, SettleSeconds = .2, FadeSeconds = .2;

    private int balance;

    /// <summary>The look of the bar, with its button. The button works only if the bar leads to the shop.</summary>
    public required CoinPill pill { get; init; }

    public Text coinText => pill.Label;

    /// <summary>Where flying coins land.</summary>
    public SceneObject target => pill.Coin.Owner;

    /// <summary>The number of coins at the last <see cref="Set"/>. Counting up does not change this.</summary>
    public float coin => balance;

    /// <summary>Shows the coins in the wallet. If a payout has enlarged the bar, it returns to its usual size.</summary>
    public void Set()
    {
        balance = Wallet.IsValid() ? Wallet.GetItemCount(ItemId.Coin) : 0;
        Show(balance);
        if (Owner.Scale.X != 1)
            Owner.TweenScale(1, SettleSeconds);
    }

    public void CoinCountAnimation(float value, float delay) => StartRoutine(CoCoinCountAnimation(value, delay));

    /// <summary>Counts up in a payout. After the delay in seconds, shows <see cref="coin"/> plus <paramref name="value"/>.</summary>
    public IEnumerator<Wait> CoCoinCountAnimation(float value, float delay)
    {
        yield return Wait.Seconds(delay);

        // If Set was called during the payout, the balance already contains these coins.
        Show(Math.Min(balance + (long)MathF.Floor(value), Math.Max(balance, Wallet.GetItemCount(ItemId.Coin))));
        sparkles.Play();
        Owner.TweenScale(Pressed, PulseSeconds);
        Owner.TweenScale(Swollen, PulseSeconds).Delay(PulseSeconds);
    }

    /// <summary>Shows or hides the mark of a sale. A bar that does not lead to the shop never shows it.</summary>
    public void SetSaleIcon(bool isState) => pill.Sale.Owner.Active = isState && pill.LeadsToShop && Sale.CheckSale();

    public void SetShopIcon(bool isState) => pill.ShowPlus(isState, FadeSeconds);

    protected override void OnDisabled()
    {
        Owner.KillTweens();
        Owner.Scaled(1);
    }

    private void Show(long count) => pill.Value = count.ToString(CultureInfo.InvariantCulture);
}
