using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The tweens of what is seen. Their target is the component, not its object.</summary>
public static class LookTweens
{
    /// <summary>All four parts of the colour.</summary>
    public static ValueTween TweenColor(this Graphic graphic, Color to, double seconds) =>
        new(graphic, ColorOf(graphic), Axes.All, Wide(to), seconds);

    /// <summary>Red, green and blue; the opacity is left alone.</summary>
    public static ValueTween TweenTint(this Graphic graphic, Color to, double seconds) =>
        new(graphic, ColorOf(graphic), Axes.XYZ, Wide(to), seconds);

    public static ValueTween TweenOpacity(this Graphic graphic, float to, double seconds) =>
        new(graphic, ColorOf(graphic), Axes.W, new Vector4(to), seconds);

    public static ValueTween TweenOpacity(this CanvasGroup group, float to, double seconds) =>
        Tweens.Float(group, () => group.Opacity, value => group.Opacity = value, to, seconds, nameof(group.Opacity));

    public static ValueTween TweenFill(this ArtGraphic graphic, float to, double seconds) =>
        Tweens.Float(graphic, () => graphic.FillAmount, value => graphic.FillAmount = value, to, seconds, nameof(graphic.FillAmount));

    private static Vector4 Wide(Color color) => new(color.R, color.G, color.B, color.A);

    private static Property ColorOf(Graphic graphic) =>
        new(nameof(graphic.Color), () => Wide(graphic.Color), value => graphic.Color = new Color(value.X, value.Y, value.Z, value.W));
}
