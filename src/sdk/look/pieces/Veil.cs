namespace Lexiglade.Look;

/// <summary>Darkens the whole window and stops the pointer. It fades in by itself each time it is shown.</summary>
public sealed class Veil(Color top, Color bottom, float opacity, bool blurs) : Component
{
    private readonly Blur? blur = blurs ? new Blur() : null;
    private readonly Fill shade = new() { Gradient = new Gradient(top, bottom), CoversWindow = true, TakesPointer = true };

    /// <summary>With 0 it is there at once.</summary>
    public float FadeSeconds { get; set; }

    /// <summary>From 0, not to be seen, to 1. It stops the pointer all the same.</summary>
    public float Strength
    {
        get;
        set
        {
            field = value;
            shade.Opacity = opacity * value;
            blur?.Opacity = value;
        }
    } = 1;

    public ValueTween FadeTo(float strength, double seconds) =>
        Tweens.Float(this, () => Strength, value => Strength = value, strength, seconds, nameof(Strength)).Unscaled();

    protected override void OnAttached()
    {
        if (blur != null)
            Owner.Add(blur);

        Owner.Add(shade);
    }

    protected override void OnEnabled()
    {
        Strength = 0;
        FadeTo(1, FadeSeconds);
    }
}
