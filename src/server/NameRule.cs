using System.Globalization;
using System.Text;

namespace Lexiglade;

/// <summary>The rule for the names of players and teams. The SDK compiles this file too, so the game's forms have the same rule.</summary>
internal static class NameRule
{
    /// <summary>Letters and signs that are invisible, such as the Hangul fillers and the empty Braille pattern.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0\U0001D159\U00013441\U00013442";

    /// <summary>Returns whether a name has a visible letter, digit or sign, and no control character or line break.</summary>
    public static bool Allows(string name) => name.EnumerateRunes().Any(Shows) && !name.EnumerateRunes().Any(Breaks);

    private static bool Shows(Rune rune) =>
        (Rune.IsLetterOrDigit(rune) || Rune.IsNumber(rune) || Rune.IsPunctuation(rune) || Rune.IsSymbol(rune))
        && !Blanks.EnumerateRunes().Contains(rune);

    private static bool Breaks(Rune rune) => Rune.GetUnicodeCategory(rune)
        is UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;
}
