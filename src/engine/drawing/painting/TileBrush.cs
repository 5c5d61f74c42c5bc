/*
 * Paints one tile at a time into memory that Skia and the blitter both write to, so either can
 * continue on what the other left. PaintTile starts at the item that covers the tile, or on a
 * cleared background, and runs through the items with PaintRange. A group calls PaintRange again
 * for its content, and a masked group also has a second brush paint its stencil.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Paints tiles into memory with our own blitter, and leaves to Skia only what that cannot do.</summary>
/// <remarks>
/// A group needs no layer. It is painted directly over what lies below, and then mixed with a copy of that. The result is the same as that
/// of a faded layer.
/// </remarks>
internal sealed unsafe class TileBrush(Pixels pixels, int width, int height) : Brush
{
    /// <summary>
    /// A cut must fit into one tile, because the copy of the ground and the stencil have room for
    /// no more.
    /// </summary>
    private const int TileArea = Painter.TileSize * Painter.TileSize, TilePitch = Painter.TileSize * sizeof(uint);

    private readonly SKSurface surface = SKSurface.Create(Pixels.Format(width, height), pixels.Address, pixels.Pitch);
    /// <summary>
    /// Differs from Memory only in a stencil brush, where PaintStencil moves it for each cut.
    /// </summary>
    private Pixels target = pixels;
    private SKCanvas? canvas;

    /// <summary>Paints stencils, into one tile of memory that this brush owns.</summary>
    private TileBrush? stencilBrush;

    private SKCanvas Canvas => canvas ??= surface.Canvas;
    private Pixels Memory { get; } = pixels;

    public void PaintTile(Painter painter, SKRectI tile)
    {
        int cover = painter.CoverOf(tile);
        if (cover < 0)
            Clear(tile, painter.Background);

        try
        {
            PaintRange(Canvas, painter.Items, Math.Max(cover, 0), int.MaxValue, tile);
        }
        catch
        {
            // The canvas is used again for the next tile, so saves left open by the failure must
            // not remain.
            Canvas.RestoreToCount(1);
            throw;
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        surface.Dispose();
        stencilBrush?.Dispose();
        // Freed last, since the stencil brush's surface points into it. Memory still holds the
        // allocated address, while target may have moved.
        NativeMemory.Free((void*)(stencilBrush?.Memory.Address ?? 0));
    }

    /// <summary>
    /// The copy on the stack starts uninitialized, and only the rows and columns of the cut are
    /// filled and read.
    /// </summary>
    [SkipLocalsInit]
    protected override void PaintGroup(SKCanvas on, ReadOnlySpan<Item> items, int at, SKRectI cut)
    {
        ref readonly var group = ref items[at];
        uint* copy = stackalloc uint[TileArea];
        var ground = new Pixels((nint)copy, TilePitch).For(cut);
        for (int y = cut.Top; y < cut.Bottom; y++)
            NativeMemory.Copy(target.At(cut.Left, y), ground.At(cut.Left, y), (nuint)cut.Width * sizeof(uint));

        PaintRange(on, items, group.Content, group.End, cut);
        // Must follow the content: masked groups in there use the same stencil brush and would
        // overwrite this stencil.
        Pixels? stencil = group.Masking == Masking.Ignore ? null : PaintStencil(items, at, cut);
        bool outside = group.Masking == Masking.ShowOutside;
        for (int y = cut.Top; y < cut.Bottom; y++)
        {
            uint* shares = stencil is { } shape ? shape.At(cut.Left, y) : null;
            Blit.FadeRow(target.At(cut.Left, y), ground.At(cut.Left, y), cut.Width, group.Tint.Alpha, shares, outside);
        }
    }

    protected override void PaintItem(SKCanvas on, in Item item, SKRectI cut)
    {
        if (item.Source is Picture picture && item.Whole)
            Blit.Copy(target, cut, picture, item.Place, item.Tint);
        else if (item.Source is Picture stretched)
            Blit.Smooth(target, cut, stretched, item.Place, item.Tint);
        else if (item is { Kind: ItemKind.Wash, Whole: true })
            Wash(item, cut);
        else if (item.Source is Line line && Capsule.Of(line, item.Place) is { } capsule)
            capsule.Fill(target, cut, line.Color);
        else
            base.PaintItem(on, item, cut);
    }

    private Pixels PaintStencil(ReadOnlySpan<Item> items, int at, SKRectI cut)
    {
        var brush = stencilBrush ??=
            new TileBrush(new Pixels((nint)NativeMemory.Alloc(TileArea, sizeof(uint)), TilePitch), Painter.TileSize, Painter.TileSize);
        // Puts the cut's corner on the first pixel. With a cut at (300, 40), At(300, 40) is the
        // start of the memory, and the canvas needs the matching shift by (-300, -40).
        brush.target = brush.Memory.For(cut);
        brush.Clear(cut, SKColors.Empty);
        brush.Canvas.RestoreToCount(1);
        brush.Canvas.Save();
        brush.Canvas.Translate(-cut.Left, -cut.Top);
        brush.PaintRange(brush.Canvas, items, at + 1, items[at].Content, cut);
        return brush.target;
    }

    private void Wash(in Item item, SKRectI cut)
    {
        var tint = Color.FromBytes(item.Tint.Red, item.Tint.Green, item.Tint.Blue, item.Tint.Alpha);
        for (int y = cut.Top; y < cut.Bottom; y++)
        {
            // Takes the middle of the row back into the item's units: with M32 = 100 and M22 = 2,
            // row 110 gives (110.5 - 100) / 2 = 5.25.
            var color = item.Source is Gradient gradient ? gradient.At((y + .5f - item.Place.M32) / item.Place.M22) * tint : item.Tint;
            Blit.WashRow(target.At(cut.Left, y), cut.Width, color);
        }
    }

    /// <summary>
    /// Writes the colour without premultiplying it, so it must be opaque or empty.
    /// </summary>
    private void Clear(SKRectI box, SKColor color)
    {
        for (int y = box.Top; y < box.Bottom; y++)
            new Span<uint>(target.At(box.Left, y), box.Width).Fill((uint)color);
    }
}
