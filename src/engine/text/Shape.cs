namespace Lexiglade.Engine;

/// <summary>The glyphs of one letter, with its accents, and the room it takes; all for a font size of 1.</summary>
internal sealed record Shape(FontFace Face, Glyph[] Glyphs, float Advance)
{
    /// <summary>Whether the font lacks the letter. Roboto then draws an empty box, and Open Sans nothing.</summary>
    public bool IsMissing => Glyphs is [{ Id: 0 }];
}

/// <summary>A glyph of a face, and its place from the start of its letter on the baseline, y downwards.</summary>
internal readonly record struct Glyph(ushort Id, float X, float Y);
