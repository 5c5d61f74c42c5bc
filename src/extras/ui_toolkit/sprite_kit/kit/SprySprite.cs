/*
 * Turns one sprite of a collection into a triangle mesh and draws it with the sprite's texture.
 * Settings pass through Change, which calls Build; Build stores what MakeMesh returns and fits the
 * owner's size and pivot to it. Subclasses override MakeMesh to shape the sprite differently.
 * Prepare converts the mesh into the vertices and paint that Draw uses, so it has to run before
 * Draw.
 */
using Lexiglade.UiToolkit;
using SkiaSharp;

namespace Lexiglade.SpriteKit;

/// <summary>A sprite drawn as a textured mesh that other components may rewrite. Its object takes the size of what it builds.</summary>
public class SprySprite(SprySpriteCollection collection, int spriteId = 0) : Live
{
    private readonly SKPaint paint = new();
    private SKVertices? vertices;

    public SprySpriteCollection Collection => collection;
    public int SpriteId { get; set => Change(ref field, value); } = spriteId;
    public SprySpriteDefinition CurrentSprite => collection[SpriteId];

    /// <summary>What is drawn, until the sprite is built again.</summary>
    public MeshData Mesh
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    } = MeshData.Empty;

    /// <summary>A name that the collection does not have changes nothing.</summary>
    public void SetSprite(string name)
    {
        if (collection.GetSpriteIdByName(name) is >= 0 and var id)
            SpriteId = id;
    }

    protected virtual MeshData MakeMesh() => CurrentSprite.Quad;

    protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        // Without an owner there is nothing to size, so the value is only stored and OnAttached
        // builds with it later.
        if (Owner.Exists())
            Build();
    }

    protected override void OnAttached() => Build();

    protected override Rect Prepare()
    {
        vertices?.Dispose();
        if (CurrentSprite.Texture is not { } texture || Mesh.Triangles.Length == 0)
            return default;

        using var shader = texture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        paint.Shader = shader;
        // Each index becomes a point of its own, so no index list is passed. V counts from the
        // bottom but image rows from the top: V 0.25 in a texture 200 high is row 150.
        vertices = SKVertices.CreateCopy(
            SKVertexMode.Triangles,
            Array.ConvertAll(Mesh.Triangles, at => new SKPoint(Mesh.Vertices[at].X, Mesh.Vertices[at].Y)),
            Array.ConvertAll(Mesh.Triangles, at => new SKPoint(Mesh.Uvs[at].X * texture.Width, (1 - Mesh.Uvs[at].Y) * texture.Height)),
            Array.ConvertAll(Mesh.Triangles, _ => (SKColor)Color.WithAlpha(1)));
        return Mesh.Bounds;
    }

    protected override void Draw(SKCanvas canvas) => canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);

    private void Build()
    {
        Mesh = MakeMesh();
        // Bounds from -10 to 30 give a size of 40 and a pivot of 0.25. An empty mesh leaves both
        // as they were.
        if (Mesh.Bounds is { Width: > 0, Height: > 0 } bounds)
            (Owner.Size, Owner.Pivot) = (bounds.Size, -bounds.Min / bounds.Size);
    }
}
