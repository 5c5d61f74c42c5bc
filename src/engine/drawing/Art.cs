using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>A piece of art: how it is drawn around its own point, in layout units with y downwards, as Skia draws.</summary>
/// <param name="Name">Equal names look equal and share one picture, so it holds all that the look depends on.</param>
/// <param name="Reach">All that is drawn lies inside, shadows included.</param>
/// <param name="Draw">Runs once for each scale, perhaps on a worker thread: it reads nothing that changes.</param>
/// <param name="Opaque">Covers all of its reach.</param>
public sealed record Art(string Name, SKRect Reach, Action<SKCanvas> Draw, bool Opaque = false);
