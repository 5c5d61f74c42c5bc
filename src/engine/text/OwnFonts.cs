using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Reads font files when they are first needed, and finds a stand-in for a file or a character that is missing.</summary>
/// <param name="open">Opens a font file by its name. Returns null if there is no such file.</param>
/// <param name="systemFolder">Where Linux keeps its fonts. Skia finds those of Windows and macOS by itself.</param>
internal sealed class OwnFonts(Func<string, Stream?> open, string systemFolder = "/usr/share/fonts")
{
    /// <summary>The font that replaces each <see cref="Font"/>, in their order: the nearest weight of the other family.</summary>
    private static ReadOnlySpan<Font> Twins => [Font.RobotoBold, Font.RobotoBold, Font.RobotoBold, Font.Roboto, Font.Regular, Font.Bold];

    private readonly FontFace?[] faces = new FontFace?[Twins.Length];
    private readonly Dictionary<string, FontFace> borrowed = [];
    private readonly Lock loading = new();

    public FontFace this[Font font] => Volatile.Read(ref faces[(int)font]) ?? Load(font);

    /// <summary>Returns another font that has the character: the font's twin, or else one of the operating system's.</summary>
    public FontFace? StandIn(Font font, int codePoint)
    {
        var twin = this[Twins[(int)font]];
        if (twin.Has(codePoint))
            return twin;

        lock (loading)
        {
            return SKFontManager.Default.MatchCharacter(codePoint) is { } typeface
                ? Borrow(typeface, font)
                : borrowed.Values.FirstOrDefault(face => face.Has(codePoint));
        }
    }

    /// <summary>Returns whether all letters of a text can be drawn. On Linux this may read all font files of the system.</summary>
    public bool CanWrite(Font font, string text)
    {
        int[] missing = [.. text.EnumerateRunes().Select(letter => letter.Value).Where(letter => !Has(letter))];
        if (missing.Length == 0)
            return true;

        if (!Directory.Exists(systemFolder))
            return false;

        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (string file in Directory.EnumerateFiles(systemFolder, "*.?t?", everywhere))
        {
            // Letters of two fonts in one text would look different, so one file must have all of them.
            if (SKTypeface.FromFile(file) is not { } typeface || !missing.All(new FontFace(typeface, font, this).Has))
                continue;

            lock (loading)
                Borrow(typeface, font);

            return true;
        }

        return false;

        bool Has(int letter) => this[font].Has(letter) || StandIn(font, letter) != null;
    }

    private FontFace Borrow(SKTypeface typeface, Font font) =>
        borrowed.TryGetValue(typeface.FamilyName, out var face) ? face : borrowed[typeface.FamilyName] = new FontFace(typeface, font, this);

    private FontFace Load(Font font)
    {
        lock (loading)
        {
            if (faces[(int)font] is { } known)
                return known;

            var typeface = Read(font);
            if (typeface == null)
                Log.Warning($"The font {FileOf(font)} is missing or damaged; another one stands in.");

            return faces[(int)font] = new FontFace(typeface ?? Read(Twins[(int)font]) ?? SKTypeface.Default, font, this);
        }
    }

    private SKTypeface? Read(Font font)
    {
        using var file = open(FileOf(font));
        if (file == null)
            return null;

        using var data = SKData.Create(file);
        return data == null ? null : SKTypeface.FromData(data);
    }

    private static string FileOf(Font font) => font switch
    {
        Font.ExtraBold => "OpenSans-ExtraBold.ttf",
        Font.Bold => "OpenSans-Bold.ttf",
        Font.SemiBold => "OpenSans-SemiBold.ttf",
        Font.Regular => "OpenSans-Regular.ttf",
        Font.Roboto => "Roboto-Regular.ttf",
        _ => "Roboto-Bold.ttf",
    };
}
