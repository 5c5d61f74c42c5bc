using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Art in pixels, for one scale. Its measures are known at once; its pixels come with <see cref="Render"/>, on any thread.</summary>
internal sealed class Picture : IDisposable
{
    private readonly Lock rendering = new();
    private Art? art;
    private volatile bool isReady;

    public Picture(Art art, Vector2 scale)
    {
        (this.art, Name, Scale, IsOpaque) = (art, art.Name, scale, art.Opaque);

        // The blitter smooths an edge against one clear pixel all round.
        Bounds = PixelBox.Around(art.Reach.ToRect(), Matrix3x2.CreateScale(scale), IsOpaque ? 0 : 1);
        Bounds = SKRectI.Create(Bounds.Left, Bounds.Top, Math.Max(Bounds.Width, 2), Math.Max(Bounds.Height, 2));
    }

    /// <summary>Takes over an opaque image, whose own point is its upper left corner.</summary>
    public Picture(SKImage image)
    {
        (Name, Scale, IsOpaque, Bounds) = ("", Vector2.One, true, new SKRectI(0, 0, image.Width, image.Height));
        Take(image);
    }

    public string Name { get; }

    /// <summary>Pixels in a layout unit.</summary>
    public Vector2 Scale { get; }

    /// <summary>Its pixels as seen from the art's own point.</summary>
    public SKRectI Bounds { get; }

    public bool IsOpaque { get; }
    public int Area => Bounds.Width * Bounds.Height;
    public bool IsReady => isReady;

    /// <summary>It was thrown away: whoever holds it must ask for another.</summary>
    public bool IsGone { get; private set; }

    /// <summary>The last frame in which it was wanted.</summary>
    public int LastUse { get; set; }

    public SKImage? Image { get; private set; }
    public Pixels Pixels { get; private set; }

    /// <summary>A second caller waits for the first. Art that fails is logged, and stays as far as it got.</summary>
    public void Render()
    {
        lock (rendering)
        {
            if (art == null)
                return;

            using var surface = SKSurface.Create(Pixels.Format(Bounds.Width, Bounds.Height));
            if (IsOpaque)
                DrawDithered(art, surface.Canvas);
            else
                DrawInsideRing(art, surface.Canvas);

            art = null;
            Take(surface.Snapshot());
        }
    }

    /// <summary>The picture on the screen, where its art has this place.</summary>
    public Item ItemAt(in Matrix3x2 artToPixels, Color tint, bool whole)
    {
        var place = whole
            ? new Matrix3x2(
                Math.Sign(artToPixels.M11), 0, 0, Math.Sign(artToPixels.M22), PixelBox.Round(artToPixels.M31), PixelBox.Round(artToPixels.M32))
            : Matrix3x2.CreateScale(Vector2.One / Scale) * artToPixels;
        place = Matrix3x2.CreateTranslation(Bounds.Left, Bounds.Top) * place;

        var size = new Vector2(Bounds.Width, Bounds.Height);
        var box = PixelBox.Around(new Rect(Vector2.Zero, size), place);

        // Smoothing reaches only from the middle of the first pixel to that of the last, and there is no clear ring to give up.
        if (IsOpaque && !whole)
            place = Matrix3x2.CreateScale((size + new Vector2(.1f)) / (size - Vector2.One), size / 2) * place;

        return new Item { Kind = ItemKind.Picture, Source = this, Place = place, Box = box, Tint = tint, Whole = whole };
    }

    public void Dispose()
    {
        lock (rendering)
        {
            (art, IsGone) = (null, true);
            Image?.Dispose();
        }
    }

    private void DrawInsideRing(Art drawn, SKCanvas canvas)
    {
        canvas.ClipRect(new SKRect(1, 1, Bounds.Width - 1, Bounds.Height - 1));
        canvas.Translate(-Bounds.Left, -Bounds.Top);
        canvas.Scale(Scale.X, Scale.Y);
        Log.Guard(drawn.Draw, canvas);
    }

    private void DrawDithered(Art drawn, SKCanvas canvas)
    {
        using var fine = SKSurface.Create(new SKImageInfo(Bounds.Width, Bounds.Height, SKColorType.RgbaF16, SKAlphaType.Premul));
        fine.Canvas.Clear(SKColors.Black);

        // Stretched by less than a pixel, so that it covers its outermost pixels whole.
        fine.Canvas.Scale(Bounds.Width / drawn.Reach.Width, Bounds.Height / drawn.Reach.Height);
        fine.Canvas.Translate(-drawn.Reach.Left, -drawn.Reach.Top);
        Log.Guard(drawn.Draw, fine.Canvas);

        using var dither = new SKPaint { IsDither = true, BlendMode = SKBlendMode.Src };
        fine.Draw(canvas, 0, 0, dither);
    }

    private void Take(SKImage image)
    {
        using var map = image.PeekPixels();
        (Image, Pixels) = (image, new Pixels(map.GetPixels(), map.RowBytes));
        isReady = true;
    }
}
