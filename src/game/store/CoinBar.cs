using System.Globalization;
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Store;

/// <summary>The balance at the top of a screen, where paid coins land. It never watches the wallet: its owner refreshes it.</summary>
public sealed partial class CoinBar : Component
{
    private const float Pressed = 1.15f, Swollen = 1.2f;
    private const double PulseSeconds = .05, SettleSeconds = .2, FadeSeconds = .2;

    private int balance;

    /// <summary>Its look; also its <c>Button</c>, which answers only while there is a shop.</summary>
    public required CoinPill pill { get; init; }

    public Text coinText => pill.Label;

    /// <summary>Where flying coins land.</summary>
    public SceneObject target => pill.Coin.Owner;

    /// <summary>The balance at the last <see cref="Set"/>. Counting up leaves it alone.</summary>
    public float coin => balance;

    /// <summary>Shows what the wallet holds. That also ends a payout, so the bar settles to its usual size.</summary>
    public void Set()
    {
        balance = Wallet.IsValid() ? Wallet.GetItemCount("coin") : 0;
        Show(balance);
        if (Owner.Scale.X != 1)
            Owner.TweenScale(1, SettleSeconds);
    }

    public void CoinCountAnimation(float value, float delay) => StartRoutine(CoCoinCountAnimation(value, delay));

    /// <summary>One step of a payout: after the delay, the bar shows <paramref name="value"/> more than <see cref="coin"/>.</summary>
    public IEnumerator<Wait> CoCoinCountAnimation(float value, float delay)
    {
        yield return Wait.Seconds(delay);

        Show(balance + (long)MathF.Floor(value));
        sparkles.Play();
        Owner.TweenScale(Pressed, PulseSeconds);
        Owner.TweenScale(Swollen, PulseSeconds).Delay(PulseSeconds);
    }

    /// <summary>The answer to a price that cannot be paid, while there is no shop to open.</summary>
    public void TellOfLack()
    {
        Owner.Swell(Pressed, .1);
        MessageSystem.Instance.ShowMessage("Not enough coins");
        TZLSound.Play("play_wrong");
    }

    /// <summary>Without a shop to go to, no sale is announced.</summary>
    public void SetSaleIcon(bool isState) => pill.Sale.Owner.Active = isState && pill.LeadsToShop && Sale.CheckSale();

    public void SetShopIcon(bool isState) => pill.Plus.TweenOpacity(isState ? 1 : 0, FadeSeconds);

    protected override void OnDisabled()
    {
        Owner.KillTweens();
        Owner.Scaled(1);
    }

    private void Show(long count) => pill.Value = count.ToString(CultureInfo.InvariantCulture);
}
