namespace Lexiglade.Look;

/// <summary>Darkens the whole window and stops the pointer. It fades in by itself each time it is shown.</summary>
public sealed class Veil(Color top, Color bottom, float opacity, bool blurs) : Component
{
    /// <summary>The opacity over another popup, whose bright paper would shine through a lighter veil.</summary>
    private const float OverPopup = .9f;

    private const double LightensIn = .25;

    private readonly Blur? blur = blurs ? new Blur() : null;
    private readonly Fill shade = new() { Gradient = new Gradient(top, bottom), CoversWindow = true, TakesPointer = true };

    /// <summary>The opacity that the previous popup's veil has left. This veil gets no lighter than that while it fades in.</summary>
    private float takenOver;

    private float depth;
    private bool isFadingIn;

    /// <summary>With 0, the veil appears at once.</summary>
    public float FadeSeconds { get; set; }

    /// <summary>From 0 (invisible) to 1. Even an invisible veil stops clicks.</summary>
    public float Strength
    {
        get;
        set
        {
            field = value;
            shade.Opacity = Math.Max(depth * value, takenOver);
            blur?.Opacity = value;
        }
    } = 1;

    public ValueTween FadeTo(float strength, double seconds)
    {
        (isFadingIn, takenOver) = (strength > Strength, Math.Min(takenOver, opacity * strength));
        return Tweens.Float(this, () => Strength, value => Strength = value, strength, seconds, nameof(Strength)).Unscaled();
    }

    /// <summary>Called when a veil of this opacity has disappeared. Keeps this one as dark if it is still fading in.</summary>
    internal void TakeOver(float darkness)
    {
        if (isFadingIn)
            (takenOver, Strength) = (Math.Max(takenOver, darkness), Strength);
    }

    /// <summary>Called when this is the only veil left. Lets the page shine through again, as under any single popup.</summary>
    internal void StandAlone()
    {
        float darkest = Math.Max(depth, takenOver);
        if (darkest > opacity)
            Tweens.Float(this, () => darkest, Lighten, opacity, LightensIn, nameof(depth)).Unscaled();

        void Lighten(float value) => (depth, takenOver, Strength) = (Math.Min(depth, value), Math.Min(takenOver, value), Strength);
    }

    protected override void OnAttached()
    {
        if (blur != null)
            Owner.Add(blur);

        Owner.Add(shade);
    }

    protected override void OnEnabled()
    {
        Tweens.Kill(this);
        depth = blur != null && Dusk.HasVeil ? OverPopup : opacity;
        takenOver = blur == null ? 0 : Dusk.TakeOver(this);
        Strength = 0;
        FadeTo(1, FadeSeconds);
    }

    protected override void OnDisabled()
    {
        if (blur != null)
            Dusk.Leave(this, shade);
    }
}
