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
        var quad = PlaneShape.Quad(new Rect(region.Min * scale.XY(), region.Size * scale.XY()), uv);
        return quad with { Colors = colors?.Length == quad.Vertices.Length ? colors : null };
    }
}
