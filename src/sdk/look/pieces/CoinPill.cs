namespace Lexiglade.Look;

/// <summary>The look of the coin bar: a coin, the balance in plain digits, and the green plus that leads to the shop.</summary>
public sealed class CoinPill(SceneObject plus) : Pill
{
    private const float PaddingWithoutPlus = 86, PlusRoom = 32, GapBesideTitle = 20;

    /// <summary>The coin icon, to which new coins fly.</summary>
    public required Image Coin { get; init; }

    /// <summary>The tag that hangs below while a sale runs; hidden at first.</summary>
    public required Badge Sale { get; init; }

    /// <summary>The green plus, for fading it.</summary>
    public CanvasGroup Plus { get; } = plus.Add<CanvasGroup>();

    /// <summary>The whole bar.</summary>
    public required Button Button { get; init; }

    /// <summary>The titles in the middle of the page. They shrink if a large balance would cover them.</summary>
    public Text[] Titles
    {
        get;
        set
        {
            field = value;
            FitTitles();
        }
    } = [];

    public override string Value
    {
        set
        {
            base.Value = value;
            FitTitles();
        }
    }

    /// <summary>When false, the bar has no plus and cannot be clicked.</summary>
    public bool LeadsToShop
    {
        get;
        set
        {
            plus.Active = Button.Interactable = field = value;
            MakeRoom(value ? 1 : 0);
        }
    }

    /// <summary>Fades the plus in or out, and the bar grows or shrinks by its room.</summary>
    public void ShowPlus(bool shown, double seconds) =>
        Tweens.Float(this, () => Plus.Opacity, share => MakeRoom(Plus.Opacity = share), shown ? 1 : 0, seconds, nameof(Plus));

    private void MakeRoom(float share)
    {
        Padding = PaddingWithoutPlus + (LeadsToShop ? MathF.Round(PlusRoom * share) : 0);
        Refit();
    }

    // The room for the plus is always left free. Otherwise the titles would change their size while the plus fades.
    private void FitTitles()
    {
        float left = Kit.CoinBarRight - PaddingWithoutPlus - PlusRoom - Label.PreferredWidth - GapBesideTitle;
        foreach (var title in Titles)
            title.Fit(Math.Min(Kit.TitleRoom, 2 * (left - Placing.StageWidth / 2)));
    }
}
