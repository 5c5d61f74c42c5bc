using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>A graphic that looks new in most frames, and is therefore drawn by Skia each time instead of being kept as a picture.</summary>
/// <remarks>It draws in the units of its object, around the pivot, y upwards. Its opacity is seen to, its colour is not.</remarks>
public abstract class Live : Graphic
{
    private int version;
    private int preparedVersion = -1;
    private Color preparedColor;
    private Rect reach;

    /// <summary>What has changed since it was last shown; none when that is not known.</summary>
    private Rect? changedPart;
    private int shownVersion;

    /// <summary>It is one shape of one colour, which it fades by itself: that spares a group.</summary>
    private protected virtual bool FadesItself => false;

    /// <summary>Its look has changed; if only inside a part, naming that spares the rest from being painted.</summary>
    protected void Invalidate(Rect? part = null)
    {
        if (version == shownVersion)
            changedPart = part;
        else if (changedPart is { } earlier && part is { } later)
            changedPart = Rect.Between(Vector2.Min(earlier.Min, later.Min), Vector2.Max(earlier.Max, later.Max));
        else
            changedPart = null;

        version++;
    }

    /// <summary>Makes paints and shapes ready after a change, on the main thread, and answers the box around its drawing.</summary>
    protected abstract Rect Prepare();

    /// <summary>Several threads run this at once, each with a canvas of its own: it only reads.</summary>
    protected internal abstract void Draw(SKCanvas canvas);

    internal override void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        var color = FadesItself ? Color : Color.WithAlpha(1);
        if (preparedColor != color)
            Invalidate();

        if (preparedVersion != version)
        {
            (preparedVersion, preparedColor, reach) = (version, color, default);
            Log.Guard(static self => self.reach = self.Prepare(), this);
        }

        if (reach.Width <= 0 || reach.Height <= 0 || Opacity <= 0)
            return;

        var box = PixelBox.Around(reach, toPixels, 1);
        var item = new Item { Kind = ItemKind.Live, Source = this, Version = version, Place = toPixels, Box = box };
        easel.Painter.Open(Id, FadesItself ? 1 : Opacity);
        easel.Put(Mark, item, changedPart is { } part ? PixelBox.Around(part, toPixels, 1) : null);
        easel.Painter.Close();
        if (!easel.IsSnapshot)
            shownVersion = version;
    }
}
