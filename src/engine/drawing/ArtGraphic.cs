using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A graphic that is drawn once for each size, and from then on only copied, moved, tinted and faded.</summary>
public abstract class ArtGraphic : Graphic
{
    /// <summary>Art of a larger area, in layout units, is too dear to be drawn anew in every frame while its size is tweened.</summary>
    private const float LargeArea = 200 * 200;

    /// <summary>Such art is stretched instead, by this share at most.</summary>
    private const float MostStretch = .12f;

    private readonly PictureHolder holder = new();
    private Art? art;
    private Vector2? artSize;
    private Vector2 shownSize;
    private int resizedIn = int.MinValue;

    /// <summary>What the picture is multiplied with.</summary>
    protected internal virtual Color Tint => Color * Shade;

    /// <summary>Draws its picture ahead on a worker thread, for the size that its object has now.</summary>
    public Task Prepare() => ArtFor(Owner.Size * ArtUnits)?.Prepare() ?? Task.CompletedTask;

    /// <summary>The look has changed: <see cref="MakeArt"/> is asked again before the next picture.</summary>
    protected void Invalidate() => artSize = null;

    /// <summary>The art for a rectangle of this size in layout units; its own point is the rectangle's centre. None draws nothing.</summary>
    protected abstract Art? MakeArt(Vector2 size);

    internal Art? ArtFor(Vector2 size)
    {
        if (artSize == size)
            return art;

        art = null;
        Log.Guard(static ask => ask.Self.art = ask.Self.MakeArt(ask.Size), (Self: this, Size: size));
        artSize = size;
        return art;
    }

    internal override void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        var tint = easel.IsCuttingStencil ? Color.White : Tint;
        if (tint.A <= 0)
            return;

        var size = rect.Size * ArtUnits;
        var stretch = easel.IsSnapshot ? null : StretchTo(size, easel.Frame);
        if ((stretch == null ? ArtFor(size) : art) is not { } shown)
            return;

        var scale = (stretch ?? Vector2.One) / ArtUnits;
        var artToLocal = new Matrix3x2(scale.X, 0, 0, -scale.Y, rect.Center.X, rect.Center.Y);
        holder.Show(easel, Mark, shown, artToLocal * toPixels, tint);
    }

    private Vector2? StretchTo(Vector2 size, int frame)
    {
        if (size == shownSize)
            return null;

        bool tweened = resizedIn == frame - 1;
        (shownSize, resizedIn) = (size, frame);
        if (!tweened || artSize is not { } drawn || drawn.X * drawn.Y < LargeArea)
            return null;

        var stretch = size / drawn;
        return Math.Abs(stretch.X - 1) <= MostStretch && Math.Abs(stretch.Y - 1) <= MostStretch ? stretch : null;
    }
}
