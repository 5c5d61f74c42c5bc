/*
 * Lays out the text area once on attaching, with room for a counter if the text has a limit, and
 * then checks in each late update whether the edge needs another colour.
 */
namespace Lexiglade.Look;

/// <summary>A text field. Its edge is blue while it is in use, and red if <see cref="Fault"/> is set.</summary>
public sealed class PaperField : TextInput
{
    private static readonly Color Hint = Color.Hex("#A8946A");

    private readonly Figure well = new();
    private Text? counter;
    private Color? edge;

    /// <summary>Whether the text is not acceptable. Set by the screen.</summary>
    public bool Fault { get; set; }

    protected override void OnAttached()
    {
        Owner.Add(well).Look = size => Arts.Field(size, edge);
        Label.Styled(Lettering.Plain, Palette.Ink).FontSize = Multiline ? 23 : 28;
        Placeholder.Styled(Lettering.Plain, Hint).FontSize = Multiline ? 23 : 25;
        base.OnAttached();

        // With a limit, a multiline field gives up 60 / 2.4 = 25 at the bottom, a single-line one
        // 60 at the right.
        float counterRoom = Limit > 0 ? 60 : 0;
        if (Multiline)
            Area.Stretched(left: 21, top: 18, right: 21, bottom: 8 + counterRoom / 2.4f);
        else
            Area.Stretched(left: 21, top: 10, right: 21 + counterRoom, bottom: 8);

        if (Limit == 0)
            return;

        counter = Owner.Note("Count", "", 19, Hint, TextAlign.Right);
        counter.Anchored(Multiline ? Anchors.BottomRight : Anchors.Right).At(-18, Multiline ? 22 : 0);
        Shown += Count;
        Count(Value);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        Color? now = Fault ? Tone.Coral.Face : IsSelected ? Tone.Sky.Face : null;
        // The drawing function reads the edge when it runs, so the edge is set first, and
        // assigning the same function again asks for a new drawing.
        if (now != edge)
            (edge, well.Look) = (now, well.Look);
    }

    private void Count(string value) => counter?.Value = $"{value.Length}/{Limit}";
}
