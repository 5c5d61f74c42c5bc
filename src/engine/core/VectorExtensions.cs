using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Converts between positions, which have a depth, and sizes, which have none.</summary>
public static class VectorExtensions
{
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 WithZ(this Vector2 v, float z = 0) => new(v, z);
}
