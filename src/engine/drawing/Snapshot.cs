using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Draws what is shown into an image, all of it sharp and complete at once. The caller disposes the image.</summary>
public static class Snapshot
{
    /// <summary>Draws only the stage, without the rest of a wide window.</summary>
    public static SKImage OfStage(float pixelsPerUnit = 1) =>
        OfWindow((int)MathF.Round(View.ScreenSize.X * pixelsPerUnit), (int)MathF.Round(View.ScreenSize.Y * pixelsPerUnit));

    /// <summary>Draws what a window of this many pixels would show.</summary>
    public static SKImage OfWindow(int width, int height)
    {
        var easel = new Easel(isSnapshot: true);
        easel.ListWindow(new StageFit(width, height));
        return Paint(easel.Painter);
    }

    /// <summary>Draws a shown object and everything below it, inside its rectangle, on a transparent ground.</summary>
    public static SKImage Of(SceneObject subject, float pixelsPerUnit = 1)
    {
        var box = subject.WorldRect;
        float scale = pixelsPerUnit / View.WorldPerScreen;
        var size = Vector2.Max(Vector2.Round(box.Size * scale), Vector2.One);
        var worldToPixels = new Matrix3x2(scale, 0, 0, -scale, -box.Left * scale, box.Top * scale);
        var easel = new Easel(isSnapshot: true);
        easel.ListObject(subject, (int)size.X, (int)size.Y, worldToPixels, pixelsPerUnit);
        return Paint(easel.Painter);
    }

    public static void SavePng(this SKImage image, string file)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.AsSpan());
    }

    /// <summary>Paints all tiles. If one fails, the error is logged, and the others are still painted.</summary>
    internal static SKImage Paint(Painter painter)
    {
        using var bitmap = new SKBitmap(Pixels.Format(painter.Width, painter.Height));
        var pixels = new Pixels(bitmap.GetPixels(), bitmap.RowBytes);
        Parallel.For(
            0,
            painter.TileCount,
            () => new TileBrush(pixels, painter.Width, painter.Height),
            (tile, _, brush) =>
            {
                Log.Guard(() => brush.PaintTile(painter, painter.Tile(tile)));
                return brush;
            },
            brush => brush.Dispose());

        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}
