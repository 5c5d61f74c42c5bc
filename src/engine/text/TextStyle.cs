namespace Lexiglade.Engine;

/// <summary>How letters look, whatever their size and the colour of their face.</summary>
public sealed record TextStyle(Font Font = Font.Bold)
{
    public static TextStyle Default { get; } = new();

    /// <summary>The width of a stroke in the face's own colour, with round joins, which makes letters fatter and softer.</summary>
    public TextLength Fatten { get; init; }

    public Color? Outline { get; init; }

    /// <summary>How far the outline, and the drop with it, reach beyond the face.</summary>
    public TextLength OutlineWidth { get; init; }

    /// <summary>The colour of a hard shade below the letters.</summary>
    public Color? Drop { get; init; }

    public TextLength DropBy { get; init; }

    /// <summary>More room between letters.</summary>
    public TextLength Tracking { get; init; }

    /// <summary>From one line to the next, in font sizes.</summary>
    public float LineHeight { get; init; } = 1.38f;
}

/// <summary>A length that follows the font size: a share of it plus some layout units, and never less than a least length.</summary>
public readonly record struct TextLength(float Share, float Plus = 0, float Least = float.NegativeInfinity)
{
    public static TextLength Units(float units) => new(0, units);

    /// <summary>A plain number is a share of the font size.</summary>
    public static implicit operator TextLength(float share) => new(share);

    public float At(float fontSize) => Math.Max(Least, Share * fontSize + Plus);
}
