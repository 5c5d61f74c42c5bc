using SkiaSharp;

namespace Lexiglade.Look;

/// <summary>Draws the basic shapes of the look, in layout units with y downwards. Any thread may call these methods.</summary>
public static class Paints
{
    public static SKRect Box(float x, float y, float width, float height) => SKRect.Create(x - width / 2, y - height / 2, width, height);
    public static SKRect Grown(this SKRect box, float by) => SKRect.Inflate(box, by, by);
    public static SKRect Lowered(this SKRect box, float by) => new(box.Left, box.Top + by, box.Right, box.Bottom + by);

    /// <summary>A thick piece of paper: soft shadow, lower lip and face.</summary>
    public static void Sheet(this SKCanvas canvas, SKRect box, float corner, Tone tone, float lip = 7, float shadow = .28f)
    {
        canvas.Shadow(box.Lowered(lip), corner, shadow);
        canvas.Fill(box.Lowered(lip), corner, tone.Lip);
        canvas.Face(box, corner, tone);
    }

    /// <summary>The upper side of a sheet, with a thin light that fades down from its upper edge.</summary>
    public static void Face(this SKCanvas canvas, SKRect box, float corner, Tone tone)
    {
        canvas.Fill(box, corner, tone.Top, tone.Face);
        var light = Color.White.WithAlpha(tone == Tone.Cream ? 1 : .47f);
        using var paint = Stroke(Color.White, 3).Fading(box.Top, box.Top + Math.Min(box.Height * .6f, 40), light, light.WithAlpha(0));
        canvas.DrawRoundRect(box.Grown(-1.5f), corner - 1.5f, corner - 1.5f, paint);
    }

    /// <summary>In one colour, or from one at the top to another at the bottom.</summary>
    public static void Fill(this SKCanvas canvas, SKRect box, float corner, Color top, Color? bottom = null)
    {
        using var paint = bottom is { } low ? Solid(Color.Black).Fading(box.Top, box.Bottom, top, low) : Solid(top);
        canvas.DrawRoundRect(box, corner, corner, paint);
    }

    public static void Dot(this SKCanvas canvas, float x, float y, float size, Color top, Color? bottom = null) =>
        canvas.Fill(Box(x, y, size, size), size / 2, top, bottom);

    /// <summary>A line along the inside of the box.</summary>
    public static void Edge(this SKCanvas canvas, SKRect box, float corner, Color color, float width)
    {
        using var paint = Stroke(color, width);
        canvas.DrawRoundRect(box.Grown(-width / 2), corner - width / 2, corner - width / 2, paint);
    }

    public static void Shadow(this SKCanvas canvas, SKRect box, float corner, float opacity, float drop = 6, float blur = 8)
    {
        using var paint = Solid(Palette.Forest.WithAlpha(opacity)).Blurred(blur);
        canvas.DrawRoundRect(box.Lowered(drop), corner, corner, paint);
    }

    /// <summary>An outline in SVG path data; <paramref name="round"/> fattens it with round corners.</summary>
    public static void Shape(this SKCanvas canvas, FormattableString path, Color color, float round = 0, float down = 0)
    {
        using var outline = SKPath.ParseSvgPathData(FormattableString.Invariant(path));
        using var paint = Fat(color, round);
        canvas.Moved(0, down, () => canvas.DrawPath(outline, paint));
    }

    /// <summary>A disc that fades to nothing at its rim.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, Color color)
    {
        using var paint = Radiant(new SKPoint(x, y), radius, color);
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <param name="turn">In degrees, clockwise.</param>
    public static void Moved(this SKCanvas canvas, float x, float y, Action draw, float turn = 0, float scale = 1)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(scale);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws the right half of something as it is, and the left half mirrored.</summary>
    public static void BothSides(this SKCanvas canvas, Action draw)
    {
        draw();
        canvas.Save();
        canvas.Scale(-1, 1);
        draw();
        canvas.Restore();
    }

    public static SKPaint Solid(Color color) => new() { IsAntialias = true, IsDither = true, Color = color };

    public static SKPaint Stroke(Color color, float width) => new()
    {
        IsAntialias = true,
        Color = color,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>Fills an outline, and makes it wider by <paramref name="by"/> in all.</summary>
    public static SKPaint Fat(Color color, float by)
    {
        var paint = Stroke(color, by);
        paint.Style = by > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        return paint;
    }

    public static SKPaint Radiant(SKPoint centre, float radius, Color color) =>
        Solid(Color.Black).Shaded(SKShader.CreateRadialGradient(centre, radius, [color, color.WithAlpha(0)], SKShaderTileMode.Clamp));

    /// <summary>Gives the paint a vertical gradient between two heights.</summary>
    public static SKPaint Fading(this SKPaint paint, float top, float bottom, Color upper, Color lower) =>
        paint.Shaded(SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [upper, lower], SKShaderTileMode.Clamp));

    /// <summary>Hands the shader over to the paint, so that disposing of the paint frees both.</summary>
    public static SKPaint Shaded(this SKPaint paint, SKShader shader)
    {
        using (shader)
            paint.Shader = shader;

        return paint;
    }

    public static SKPaint Blurred(this SKPaint paint, float sigma)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        paint.MaskFilter = blur;
        return paint;
    }
}
