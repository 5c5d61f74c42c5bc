using System.Text;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The typefaces behind <see cref="Font"/>, each read at its first use, on any thread.</summary>
public static class Fonts
{
    private static readonly OwnFonts Embedded = new(file => typeof(Fonts).Assembly.GetManifestResourceStream($"Fonts/{file}"));

    /// <summary>
    /// Raised when the system's fonts were searched for letters that ours lack. Texts with such letters may have another size now.
    /// </summary>
    public static event Action Searched
    {
        add => Run.State<WaitingTexts>().Searched.Add(value);
        remove => Run.State<WaitingTexts>().Searched.Remove(value);
    }

    /// <summary>Returns a Skia font with the settings of all our text, for code that needs outlines. The caller disposes it.</summary>
    public static SKFont Open(Font font, float size) => Face(font).Open(size);

    /// <summary>Returns whether all letters of a text can be drawn. On Linux this may read all font files of the system.</summary>
    public static bool CanWrite(string text)
    {
        // Letters of two fonts in one text would look different, so one font must have all that ours lack.
        string missing = string.Concat(text.EnumerateRunes().Where(IsMissing));
        if (missing == "")
            return true;

        var fonts = Run.State<SystemFonts>();
        fonts.Search([missing]);
        return fonts.Knows(missing, out var face) && face != null;

        static bool IsMissing(Rune letter) => !Rune.IsControl(letter) && Face(Font.Regular).ShapeOf(letter.Value).IsMissing;
    }

    internal static FontFace Face(Font font) => Embedded[font];
}
