namespace Lexiglade.Engine;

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
    public bool BeyondStage { get; set; }

    /// <summary>Its place in the order of drawing, when it lies in no canvas and no sorting group.</summary>
    public int Layer { get; set; }

    /// <inheritdoc cref="Layer"/>
    public int Order { get; set; }

    /// <summary>Layout units of art in one unit of its object: 1 for what is made for a canvas, 100 for the world.</summary>
    public virtual float ArtUnits => 1;
}
