/*
 * Paints the game's name as one outline, with a leaf over the i. Arch shapes the letters and also
 * returns the matrix that seats the leaf, so it must run before the leaf and its fold are
 * transformed. Lay then stacks the paints from back to front.
 */
using SkiaSharp;

namespace Lexiglade.Look;

// The game's name, letter by letter on a gentle arch, cut from cream paper on a forest backing. The i carries a leaf for its dot.
public partial class Arts
{
    /// <summary>
    /// Has no dot to clash with the leaf, and tells Arch which letter carries it.
    /// </summary>
    private const char DotlessI = '\u0131';

    public static Art Logo(float size) => Make($"logo", new Vector2(size * 6.2f, size * 2.4f), 24, (canvas, _) =>
    {
        using var letters = Arch(size, out var stem);
        using var leaf = SKPath.ParseSvgPathData("M0 14C-16 10-22-6-14-20-8-30 8-34 22-36 24-20 24-4 16 6 12 11 6 14 0 14z");
        using var fold = SKPath.ParseSvgPathData("M0 14L22-36C24-20 24-4 16 6 12 11 6 14 0 14z");
        leaf.Transform(stem);
        fold.Transform(stem);

        Lay(Paints.Fat(Palette.Forest.WithAlpha(.35f), size * .26f).Blurred(8), size * .17f, letters, leaf);
        Lay(Paints.Fat(Color.Hex("#0A3A31"), size * .27f), size * .09f, letters, leaf);
        Lay(Paints.Fat(Color.Hex("#14614F"), size * .27f), 0, letters, leaf);
        // Lies .045 of the size lower than the equally wide white above it, so it shows as a lower
        // edge, 4.5 units at size 100.
        Lay(Paints.Fat(Color.Hex("#E2B862"), size * .035f), size * .045f, letters);
        Lay(Paints.Fat(Color.White, size * .035f).Fading(-size * .4f, size * .5f, Color.White, Color.Hex("#FFEFC0")), 0, letters);
        Lay(Paints.Solid(Color.Hex("#A4DD5C")), 0, leaf);
        Lay(Paints.Solid(Color.Hex("#58B33F")), 0, fold);

        void Lay(SKPaint paint, float down, params SKPath[] paths)
        {
            // Lay owns the paint it is given and frees it after the last path.
            using (paint)
                canvas.Moved(0, down, () => Array.ForEach(paths, path => canvas.DrawPath(path, paint)));
        }
    });

    private static SKPath Arch(float size, out SKMatrix stem)
    {
        string name = "Lexiglade".Replace('i', DotlessI);
        using var font = Fonts.Open(Font.ExtraBold, size);
        using var word = new SKPathBuilder();
        float gap = size * .035f, radius = size * 11, x = -(name.Sum(letter => font.MeasureText($"{letter}") + gap) - gap) / 2;
        stem = default;
        foreach (char letter in name)
        {
            float width = font.MeasureText($"{letter}"), middle = x + width / 2, angle = middle / radius;
            // The order matters: centre the glyph on the origin, tilt it there, then move it out.
            // At size 100 the radius is 1100, so a letter 220 from the middle tilts by .2 radians
            // and drops about 22.
            var place = SKMatrix.CreateTranslation(-width / 2, size * .36f)
                .PostConcat(SKMatrix.CreateRotation(angle))
                .PostConcat(SKMatrix.CreateTranslation(middle, radius * (1 - MathF.Cos(angle))));
            using var glyph = font.GetTextPath($"{letter}", default(SKPoint));
            glyph.Transform(place);
            word.AddPath(glyph);
            // PreConcat puts the leaf into the glyph's own coordinates first, so it tilts and
            // drops with the letter.
            if (letter == DotlessI)
                stem = place.PreConcat(SKMatrix.CreateScaleTranslation(size / 105, size / 105, width / 2, -size * .62f));

            x += width + gap;
        }

        return word.Detach();
    }
}
