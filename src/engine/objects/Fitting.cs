using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>How an object gives way on a smaller screen: it is shrunk towards its parent's pivot by a share, and then moved.</summary>
public readonly record struct Fitting(Vector2 Shift, float Shrink = 0)
{
    public float Zoom => 1 - Shrink;

    public static Fitting Up(float by) => new(new Vector2(0, by));

    /// <summary>Shrinks towards a point of the parent, which only the shift moves.</summary>
    public static Fitting Around(Vector2 point, float shrink, Vector2 shift = default) => new(point * shrink + shift, shrink);

    public Vector2 Apply(Vector2 laidOut) => laidOut * Zoom + Shift;
    public Vector2 Undo(Vector2 shown) => (shown - Shift) / Zoom;
}
