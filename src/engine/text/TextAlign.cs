namespace Lexiglade.Engine;

/// <summary>Where each line of a text lies in its rectangle.</summary>
public enum TextAlign
{
    Left = -1,
    Center,
    Right,
}
