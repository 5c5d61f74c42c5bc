namespace Lexiglade.SpriteKit;

/// <summary>Moves a thumb down from the point of its object as a list scrolls.</summary>
public class SpryUIScrollbar : Component
{
    public float scrollBarLength { get; protected set; }
    public float thumbLength { get; protected set; }

    /// <summary>0 at the start and 1 at the end; beyond them while the content is pulled past an end.</summary>
    public float RawValue
    {
        get;
        set
        {
            field = value;
            PlaceThumb();
        }
    }

    protected SceneObject? thumb { get; set; }

    protected virtual void PlaceThumb() => thumb?.At(0, -Math.Clamp(RawValue, 0, 1) * Math.Max(0, scrollBarLength - thumbLength));
}
