using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Converts rectangles in units to boxes of whole pixels.</summary>
internal static class PixelBox
{
    /// <summary>The largest position in pixels. It lies far outside any window, and calculations with it do not overflow.</summary>
    private const float Far = 1 << 24;

    /// <summary>Smaller differences come from rounding errors.</summary>
    private const float Noise = .002f;

    public static bool IsUpright(in Matrix3x2 place) => Math.Abs(place.M12) + Math.Abs(place.M21) <= 1e-6f * Math.Abs(place.M11);

    public static bool HasArea(this in SKRectI box) => box.Right > box.Left && box.Bottom > box.Top;

    /// <summary>Rounds halves always upwards, so that neighbouring boxes meet.</summary>
    public static int Round(float at) => (int)MathF.Floor(Math.Clamp(at, -Far, Far) + .5f + Noise);

    /// <summary>Returns the box around all pixels that the rectangle touches, with a margin.</summary>
    public static SKRectI Around(in Rect rect, in Matrix3x2 toPixels, int margin = 0)
    {
        var box = rect.Transformed(toPixels);
        return new SKRectI(Down(box.Min.X) - margin, Down(box.Min.Y) - margin, margin - Down(-box.Max.X), margin - Down(-box.Max.Y));

        static int Down(float at) => (int)MathF.Floor(Math.Clamp(at, -Far, Far) + Noise);
    }

    public static SKRectI Nearest(in Rect rect, in Matrix3x2 toPixels)
    {
        var box = rect.Transformed(toPixels);
        return new SKRectI(Round(box.Min.X), Round(box.Min.Y), Round(box.Max.X), Round(box.Max.Y));
    }

    /// <summary>Returns the part that two boxes share. It may have no area.</summary>
    public static SKRectI Cut(in SKRectI a, in SKRectI b) =>
        new(Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));

    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public static Rect ToRect(this in SKRect rect) => new(rect.Left, rect.Top, rect.Width, rect.Height);
}
