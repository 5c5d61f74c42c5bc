using Lexiglade.UiToolkit;
using SkiaSharp;

namespace Lexiglade.SpriteKit;

/// <summary>One sprite of a collection: a quad, and the part of a texture that it shows.</summary>
/// <param name="Quad">Its corners in the order bottom-left, bottom-right, top-left, top-right.</param>
/// <param name="TexelSize">The object's units per pixel of the sprite.</param>
/// <param name="FlipMode">Not 0 when it lies turned in the texture, whose axes are then swapped against the quad's.</param>
public sealed record SprySpriteDefinition(
    string Name, MeshData Quad, Vector2 TexelSize, Vector2 UntrimmedSize, SKImage? Texture = null, int FlipMode = 0)
{
    /// <summary>Pixels of the texture in a layout unit of art: enough for a large window.</summary>
    private const int Sharpness = 2;

    public bool IsFlipped => FlipMode != 0;
    public bool IsQuad => Quad is { Vertices.Length: 4, Triangles.Length: 6 };

    /// <summary>A piece of the game's art, one pixel of it being a layout unit.</summary>
    public static SprySpriteDefinition Of(Sprite art, float texelSize)
    {
        var pixels = Vector2.Round(art.Size * Sharpness);
        using var surface = SKSurface.Create(new SKImageInfo((int)pixels.X, (int)pixels.Y));
        art.Draw(surface.Canvas, SKRect.Create(pixels.X, pixels.Y));

        var size = art.Size * texelSize;
        Vector2[] corners = [.. SprySpriteGeomGen.Corners];
        var quad = new MeshData([.. corners.Select(corner => ((corner - Anchors.Center) * size).WithZ())], corners, [0, 3, 1, 2, 3, 0]);
        return new SprySpriteDefinition(art.Name, quad, new Vector2(texelSize), size, surface.Snapshot());
    }
}
