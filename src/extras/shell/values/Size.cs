/*
 * Pairs a whole-number width and height, with sums and differences taken per component, and leaves
 * the conversions from fractions to Point, so both types round alike.
 */
namespace Tessel;

/// <summary>The page framework's size of whole numbers.</summary>
public record struct Size(int Width, int Height)
{
    public static readonly Size Empty;

    public Size(Point pt) : this(pt.X, pt.Y) { }

    public readonly bool IsEmpty => this == Empty;

    public static Size Add(Size a, Size b) => a + b;
    public static Size Subtract(Size a, Size b) => a - b;
    public static Size Ceil(Vector2 v) => new(Point.Ceil(v));
    public static Size Truncate(Vector2 v) => new(Point.Truncate(v));
    /// <summary>
    /// Goes through Point.Round, where halves go to the even number: (2.5, 3.5) becomes 2 by 4.
    /// </summary>
    public static Size Round(Vector2 v) => new(Point.Round(v));

    public static implicit operator Vector2(Size sz) => new(sz.Width, sz.Height);
    public static explicit operator Point(Size sz) => new(sz);
    public static Size operator +(Size a, Size b) => new(a.Width + b.Width, a.Height + b.Height);
    public static Size operator -(Size a, Size b) => new(a.Width - b.Width, a.Height - b.Height);

    /// <summary>
    /// Swapped sizes share a hash, 3 by 5 and 5 by 3 both giving 6, but equality still compares
    /// both members.
    /// </summary>
    public override readonly int GetHashCode() => Width ^ Height;
    public override readonly string ToString() => FormattableString.Invariant($"{{Width={Width}, Height={Height}}}");
}
