using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A graphic that is drawn once for each size, and from then on only copied, moved, tinted and faded.</summary>
public abstract class ArtGraphic : Graphic
{
    private Art? art;
    private Vector2? artSize;

    /// <summary>What the picture is multiplied with.</summary>
    protected internal virtual Color Tint => Color * Shade;

    /// <summary>The look has changed: <see cref="MakeArt"/> is asked again before the next picture.</summary>
    protected void Invalidate() => artSize = null;

    /// <summary>The art for a rectangle of this size in layout units; its own point is the rectangle's centre. None draws nothing.</summary>
    protected abstract Art? MakeArt(Vector2 size);

    internal Art? ArtFor(Vector2 size)
    {
        if (artSize != size)
            (artSize, art) = (size, MakeArt(size));

        return art;
    }
}
