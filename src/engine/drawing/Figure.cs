using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Art that is drawn in code, for whatever size its object has: paper, buttons, ribbons.</summary>
public class Figure : ArtGraphic
{
    /// <summary>Makes the art for a size in layout units.</summary>
    public Func<Vector2, Art?>? Look
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    }

    protected override Art? MakeArt(Vector2 size) => Look?.Invoke(size);
}
