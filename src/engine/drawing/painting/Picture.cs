using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The pixels of art at one scale. The size is known at once. The pixels are drawn later, on any thread.</summary>
internal sealed class Picture : IDisposable
{
    /// <summary>Several threads draw a scene in this many parts, because one thread would take nearly half a second.</summary>
    private const int Bands = 4;

    private readonly Lock rendering = new();
    private Art? art;
    private PackedPixels? packed;
    private bool isVaried;
    private volatile bool isReady;

    public Picture(Art art, Vector2 scale)
    {
        (this.art, Name, Scale, IsOpaque) = (art, art.Name, scale, art.Opaque);

        // Leave one clear pixel on each side, because the blitter needs it to smooth the edges.
        Bounds = PixelBox.Around(art.Reach.ToRect(), Matrix3x2.CreateScale(scale), IsOpaque ? 0 : 1);
        Bounds = SKRectI.Create(Bounds.Left, Bounds.Top, Math.Max(Bounds.Width, 2), Math.Max(Bounds.Height, 2));
    }

    /// <summary>Makes a picture of an opaque image, and disposes of the image later.</summary>
    public Picture(SKImage image)
    {
        (Name, Scale, IsOpaque, Bounds) = ("", Vector2.One, true, new SKRectI(0, 0, image.Width, image.Height));
        Take(image);
    }

    public object Name { get; }

    /// <summary>How many pixels make one layout unit.</summary>
    public Vector2 Scale { get; }

    /// <summary>The box of its pixels, measured from the art's point (0, 0).</summary>
    public SKRectI Bounds { get; }

    public bool IsOpaque { get; }

    /// <summary>Whether this is the quick draft of a scene, shown until the final picture is ready. It may have another size.</summary>
    public bool IsDraft { get; init; }

    public int Area => Bounds.Width * Bounds.Height;

    /// <summary>Whether it was drawn already, so that it can be shown in the same frame.</summary>
    public bool IsReady => isReady;

    /// <summary>Whether its pixels are only kept compressed. <see cref="Render"/> unpacks them.</summary>
    public bool IsStowed { get; set; }

    /// <summary>False for scenes, which may return in any frame. Unpacking a whole window's pixels would hold that frame up.</summary>
    public bool MayBePacked => isReady && !IsStowed && !IsOpaque && !isVaried;

    /// <summary>The memory that it takes, in pixels.</summary>
    public int Room => IsStowed ? packed!.Size : Area;

    /// <summary>Whether it was disposed of. Code that still holds it must get another.</summary>
    public bool IsGone { get; private set; }

    /// <summary>The last frame that needed it.</summary>
    public int LastUse { get; set; }

    public SKImage? Image { get; private set; }
    public Pixels Pixels { get; private set; }

    /// <summary>
    /// Draws the pixels, or unpacks them. A second caller waits for the first. If the art throws, the error is logged, and the picture
    /// stays incomplete.
    /// </summary>
    public void Render()
    {
        lock (rendering)
        {
            if (Image != null || (art == null && packed == null))
                return;

            using var bitmap = new SKBitmap(Pixels.Format(Bounds.Width, Bounds.Height));
            var into = new Pixels(bitmap.GetPixels(), bitmap.RowBytes);
            if (art == null)
                packed!.Unpack(into.All(Area), Bounds.Width);
            else if (IsOpaque)
                DrawInBands(art, into);
            else
                DrawInsideRing(art, into);

            // The image shares the pixels of a bitmap that can no longer change.
            bitmap.SetImmutable();
            art = null;
            Take(SKImage.FromBitmap(bitmap));
        }
    }

    /// <summary>Returns the item that shows the picture, for art at this place.</summary>
    public Item ItemAt(in Matrix3x2 artToPixels, Color tint, bool whole)
    {
        var place = whole
            ? Matrix3x2.CreateScale(Math.Sign(artToPixels.M11), Math.Sign(artToPixels.M22))
                * Matrix3x2.CreateTranslation(PixelBox.Round(artToPixels.M31), PixelBox.Round(artToPixels.M32))
            : Matrix3x2.CreateScale(Vector2.One / Scale) * artToPixels;
        place = Matrix3x2.CreateTranslation(Bounds.Left, Bounds.Top) * place;

        var size = new Vector2(Bounds.Width, Bounds.Height);
        var box = PixelBox.Around(new Rect(Vector2.Zero, size), place);

        // Smoothing covers only the area between the middles of the outermost pixels. An opaque picture has no clear pixels around it, so
        // it is enlarged a little.
        if (IsOpaque && !whole)
            place = Matrix3x2.CreateScale((size + new Vector2(.1f)) / (size - Vector2.One), size / 2) * place;

        return new Item { Kind = ItemKind.Picture, Source = this, Place = place, Box = box, Tint = tint, Whole = whole };
    }

    /// <summary>Compresses the pixels, on a worker thread. The picture can still be shown until <see cref="Stow"/>.</summary>
    public void Pack()
    {
        lock (rendering)
        {
            if (Image != null && packed == null)
                isVaried = (packed = PackedPixels.Of(Pixels.All(Area), Bounds.Width)) == null;
        }
    }

    /// <summary>Keeps only the compressed pixels, and returns the image for disposal. Returns null if there are none.</summary>
    public SKImage? Stow()
    {
        if (packed == null || IsGone)
            return null;

        var image = Image;
        (Image, IsStowed) = (null, true);
        return image;
    }

    public void Dispose()
    {
        lock (rendering)
        {
            (art, packed, IsGone) = (null, null, true);
            Image?.Dispose();
            Image = null;
        }
    }

    private void DrawInsideRing(Art drawn, Pixels into)
    {
        using var surface = SKSurface.Create(Pixels.Format(Bounds.Width, Bounds.Height), into.Address, into.Pitch);
        var canvas = surface.Canvas;
        canvas.Clear();
        canvas.ClipRect(new SKRect(1, 1, Bounds.Width - 1, Bounds.Height - 1));
        canvas.Translate(-Bounds.Left, -Bounds.Top);
        canvas.Scale(Scale.X, Scale.Y);
        Log.Guard(drawn.Draw, canvas);
    }

    private void DrawInBands(Art drawn, Pixels into)
    {
        if (IsDraft)
        {
            DrawBand(drawn, into, top: 0, Bounds.Height);
            return;
        }

        // A multiple of eight rows keeps the pattern of the dither unbroken.
        int rows = (Bounds.Height / (Bands * 8) + 1) * 8;
        var sparing = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(2, Environment.ProcessorCount / 2) };
        Parallel.For(0, (Bounds.Height + rows - 1) / rows, sparing, band => DrawBand(drawn, into, band * rows, rows));
    }

    private void DrawBand(Art drawn, Pixels into, int top, int rows)
    {
        var format = Pixels.Format(Bounds.Width, Math.Min(rows, Bounds.Height - top));
        using var band = SKSurface.Create(format, into.Address + (nint)top * into.Pitch, into.Pitch);
        using var fine = IsDraft ? null : SKSurface.Create(format.WithColorType(SKColorType.RgbaF16));
        var canvas = (fine ?? band).Canvas;
        canvas.Clear(SKColors.Black);
        canvas.Translate(0, -top);

        // The art is stretched by less than a pixel, so that it fully covers the outermost pixels.
        canvas.Scale(Bounds.Width / drawn.Reach.Width, Bounds.Height / drawn.Reach.Height);
        canvas.Translate(-drawn.Reach.Left, -drawn.Reach.Top);
        Log.Guard(IsDraft ? drawn.DrawDraft : drawn.Draw, canvas);

        using var dither = new SKPaint { IsDither = true, BlendMode = SKBlendMode.Src };
        fine?.Draw(band.Canvas, 0, 0, dither);
    }

    private void Take(SKImage image)
    {
        using var map = image.PeekPixels();
        (Image, Pixels) = (image, new Pixels(map.GetPixels(), map.RowBytes));
        isReady = true;
    }
}
