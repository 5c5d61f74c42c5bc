using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Base class of graphics that look different in most frames. Skia draws them each time, instead of keeping a picture.</summary>
/// <remarks>Subclasses draw in the object's units, around its pivot, with y upwards. They apply the colour, but not the opacity.</remarks>
public abstract class Live : Graphic
{
    private int version;
    private int preparedVersion = -1;
    private Color preparedColor;
    private Rect reach;

    /// <summary>The part that has changed since the last drawing. Null if it may be anything.</summary>
    private Rect? changedPart;
    private int shownVersion;

    /// <summary>Whether the subclass applies the opacity itself, which is faster. Only right for a single shape of one colour.</summary>
    private protected virtual bool FadesItself => false;

    /// <summary>Call this when the look has changed. If only <paramref name="part"/> has changed, the rest is not painted again.</summary>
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

    /// <summary>Prepares paints and shapes after a change, on the main thread, and returns the box around the drawing.</summary>
    protected abstract Rect Prepare();

    /// <summary>Draws the graphic. Several threads call this at once, each with its own canvas, so it must not change anything.</summary>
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
