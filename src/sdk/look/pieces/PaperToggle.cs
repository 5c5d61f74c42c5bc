namespace Lexiglade.Look;

/// <summary>A switch whose knob slides over a track that is green while it is on.</summary>
public sealed class PaperToggle : Toggle
{
    private const float SlidesIn = .12f, Way = 25;

    private readonly Figure green = new() { Look = size => Arts.SwitchTrack(size, on: true) };
    private SceneObject knob = null!;
    private int shownIn;

    private bool IsSeen => IsRunning && shownIn != Run.Clock.Frame;

    protected override void OnAttached()
    {
        Owner.Add(new Figure { Look = size => Arts.SwitchTrack(size, on: false) });
        Owner.Add(green);
        knob = Owner.Figure("Knob", 48, 48, Arts.SwitchKnob).Owner;
        Show(IsOn ? 1 : 0);

        // A value that is set as the screen opens shows at once, without sliding.
        Shown += on => Tweens.Float(this, () => green.Opacity, Show, on ? 1 : 0, IsSeen ? SlidesIn : 0, nameof(knob)).Unscaled();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        shownIn = Run.Clock.Frame;
    }

    private void Show(float on)
    {
        green.Opacity = on;
        knob.At(float.Lerp(-Way, Way, on), 0);
    }
}
