using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Triangles whose corners have colours of their own, in the units of its object.</summary>
public sealed class Mesh : Live
{
    private readonly SKPaint paint = new();
    private SKVertices? vertices;
    private Rect reach;

    /// <summary>The box around all corners.</summary>
    public Rect Bounds => reach;

    /// <summary>Replaces the whole shape.</summary>
    /// <param name="colors">A colour for each corner, or null for white. Each is multiplied with <see cref="Graphic.Color"/>.</param>
    /// <param name="triangles">Three indexes of corners for each triangle.</param>
    /// <param name="uv">The place of each corner in the texture, from (0, 0) at the lower left to (1, 1).</param>
    /// <param name="texture">Shown instead of the graphic's colour. It is copied.</param>
    public void Set(
        IReadOnlyList<Vector2> corners, IReadOnlyList<Color>? colors, IReadOnlyList<int> triangles,
        IReadOnlyList<Vector2>? uv = null, SKBitmap? texture = null)
    {
        if ((colors != null && colors.Count != corners.Count) || triangles.Any(corner => corner < 0 || corner >= corners.Count))
            throw new ArgumentException("The colours and the triangles of a mesh must match its corners.");

        Clear();
        if (triangles.Count < 3)
            return;

        reach = Rect.Between(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        using var shader = texture?.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        paint.Shader = shader;
        vertices = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            [.. corners.Select(corner => new SKPoint(corner.X, corner.Y))],
            texture == null ? null : uv?.Select(at => new SKPoint(at.X * texture.Width, (1 - at.Y) * texture.Height)).ToArray(),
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
