namespace Lexiglade.Engine;

/// <summary>Where the lines of a text lie in their rectangle. The middle of a line is that of its capitals.</summary>
public enum TextVerticalAlign
{
    Top = -1,
    Middle,
    Bottom,
}
