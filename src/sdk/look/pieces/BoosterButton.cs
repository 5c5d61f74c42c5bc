namespace Lexiglade.Look;

/// <summary>
/// The round button of a booster. A badge shows how many the player has, or the price. While the button looks off, a lock replaces it.
/// </summary>
public sealed class BoosterButton(string icon) : PaperButton(Kit.Round)
{
    private Image padlock = null!;

    public Badge Badge { get; private set; } = null!;

    /// <summary>Shows how many are owned, or the price when there are none.</summary>
    public BoosterButton Show(int owned, int price)
    {
        (Badge.Tone, Badge.Icon, Badge.Value) = owned > 0 ? (Tone.Leaf, null, $"{owned}") : (Tone.Marigold, "coin", $"{price}");
        return this;
    }

    protected override void OnAttached()
    {
        base.OnAttached();
        Icon = Face.Icon("Icon", icon, Owner.Size.X * .63f);
        Badge = Owner.Badge("Badge", "", Tone.Leaf).At(0, -56);
        padlock = Owner.Icon("Lock", "lock", 46).At(0, -50).Hidden();
    }

    protected override void Dress(Tone shown)
    {
        base.Dress(shown);
        (Badge.Owner.Active, padlock.Owner.Active) = (!IsStone, IsStone);
    }
}
