using Lexiglade.UiToolkit;

namespace Lexiglade.SpriteKit;

/// <summary>A sprite of any size whose corners keep theirs, and whose edges and middle are stretched or repeated.</summary>
public sealed class SprySlicedSprite(SprySpriteCollection collection, int spriteId = 0) : SprySprite(collection, spriteId)
{
    /// <summary>In the sprite's pixels.</summary>
    public Vector2 Dimensions { get; set => Change(ref field, value); } = new(50);

    /// <summary>The left and the lower border, as shares of the sprite.</summary>
    public Vector2 BorderBottomLeft { get; set => Change(ref field, value); } = new(.2f);

    public Vector2 BorderTopRight { get; set => Change(ref field, value); } = new(.2f);

    /// <summary>One of <see cref="Anchors"/>.</summary>
    public Vector2 Anchor { get; set => Change(ref field, value); } = Anchors.Center;

    public Vector2 Scale { get; set => Change(ref field, value); } = Vector2.One;

    /// <summary>Leaves the middle out, unless it is tiled.</summary>
    public bool BorderOnly { get; set => Change(ref field, value); }

    public bool IsTiled { get; set => Change(ref field, value); }

    /// <summary>A tiled sprite grows to the next size that holds whole tiles.</summary>
    public bool IsFit { get; set => Change(ref field, value); }

    protected override MeshData MakeMesh() => !CurrentSprite.IsQuad ? MeshData.Empty : IsTiled ? Tiled() : Stretched();

    private MeshData Tiled()
    {
        var (sprite, low, high) = (CurrentSprite, BorderBottomLeft, BorderTopRight);
        SprySpriteGeomGen.GetTileSlicedSpriteGeomDesc(out int vertices, out int indices, sprite, Dimensions, low, high);
        var mesh = new MeshData(new Vector3[vertices], new Vector2[vertices], new int[indices]);
        var (center, extents) = (Vector3.Zero, Vector3.Zero);
        SprySpriteGeomGen.SetTileSlicedSpriteIndices(mesh.Triangles, 0, 0, sprite, Dimensions, low, high);
        SprySpriteGeomGen.SetTileSlicedSpriteGeom(
            mesh.Vertices, mesh.Uvs, ref center, ref extents, sprite, Scale, Dimensions, low, high, Anchor, 0, 0, IsFit);
        return mesh;
    }

    private MeshData Stretched()
    {
        var (sprite, size) = (CurrentSprite, Dimensions * CurrentSprite.TexelSize);
        Vector3[] corners = [.. SprySpriteGeomGen.Corners.Select(corner => ((corner - Anchor) * size * Scale).WithZ())];
        var middle = Rect.Between(BorderBottomLeft, Vector2.One - BorderTopRight);
        return SprySpriteGeomGen.NineSlices(corners, sprite.Quad.Uvs, middle, size / sprite.UntrimmedSize, BorderOnly);
    }
}
