/*
 * Holds a colour as four floats, reads it from hex text and turns it into Skia's bytes. Parsing
 * goes through FromBytes, which divides by 255; the conversion to SKColor and ToString go back
 * through ToByte. Only ToByte limits the parts, so results of Lerp or a product may lie outside 0
 * to 1 until then.
 */
using System.Globalization;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>A colour with its opacity, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Grey => new(.5f, .5f, .5f);
    public static Color Clear => new(0, 0, 0, 0);

    /// <summary>"#RGB", "#RRGGBB" or "#RRGGBBAA", as written in our own code.</summary>
    public static Color Hex(string text) => TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour.");

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        // The specifier admits hex digits only, no sign or spaces. A lone '#' fails here too.
        if (text is not ['#', .. var digits] || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint n))
            return false;

        // Times 17 doubles a short digit: A is 10, and 170 is AA. Four digits also parse, but the
        // length check below refuses them.
        color = digits.Length switch
        {
            3 => FromBytes((n >> 8) * 17, (n >> 4 & 15) * 17, (n & 15) * 17),
            6 => FromBytes(n >> 16, n >> 8 & 255, n & 255),
            8 => FromBytes(n >> 24, n >> 16 & 255, n >> 8 & 255, n & 255),
            _ => default,
        };
        return digits.Length is 3 or 6 or 8;
    }

    public static Color FromBytes(uint r, uint g, uint b, uint a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Returns a for 0 and b for 1, and goes on beyond them, as an ease with overshoot needs.</summary>
    public static Color Lerp(Color a, Color b, float t) =>
        new(float.Lerp(a.R, b.R, t), float.Lerp(a.G, b.G, t), float.Lerp(a.B, b.B, t), float.Lerp(a.A, b.A, t));

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static implicit operator SKColor(Color c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    public override string ToString() => $"#{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}{ToByte(A):X2}";

    /// <summary>
    /// Clamping keeps an overshoot such as 1.2 within a byte. Adding .5 rounds to the nearest: .5
    /// gives 128.
    /// </summary>
    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + .5f);
}
