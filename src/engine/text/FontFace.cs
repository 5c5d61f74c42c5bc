using HarfBuzzSharp;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>One typeface: turns characters into glyphs, measured for a font size of 1. For any thread.</summary>
internal sealed class FontFace
{
    /// <summary>The first accent that joins the letter before it. Letters below this are Latin, and each is always one glyph.</summary>
    public const char FirstMark = '\u0300';

    // Skia measures small sizes coarsely.
    private const float MeasuredAt = 256;

    /// <summary>How many of HarfBuzz's units, which are whole numbers, make a font size of 1.</summary>
    private const int ShapedAt = 1 << 14;

    private readonly SKTypeface typeface;
    private readonly Func<int, FontFace?>? standIn;
    private readonly SKFont measure;
    private readonly Shape?[] latin = new Shape?[FirstMark];
    private readonly Lock shaping = new();
    private HarfBuzzSharp.Font? shaper;

    /// <param name="standIn">Finds another font for a character that this one lacks.</param>
    public FontFace(SKTypeface typeface, Func<int, FontFace?>? standIn = null)
    {
        (this.typeface, this.standIn) = (typeface, standIn);
        measure = Open(MeasuredAt);
        CapHeight = measure.Metrics.CapHeight / MeasuredAt;
    }

    public float CapHeight { get; }

    /// <summary>Whether its glyphs have colours of their own, as those of an emoji font do.</summary>
    public bool IsColored { get; init; }

    public static bool HasColors(SKTypeface typeface) =>
        typeface.TryGetTableTags(out uint[] tables) && Array.Exists(tables, table => HoldsColors(table));

    public SKFont Open(float size) =>
        new(typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };

    public bool Has(int codePoint) => measure.GetGlyph(codePoint) != 0;
    public bool Has(string letters) => measure.ContainsGlyphs(letters);

    /// <summary>Returns the shape of a single character. If this font lacks it, another font of ours is used.</summary>
    public Shape ShapeOf(int codePoint) => codePoint < FirstMark ? latin[codePoint] ??= LookUp(codePoint) : LookUp(codePoint);

    /// <summary>Shapes characters that depend on each other. Each glyph comes with the index of its character.</summary>
    public List<(int Index, Glyph Glyph, float Advance)> ShapeTogether(ReadOnlySpan<char> text)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        lock (shaping)
            (shaper ??= OpenShaper()).Shape(buffer);

        return [.. buffer.GlyphInfos.Zip(buffer.GlyphPositions, (info, step) => (
            (int)info.Cluster,
            new Glyph((ushort)info.Codepoint, (float)step.XOffset / ShapedAt, -(float)step.YOffset / ShapedAt),
            (float)step.XAdvance / ShapedAt))];
    }

    private Shape LookUp(int codePoint)
    {
        var face = Has(codePoint) ? this : standIn?.Invoke(codePoint) ?? this;
        ushort glyph = face.measure.GetGlyph(codePoint);
        return new Shape(face, [new Glyph(glyph, 0, 0)], face.measure.MeasureText([glyph]) / MeasuredAt);
    }

    private HarfBuzzSharp.Font OpenShaper()
    {
        // HarfBuzz asks only for the tables that it needs. A whole font file can have more than 100 MB.
        using var face = new Face((_, table) => Read(table));
        var opened = new HarfBuzzSharp.Font(face);
        opened.SetScale(ShapedAt, ShapedAt);
        opened.SetFunctionsOpenType();
        return opened;
    }

    private static bool HoldsColors(Tag table) => table.ToString() is "CBDT" or "COLR" or "sbix";

    private unsafe Blob Read(Tag table)
    {
        // HarfBuzz would read all pictures of an emoji font, only to place an accent on an emoji.
        if (HoldsColors(table) || !typeface.TryGetTableData(table, out byte[] data))
            return Blob.Empty;

        // HarfBuzz gets a copy, because the garbage collector may move the array.
        fixed (byte* bytes = data)
            return new Blob((nint)bytes, data.Length, MemoryMode.Duplicate);
    }
}
