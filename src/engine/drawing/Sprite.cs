using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>One file of art, as shapes that are sharp at any size. Any thread may draw it.</summary>
public sealed class Sprite(string name, SKPicture shapes)
{
    public string Name => name;

    /// <summary>The size in which it was designed, in layout units.</summary>
    public Vector2 Size { get; } = new(shapes.CullRect.Width, shapes.CullRect.Height);

    /// <summary>The largest size with the sprite's proportions that fits into this one.</summary>
    public Vector2 SizeWithin(Vector2 room) => Size * Math.Min(room.X / Size.X, room.Y / Size.Y);

    /// <summary>Returns the sprite as art of this size, or else of its own size.</summary>
    public Art ToArt(Vector2? size = null)
    {
        var box = Art.Box(size ?? Size);
        return new Art($"sprite {name} {box.Width} {box.Height}", box, canvas => Draw(canvas, box));
    }

    /// <summary>Draws the sprite stretched over a box. A paint can fade or filter it as a whole.</summary>
    public void Draw(SKCanvas canvas, SKRect box, SKPaint? paint = null)
    {
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / Size.X, box.Height / Size.Y);
        canvas.Translate(-shapes.CullRect.Left, -shapes.CullRect.Top);
        canvas.DrawPicture(shapes, paint);
        canvas.Restore();
    }

    /// <summary>Draws the sprite around a point, with this width and its own proportions.</summary>
    public void Draw(SKCanvas canvas, float x, float y, float width, SKPaint? paint = null)
    {
        float height = width * Size.Y / Size.X;
        Draw(canvas, SKRect.Create(x - width / 2, y - height / 2, width, height), paint);
    }

    /// <summary>Draws the sprite in nine slices. The corners keep their size, and shrink only if the box has no room for them.</summary>
    public void DrawSliced(SKCanvas canvas, SKRect box, Slices slices)
    {
        float shrink = Math.Min(1, Math.Min(box.Width / (slices.Left + slices.Right), box.Height / (slices.Top + slices.Bottom)));
        float[] fromX = [0, slices.Left, Size.X - slices.Right, Size.X], fromY = [0, slices.Top, Size.Y - slices.Bottom, Size.Y];
        float[] toX = [box.Left, box.Left + slices.Left * shrink, box.Right - slices.Right * shrink, box.Right];
        float[] toY = [box.Top, box.Top + slices.Top * shrink, box.Bottom - slices.Bottom * shrink, box.Bottom];
        for (int slice = 0; slice < 9; slice++)
        {
            var (y, x) = Math.DivRem(slice, 3);
            var from = new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]);
            DrawPart(canvas, from, new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]));
        }
    }

    private void DrawPart(SKCanvas canvas, SKRect from, SKRect to)
    {
        if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0)
            return;

        float wider = to.Width / from.Width, higher = to.Height / from.Height;
        canvas.Save();

        // A hard edge: two smooth ones side by side would leave a pale seam.
        canvas.ClipRect(to, antialias: false);
        Draw(canvas, SKRect.Create(to.Left - from.Left * wider, to.Top - from.Top * higher, Size.X * wider, Size.Y * higher));
        canvas.Restore();
    }
}

/// <summary>How far from each edge of a sprite its stretching middle begins, in the sprite's own units.</summary>
public readonly record struct Slices(float Left, float Top, float Right, float Bottom)
{
    public Slices(float all) : this(all, all, all, all) { }
}
