using SkiaSharp;

namespace Lexiglade.Content;

/// <summary>A scene in ready pixels, which the game shows at once while it draws the shapes for its window.</summary>
public static class SceneDraft
{
    private const int Quality = 92;

    public static bool IsScene(string name) => name.StartsWith("bg_", StringComparison.Ordinal);

    public static SKData Of(SKPicture scene)
    {
        var size = scene.CullRect.Size.ToSizeI();
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888));
        surface.Canvas.DrawPicture(scene);
        using var pixels = surface.PeekPixels();
        return pixels.Encode(SKEncodedImageFormat.Jpeg, Quality)!;
    }
}
