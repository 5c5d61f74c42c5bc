using SkiaSharp;

namespace Lexiglade.Look;

/// <summary>All art of the look that is painted in code, each piece around its own centre. This file holds the plain paper.</summary>
public static partial class Arts
{
    /// <summary>How far the soft shadow of a sheet reaches beyond its lip.</summary>
    private const float ShadowReach = 24, ShadowDrop = 6;

    /// <summary>Art that is painted in a box of this size, and at most <paramref name="margin"/> beyond it.</summary>
    /// <param name="name">Contains every value that the look depends on, except the size. Art with equal names shares a picture.</param>
    public static Art Make(FormattableString name, Vector2 size, float margin, Action<SKCanvas, SKRect> draw, float below = 0)
    {
        var box = Paints.Box(0, 0, size.X, size.Y);
        var reach = box.Grown(margin);
        reach.Bottom += below;
        return new Art(FormattableString.Invariant($"{name} {size.X}x{size.Y}"), reach, canvas => draw(canvas, box));
    }

    public static Art Sheet(Vector2 size, float corner, Tone tone, float lip = 7, float shadow = .28f) => Make(
        $"sheet {corner} {tone} {lip} {shadow}", size, ShadowReach,
        (canvas, box) => canvas.Sheet(box, Round(box, corner), tone, lip, shadow), below: lip + ShadowDrop);

    /// <summary>Flat, in one colour or from one at the top to another at the bottom.</summary>
    public static Art Fill(Vector2 size, float corner, Color top, Color? bottom = null) =>
        Make($"fill {corner} {top} {bottom}", size, 0, (canvas, box) => canvas.Fill(box, Round(box, corner), top, bottom));

    public static Art Edge(Vector2 size, float corner, Color color, float width) =>
        Make($"edge {corner} {color} {width}", size, 0, (canvas, box) => canvas.Edge(box, Round(box, corner), color, width));

    public static Art Shadow(Vector2 size, float corner, float opacity, float drop = ShadowDrop, float blur = 8) => Make(
        $"shadow {corner} {opacity} {drop} {blur}", size, 3 * blur,
        (canvas, box) => canvas.Shadow(box, Round(box, corner), opacity, drop, blur), below: drop);

    /// <summary>Translucent paper that lets any scene through.</summary>
    public static Art Vellum(Vector2 size) => Make($"vellum", size, 0, (canvas, box) =>
    {
        canvas.Fill(box, 30, Color.White.WithAlpha(.38f));
        canvas.Edge(box, 30, Color.White.WithAlpha(.65f), 2.5f);
    });

    /// <summary>Limits a corner's radius to half of the shorter side.</summary>
    private static float Round(SKRect box, float corner) => Math.Min(corner, Math.Min(box.Width, box.Height) / 2);
}
