using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The way in which a graphic fills up.</summary>
public enum FillWay { Rightwards, Leftwards, Upwards, Downwards, Clockwise, Anticlockwise }

/// <summary>A graphic that is drawn once for each size, and from then on only copied, moved, tinted and faded.</summary>
public abstract class ArtGraphic : Graphic
{
    /// <summary>Art of a larger area, in square layout units, is too slow to draw again in each frame of a tween of its size.</summary>
    private const float LargeArea = 200 * 200;

    /// <summary>How far such art is stretched instead, as a share of its size.</summary>
    private const float MostStretch = .12f;

    private readonly PictureHolder holder = new();
    private Art? art;
    private Vector2? artSize;
    private Vector2 shownSize;
    private int resizedIn = int.MinValue;
    private Wedge? wedge;

    /// <summary>How much of it is shown, from 0 to 1. The picture stays the same and is only cut.</summary>
    public float FillAmount { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    public FillWay FillWay { get; set; }

    /// <summary>The colour by which the picture is multiplied.</summary>
    protected internal virtual Color Tint => Color * Shade;

    /// <summary>Draws its picture ahead on a worker thread, for the size that its object has now.</summary>
    /// <param name="scale">The scale at which the object will be shown, not counting any <see cref="SceneObject.Fitting"/>.</param>
    public Task Prepare(float scale = 1) =>
        ArtFor(Owner.Size * ArtUnits)?.Prepare(scale * Owner.FittedZoom) ?? Task.CompletedTask;

    /// <summary>Call this when the look has changed. <see cref="MakeArt"/> then runs again before the next picture.</summary>
    protected void Invalidate() => artSize = null;

    /// <summary>Returns the art for a rectangle of this size in layout units, drawn around its centre. Null draws nothing.</summary>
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
        if (tint.A <= 0 || !(FillAmount > 0))
            return;

        var size = rect.Size * ArtUnits;
        var stretch = easel.IsSnapshot ? null : StretchTo(size, easel.Frame);
        if ((stretch == null ? ArtFor(size) : art) is not { } shown)
            return;

        var scale = (stretch ?? Vector2.One) / ArtUnits;
        var artToLocal = new Matrix3x2(scale.X, 0, 0, -scale.Y, rect.Center.X, rect.Center.Y);
        if (FillAmount < 1)
            OpenFilledPart(easel, toPixels, shown.Reach.ToRect().Transformed(artToLocal));

        holder.Show(easel, Mark, shown, artToLocal * toPixels, tint);
        if (FillAmount < 1)
            easel.Painter.Close();
    }

    private void OpenFilledPart(Easel easel, in Matrix3x2 toPixels, in Rect all)
    {
        if (FillWay is FillWay.Clockwise or FillWay.Anticlockwise)
        {
            (wedge ??= new Wedge()).Set(all, FillWay == FillWay.Clockwise ? -FillAmount : FillAmount);
            easel.Painter.OpenStencil(Id, easel.Window);
            wedge.Show(easel, toPixels, all);
            easel.Painter.EndStencil();
            return;
        }

        var filled = all.Size * FillAmount;
        easel.OpenRect(Id, FillWay switch
        {
            FillWay.Rightwards => all with { Width = filled.X },
            FillWay.Leftwards => all with { X = all.Right - filled.X, Width = filled.X },
            FillWay.Upwards => all with { Height = filled.Y },
            _ => all with { Y = all.Top - filled.Y, Height = filled.Y },
        }, toPixels);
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
