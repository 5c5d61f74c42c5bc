/*
 * Builds the mesh of a tiled sprite in arrays that the caller owns. GetTileSlicedSpriteGeomDesc
 * gives the array sizes, then SetTileSlicedSpriteIndices writes the triangles and
 * SetTileSlicedSpriteGeom the positions and UVs, region by region. The counts in TileCounts
 * underlie all three, so a change there reaches the sizes, the indices and the vertices together.
 * A quad takes four vertices in the order of Corners, which the sprite's own six indices rely on.
 */
namespace Lexiglade.SpriteKit;

// Nine slices whose edges and middle repeat. The three operations agree as long as they get the same dimensions and borders.
public partial class SprySpriteGeomGen
{
    /// <summary>Borders are shares like a third: what rounding adds to a whole count must not begin another tile.</summary>
    private const float Rounding = 1e-4f;

    /// <summary>Corners, edges, middle: each by its column and row among the nine.</summary>
    private static IReadOnlyList<(int X, int Y)> Regions { get; } =
        [(0, 0), (2, 0), (0, 2), (2, 2), (1, 0), (1, 2), (0, 1), (2, 1), (1, 1)];

    public static void GetTileSlicedSpriteGeomDesc(
        out int numVertices, out int numIndices, SprySpriteDefinition spriteDef,
        Vector2 dimensions, Vector2 borderBottomLeft, Vector2 borderTopRight)
    {
        // A cut tile still needs a whole quad, and the borders add two columns and two rows. With
        // 2.5 by 1 tiles that is (3 + 2) * (1 + 2) = 15 quads, so 60 vertices and 90 indices.
        var tiles = Ceiling(TileCounts(spriteDef, dimensions, borderBottomLeft, borderTopRight));
        int quads = spriteDef.IsQuad ? ((int)tiles.X + 2) * ((int)tiles.Y + 2) : 0;
        (numVertices, numIndices) = (4 * quads, 6 * quads);
    }

    public static void SetTileSlicedSpriteIndices(
        int[] indices, int offset, int vStart, SprySpriteDefinition spriteDef,
        Vector2 dimensions, Vector2 borderBottomLeft, Vector2 borderTopRight)
    {
        GetTileSlicedSpriteGeomDesc(out _, out int count, spriteDef, dimensions, borderBottomLeft, borderTopRight);
        // Six indices serve one quad of four vertices: index 7 is the second entry of the sprite's
        // pattern, moved on by 4.
        for (int i = 0; i < count; i++)
            indices[offset + i] = spriteDef.Quad.Triangles[i % 6] + vStart + i / 6 * 4;
    }

    public static void SetTileSlicedSpriteGeom(
        Vector3[] pos, Vector2[] uv, ref Vector3 boundsCenter, ref Vector3 boundsExtents, SprySpriteDefinition spriteDef,
        Vector2 scale, Vector2 dimensions, Vector2 borderBottomLeft, Vector2 borderTopRight, Vector2 anchor,
        float colliderOffsetZ, float colliderExtentZ, bool isFit)
    {
        if (!spriteDef.IsQuad)
            return;

        var (low, high) = (borderBottomLeft * spriteDef.UntrimmedSize, borderTopRight * spriteDef.UntrimmedSize);
        var extent = (spriteDef.Quad.Vertices[3] - spriteDef.Quad.Vertices[0]).XY();
        var tiles = TileCounts(spriteDef, dimensions, borderBottomLeft, borderTopRight);
        tiles = isFit ? Ceiling(tiles) : tiles;
        // Fitting rounds the count up first and derives the size from it. With an extent of 10,
        // borders of 2 and 2.5 tiles, the size becomes 2 + 3 * 6 + 2 = 22 instead of 19.
        var size = isFit ? low + tiles * (extent - low - high) + high : dimensions * spriteDef.TexelSize;
        var origin = -anchor * size;
        boundsCenter = (scale * (size / 2 + origin)).WithZ(colliderOffsetZ);
        boundsExtents = (scale * size / 2).WithZ(colliderExtentZ);

        Vector2[] places = [origin, origin + low, origin + size - high, origin + size];
        Vector2[] shares = [Vector2.Zero, Share(low / extent), Share((extent - high) / extent), Vector2.One];
        int next = 0;
        foreach (var (x, y) in Regions)
        {
            // Only the middle column and the middle row repeat; a border counts once across its
            // thickness. A count of 0 makes the region write no quads.
            var count = new Vector2(x == 1 ? tiles.X : 1, y == 1 ? tiles.Y : 1);
            next = FillTileSlicedSpriteRect(
                (pos, uv, next), Place(x, y), Place(x + 1, y + 1), count, scale, Uv(x, y), Uv(x + 1, y + 1), spriteDef.IsFlipped);
        }

        Vector2 Place(int x, int y) => new(places[x].X, places[y].Y);

        // The shares are in the quad's axes, so for a flipped sprite they are swapped before they
        // are looked up in the texture.
        Vector2 Uv(int x, int y) =>
            Vector2.Lerp(spriteDef.Quad.Uvs[0], spriteDef.Quad.Uvs[3], Turned(new Vector2(shares[x].X, shares[y].Y), spriteDef.IsFlipped));
    }

    /// <summary>Writes one region's tiles, the last of a row or column cut short. Returns the index of the next free vertex.</summary>
    private static int FillTileSlicedSpriteRect(
        (Vector3[] Pos, Vector2[] Uv, int Next) vertAndUv, Vector2 oPos, Vector2 iPos, Vector2 size, Vector2 scale,
        Vector2 oUv, Vector2 iUv, bool isFlipped)
    {
        // A size of 0 gives no columns or rows, so the loop is skipped and nothing is divided by
        // zero.
        var (columns, rows) = ((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));
        for (int i = 0; i < columns * rows; i++, vertAndUv.Next += 4)
        {
            var (row, column) = Math.DivRem(i, columns);
            var tile = new Vector2(column, row);
            // Clamping cuts the last tile. At a size of 2.5 the third column runs from 2 / 2.5 =
            // 0.8 to 1, half as wide as the others.
            for (int corner = 0; corner < 4; corner++)
                vertAndUv.Pos[vertAndUv.Next + corner] = (Vector2.Lerp(oPos, iPos, Share((tile + Corners[corner]) / size)) * scale).WithZ();

            // The texture is cut by the same share as the tile, here 2.5 - 2 = 0.5, so that a cut
            // tile is not squeezed.
            DrawTileSlicedSpriteUv(vertAndUv, oUv, iUv, Share(size - tile), isFlipped);
        }

        return vertAndUv.Next;
    }

    private static void DrawTileSlicedSpriteUv(
        (Vector3[] Pos, Vector2[] Uv, int Next) vertAndUv, Vector2 oUv, Vector2 iUv, Vector2 uvSize, bool isFlipped)
    {
        for (int corner = 0; corner < 4; corner++)
            vertAndUv.Uv[vertAndUv.Next + corner] = Vector2.Lerp(oUv, iUv, Turned(Corners[corner] * uvSize, isFlipped));
    }

    /// <summary>How often the sprite's middle fits between the borders: 0 where there is no room, or no middle.</summary>
    private static Vector2 TileCounts(SprySpriteDefinition sprite, Vector2 dimensions, Vector2 low, Vector2 high)
    {
        // UntrimmedSize is in the object's units; dividing by TexelSize brings it to pixels, the
        // unit of the dimensions.
        var pixels = sprite.UntrimmedSize / sprite.TexelSize;
        var (room, strip) = (dimensions - (low + high) * pixels, pixels - (low + high) * pixels);
        return new Vector2(Count(room.X, strip.X), Count(room.Y, strip.Y));

        static float Count(float room, float strip)
        {
            // A strip of almost no width would give a huge count or a division by zero, so it
            // counts as no middle.
            float count = strip > Rounding && room > 0 && float.IsFinite(room) ? room / strip : 0;
            // Without this, 3.00005 would be rounded up to 4 tiles, the last of them a sliver.
            return Math.Abs(count - MathF.Round(count)) < Rounding ? MathF.Round(count) : count;
        }
    }

    private static Vector2 Ceiling(Vector2 v) => new(MathF.Ceiling(v.X), MathF.Ceiling(v.Y));
    private static Vector2 Share(Vector2 v) => Vector2.Clamp(v, Vector2.Zero, Vector2.One);
    private static Vector2 Turned(Vector2 v, bool isFlipped) => isFlipped ? new Vector2(v.Y, v.X) : v;
}
