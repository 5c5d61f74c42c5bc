using SkiaSharp;

namespace Tessel;

/// <summary>Crops textures.</summary>
public static class TZLTexture2DEx
{
    /// <summary>Cuts the clear margins off, in place. A texture that is clear all over stays as it is.</summary>
    public static void Trim(this SKBitmap texture)
    {
        var (pixels, width) = (texture.Pixels, texture.Width);
        var seen = Enumerable.Range(0, pixels.Length).Where(at => pixels[at].Alpha > 0).ToList();
        if (seen.Count == 0)
            return;

        var box = new SKRectI(seen.Min(at => at % width), seen[0] / width, seen.Max(at => at % width) + 1, seen[^1] / width + 1);
        texture.TryAllocPixels(new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        texture.Pixels = [.. Enumerable.Range(box.Top, box.Height).SelectMany(y => pixels.Skip(y * width + box.Left).Take(box.Width))];
    }
}
