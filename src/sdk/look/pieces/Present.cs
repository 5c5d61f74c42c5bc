namespace Lexiglade.Look;

/// <summary>A present in two pictures, whose lid turns over the right edge.</summary>
public sealed class Present(string color) : Component
{
    /// <summary>The size in which the pictures were drawn.</summary>
    private const float Drawn = 128;

    private const float LidTurns = 135, OpensIn = .3f;

    private SceneObject inside = null!;

    public Image Lid { get; private set; } = null!;
    public Image Bottom { get; private set; } = null!;

    /// <summary>0 is closed, and 1 is open.</summary>
    public float Openness
    {
        get;
        set
        {
            field = value;
            inside.Active = value > 0;

            // As soon as it moves, the lid is behind the box.
            var lid = Lid.Owner.Turned(LidTurns * value);
            lid.SiblingIndex = value > 0 ? 1 : Math.Max(lid.SiblingIndex, Bottom.Owner.SiblingIndex);
        }
    }

    public ValueTween Open() => Tweens.Float(this, () => Openness, value => Openness = value, 1, OpensIn, nameof(Openness));

    protected override void OnAttached()
    {
        float size = Owner.Size.X, unit = size / Drawn;
        Owner.Figure("Shadow", 80 * unit, 14 * unit, box => Arts.Shadow(box, Kit.Round, .4f, 6 * unit, 4.5f * unit)).At(0, -47 * unit);
        inside = Owner.Flat("Inside", 92 * unit, 28 * unit, 10 * unit, Color.Hex("#5A2A22")).At(0, 4 * unit).Hidden().Owner;
        inside.Glow(60 * unit, Color.Hex("#FFE9A0"), .9f).At(0, 4 * unit);
        Bottom = Owner.Picture("Bottom", $"obj_gift_{color}_bottom", size, size);

        var hinge = new Vector2(48, 6);
        Lid = Owner.Picture("Lid", $"obj_gift_{color}_top", size, size);
        Lid.Owner.Anchored(Anchors.Center, Anchors.Center + hinge / Drawn).AnchoredPosition = hinge * unit;
    }
}
