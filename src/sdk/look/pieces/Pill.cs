namespace Lexiglade.Look;

/// <summary>A piece that is as wide as its text needs, also after the text of <c>Label</c> has changed.</summary>
public class Pill : Labelled
{
    private string? fitted;
    private float fullFontSize;

    public override string Value
    {
        set
        {
            base.Value = value;
            Refit();
        }
    }

    /// <summary>How much wider the piece is than its text.</summary>
    public float Padding { get; set; }

    public float LeastWidth { get; set; }
    public float MostWidth { get; set; } = float.PositiveInfinity;

    /// <summary>Words that are wider than this shrink.</summary>
    public float MostTextWidth { get; set; } = float.PositiveInfinity;

    /// <summary>The font size of a text that has enough room.</summary>
    protected virtual float FontSize => fullFontSize;

    protected virtual float Height => Owner.Size.Y;

    /// <summary>Call this after changing a size or the padding.</summary>
    public void Refit()
    {
        if (Owner == null)
            return;

        fitted = Label.Value;
        Owner.Sized(Math.Clamp(Label.Shrink(FontSize, MostTextWidth) + Padding, LeastWidth, MostWidth), Height);
    }

    protected override void OnAttached()
    {
        fullFontSize = Label.FontSize;
        Refit();
    }

    protected override void OnLateUpdate()
    {
        if (fitted != Label.Value)
            Refit();
    }
}
