namespace Lexiglade.Shell;

/// <summary>One side of an object's rectangle at a time. It grows around its pivot and keeps its anchors.</summary>
public static class RectTransformExtensions
{
    public static float GetHeight(this SceneObject thing) => thing.Size.Y;
    public static void SetWidth(this SceneObject thing, float width) => thing.Size = thing.Size with { X = width };
    public static void SetHeight(this SceneObject thing, float height) => thing.Size = thing.Size with { Y = height };
}
