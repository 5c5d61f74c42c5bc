/*
 * Builds tweens that change how a component looks. The public methods pair their target with a
 * shared static property, which packs the value into a Vector4 and writes it back, and hand both
 * to a new ValueTween with the goal, the duration and the axes that may change.
 */
using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Tweens of colours, opacity and fill. Their target is the component, not its object.</summary>
public static class LookTweens
{
    /// <summary>
    /// The setter writes red, green, blue and alpha together, so a tween of fewer axes must pass in
    /// the present values of the others.
    /// </summary>
    private static readonly Property ColorOfGraphic = new Property<Graphic>(nameof(Graphic.Color),
        static graphic => Wide(graphic.Color), static (graphic, value) => graphic.Color = new Color(value.X, value.Y, value.Z, value.W));

    private static readonly Property OpacityOfGroup = new Property<CanvasGroup>(nameof(CanvasGroup.Opacity),
        static group => new Vector4(group.Opacity), static (group, value) => group.Opacity = value.X);

    private static readonly Property FillOfArt = new Property<ArtGraphic>(nameof(ArtGraphic.FillAmount),
        static art => new Vector4(art.FillAmount), static (art, value) => art.FillAmount = value.X);

    /// <summary>Changes all four parts of the colour.</summary>
    public static ValueTween TweenColor(this Graphic graphic, Color to, double seconds) =>
        new(graphic, ColorOfGraphic, Axes.All, Wide(to), seconds);

    /// <summary>Changes red, green and blue, but not the opacity.</summary>
    public static ValueTween TweenTint(this Graphic graphic, Color to, double seconds) =>
        new(graphic, ColorOfGraphic, Axes.XYZ, Wide(to), seconds);

    /// <summary>
    /// Shares its property with the tint but not its axes, so neither replaces the other.
    /// </summary>
    public static ValueTween TweenOpacity(this Graphic graphic, float to, double seconds) =>
        new(graphic, ColorOfGraphic, Axes.W, new Vector4(to), seconds);

    public static ValueTween TweenOpacity(this CanvasGroup group, float to, double seconds) =>
        new(group, OpacityOfGroup, Axes.All, new Vector4(to), seconds);

    public static ValueTween TweenFill(this ArtGraphic graphic, float to, double seconds) =>
        new(graphic, FillOfArt, Axes.All, new Vector4(to), seconds);

    private static Vector4 Wide(Color color) => new(color.R, color.G, color.B, color.A);
}
