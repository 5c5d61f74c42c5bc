using System.Globalization;
using Lexiglade.Look;

namespace Lexiglade.Store;

/// <summary>The balance at the top of a screen, where paid coins land. It never watches the wallet: its owner refreshes it.</summary>
public sealed partial class CoinBar : Component
{
    private const float Pressed = 1.15f, Swollen = 1.2f;
    private const double PulseSeconds = .05, SettleSeconds = .2, FadeSeconds = .2;

    private int balance;

    /// <summary>Its look; also its <c>Button</c>, which answers only where it leads to the shop.</summary>
    public required CoinPill pill { get; init; }

    public Text coinText => pill.Label;

    /// <summary>Where flying coins land.</summary>
    public SceneObject target => pill.Coin.Owner;

    /// <summary>The balance at the last <see cref="Set"/>. Counting up leaves it alone.</summary>
    public float coin => balance;

    /// <summary>Shows what the wallet holds. That also ends a payout, so the bar settles to its usual size.</summary>
    public void Set()
    {
        balance = Wallet.IsValid() ? Wallet.GetItemCount(ItemId.Coin) : 0;
        Show(balance);
        if (Owner.Scale.X != 1)
            Owner.TweenScale(1, SettleSeconds);
    }

    public void CoinCountAnimation(float value, float delay) => StartRoutine(CoCoinCountAnimation(value, delay));

    /// <summary>One step of a payout: after the delay, the bar shows <paramref name="value"/> more than <see cref="coin"/>.</summary>
    public IEnumerator<Wait> CoCoinCountAnimation(float value, float delay)
    {
        yield return Wait.Seconds(delay);

        // A refresh in the middle of a payout has counted these coins already.
        Show(Math.Min(balance + (long)MathF.Floor(value), Math.Max(balance, Wallet.GetItemCount(ItemId.Coin))));
        sparkles.Play();
        Owner.TweenScale(Pressed, PulseSeconds);
        Owner.TweenScale(Swollen, PulseSeconds).Delay(PulseSeconds);
    }

    /// <summary>A bar that does not lead to the shop announces no sale.</summary>
    public void SetSaleIcon(bool isState) => pill.Sale.Owner.Active = isState && pill.LeadsToShop && Sale.CheckSale();

    public void SetShopIcon(bool isState) => pill.ShowPlus(isState, FadeSeconds);

    protected override void OnDisabled()
    {
        Owner.KillTweens();
        Owner.Scaled(1);
    }

    private void Show(long count) => pill.Value = count.ToString(CultureInfo.InvariantCulture);
}
