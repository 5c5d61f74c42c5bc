namespace Tessel;

/// <summary>The page framework's point of whole numbers. The letter board has another, <see cref="Lexiglade.Point"/>.</summary>
public record struct Point(int X, int Y)
{
    public static readonly Point Empty;

    public Point(Size sz) : this(sz.Width, sz.Height) { }

    /// <summary>From two signed halves of a number, X being the low one.</summary>
    public Point(int dw) : this(unchecked((short)dw), dw >> 16) { }

    public readonly bool IsEmpty => this == Empty;

    public static int LOWORD(int n) => n & 0xFFFF;
    public static int HIWORD(int n) => n >>> 16;
    public static Point Add(Point pt, Size sz) => pt + sz;
    public static Point Subtract(Point pt, Size sz) => pt - sz;
    public static Point Ceil(Vector2 v) => new((int)MathF.Ceiling(v.X), (int)MathF.Ceiling(v.Y));
    public static Point Truncate(Vector2 v) => new((int)v.X, (int)v.Y);

    /// <summary>Halves go to the even number.</summary>
    public static Point Round(Vector2 v) => Truncate(Vector2.Round(v));

    public static implicit operator Vector2(Point pt) => new(pt.X, pt.Y);
    public static explicit operator Size(Point pt) => new(pt);
    public static Point operator +(Point pt, Size sz) => new(pt.X + sz.Width, pt.Y + sz.Height);
    public static Point operator -(Point pt, Size sz) => new(pt.X - sz.Width, pt.Y - sz.Height);

    public void Offset(int dx, int dy) => (X, Y) = (X + dx, Y + dy);
    public void Offset(Point p) => Offset(p.X, p.Y);
    public override readonly int GetHashCode() => X ^ Y;
    public override readonly string ToString() => FormattableString.Invariant($"{{X={X},Y={Y}}}");
}
