using SkiaSharp;

namespace Q7RModule.Utility;

/// <summary>Operations on pictures in memory.</summary>
public static class Texture2DExtension
{
    /// <summary>Crops the picture to the pixels that can be seen. One that has none stays as it is.</summary>
    public static void Trim(this SKBitmap picture)
    {
        var pixels = picture.Pixels;
        var seen = SKRectI.Empty;
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].Alpha == 0)
                continue;

            var pixel = SKRectI.Create(i % picture.Width, i / picture.Width, 1, 1);
            seen = seen.IsEmpty ? pixel : SKRectI.Union(seen, pixel);
        }

        if (seen.IsEmpty)
            return;

        using var whole = picture.Copy(SKColorType.Rgba8888);
        whole.ExtractSubset(picture, seen);
    }
}
