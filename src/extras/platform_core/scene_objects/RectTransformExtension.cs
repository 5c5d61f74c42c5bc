namespace Q7RModule.Utility;

/// <summary>Where an object's rectangle lies in the world.</summary>
public static class RectTransformExtension
{
    /// <summary>The box around the object's rectangle, in world units.</summary>
    public static Rect GetBounds(this SceneObject thing) => thing.WorldRect;
}
