/*
 * Paints plain buttons, fields and small line icons. A button comes as two pieces of art, lip and
 * face, painted in the same box, with the lip lowered. The cross and the chevron have fixed
 * measures, so a larger size only adds room around them.
 */
namespace Lexiglade.Look;

// The quiet pieces of the device's sheets and the testers' tools.
public partial class Arts
{
    /// <summary>A button's lip, with the little shadow that it casts.</summary>
    public static Art PlainLip(Vector2 size, float corner, Tone tone, float lip) => Make(
        $"plain lip {corner} {tone} {lip}", size, ShadowReach, (canvas, box) =>
        {
            // The drop equals the extra reach passed as below: a lip of 7 gives 13.
            canvas.Shadow(box, corner, .12f, drop: lip + ShadowDrop);
            canvas.Fill(box.Lowered(lip), corner, tone.Lip);
        }, below: lip + ShadowDrop);

    public static Art PlainFace(Vector2 size, float corner, Tone tone) => Make($"plain face {corner} {tone}", size, 0, (canvas, box) =>
    {
        canvas.Face(box, corner, tone);
        // Edge draws along the inside, so the margin can stay 0.
        if (tone == Tone.Birch)
            canvas.Edge(box, corner, tone.Lip, 2);
    });

    public static Art PlainField(Vector2 size, float corner, Color ground, Color edge, float line) =>
        Make($"plain field {corner} {ground} {edge} {line}", size, 0, (canvas, box) =>
        {
            canvas.Fill(box, corner, ground);
            canvas.Edge(box, corner, edge, line);
        });

    public static Art PlainCross(Vector2 size, Color color) => Make($"plain cross {color}", size, 0, (canvas, _) =>
    {
        using var pen = Paints.Stroke(color, 5);
        // With the round caps of the pen the arms reach 12.5 from the centre each way.
        canvas.DrawLine(-10, -10, 10, 10, pen);
        canvas.DrawLine(-10, 10, 10, -10, pen);
    });

    public static Art Chevron(Vector2 size) => Make($"chevron", size, 0, (canvas, _) =>
    {
        using var pen = Paints.Stroke(Palette.PlainSoft, 4);
        canvas.DrawLine(-8, -4, 0, 4, pen);
        canvas.DrawLine(0, 4, 8, -4, pen);
    });
}
