namespace Q7RModule.Core;

/// <summary>A rectangle with a part of a texture, and perhaps a colour at each corner.</summary>
public sealed class PlaneMeshObject : PlaneObject
{
    public Rect region = new(-1, -1, 2, 2), uv = new(0, 0, 1, 1);
    public Vector3 scale = Vector3.One;

    /// <summary>Lower left, upper left, lower right, upper right. Any other number than four is not used.</summary>
    public Color[]? colors;

    /// <summary>The first colour. Setting it sets all, if there are any.</summary>
    public Color color
    {
        get => colors is [var first, ..] ? first : Color.White;
        set
        {
            if (colors == null || AreEqual(value, color))
                return;

            Array.Fill(colors, value);
            BuildMesh();
        }
    }

    protected override PlaneShape MakeShape()
    {
        Vector2[] vertices = [.. CornersOf(region).Select(corner => corner * scale.XY())];
        var bounds = region.Transformed(Matrix3x2.CreateScale(scale.XY()));
        return new PlaneShape(vertices, [0, 1, 3, 0, 3, 2], bounds, colors?.Length == vertices.Length ? colors : null, CornersOf(uv));
    }

    private static Vector2[] CornersOf(Rect rect) => [rect.Min, new(rect.Left, rect.Top), new(rect.Right, rect.Bottom), rect.Max];
}
