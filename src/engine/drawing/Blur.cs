using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Covers the window with a blurred picture of all that lies below it, as under a popup.</summary>
/// <remarks>
/// The picture is taken once, and while it is opaque, nothing below it is drawn. It is taken again when the window gets another size, or
/// when graphics below appear or disappear. It does not show what moves below.
/// </remarks>
public sealed class Blur : Graphic
{
    /// <summary>The picture is shrunk until the blur is this many pixels wide: few pixels to blur, and still no blocks.</summary>
    private const float SmallSigma = 2.25f;

    /// <summary>
    /// For how many frames a change must last before the picture is taken again. So a window that is being resized does not take one for
    /// every size.
    /// </summary>
    private const int SettlesIn = 4;

    private const float Faint = .5f;

    private Picture? picture;

    /// <summary>Blurred, but not yet enlarged to the window.</summary>
    private Picture? small;

    private int pictured, below, framesUnchanged;

    public Blur() => BeyondStage = true;

    /// <summary>In layout units.</summary>
    public float Sigma { get; init; } = 9;

    internal bool IsDue { get; private set; }

    /// <summary>Takes the picture anew in the next frame.</summary>
    public void Retake() => Drop();

    /// <summary>Decides before each drawing whether to take the picture again. The hash covers the window and what lies below.</summary>
    internal void Notice(int state, bool atOnce)
    {
        (framesUnchanged, below) = (state == below ? framesUnchanged + 1 : 0, state);
        IsDue = (picture ?? small) == null || (pictured != state && (atOnce || framesUnchanged >= SettlesIn));
        if (pictured != state)
            Run.WakeIn(0);
    }

    internal override void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        if (Opacity <= 0)
            return;

        if (IsDue)
        {
            easel.Pictures.RenderDue();
            Drop();
            (small, pictured, IsDue) = (Take(easel.Painter, Sigma * easel.PixelsPerUnit), below, false);

            // The frame that opens a popup has the most to do. The blur only begins to fade in, so nobody misses it in this frame.
            if (Opacity < Faint && !easel.IsSnapshot)
            {
                Run.WakeIn(0);
                return;
            }
        }

        if (small != null)
        {
            using var blurred = small;
            (picture, small) = (Enlarged(blurred, easel.Window), null);
        }

        if (picture != null)
            easel.Put(Mark, Over(easel.Window, picture, Color));
    }

    protected override void OnDisabled() => Drop();

    private static Picture Take(Painter painter, float sigma)
    {
        var window = new SKRectI(0, 0, painter.Width, painter.Height);
        float shrink = Math.Max(1, sigma / SmallSigma);
        var format = Pixels.Format(Math.Max(2, (int)(window.Width / shrink)), Math.Max(2, (int)(window.Height / shrink)));
        using var sharp = Snapshot.Paint(painter);
        using var surface = SKSurface.Create(format);
        surface.Canvas.DrawImage(sharp, format.Rect, new SKSamplingOptions(SKFilterMode.Linear));

        using var shrunk = surface.Snapshot();
        using var filter = SKImageFilter.CreateBlur(sigma / shrink, sigma / shrink, SKShaderTileMode.Clamp, null, format.Rect);
        using var paint = new SKPaint { ImageFilter = filter };
        surface.Canvas.DrawImage(shrunk, 0, 0, SKSamplingOptions.Default, paint);
        return new Picture(surface.Snapshot());
    }

    /// <summary>Enlarges the blurred picture to the window once, so that later frames only copy it.</summary>
    private static Picture Enlarged(Picture blurred, SKRectI window)
    {
        var enlarger = new Painter();
        enlarger.Begin(window.Width, window.Height, SKColors.Black);
        enlarger.Put(null, Over(window, blurred, Color.White));
        return new Picture(Snapshot.Paint(enlarger));
    }

    private static Item Over(SKRectI window, Picture picture, Color tint)
    {
        var stretch = Matrix3x2.CreateScale(window.Width / (float)picture.Bounds.Width, window.Height / (float)picture.Bounds.Height);
        return picture.ItemAt(stretch, tint, whole: stretch.IsIdentity);
    }

    private void Drop()
    {
        picture?.Dispose();
        small?.Dispose();
        picture = small = null;
    }
}
