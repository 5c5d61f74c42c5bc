/*
 * Paints the controls in code, from buttons to the discount seal. Each method hands Make a name,
 * the size and a painter, and Make's result is the art. The name carries the parameters that
 * change the look besides the size, so a new parameter belongs in it too. Painters work from back
 * to front around an origin in the middle of the box, with y downwards.
 */
using SkiaSharp;

namespace Lexiglade.Look;

// Buttons, switches, fields, bars and tags.
public partial class Arts
{
    private static readonly Color Rim = Color.Hex("#FFFCF2");

    /// <summary>The part of a button that sinks when pressed. Wide coloured buttons have a highlight along the upper left corner.</summary>
    public static Art ButtonFace(Vector2 size, float corner, Tone tone) => Make($"face {corner} {tone}", size, 0, (canvas, box) =>
    {
        // The highlight follows a circle with the corner's own centre, but smaller by the inset.
        // At height 100 and a radius of 50, the inset is 15 and the circle 70 across.
        float round = Round(box, corner), inset = box.Height * .15f, arc = (round - inset) * 2;
        canvas.Face(box, round, tone);
        if (tone == Tone.Cream || tone == Tone.Stone || box.Width <= box.Height * 1.5f)
            return;

        // Skia counts degrees clockwise from the right, so 200 to 252 lies between left (180) and
        // top (270).
        using var paint = Paints.Stroke(Color.White.WithAlpha(.6f), box.Height * .075f);
        canvas.DrawArc(SKRect.Create(box.Left + inset, box.Top + inset, arc, arc), 200, 52, false, paint);
    });

    /// <summary>The lower edge of a button, onto which the face sinks.</summary>
    public static Art ButtonLip(Vector2 size, float corner, Tone tone, float lip) => Make(
        $"lip {corner} {tone} {lip}", size, 0,
        (canvas, box) => canvas.Fill(box.Lowered(lip), Round(box, corner), tone.Lip), below: lip);

    public static Art SwitchTrack(Vector2 size, bool on) => Make($"switch {on}", size, 0, (canvas, box) =>
    {
        // The darker colour comes first, at the top, the reverse of a raised face, so the track
        // looks hollow.
        var (top, bottom) = on ? (Tone.Leaf.Face, Tone.Leaf.Top) : (Color.Hex("#CDBF9F"), Color.Hex("#DDD0B3"));
        canvas.Fill(box, box.Height / 2, on ? Tone.Leaf.Lip : Tone.Stone.Lip);
        canvas.Fill(box with { Top = box.Top + 5 }, box.Height / 2 - 2, top, bottom);
    });

    public static Art SwitchKnob(Vector2 size) => Make($"knob", size, 13, (canvas, box) =>
    {
        canvas.Shadow(box, box.Height / 2, .3f, drop: 4, blur: 3);
        // The lip lies 3 down and the face 1 up, so 4 units of lip show below.
        canvas.Dot(0, 3, box.Height, Tone.Cream.Lip);
        canvas.Dot(0, -1, box.Height, Color.White, Tone.Cream.Face);
    });

    /// <summary>A well with an inner edge on top, and perhaps a coloured line around it.</summary>
    public static Art Field(Vector2 size, Color? edge) => Make($"field {edge}", size, 0, (canvas, box) =>
    {
        canvas.Fill(box, 22, Color.Hex("#DCC795"));
        // Leaves 5 units of the darker base at the top, but 2.5 at the sides and the bottom.
        canvas.Fill(box.Grown(-2.5f) with { Top = box.Top + 5 }, 20, Color.Hex("#FFFEFA"), Color.Hex("#FFF8E6"));
        if (edge is { } color)
            canvas.Edge(box, 22, color, 4);
    });

    /// <summary>The round green piece under the coin bar's plus.</summary>
    public static Art Stud(Vector2 size, Tone tone) => Make($"stud {tone}", size, 3, (canvas, box) =>
    {
        canvas.Dot(0, 3, box.Height, tone.Lip);
        canvas.Dot(0, 0, box.Height, tone.Top, tone.Face);
    });

    public static Art Trough(Vector2 size, float edge) => Make($"trough {edge}", size, 0, (canvas, box) =>
    {
        canvas.Fill(box, box.Height / 2, Color.Hex("#CDB583"));
        // The radius shrinks with the box, which keeps the rim even round the ends: height 30 and
        // edge 4 give radii of 15 and 11.
        canvas.Fill(box.Grown(-edge), box.Height / 2 - edge, Color.Hex("#E6D5AC"), Color.Hex("#F2E4C3"));
    });

    public static Art BarFill(Vector2 size, Tone tone) => Make($"bar {tone}", size, 0, (canvas, box) =>
    {
        float height = box.Height;
        canvas.Fill(box, height / 2, tone.Top, tone.Face);
        if (height <= 12)
            return;

        var light = new SKRect(box.Left + height * .4f, box.Top + height * .16f, box.Right - height * .4f, box.Top + height * .32f);
        canvas.Fill(light, height * .08f, Color.White.WithAlpha(.55f));
    });

    public static Art BarSteps(Vector2 size, int steps) => Make($"steps {steps}", size, 0, (canvas, box) =>
    {
        // Marks only the inner borders: 4 steps on a width of 200 give lines at -50, 0 and 50, and
        // a single step gives none.
        for (int i = 1; i < steps; i++)
            canvas.Fill(Paints.Box(box.Left + box.Width * i / steps, 0, 3, box.Height - 6), 1.5f, Color.Hex("#7A5A1E").WithAlpha(.25f));
    });

    /// <summary>The pill of a badge or a countdown, in a cream rim. With <paramref name="floats"/> it has a longer shadow.</summary>
    public static Art Tag(Vector2 size, Tone tone, bool floats = false) => Make($"tag {tone} {floats}", size, 18, (canvas, box) =>
    {
        var rim = box.Grown(3);
        var (opacity, drop, blur) = floats ? (.3f, 3, 4) : (.25f, 2, 2.5f);
        canvas.Shadow(rim, rim.Height / 2, opacity, drop, blur);
        canvas.Fill(rim, rim.Height / 2, Rim);
        canvas.Fill(box, box.Height / 2, tone.Top, tone.Face);
    });

    /// <summary>The scalloped seal of a discount.</summary>
    public static Art Seal(Vector2 size) => Make($"seal", size, size.X * .16f, (canvas, box) =>
    {
        const int Scallops = 14, Points = Scallops * 12;
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. Enumerable.Range(0, Points).Select(i => i * MathF.Tau / Points).Select(Rim)]);
        using var outline = builder.Detach();
        using var lip = Paints.Solid(Tone.Coral.Lip);
        using var face = Paints.Solid(Color.Black).Fading(-50, 50, Tone.Coral.Top, Tone.Coral.Face);

        // Everything below is drawn in hundredths of the box's width, so the scale must come
        // first.
        canvas.Scale(box.Width / 100);
        canvas.Shadow(Paints.Box(0, 0, 86, 86), 43, .35f, drop: 7, blur: 5);
        canvas.Moved(0, 5, () => canvas.DrawPath(outline, lip));
        canvas.DrawPath(outline, face);

        // The radius swings between 42.8 and 49.2, once per scallop; a whole number of scallops
        // lets the outline close without a jump. In this method the name hides the cream colour
        // Rim.
        static SKPoint Rim(float angle) => Toward(angle, 46 + 3.2f * MathF.Cos(Scallops * angle));
    });

    private static SKPoint Toward(float angle, float distance) => new(distance * MathF.Cos(angle), distance * MathF.Sin(angle));
}
