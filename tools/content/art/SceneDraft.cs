using SkiaSharp;

namespace Lexiglade.Content;

/// <summary>A scene as a finished picture in pixels. The game shows it at once, while it draws the sharp one for its window.</summary>
public static class SceneDraft
{
    private const float StageShape = 720 / 1280f;

    public static bool IsScene(string name) => name.StartsWith("bg_", StringComparison.Ordinal);

    /// <summary>The part behind the stage.</summary>
    public static SKData Of(SKPicture scene) =>
        Middle(scene, Math.Min(scene.CullRect.Width, scene.CullRect.Height * StageShape), scale: 1, quality: 92);

    /// <summary>The whole scene with the parts beside the stage, at half its size. It is only seen for a moment.</summary>
    public static SKData OfWhole(SKPicture scene) => Middle(scene, scene.CullRect.Width, scale: .5f, quality: 85);

    private static SKData Middle(SKPicture scene, float width, float scale, int quality)
    {
        var size = new SKSize(width * scale, scene.CullRect.Height * scale).ToSizeI();
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888));
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(scene, (width - scene.CullRect.Width) / 2, 0);
        using var pixels = surface.PeekPixels();
        return pixels.Encode(SKEncodedImageFormat.Jpeg, quality)!;
    }
}
