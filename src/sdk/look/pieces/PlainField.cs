namespace Lexiglade.Look;

/// <summary>
/// A white text field with its name above it, or inside a low one. Its edge is green in use, and red if <see cref="Fault"/> is set.
/// </summary>
public sealed class PlainField(string caption) : TextInput
{
    private const float LowBelow = 60;

    private readonly Figure frame = new();
    private (bool Selected, bool Fault, bool On)? dressed;

    /// <summary>Whether the text is not acceptable. Set by the screen.</summary>
    public bool Fault { get; set; }

    private bool IsLow => Owner.Size.Y < LowBelow;

    protected override void OnAttached()
    {
        Owner.Add(frame);
        Label.Styled(Lettering.Plain, Palette.Ink).FontSize = IsLow ? 20 : 26;
        Placeholder.Styled(Lettering.Plain, Palette.PlainFaint).FontSize = Label.FontSize;
        CaretColor = Tone.Moss.Face;
        base.OnAttached();

        var name = Owner.Note("Caption", caption, IsLow ? 18 : 20, Palette.PlainSoft, TextAlign.Left);
        if (IsLow)
        {
            name.Anchored(Anchors.Left).At(12, 0);
            Area.Stretched(left: 19 + name.PreferredWidth, top: 4, right: 8, bottom: 4);
        }
        else
        {
            name.Anchored(Anchors.TopLeft, Anchors.Left).At(4, 20);
            Area.Stretched(left: 17, top: Multiline ? 18 : 8, right: 17, bottom: 8);
        }

        Dress();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        Dress();
    }

    private void Dress()
    {
        if (dressed == (IsSelected, Fault, Interactable))
            return;

        dressed = (IsSelected, Fault, Interactable);
        var ground = Interactable ? Color.White : Palette.PlainInset;
        var edge = Fault ? Tone.Coral.Face : IsSelected ? Tone.Moss.Face : Tone.Birch.Lip;
        float line = Fault || IsSelected ? 4 : 2;
        frame.Look = size => Arts.PlainField(size, IsLow ? 12 : 18, ground, edge, line);
        Label.Color = Interactable ? Palette.Ink : Color.Hex("#8E9B86");
    }
}
