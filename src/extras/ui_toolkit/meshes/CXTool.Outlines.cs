/*
 * Builds flat textured strips from paths in the xy plane. CreateLineMesh makes the geometry of a
 * strip; the outline methods first pass their closed paths through MakeRound, which cuts the
 * corners. For blocks, a grid is labelled into regions, the border of each region is traced to a
 * path, and the strips are combined into one mesh. The methods keep no state between calls.
 */
using Lexiglade;
using Lexiglade.UiToolkit;

namespace CXCommon;

// Flat strips that draw lines: along a path, around a rectangle, around blocks of a grid.
public partial class CXTool
{
    /// <param name="uvScale">How often the texture repeats in a unit of the line's length, which is rounded for this.</param>
    /// <param name="closed">The first point is joined to the last segment.</param>
    public static MeshData CreateLineMesh(
        IReadOnlyList<Vector3> pos, float lineWidth, float uvScale, bool flipY, bool closed, LineOffset Loffset = LineOffset.Centered)
    {
        int n = pos.Count;
        Debugger.Assert(n >= 2, $"CXTool.CreateLineMesh pos lenth fail : {n}");
        if (n < 2)
            return MeshData.Empty;

        var segments = Enumerable.Range(0, n - 1);
        // Point k owns vertices 2k and 2k + 1, so segment 0 gives the triangles 0, 3, 2 and 0, 1,
        // 3, both wound clockwise with y upwards.
        int[] triangles = [.. segments.SelectMany(k => new[] { 2 * k, 2 * k + 3, 2 * k + 2, 2 * k, 2 * k + 1, 2 * k + 3 })];
        var mesh = new MeshData(new Vector3[2 * n], new Vector2[2 * n], triangles);
        float length = segments.Sum(k => Vector3.Distance(pos[k], pos[k + 1])), covered = 0;
        // The share of the width to the right of the path's direction, with y upwards; Outer puts
        // the strip wholly on the left.
        float behind = Loffset switch { LineOffset.Outer => 0, LineOffset.Inner => 1, _ => .5f };
        for (int i = 0; i < n; i++)
        {
            covered += i == 0 ? 0 : Vector3.Distance(pos[i - 1], pos[i]);
            var before = i > 0 ? Normal(i - 1) : closed ? Normal(n - 2) : Vector3.Zero;
            // No segment follows the last point, so Normal(n - 1) would read past the end; the
            // other points take the direction midway between two normals.
            var across = (i == n - 1 ? before : Unit(before + Normal(i))) * lineWidth;
            // Rounding makes whole repeats fit when uvScale is whole: length 4.4 with uvScale 1
            // ends at u = 4. A length below .5 gives 0 throughout.
            float u = length > 0 ? covered / length * (int)(length + .5f) * uvScale : 0;
            (mesh.Vertices[2 * i], mesh.Vertices[2 * i + 1]) = (pos[i] - across * behind, pos[i] + across * (1 - behind));
            (mesh.Uvs[2 * i], mesh.Uvs[2 * i + 1]) = (new Vector2(u, flipY ? 1 : 0), new Vector2(u, flipY ? 0 : 1));
        }

        return mesh;

        Vector3 Normal(int k) => Unit(new Vector3(pos[k].Y - pos[k + 1].Y, pos[k + 1].X - pos[k].X, 0));
    }

    /// <summary>Cuts the square corners of a path whose last point repeats its first.</summary>
    public static List<Vector3> MakeRound(IReadOnlyList<Vector3> points, float radius)
    {
        const float NearlySquare = .1f, Bulge = .3f;
        if (points.Count < 2)
            return [.. points];

        var rounded = new List<Vector3>();
        foreach (var (i, point) in points.Index())
        {
            // The first and last points are the same place, so each finds its missing neighbour at
            // the other end.
            var a = Unit(points[i == 0 ? points.Count - 2 : i - 1] - point);
            var b = Unit(points[i == points.Count - 1 ? 1 : i + 1] - point);
            // A corner at (0, 0) with neighbours to the left and above and radius 1 becomes (-1,
            // 0), (-.3, .3) and (0, 1).
            if (Math.Abs(Vector3.Dot(a, b)) < NearlySquare)
                rounded.AddRange(point + a * radius, point + (a + b) * radius * Bulge, point + b * radius);
            else
                rounded.Add(point);
        }

        return rounded;
    }

    public static MeshData CreateBoundMeshFromRect(
        Rect rc, float lineWidth, float radius, float uvScale, LineOffset Loffset = LineOffset.Centered)
    {
        Vector3[] path = [rc.Min.WithZ(), new(rc.Left, rc.Top, 0), rc.Max.WithZ(), new(rc.Right, rc.Bottom, 0), rc.Min.WithZ()];
        return CreateLineMesh(MakeRound(path, radius), lineWidth, uvScale, flipY: false, closed: true, Loffset);
    }

    public static MeshData CreateBoundMeshFromBlocks(
        IReadOnlyList<Point> blks, float blockSize, float border, float round, float lineWidth, float lineUVScale,
        LineOffset outsideLineOffset, LineOffset insideLineOffset) =>
        CreateBoundMeshFromBlocks(blks, blockSize, blockSize, border, round, lineWidth, lineUVScale, outsideLineOffset, insideLineOffset);

    /// <summary>The outlines of all groups of blocks, then those of their holes. The border has no effect.</summary>
    public static MeshData CreateBoundMeshFromBlocks(
        IReadOnlyList<Point> blks, float blockSizeX, float blockSizeY, float border, float round, float lineWidth, float lineUVScale,
        LineOffset outsideLineOffset, LineOffset insideLineOffset)
    {
        if (blks.Count == 0)
            return MeshData.Empty;

        var (width, height) = (blks.Max(block => block.X) + 1, blks.Max(block => block.Y) + 1);
        return MeshData.Combine([.. Strips(holes: false, outsideLineOffset), .. Strips(holes: true, insideLineOffset)]);

        IEnumerable<MeshData> Strips(bool holes, LineOffset offset)
        {
            // Blocks that touch only at a corner share a group, so empty cells that do so must
            // stay apart, or a hole would leak out between two such blocks.
            var grid = CreateBitMapFromBlocks(blks, (byte)(holes ? 0 : 1), (byte)(holes ? 1 : 0), width, height);
            var labels = new byte[width, height];
            int last = ConnectedComponentLabeling(grid, labels, width, height, use8Way: !holes);
            // An empty region that reaches the rim is open to the outside, so it is no hole.
            var rim = Cells(width, height).Where(cell => cell.X == 0 || cell.Y == 0 || cell.X == width - 1 || cell.Y == height - 1);
            // Unused labels give a null path, which OfType drops. Traced paths keep their region
            // on the left, so blocks lie left of an outline but right of a hole's path; flipY
            // turns the same texture edge towards them in both.
            return Enumerable.Range(1, last)
                .Except(holes ? rim.Select(cell => (int)Grid(labels, cell)) : [])
                .Select(label => CreateEdgePointsForLabel(labels, label))
                .OfType<Point[]>()
                .Select(path => Array.ConvertAll(path, at => new Vector3(blockSizeX * (at.X + .5f), blockSizeY * (at.Y + .5f), 0)))
                .Select(path => CreateLineMesh(MakeRound(path, round), lineWidth, lineUVScale, flipY: holes, closed: true, offset));
        }
    }

    /// <summary>
    /// A zero vector has no direction to normalize; coincident points and a path that doubles back
    /// produce one.
    /// </summary>
    private static Vector3 Unit(Vector3 v) => v.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(v);
}
