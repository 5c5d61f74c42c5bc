namespace Lexiglade.Look;

/// <summary>A bar in its trough, with a text in its middle.</summary>
/// <remarks>
/// Filling redraws nothing: a bar of full length slides out from behind a mask, and a round cap stands in for its hidden left end.
/// </remarks>
public sealed class ProgressBar(string text) : Component
{
    private Figure cap = null!, slider = null!, marks = null!;
    private Vector2 inside;

    public Text Label { get; private set; } = null!;

    /// <summary>From 0 to 1.</summary>
    public float Share
    {
        get;
        set
        {
            field = value > 0 ? Math.Min(value, 1) : 0;
            if (Owner != null)
                Slide();
        }
    }

    public Tone Tone
    {
        get;
        set
        {
            field = value;
            if (Owner != null)
                Dress();
        }
    } = Tone.Leaf;

    /// <summary>The number of equal parts that are marked. Below 2 there are no marks.</summary>
    public int Steps
    {
        get;
        set
        {
            field = value;
            if (Owner != null)
                Mark();
        }
    }

    public ValueTween FillTo(float share, double seconds = .2) =>
        Tweens.Float(this, () => Share, value => Share = value, share, seconds, nameof(Share));

    protected override void OnAttached()
    {
        float edge = Math.Min(5, Owner.Size.Y * .14f);
        inside = Owner.Size - new Vector2(2 * edge);
        Owner.Add(new Figure { Look = size => Arts.Trough(size, edge) });
        cap = Owner.Child("Cap").Sized(inside.Y, inside.Y).At((inside.Y - inside.X) / 2, 0).Add<Figure>();
        var window = Owner.Child("Window").Stretched(left: edge + inside.Y / 2);
        window.Add<Mask>();
        slider = window.Child("Fill").Sized(inside.X, inside.Y).Anchored(Anchors.Left, Anchors.Right).Add<Figure>();
        marks = Owner.Child("Steps").Sized(inside.X, inside.Y).Add<Figure>();
        Label = Owner.Text("Label", text, inside.Y * .74f);
        Dress();
        Mark();
        Slide();
    }

    private void Mark() => marks.Look = size => Steps > 1 ? Arts.BarSteps(size, Steps) : null;

    private void Dress() => cap.Look = slider.Look = size => Arts.BarFill(size, Tone);

    private void Slide()
    {
        cap.Enabled = slider.Enabled = Share > 0;
        slider.At(Math.Max(inside.Y, inside.X * Share) - inside.Y / 2, 0);
    }
}
