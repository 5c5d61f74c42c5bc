namespace Lexiglade.Engine;

/// <summary>One letter as a reader sees it, with its accents. A line is never broken inside a letter.</summary>
/// <param name="Index">The index in the text without tags at which the letter begins.</param>
/// <param name="First">Its first character. Spaces and line breaks are recognised by it.</param>
/// <param name="Sprite">The picture that stands in its place, if it is an inline sprite.</param>
internal sealed record Letter(int Index, char First, Shape Shape, Tagged Look, Sprite? Sprite = null)
{
    /// <summary>Each opening sign, followed by the closing one.</summary>
    private const string Brackets = "()[]{}<>", BracketsAndQuotes = $"{Brackets}\u00AB\u00BB";

    public bool IsLineBreak => First == '\n';
    public bool IsSpace => char.IsWhiteSpace(First) && First != '\u00A0';

    /// <summary>Whether a line may end after the letter without a space. That is so for emoji, and in Chinese and Japanese.</summary>
    public bool NeedsNoSpace => First is >= '\u2600' and < '\uAC00' or >= '\uD800' and < Markup.SpriteMark;

    /// <summary>Whether it is a digit or a sign of a number, as in 50% and $3. Arabic numbers have their own point and comma.</summary>
    public bool IsOfNumber => char.IsDigit(First) || "%#+$\u20AC\u00A3\u20AA\u066B\u066C".Contains(First);

    /// <summary>Whether it belongs to Hebrew or Arabic. The Arabic comma does not, because it may also stand after an English word.</summary>
    public bool RunsLeftwards => First is >= '\u0590' and <= '\u08FF' and not '\u060C' && !IsOfNumber;

    /// <summary>Whether it belongs to another script.</summary>
    public bool RunsRightwards => char.IsLetter(First) && !RunsLeftwards;

    /// <summary>Whether it belongs to one of the scripts from Hebrew to Khmer, whose letters can be very tall.</summary>
    public bool IsTall => First is >= '\u0590' and < '\u1D00';

    public bool IsBracket => Brackets.Contains(First);

    /// <summary>The letter as it looks in Hebrew and Arabic, where a bracket opens to the left.</summary>
    public Letter Mirrored => BracketsAndQuotes.IndexOf(First) is >= 0 and var at
        ? this with { First = BracketsAndQuotes[at ^ 1], Shape = Shape.Face.ShapeOf(BracketsAndQuotes[at ^ 1]) }
        : this;
}
