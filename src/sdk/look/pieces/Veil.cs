namespace Lexiglade.Look;

/// <summary>Darkens the whole window and stops the pointer. It fades in by itself each time it is shown.</summary>
public sealed class Veil(Color top, Color bottom, float opacity, bool blurs) : Component
{
    /// <summary>The darkness over another popup, whose bright paper would else shine through.</summary>
    private const float OverPopup = .9f;

    private readonly Blur? blur = blurs ? new Blur() : null;
    private readonly Fill shade = new() { Gradient = new Gradient(top, bottom), CoversWindow = true, TakesPointer = true };

    /// <summary>The darkness that the popup before has left: while this one fades in it gets no lighter than that.</summary>
    private float takenOver;

    private float depth;
    private bool isFadingIn;

    /// <summary>With 0 it is there at once.</summary>
    public float FadeSeconds { get; set; }

    /// <summary>From 0, not to be seen, to 1. It stops the pointer all the same.</summary>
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

    /// <summary>Another veil of so much darkness has gone while this one fades in.</summary>
    internal void TakeOver(float darkness)
    {
        if (isFadingIn)
            (takenOver, Strength) = (Math.Max(takenOver, darkness), Strength);
    }

    protected override void OnAttached()
    {
        if (blur != null)
            Owner.Add(blur);

        Owner.Add(shade);
    }

    protected override void OnEnabled()
    {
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
