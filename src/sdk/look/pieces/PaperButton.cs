namespace Lexiglade.Look;

/// <summary>
/// A button of raised paper. It sinks when pressed, lights up under the mouse, and looks like stone while it is disabled.
/// </summary>
public class PaperButton(float corner) : Button
{
    private const float SinksIn = .06f, SpringsBackIn = .14f, LightsIn = .1f;
    private const float PressedLip = 2, StoneLip = 4, RaisedShadow = .28f, PressedShadow = .16f;

    /// <summary>The highlight of a coloured button under the mouse.</summary>
    private static readonly Color Sheen = Color.White.WithAlpha(.16f);

    private readonly Figure shadow = new(), lip = new(), face = new(), light = new() { Opacity = 0 };
    private (Tone Tone, bool Stone)? dressed;
    private float sunk;

    /// <summary>The part that sinks, and the parent of all that the button shows.</summary>
    public SceneObject Face { get; private set; } = null!;

    public Tone Tone { get; set; } = Tone.Cream;

    /// <summary>Pales while the button is stone.</summary>
    public Image? Icon { get; set; }

    /// <summary>
    /// Null makes the button look like stone while it is disabled. True is for a button that looks off but can be clicked, false for one
    /// that is disabled only for a moment.
    /// </summary>
    public bool? LooksOff { get; set; }

    protected bool IsStone => LooksOff ?? !Interactable;
    protected virtual float StoneIconOpacity => .4f;

    private float Lip => IsStone ? StoneLip : Owner.Size.Y switch { > 110 => 12, > 70 => 8, _ => 6 };

    protected override void OnAttached()
    {
        Owner.Add(shadow);
        Owner.Add(lip);
        Face = Owner.Child("Face").Stretched();
        Face.Add(face);
        Face.Add(light);
    }

    protected override void OnLateUpdate()
    {
        if (dressed == (Tone, IsStone))
            return;

        dressed = (Tone, IsStone);
        Dress(IsStone ? Tone.Stone : Tone);
    }

    protected override void OnFirstFrame() => OnLateUpdate();

    protected override void OnStateChanged(ControlState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        bool pressed = state == ControlState.Pressed;
        float lit = state == ControlState.Highlighted && !IsStone ? 1 : 0;
        if (instant)
        {
            Tweens.Kill(this);
            Sink(0);
            light.Opacity = lit;
            return;
        }

        Tweens.Float(this, () => light.Opacity, value => light.Opacity = value, lit, LightsIn, nameof(light)).Unscaled();
        Tweens.Float(this, () => sunk, Sink, pressed ? 1 : 0, pressed ? SinksIn : SpringsBackIn, nameof(sunk))
            .Ease(pressed ? Ease.OutQuad : Ease.OutBack).Unscaled();
    }

    /// <summary>Draws the button in this tone.</summary>
    protected virtual void Dress(Tone shown)
    {
        shadow.Look = size => IsStone ? null : Arts.Shadow(size, corner, RaisedShadow, drop: Lip + 6);
        lip.Look = size => Arts.ButtonLip(size, corner, shown, Lip);
        face.Look = size => Arts.ButtonFace(size, corner, shown);
        light.Look = size => Arts.Fill(size, corner, shown == Tone.Cream ? Palette.Warmth : Sheen);
        Icon?.Opacity = IsStone ? StoneIconOpacity : 1;
    }

    private void Sink(float share)
    {
        sunk = share;
        Face.At(0, -share * (Lip - PressedLip));
        shadow.Opacity = float.Lerp(1, PressedShadow / RaisedShadow, Math.Max(0, share));
    }
}
