namespace Tessel;

/// <summary>Where an object's rectangle lies in the world.</summary>
public static class TZLRectTransformEx
{
    /// <summary>From its lower left corner to its upper right one, however it is turned or mirrored.</summary>
    public static Rect GetBounds(this SceneObject rect) => Rect.Between(rect.ToWorld(rect.Rect.Min), rect.ToWorld(rect.Rect.Max));
}
