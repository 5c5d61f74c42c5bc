using System.Globalization;

namespace Lexiglade;

/// <summary>A cell of a grid: <see cref="X"/> counts columns, <see cref="Y"/> rows.</summary>
public partial struct Point(int x, int y) : IEquatable<Point>
{
    /// <summary>Directions on a grid whose rows count downwards. The letter board counts upwards and has its own.</summary>
    public enum CardinalDirection { None = -1, N, NE, E, SE, S, SW, W, NW }

    public static readonly Point Empty = new(0, 0);

    public Point(int x, int y, int min, int max) : this(Clamp(x, min, max), Clamp(y, min, max)) { }

    public Point(Point other) : this(other.X, other.Y) { }

    public int X { get; set; } = x;
    public int Y { get; set; } = y;

    public static Point operator +(Point a, Point b) => new(a.X + b.X, a.Y + b.Y);
    public static Point operator -(Point a, Point b) => new(a.X - b.X, a.Y - b.Y);
    public static Point operator *(Point step, int times) => new(step.X * times, step.Y * times);
    public static bool operator ==(Point a, Point b) => a.Equals(b);
    public static bool operator !=(Point a, Point b) => !a.Equals(b);

    public void Set(Point other) => this = other;

    public void Set(int x, int y) => this = new Point(x, y);

    public void SetFromOffset(Point p1, Point p2) => this = p1 - p2;

    public void SetFromOffset(Point p1, Point p2, int min, int max) => this = new Point(p1.X - p2.X, p1.Y - p2.Y, min, max);

    public readonly float DistanceTo(Point other)
    {
        var offset = this - other;
        return MathF.Sqrt(offset.X * offset.X + offset.Y * offset.Y);
    }

    /// <summary>True for the four side neighbours only.</summary>
    public readonly bool Adjacent(Point other) => DistanceTo(other) == 1;

    /// <summary>The direction from the other point to this one.</summary>
    public readonly CardinalDirection DirectionTo(Point other) => (Math.Sign(X - other.X), Math.Sign(Y - other.Y)) switch
    {
        (0, -1) => CardinalDirection.N,
        (1, -1) => CardinalDirection.NE,
        (1, 0) => CardinalDirection.E,
        (1, 1) => CardinalDirection.SE,
        (0, 1) => CardinalDirection.S,
        (-1, 1) => CardinalDirection.SW,
        (-1, 0) => CardinalDirection.W,
        (-1, -1) => CardinalDirection.NW,
        _ => CardinalDirection.None,
    };

    public readonly bool Equals(Point other) => X == other.X && Y == other.Y;

    public override readonly bool Equals(object? value)
    {
        AssertPresent(value);
        return value is Point other && Equals(other);
    }

    public override readonly int GetHashCode() => X ^ Y;

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"[{X},{Y}]");

    private static int Clamp(int value, int min, int max) => value > max ? max : Math.Max(value, min);

    // The content tool compiles this file too, and has no logger.
    static partial void AssertPresent(object? value);
}
