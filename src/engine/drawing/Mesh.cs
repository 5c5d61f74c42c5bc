using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Triangles whose corners have colours of their own, in the units of its object.</summary>
public sealed class Mesh : Live
{
    private readonly SKPaint paint = new();
    private SKVertices? vertices;
    private Rect reach;

    /// <summary>Replaces the whole shape.</summary>
    /// <param name="colors">One for each corner; without any, all are white. <see cref="Graphic.Color"/> is multiplied with them.</param>
    /// <param name="triangles">Three numbers of corners for each.</param>
    public void Set(IReadOnlyList<Vector2> corners, IReadOnlyList<Color>? colors, IReadOnlyList<int> triangles)
    {
        if ((colors != null && colors.Count != corners.Count) || triangles.Any(corner => corner < 0 || corner >= corners.Count))
            throw new ArgumentException("The colours and the triangles of a mesh must match its corners.");

        Clear();
        if (triangles.Count < 3)
            return;

        reach = Rect.Between(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        vertices = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            [.. corners.Select(corner => new SKPoint(corner.X, corner.Y))],
            null,
            [.. corners.Select((_, index) => (SKColor)(colors?[index] ?? Color.White))],
            [.. triangles.Select(corner => checked((ushort)corner))]);
    }

    public void Clear()
    {
        vertices?.Dispose();
        (vertices, reach) = (null, default);
        Invalidate();
    }

    protected override Rect Prepare()
    {
        paint.Color = Color.WithAlpha(1);
        return reach;
    }

    protected internal override void Draw(SKCanvas canvas) => canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);

    protected override void OnDestroyed() => Clear();
}
