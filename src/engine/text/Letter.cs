namespace Lexiglade.Engine;

/// <summary>What a reader takes for one character of a text, with its accents; a line is never broken inside one.</summary>
/// <param name="Index">Where it begins in the text without tags.</param>
/// <param name="First">Its first character, which tells spaces and line breaks.</param>
/// <param name="Sprite">The picture that stands in its place, if it is an inline sprite.</param>
internal sealed record Letter(int Index, char First, Shape Shape, Tagged Look, Sprite? Sprite = null)
{
    public bool IsLineBreak => First == '\n';
    public bool IsSpace => char.IsWhiteSpace(First) && First != '\u00A0';

    /// <summary>Hebrew and Arabic.</summary>
    public bool RunsLeftwards => First is >= '\u0590' and <= '\u08FF';
}
