using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Draws a text that has its lines on a Skia canvas, on any thread.</summary>
internal static class TextPainter
{
    // How far glyphs may reach, in font sizes: accents on capitals, tails, and letters that lean over their neighbours.
    private const float Ascent = 1.1f, Descent = .35f, Overhang = .15f;

    /// <summary>How much further letters of tall scripts may reach up and down, in font sizes.</summary>
    private const float TallExtra = .7f;

    public static SKRect ReachOf(TextLayout layout)
    {
        SKRect? reach = null;
        var style = layout.Style;
        foreach (var line in layout.Lines)
        {
            var box = SKRect.Create(line.Left, line.Baseline - line.Size * Ascent, line.Width, line.Size * (Ascent + Descent));
            float edge = style.Fatten.At(line.Size) / 2 + style.OutlineWidth.At(line.Size);
            float extra = line.Letters.Exists(placed => placed.Letter.IsTall) ? line.Size * TallExtra : 0;
            box.Inflate(edge + line.Size * Overhang, edge + extra);
            box.Bottom += style.DropBy.At(line.Size);
            reach = SKRect.Union(reach ?? box, box);
        }

        return reach ?? SKRect.Empty;
    }

    /// <summary>Draws a text in white, to be tinted.</summary>
    /// <remarks>Skia makes light letters fatter than dark ones. Most tints are dark, so they are drawn dark and then whitened.</remarks>
    public static void DrawWhite(SKCanvas canvas, TextLayout layout)
    {
        using var whiten = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = whiten };
        canvas.SaveLayer(paint);
        Draw(canvas, layout, new Color(.25f, .25f, .25f));
        canvas.Restore();
    }

    public static void Draw(SKCanvas canvas, TextLayout layout, Color face)
    {
        var style = layout.Style;
        var runs = RunsOf(layout);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

        // Emoji get no edge, because Skia would draw them in their own colours once more.
        var edged = runs.FindAll(run => !run.Face.IsColored);

        // All shades come first, then all outlines, then all faces, so that the outlines of close letters join.
        if (style.Drop is { } drop)
            edged.ForEach(run => Paint(run, drop, style.OutlineWidth.At(run.Size), style.DropBy.At(run.Size)));

        if (style.Outline is { } outline)
            edged.ForEach(run => Paint(run, outline, style.OutlineWidth.At(run.Size), 0));

        runs.ForEach(run => Paint(run, run.Look.Color ?? face, 0, 0));
        DrawSprites(canvas, layout);

        void Paint(GlyphRun run, Color color, float edge, float down)
        {
            paint.Color = color.WithAlpha(color.A * run.Look.Alpha);
            paint.StrokeWidth = run.Face.IsColored ? 0 : style.Fatten.At(run.Size) + 2 * edge;
            paint.Style = paint.StrokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            using var font = run.Face.Open(run.Size);
            using var builder = new SKTextBlobBuilder();
            builder.AddPositionedRun(CollectionsMarshal.AsSpan(run.Glyphs), font, CollectionsMarshal.AsSpan(run.Places));
            using var blob = builder.Build();
            if (blob != null)
                canvas.DrawText(blob, 0, down, paint);
        }
    }

    private static List<GlyphRun> RunsOf(TextLayout layout)
    {
        List<GlyphRun> runs = [];
        foreach (var line in layout.Lines)
        {
            foreach (var placed in line.Letters)
            {
                if (placed.Letter is not { Shape.Glyphs.Length: > 0, Look.Alpha: > 0 } letter)
                    continue;

                if (runs is not [.., var run] || run.Face != letter.Shape.Face || !ReferenceEquals(run.Look, letter.Look))
                    runs.Add(run = new GlyphRun(letter.Shape.Face, placed.Size, letter.Look));

                run.Add(letter.Shape, placed.X, line.Baseline);
            }
        }

        return runs;
    }

    private static void DrawSprites(SKCanvas canvas, TextLayout layout)
    {
        foreach (var line in layout.Lines)
        {
            foreach (var placed in line.Letters)
            {
                if (placed.Letter.Sprite is not { } sprite)
                    continue;

                using var fade = new SKPaint { Color = Color.White.WithAlpha(placed.Letter.Look.Alpha) };
                float middle = line.Baseline - placed.Letter.Shape.Face.CapHeight * placed.Size / 2;
                sprite.Draw(canvas, placed.X + placed.Width / 2, middle, placed.Width, fade);
            }
        }
    }

    /// <summary>Glyphs that are drawn in one go.</summary>
    private sealed record GlyphRun(FontFace Face, float Size, Tagged Look)
    {
        public List<ushort> Glyphs { get; } = [];
        public List<SKPoint> Places { get; } = [];

        public void Add(Shape shape, float x, float baseline)
        {
            foreach (var glyph in shape.Glyphs)
            {
                Glyphs.Add(glyph.Id);
                Places.Add(new SKPoint(x + glyph.X * Size, baseline + glyph.Y * Size));
            }
        }
    }
}
