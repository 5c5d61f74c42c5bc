/*
 * Walks the painter's flat list in order and draws each item onto a Skia canvas, cut to the
 * window. PaintRange does the walking and comes back through PaintGroup for nested items, while
 * PaintItem draws a single picture, live drawing or wash. In the list, a group is followed by its
 * mask items up to Content and then by its contents up to End. The methods share one paint, which
 * PaintOf resets, so each result must be used before the next is asked for.
 */
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Paints the painter's list with Skia alone, which suits a graphics card. Only one thread may use a brush.</summary>
internal class Brush : IDisposable
{
    private const int TintsKept = 256;

    private readonly SKPaint paint = new();
    private readonly Dictionary<SKColor, SKColorFilter> tints = [];

    /// <summary>Paints the whole window.</summary>
    public void Paint(Painter painter, SKCanvas canvas)
    {
        // An error in an earlier run may have left layers and clips open, and a clip would also
        // limit Clear.
        canvas.RestoreToCount(1);
        canvas.Clear(painter.Background);
        var window = new SKRectI(0, 0, painter.Width, painter.Height);
        try
        {
            PaintRange(canvas, painter.Items, Math.Max(0, painter.CoverOf(window)), int.MaxValue, window);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    public virtual void Dispose()
    {
        paint.Dispose();
        ForgetTints();
    }

    protected void PaintRange(SKCanvas canvas, ReadOnlySpan<Item> items, int from, int to, SKRectI clip)
    {
        // A group's items are painted along with it, so the walk jumps to its End.
        for (int at = from; at < Math.Min(to, items.Length); at = items[at].Kind == ItemKind.Group ? items[at].End : at + 1)
        {
            ref readonly var item = ref items[at];
            var cut = PixelBox.Cut(item.Box, clip);
            if (!cut.HasArea())
                continue;

            // Where the cut lies inside Untouched, the contents go straight to the canvas, without
            // layer, tint or mask.
            if (item.Kind != ItemKind.Group)
                PaintItem(canvas, item, cut);
            else if (item.Untouched.Contains(cut))
                PaintRange(canvas, items, item.Content, item.End, cut);
            else
                PaintGroup(canvas, items, at, cut);
        }
    }

    protected virtual void PaintGroup(SKCanvas canvas, ReadOnlySpan<Item> items, int at, SKRectI cut)
    {
        ref readonly var group = ref items[at];
        int saved = canvas.Save();
        canvas.ClipRect(cut);
        canvas.SaveLayer(cut, PaintOf(group.Tint));
        PaintRange(canvas, items, group.Content, group.End, cut);
        if (group.Masking != Masking.Ignore)
        {
            // When this layer closes, the alpha of the mask items keeps the contents below it
            // (DstIn) or removes them (DstOut).
            canvas.SaveLayer(cut, PaintOf(SKColors.White, group.Masking == Masking.ShowInside ? SKBlendMode.DstIn : SKBlendMode.DstOut));
            PaintRange(canvas, items, at + 1, group.Content, cut);
        }

        // Closes the mask's layer first, then the tinted one, and drops the clip last.
        canvas.RestoreToCount(saved);
    }

    protected virtual void PaintItem(SKCanvas canvas, in Item item, SKRectI cut)
    {
        int saved = canvas.Save();
        // The cut is in window pixels, so it must be set before the item's place changes the
        // matrix.
        canvas.ClipRect(cut);
        canvas.Concat(item.Place.ToSkia());
        switch (item.Source)
        {
            case Live live:
                live.Draw(canvas);
                break;
            case Picture picture:
                var sampling = new SKSamplingOptions(item.Whole ? SKFilterMode.Nearest : SKFilterMode.Linear);
                canvas.DrawImage(picture.Image, 0, 0, sampling, Tinting(item.Tint));
                break;
            default:
                Wash(canvas, item);
                break;
        }

        canvas.RestoreToCount(saved);
    }

    private void Wash(SKCanvas canvas, in Item item)
    {
        var gradient = item.Source as Gradient;
        var wash = gradient == null ? PaintOf(item.Tint) : Tinting(item.Tint);
        (wash.Shader, wash.IsAntialias) = (gradient?.Shader, true);
        // DrawPaint fills the whole clip; otherwise the place stretches a unit square into the
        // shape.
        if (item.Whole)
            canvas.DrawPaint(wash);
        else
            canvas.DrawRect(0, 0, 1, 1, wash);
    }

    private SKPaint PaintOf(SKColor color, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        (paint.Color, paint.BlendMode, paint.ColorFilter, paint.Shader, paint.IsAntialias) = (color, blend, null, null, false);
        return paint;
    }

    private SKPaint Tinting(SKColor tint)
    {
        PaintOf(SKColors.White.WithAlpha(tint.Alpha));
        // The paint carries the alpha and the filter only the hue, so one filter serves a colour
        // throughout a fade.
        var hue = tint.WithAlpha(255);
        if (hue == SKColors.White)
            return paint;

        if (tints.Count == TintsKept)
            ForgetTints();

        if (!tints.TryGetValue(hue, out var filter))
            tints[hue] = filter = SKColorFilter.CreateBlendMode(hue, SKBlendMode.Modulate);

        paint.ColorFilter = filter;
        return paint;
    }

    private void ForgetTints()
    {
        foreach (var filter in tints.Values)
            filter.Dispose();

        tints.Clear();
    }
}
