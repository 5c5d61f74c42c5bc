using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The stencil of an image that fills like a clock's face, from twelve o'clock on.</summary>
internal sealed class Wedge : Live
{
    private readonly SKPaint paint = new() { Color = SKColors.White, IsAntialias = true };
    private Rect circle;
    private float degrees;

    /// <param name="turns">The share of a full turn: anticlockwise if positive, clockwise if negative.</param>
    public void Set(in Rect over, float turns)
    {
        var around = Rect.Around(over.Center, new Vector2(over.Size.Length()));
        if (around == circle && turns * 360 == degrees)
            return;

        (circle, degrees) = (around, turns * 360);
        Invalidate();
    }

    protected override Rect Prepare() => circle;

    protected internal override void Draw(SKCanvas canvas) =>
        canvas.DrawArc(SKRect.Create(circle.X, circle.Y, circle.Width, circle.Height), 90, degrees, useCenter: true, paint);
}
