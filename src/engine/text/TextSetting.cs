using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>How a text is to be set into lines.</summary>
/// <param name="FontSize">In the unit that the size tags of the text use too.</param>
internal readonly record struct TextSetting(TextStyle Style, float FontSize)
{
    /// <summary>Layout units in one unit of font size.</summary>
    public float Unit { get; init; } = 1;

    /// <summary>In layout units. A side of 0 sets no limit.</summary>
    public Vector2 Room { get; init; }

    /// <summary>If set, the text shrinks until it fits its room, but not below this size.</summary>
    public float? LeastFontSize { get; init; }

    public TextAlign Align { get; init; }
    public TextVerticalAlign VerticalAlign { get; init; }
    public bool Wrap { get; init; }
    public bool Ellipsis { get; init; }
}
