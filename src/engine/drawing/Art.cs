using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>A piece of art: how it is drawn around its own point, in layout units with y downwards, as Skia draws.</summary>
/// <param name="Name">
/// A text or a record. Equal names look equal and share one picture, so it holds all that the look depends on.
/// </param>
/// <param name="Reach">All that is drawn lies inside, shadows included.</param>
/// <param name="Draw">Runs once for each scale, perhaps on a worker thread: it reads nothing that changes.</param>
/// <param name="Opaque">Covers all of its reach, as a scene does. Several threads draw it at once, and it is dithered.</param>
public sealed record Art(object Name, SKRect Reach, Action<SKCanvas> Draw, bool Opaque = false)
{
    /// <summary>A quicker way to nearly the same look, for opaque art that is wanted before it is drawn.</summary>
    public Action<SKCanvas> DrawDraft { get; init; } = Draw;

    /// <summary>The share of the pixels across that will do. What has no sharp edge looks the same with half, in a quarter of the room.</summary>
    public float Sharpness { get; init; } = 1;

    /// <summary>The box of a size around the art's own point.</summary>
    public static SKRect Box(Vector2 size) => new(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2);

    /// <summary>Draws it ahead on a worker thread, for an object of this scale: the frame that first shows it stays short.</summary>
    public Task Prepare(float scale = 1) => Run.State<Pictures>().Prepare(this, scale);
}
