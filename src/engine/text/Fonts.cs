using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The typefaces behind <see cref="Font"/>, each read at its first use, on any thread.</summary>
public static class Fonts
{
    private static readonly OwnFonts Embedded = new(file => typeof(Fonts).Assembly.GetManifestResourceStream($"Fonts/{file}"));

    /// <summary>Returns a Skia font with the settings of all our text, for code that needs outlines. The caller disposes it.</summary>
    public static SKFont Open(Font font, float size) => Face(font).Open(size);

    /// <summary>Returns whether the program's fonts and those of the operating system have all letters of a text.</summary>
    public static bool CanWrite(string text) => Embedded.CanWrite(Font.Regular, text);

    internal static FontFace Face(Font font) => Embedded[font];
}
