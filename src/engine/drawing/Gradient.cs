using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Colours that run from the top of a rectangle to its bottom.</summary>
public sealed class Gradient
{
    private readonly (float At, Color Color)[] stops;

    public Gradient(Color top, Color bottom) : this((0, top), (1, bottom)) { }

    /// <param name="stops">In order, from 0 at the top to 1 at the bottom.</param>
    public Gradient(params (float At, Color Color)[] stops)
    {
        this.stops = stops;
        IsOpaque = stops.All(stop => stop.Color.A >= 1);
    }

    internal bool IsOpaque { get; }

    /// <summary>Over the square from (0, 0) to (1, 1).</summary>
    internal SKShader Shader => field ??= SKShader.CreateLinearGradient(
        new SKPoint(0, 0),
        new SKPoint(0, 1),
        [.. stops.Select(stop => (SKColor)stop.Color)],
        [.. stops.Select(stop => stop.At)],
        SKShaderTileMode.Clamp);

    public Color At(float share)
    {
        if (share <= stops[0].At)
            return stops[0].Color;

        for (int i = 1; i < stops.Length; i++)
        {
            var (from, to) = (stops[i - 1], stops[i]);
            if (share < to.At)
                return Color.Lerp(from.Color, to.Color, (share - from.At) / (to.At - from.At));
        }

        return stops[^1].Color;
    }
}
