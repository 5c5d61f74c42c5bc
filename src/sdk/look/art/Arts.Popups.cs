namespace Lexiglade.Look;

// Ribbons, bubbles, slips and pointers.
public partial class Arts
{
    /// <summary>A band of this size on two folded tails.</summary>
    public static Art Ribbon(Vector2 size, Tone tone) => Make($"ribbon {tone}", size, 50, (canvas, box) =>
    {
        float x = box.Right, y = box.Height * .24f, top = y + box.Top, foot = y + box.Bottom, fold = box.Bottom + 2;
        canvas.BothSides(() =>
        {
            canvas.Shape($"M{x - 30} {top}H{x + 46}L{x + 26} {y}L{x + 46} {foot}H{x - 6}L{x - 30} {box.Bottom}z", tone.Lip, round: 6);
            canvas.Shape($"M{x - 6} {foot}L{x - 30} {fold}H{x - 6}z", tone.Deep, round: 6);
        });
        canvas.Sheet(box, 14, tone, lip: 6, shadow: .3f);
    });

    /// <summary>The two paws of a fox that holds on to an edge.</summary>
    public static Art Paws(Vector2 size) => Make($"paws", size, size.Y / 8, (canvas, box) =>
    {
        canvas.Scale(box.Height / 32);
        canvas.BothSides(() =>
        {
            canvas.Fill(Paints.Box(32, 3, 46, 34), 16, Color.Hex("#3F2418"));
            canvas.Fill(Paints.Box(32, 0, 46, 32), 16, Color.Hex("#6A4230"), Color.Hex("#5A3626"));
        });
    });

    /// <summary>A card whose beak points down or up, <paramref name="toward"/> units to the right of the card's middle.</summary>
    public static Art Bubble(Vector2 size, float toward, bool down) => Make($"bubble {toward} {down}", size, 38, (canvas, box) =>
    {
        float room = Math.Max(0, box.Right - 56), foot = Math.Clamp(toward, -room, room), lean = Math.Sign(toward - foot) * 10;
        var (edge, way) = down ? (box.Bottom, 1) : (box.Top, -1);
        FormattableString beak = $"M{foot - 20} {edge - way * 4}h40L{foot + lean} {edge + way * 22}z";
        if (down)
            canvas.Shape(beak, Tone.Cream.Lip, round: 8, down: 7);

        canvas.Sheet(box, Round(box, 34), Tone.Cream, shadow: .4f);
        canvas.Shape(beak, down ? Tone.Cream.Face : Tone.Cream.Top, round: 8);
    });

    /// <summary>The dark background of a toast. Its text is readable on pale pages and over popups.</summary>
    public static Art Slip(Vector2 size) => Make($"slip", size, 36, (canvas, box) =>
    {
        canvas.Shadow(box, 20, .45f, blur: 10);
        canvas.Fill(box, 20, Palette.Forest);
        canvas.Edge(box, 20, Color.White.WithAlpha(.25f), 2);
    });

    /// <summary>A folded arrow that points down, for a box of 98 x 133.</summary>
    public static Art Arrow(Vector2 size) => Make($"arrow", size, 1, (canvas, box) =>
    {
        FormattableString arrow = $"M-17 6H17V66H43L0 121L-43 66H-17z";
        canvas.Translate(0, box.Top);
        canvas.Shape(arrow, Tone.Marigold.Lip, round: 12, down: 6);
        canvas.Shape(arrow, Tone.Marigold.Top, round: 12);
        canvas.Shape($"M0 0H23V60H49L0 127z", Tone.Marigold.Face.WithAlpha(.55f));
    });
}
