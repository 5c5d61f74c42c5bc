using System.Globalization;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Lexiglade.Engine;

/// <summary>One typeface: turns characters into glyphs, measured for a font size of 1. For any thread.</summary>
internal sealed class FontFace
{
    /// <summary>The first accent that joins the letter before it. Letters below this are Latin, and each is always one glyph.</summary>
    public const char FirstMark = '\u0300';

    // Skia measures small sizes coarsely.
    private const float MeasuredAt = 256;

    private readonly SKTypeface typeface;
    private readonly Font font;
    private readonly FontShelf shelf;
    private readonly SKFont measure;
    private readonly Shape?[] latin = new Shape?[FirstMark];
    private readonly Lock shaping = new();
    private SKShaper? shaper;

    public FontFace(SKTypeface typeface, Font font, FontShelf shelf)
    {
        (this.typeface, this.font, this.shelf) = (typeface, font, shelf);
        measure = Open(MeasuredAt);
        CapHeight = measure.Metrics.CapHeight / MeasuredAt;
    }

    public float CapHeight { get; }

    public SKFont Open(float size) =>
        new(typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };

    public bool Has(int codePoint) => measure.GetGlyph(codePoint) != 0;

    /// <summary>Returns the shape of a single character. If this font lacks it, another font is used, or else an empty box.</summary>
    /// <remarks>A symbol that no font has, such as an emoji, becomes a space, because a sentence reads better without a box.</remarks>
    public Shape ShapeOf(int codePoint) => codePoint < FirstMark ? latin[codePoint] ??= LookUp(codePoint) : LookUp(codePoint);

    /// <summary>Shapes characters that depend on each other. Each glyph comes with the index of its character.</summary>
    public List<(int Index, Glyph Glyph, float Advance)> ShapeTogether(ReadOnlySpan<char> text)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        SKShaper.Result shaped;
        lock (shaping)
            shaped = (shaper ??= new SKShaper(typeface)).Shape(buffer, measure);

        // The shaper's points use the font size, but the buffer's advances use a scale of their own.
        var steps = buffer.GlyphPositions;
        float scale = shaped.Width / Math.Max(1, steps.Sum(step => (float)step.XAdvance)) / MeasuredAt;
        return [.. steps.Select((step, i) => ((int)shaped.Clusters[i], GlyphAt(i), step.XAdvance * scale))];

        Glyph GlyphAt(int i) => new((ushort)shaped.Codepoints[i], steps[i].XOffset * scale, -steps[i].YOffset * scale);
    }

    private Shape LookUp(int codePoint)
    {
        var face = Has(codePoint) ? this : shelf.StandIn(font, codePoint) ?? this;
        ushort glyph = face.measure.GetGlyph(codePoint);
        if (glyph == 0 && CharUnicodeInfo.GetUnicodeCategory(codePoint) == UnicodeCategory.OtherSymbol)
            return new Shape(this, [], ShapeOf(' ').Advance);

        return new Shape(face, [new Glyph(glyph, 0, 0)], face.measure.MeasureText([glyph]) / MeasuredAt);
    }
}
