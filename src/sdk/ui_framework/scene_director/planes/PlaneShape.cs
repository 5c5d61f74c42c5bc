using SkiaSharp;

namespace Q7RModule.Core;

/// <summary>A flat shape of triangles, ready for a <see cref="Mesh"/>.</summary>
public sealed record PlaneShape(Vector2[] Vertices, int[] Triangles, Rect Bounds, Color[]? Colors = null, Vector2[]? Uv = null)
{
    /// <summary>
    /// A shape with this many corners around vertex 0, the centre. The first corner is straight up. No radius may exceed 1.
    /// </summary>
    public static PlaneShape Fan(int corners, Func<int, float> radius) => new(
        [Vector2.Zero, .. Enumerable.Range(0, corners).Select(i => Direction((float)i / corners) * radius(i))],
        [.. Enumerable.Range(0, corners).SelectMany(i => new[] { 0, i + 1, (i + 1) % corners + 1 })],
        new Rect(-1, -1, 2, 2));

    /// <summary>A rectangle. The order of its vertices is lower left, upper left, lower right, upper right.</summary>
    public static PlaneShape Quad(Rect region, Rect uv) => new(CornersOf(region), [0, 1, 3, 0, 3, 2], region, Uv: CornersOf(uv));

    /// <summary>The direction after this many turns clockwise from straight up.</summary>
    public static Vector2 Direction(float turns) => new(float.SinPi(2 * turns), float.CosPi(2 * turns));

    public void GiveTo(Mesh holder, SKBitmap? texture = null) => holder.Set(Vertices, Colors, Triangles, Uv, texture);

    private static Vector2[] CornersOf(Rect rect) => [rect.Min, new(rect.Left, rect.Top), new(rect.Right, rect.Bottom), rect.Max];
}
