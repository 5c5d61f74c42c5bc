using Lexiglade.UiToolkit;

namespace Lexiglade.SpriteKit;

/// <summary>Makes the meshes of sliced sprites.</summary>
public static partial class SprySpriteGeomGen
{
    /// <summary>The corners of a quad, as shares of it, in the order in which the kit writes them.</summary>
    internal static IReadOnlyList<Vector2> Corners { get; } = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];

    /// <summary>A grid of four by four corners over a quad, row by row from the bottom.</summary>
    /// <param name="middle">The part of the sprite that stretches, in shares of it.</param>
    /// <param name="stretch">How much larger the quad is drawn than the sprite. The borders take a smaller share of it accordingly.</param>
    internal static MeshData NineSlices(Vector3[] quad, Vector2[] uvs, Rect middle, Vector2 stretch, bool borderOnly = false)
    {
        const int Centre = 4;
        Vector2[] places = [Vector2.Zero, middle.Min / stretch, Vector2.One - (Vector2.One - middle.Max) / stretch, Vector2.One];
        Vector2[] shares = [Vector2.Zero, middle.Min, middle.Max, Vector2.One];
        var grid = Enumerable.Range(0, 16).Select(at => (Column: at % 4, Row: at / 4));
        var cells = Enumerable.Range(0, 9).Where(cell => !borderOnly || cell != Centre).Select(cell => cell / 3 * 4 + cell % 3);
        return new MeshData(
            [.. grid.Select(at => Within(quad, new Vector2(places[at.Column].X, places[at.Row].Y)))],
            [.. grid.Select(at => Within(uvs, new Vector2(shares[at.Column].X, shares[at.Row].Y)))],
            [.. cells.SelectMany(b => new[] { b, b + 4, b + 5, b, b + 5, b + 1 })]);
    }

    /// <summary>
    /// Finds a position inside a quad by its four corners, so it also works for a sprite that lies rotated in its texture.
    /// </summary>
    internal static Vector2 Within(Vector2[] quad, Vector2 share) =>
        Vector2.Lerp(Vector2.Lerp(quad[0], quad[1], share.X), Vector2.Lerp(quad[2], quad[3], share.X), share.Y);

    private static Vector3 Within(Vector3[] quad, Vector2 share) =>
        Vector3.Lerp(Vector3.Lerp(quad[0], quad[1], share.X), Vector3.Lerp(quad[2], quad[3], share.X), share.Y);
}
