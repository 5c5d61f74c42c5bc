/*
 * Draws a faint full ring and, over it, an arc for the share that is left; a new Share asks for a
 * redraw.
 */
using Lexiglade.Look;
using SkiaSharp;

namespace Lexiglade.Ads;

/// <summary>A ring as large as its object that runs down with the clock.</summary>
internal sealed class CountdownRing : Live
{
    private const float Line = 11;

    private readonly SKPaint track = Paints.Stroke(Color.White.WithAlpha(.2f), Line), rest = Paints.Stroke(Tone.Marigold.Top, Line);

    /// <summary>What is left, from 1 to 0.</summary>
    public float Share
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Invalidate();
        }
    } = 1;

    /// <summary>
    /// Half the stroke, 5.5, lies outside the oval, so the bounds must be larger than the object.
    /// </summary>
    protected override Rect Prepare() => Rect.Between(-Owner.Size / 2, Owner.Size / 2).Grown(Line);

    protected override void Draw(SKCanvas canvas)
    {
        var box = Paints.Box(0, 0, Owner.Size.X, Owner.Size.Y);
        canvas.DrawOval(box, track);
        // Skia measures clockwise from the right, so the arc starts at the bottom; a share of .25
        // sweeps 90 degrees, up to the left side.
        canvas.DrawArc(box, 90, 360 * Share, useCenter: false, rest);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        track.Dispose();
        rest.Dispose();
    }
}
