using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>What a graphic makes of the sprite masks around it.</summary>
public enum Masking { Ignore, ShowInside, ShowOutside }

/// <summary>A component that is drawn, in the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    /// <summary>Multiplied with what is drawn; white leaves it as it is.</summary>
    public virtual Color Color { get; set; } = Color.White;

    public float Opacity
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Multiplied with the colour once more: a control tints its graphics by it, and leaves their own colours alone.</summary>
    public Color Shade { get; set; } = Color.White;

    /// <summary>Whether it stops the pointer inside its rectangle, even when transparent. Otherwise it is see-through.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Not clipped at the edge of the stage: for backgrounds, curtains, covers and blockers.</summary>
    public bool BeyondStage { get => field || CoversWindow; set; }

    /// <summary>Takes the pointer in the whole window, whatever its rectangle. A <see cref="Fill"/> is drawn over all of it too.</summary>
    public bool CoversWindow { get; set; }

    /// <summary>See <see cref="SpriteMask"/>.</summary>
    public Masking Masking { get; set; }

    /// <summary>Its place in the order of drawing, when it lies in no canvas and no sorting group.</summary>
    public int Layer { get; set; }

    /// <inheritdoc cref="Layer"/>
    public int Order { get; set; }

    /// <summary>Layout units of art in one unit of its object: 1 for what is made for a canvas, 100 for the world.</summary>
    public virtual float ArtUnits => 1;

    internal Mark Mark { get; } = new();

    /// <summary>Puts what it looks like in this frame on the easel.</summary>
    internal virtual void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect) { }
}
