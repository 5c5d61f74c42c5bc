using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A rectangle of one colour or of a gradient, cheap at any size: curtains, veils, lines and, when clear, blockers.</summary>
public class Fill : Graphic
{
    /// <summary>Multiplied with <see cref="Graphic.Color"/>.</summary>
    public Gradient? Gradient { get; set; }

    internal override void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect) => easel.Put(
        Mark, CoversWindow ? Item.Wash(easel.Window, Color * Shade, Gradient) : Item.Wash(rect, toPixels, Color * Shade, Gradient));
}
