using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Places have a depth and sizes have none: the short ways from one kind of vector to the other.</summary>
public static class VectorExtensions
{
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 WithZ(this Vector2 v, float z = 0) => new(v, z);
}
