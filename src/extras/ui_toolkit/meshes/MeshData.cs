namespace Lexiglade.UiToolkit;

/// <summary>Triangles as plain numbers: corners, their places in a texture, and three corner numbers for each triangle.</summary>
public sealed record MeshData(Vector3[] Vertices, Vector2[] Uvs, int[] Triangles)
{
    public static MeshData Empty { get; } = new([], [], []);

    public Rect Bounds =>
        Vertices.Length == 0 ? default : Rect.Between(Vertices.Aggregate(Vector3.Min).XY(), Vertices.Aggregate(Vector3.Max).XY());

    public static MeshData Combine(IEnumerable<MeshData> parts) => parts.Aggregate(Empty, (all, part) => new MeshData(
        [.. all.Vertices, .. part.Vertices],
        [.. all.Uvs, .. part.Uvs],
        [.. all.Triangles, .. part.Triangles.Select(corner => corner + all.Vertices.Length)]));
}
