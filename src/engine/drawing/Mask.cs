using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Cuts everything below its object to the object's rectangle, for the player's eyes and for the pointer.</summary>
/// <remarks>A mask can also have a shape, or round corners, or fading edges. Of these, the pointer respects only the corners.</remarks>
public class Mask : Component
{
    private Figure? rounded;
    private Gradient? fade;
    private (float Top, float Bottom) fadeShares;

    /// <summary>A graphic that is drawn into the rectangle. Only what it covers is shown. It need not lie on any object.</summary>
    public Graphic? Shape { get; set; }

    /// <summary>In layout units.</summary>
    public float CornerRadius
    {
        get;
        set
        {
            if (field != value)
                (field, rounded) = (value, null);
        }
    }

    /// <summary>The height in units over which the content fades away at the upper edge, as a list does under a title.</summary>
    public float FadeTop { get; set; }

    /// <inheritdoc cref="FadeTop"/>
    public float FadeBottom { get; set; }

    /// <summary>The width in units over which the content fades away at the left and right edges. Then no other edge fades.</summary>
    public float FadeSides { get; set; }

    /// <summary>Opens a group on the easel, which the caller closes.</summary>
    internal void Open(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        if (Shape == null && CornerRadius <= 0 && FadeTop <= 0 && FadeBottom <= 0 && FadeSides <= 0)
        {
            easel.OpenRect(Id, rect, toPixels);
            return;
        }

        var untouched = Rect.Between(rect.Min + new Vector2(FadeSides, FadeBottom), rect.Max - new Vector2(FadeSides, FadeTop));
        easel.Painter.OpenStencil(Id, PixelBox.Around(rect, toPixels));
        if (Shape != null)
        {
            Shape.Show(easel, toPixels, rect);
            untouched = default;
        }
        else if (CornerRadius > 0)
        {
            (rounded ??= Rounded(CornerRadius)).Show(easel, toPixels, rect);
            untouched = rect.Grown(-CornerRadius);
        }
        else if (FadeSides > 0)
        {
            PutColumns(easel, toPixels, rect);
        }
        else
        {
            easel.Put(null, Item.Wash(rect, toPixels, Color.White, FadeOver(rect.Height)));
        }

        bool known = PixelBox.IsUpright(toPixels) && untouched is { Width: > 0, Height: > 0 };
        easel.Painter.EndStencil(untouched: known ? PixelBox.Nearest(untouched, toPixels) : default);
    }

    private static Figure Rounded(float radius) => new()
    {
        Look = size => new Art($"mask {size} {radius}", Art.Box(size), canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.DrawRoundRect(Art.Box(size), radius, radius, paint);
        }),
    };

    /// <summary>A gradient only runs downwards, so the sides fade in columns.</summary>
    private void PutColumns(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        const float Step = 2;

        float side = Math.Min(FadeSides, rect.Width / 2);
        easel.Put(null, Item.Wash(new Rect(rect.Left + side, rect.Bottom, rect.Width - 2 * side, rect.Height), toPixels, Color.White));
        for (float at = 0; at < side; at += Step)
        {
            var shade = Color.White.WithAlpha((at + Step / 2) / side);
            easel.Put(null, Item.Wash(new Rect(rect.Left + at, rect.Bottom, Step, rect.Height), toPixels, shade));
            easel.Put(null, Item.Wash(new Rect(rect.Right - at - Step, rect.Bottom, Step, rect.Height), toPixels, shade));
        }
    }

    private Gradient FadeOver(float height)
    {
        var shares = (Top: Math.Min(FadeTop / height, .5f), Bottom: Math.Min(FadeBottom / height, .5f));
        if (fade != null && fadeShares == shares)
            return fade;

        var (full, gone) = (Color.White, Color.White.WithAlpha(0));
        var (top, bottom) = (FadeTop > 0 ? gone : full, FadeBottom > 0 ? gone : full);
        fadeShares = shares;
        return fade = new Gradient((0, top), (shares.Top, full), (1 - shares.Bottom, full), (1, bottom));
    }
}
