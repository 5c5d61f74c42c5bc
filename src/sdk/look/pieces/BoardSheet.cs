namespace Lexiglade.Look;

/// <summary>The sheet under the letters. That of a hard level has a coral frame, brambles and a chestnut.</summary>
public sealed class BoardSheet(CanvasGroup plain, CanvasGroup hard) : Component
{
    /// <summary>From 0, plain, to 1, hard; between them the hard look fades in over the plain one.</summary>
    public float Hardness
    {
        get;
        set
        {
            hard.Opacity = field = value;
            (plain.Owner.Active, hard.Owner.Active) = (value < 1, value > 0);
        }
    }

    public ValueTween FadeToHard(double seconds = .5) =>
        Tweens.Float(this, () => Hardness, value => Hardness = value, 1, seconds, nameof(Hardness));

    protected override void OnAttached() => Hardness = 0;
}
