using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Art that code draws around the point (0, 0), in layout units, with y downwards as in Skia.</summary>
/// <param name="Name">A text or a record. Art with equal names shares one picture, so include all that the look depends on.</param>
/// <param name="Reach">The box around everything that is drawn, shadows included.</param>
/// <param name="Draw">Called once for each scale, perhaps on a worker thread. So it must not read anything that changes.</param>
/// <param name="Opaque">
/// Whether the art covers all of its reach, as a background does. Several threads draw such art at once, and it is dithered.
/// </param>
public sealed record Art(object Name, SKRect Reach, Action<SKCanvas> Draw, bool Opaque = false)
{
    /// <summary>A quicker way to nearly the same look, for opaque art that is wanted before it is drawn.</summary>
    public Action<SKCanvas> DrawDraft { get; init; } = Draw;

    /// <summary>The share of the full resolution. Art without sharp edges looks the same at half, in a quarter of the memory.</summary>
    public float Sharpness { get; init; } = 1;

    /// <summary>The box of this size around the point (0, 0).</summary>
    public static SKRect Box(Vector2 size) => new(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2);

    /// <summary>Draws the picture ahead on a worker thread, for an object of this scale, so that its first frame stays short.</summary>
    public Task Prepare(float scale = 1) => Run.State<Pictures>().Prepare(this, scale);
}
