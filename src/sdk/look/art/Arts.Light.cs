/*
 * Paints glows, rays, leaves, a ground shadow and a window onto a landscape. The public methods
 * hand Make a name and a drawing action, which paints around the origin because Make centres the
 * box there. Window takes the longest path: it clips to its frame, layers Sky, Hills and Rays,
 * lifts the clip and strokes the rim.
 */
using SkiaSharp;

namespace Lexiglade.Look;

// Glows, rays, leaves, and the window onto a small glade.
public partial class Arts
{
    /// <summary>
    /// The height of the path in the private Leaf, which runs from -16 to 16. Callers divide by it,
    /// so a box 64 high gives a scale of 2.
    /// </summary>
    private const float LeafSize = 32;

    public static Art Glow(Vector2 size, Color color) =>
        Make($"glow {color}", size, 0, (canvas, box) => canvas.Glow(0, 0, box.Right, color)) with { Sharpness = .5f };

    public static Art Rays(Vector2 size, Color color) => Make($"rays {color}", size, 0, (canvas, box) => Rays(canvas, box.Right, color)) with { Sharpness = .5f };

    /// <summary>A folded leaf, upright.</summary>
    public static Art Leaf(Vector2 size, Color color) =>
        Make($"leaf {color}", size, 0, (canvas, box) => canvas.Moved(0, 0, () => Leaf(canvas, color), scale: box.Height / LeafSize));

    /// <summary>Eight leaves whose middles lie on a circle as wide as the box, each brighter than the one before.</summary>
    public static Art LeafRing(Vector2 size) => Make($"leaf ring", size, size.X * .22f, (canvas, box) =>
    {
        Color[] colors = [Tone.Leaf.Top, Tone.Leaf.Face, Tone.Marigold.Top, Tone.Marigold.Face];
        for (int i = 0; i < 8; i++)
        {
            // Two leaves share a colour while the opacity climbs from .3 to 1: leaf 5 takes
            // colors[2] at .8.
            var color = colors[i / 2].WithAlpha(.3f + .1f * i);
            // At a width of 200 the leaf is 85 high and centred on the top edge, so it sticks out
            // by 42.5, within the margin of 44.
            canvas.Moved(0, box.Top, () => Leaf(canvas, color), scale: box.Right * .85f / LeafSize);
            // Moved restores its own changes, so only these turns add up.
            canvas.RotateDegrees(45);
        }
    });

    /// <summary>A window cut into the paper, onto a glade in any tone; <paramref name="light"/> is the opacity of its rays.</summary>
    public static Art Window(Vector2 size, float corner, Tone tone, float light) =>
        Make($"window {corner} {tone} {light}", size, 1, (canvas, box) =>
        {
            using var frame = new SKRoundRect(box, corner);
            canvas.Save();
            canvas.ClipRoundRect(frame, antialias: true);
            Sky(canvas, box, tone);
            Hills(canvas, box, tone);
            if (light > 0)
                canvas.Moved(0, box.Height * .02f, () => Rays(canvas, box.Height * .8f, Color.White.WithAlpha(light)));

            // Lifts the clip, because the rim's stroke reaches 1 beyond the box, which is the
            // margin given to Make.
            canvas.Restore();
            using var cut = Paints.Stroke(Color.White, 4).Fading(box.Top, box.Bottom, tone.Lip.WithAlpha(.4f), Color.White.WithAlpha(.9f));
            canvas.DrawRoundRect(box.Grown(-1), corner - 1, corner - 1, cut);
        });

    /// <summary>The flat shadow on the ground under a heap of goods.</summary>
    public static Art Ground(Vector2 size) => Make($"ground", size, 0, (canvas, box) =>
    {
        using var paint = Paints.Solid(Palette.Forest.WithAlpha(.2f));
        canvas.DrawOval(box, paint);
    });

    private static void Leaf(SKCanvas canvas, Color color)
    {
        canvas.Shape($"M0-16C12-8 14 4 0 16-14 4-12-8 0-16z", color);
        // Shades the right half as a fold, in step with the leaf's own opacity.
        canvas.Shape($"M0-16C12-8 14 4 0 16z", Color.Hex("#0A2F33").WithAlpha(color.A * .2f));
    }

    private static void Rays(SKCanvas canvas, float radius, Color color)
    {
        const float HalfWidth = .16f;
        using var builder = new SKPathBuilder();
        for (int i = 0; i < 10; i++)
        {
            // HalfWidth is in radians, about 9 degrees, so rays 36 degrees apart leave gaps nearly
            // as wide as themselves.
            float middle = float.DegreesToRadians(i * 36 + 8);
            builder.AddPoly([default, Toward(middle - HalfWidth, radius), Toward(middle + HalfWidth, radius)]);
        }

        using var rays = builder.Detach();
        // The gradient reaches zero at the radius, so the straight outer ends of the triangles do
        // not show.
        using var paint = Paints.Radiant(default, radius, color);
        canvas.DrawPath(rays, paint);
        canvas.Glow(0, 0, radius * .75f, color);
    }

    private static void Sky(SKCanvas canvas, SKRect box, Tone tone)
    {
        canvas.Fill(box, 0, tone.Top.Mix(Color.White, .42f), Color.Hex("#FFFDF0"));
        // The discs overlap, so the white builds up to about .82 in the middle: 1 - .7 * .65 * .4.
        foreach (var (size, opacity) in new[] { (1.24f, .3f), (.88f, .35f), (.54f, .6f) })
            canvas.Dot(0, -box.Height * .04f, box.Height * size, Color.White.WithAlpha(opacity));
    }

    /// <summary>
    /// Needs the caller's clip, since the outer pines can cross the sides of the box.
    /// </summary>
    private static void Hills(SKCanvas canvas, SKRect box, Tone tone)
    {
        Color Pale(float by) => tone.Face.Mix(Color.White, by);
        float width = box.Width, height = box.Height, far = height * .12f, near = height * .24f;
        var (left, right, foot) = (box.Left, box.Right, box.Bottom);

        // The far pines leave the sun free.
        foreach (int i in new[] { 0, 1, 2, 6, 7, 8 })
            Pine(canvas, left + width * (i + .5f) / 9, far + 8, height * (.2f + .05f * (i % 3)), Pale(.66f), Pale(.6f));

        // T mirrors the control point, so the edge swells on the left and dips on the right.
        canvas.Shape($"M{left} {far + 4}Q{-width * .2f} {far - 14} 0 {far + 4}T{right} {far - 2}V{foot}H{left}z", Pale(.58f));
        foreach (var (at, size) in new[] { (.05f, .62f), (.2f, .42f), (.96f, .66f), (.82f, .44f) })
            Pine(canvas, left + width * at, near + height * .04f, Math.Min(height, width * .7f) * size, Pale(.4f), Pale(.3f));

        // Drawn after the near pines, to hide their feet.
        canvas.Shape($"M{left} {near}Q0 {near + height * .1f} {right} {near - 4}V{foot}H{left}z", Pale(.36f));
        canvas.Moved(0, near + height * .13f, () =>
        {
            canvas.Scale(1, .3f);
            canvas.Glow(0, 0, width * .46f, Color.Hex("#FFFDE0").WithAlpha(.75f));
        });
    }

    private static void Pine(SKCanvas canvas, float x, float foot, float height, Color color, Color fold)
    {
        for (int i = 0; i < 3; i++)
        {
            // Tiers start .24 of the height apart but are .46 high, so they overlap. At a height
            // of 100 the last one ends 6 above the foot.
            float top = foot - height + i * height * .24f, low = top + height * .46f, reach = height * (.15f + i * .055f);
            canvas.Shape($"M{x} {top}L{x + reach} {low}H{x - reach}z", color);
            canvas.Shape($"M{x} {top}L{x + reach} {low}H{x}z", fold);
        }

        // The trunk begins just inside the lowest tier, so no gap shows.
        canvas.Fill(SKRect.Create(x - 3, foot - height * .08f, 6, height * .1f), 0, fold);
    }
}
