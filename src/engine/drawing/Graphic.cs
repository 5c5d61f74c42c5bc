using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>How the sprite masks around a graphic cut it.</summary>
public enum Masking { Ignore, ShowInside, ShowOutside }

/// <summary>A component that is drawn, in the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    /// <summary>The colour by which the graphic is multiplied. White changes nothing.</summary>
    public virtual Color Color { get; set; } = Color.White;

    public float Opacity
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>A second colour by which the graphic is multiplied. Controls set it, and leave <see cref="Color"/> alone.</summary>
    public Color Shade { get; set; } = Color.White;

    /// <summary>Whether the pointer hits the whole rectangle, even where it is transparent. If false, the pointer goes through.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Not clipped at the edge of the stage: for backgrounds, curtains, covers and blockers.</summary>
    public bool BeyondStage { get => field || CoversWindow; set; }

    /// <summary>Takes the pointer in the whole window, whatever its rectangle. A <see cref="Fill"/> is drawn over all of it too.</summary>
    public bool CoversWindow { get; set; }

    /// <summary>See <see cref="SpriteMask"/>.</summary>
    public Masking Masking { get; set; }

    /// <summary>The place in the drawing order, if the graphic lies in no canvas and no sorting group.</summary>
    public int Layer { get; set; }

    /// <inheritdoc cref="Layer"/>
    public int Order { get; set; }

    /// <summary>How many layout units of art make one unit of the object: 1 in a canvas, 100 in the world.</summary>
    public virtual float ArtUnits => 1;

    internal Mark Mark { get; } = new();

    /// <summary>Adds the look of this frame to the easel's list.</summary>
    internal virtual void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect) { }
}
