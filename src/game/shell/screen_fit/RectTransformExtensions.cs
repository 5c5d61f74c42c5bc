namespace Lexiglade.Shell;

/// <summary>The size of an object's rectangle. The rectangle grows around its pivot and keeps its anchors.</summary>
public static class RectTransformExtensions
{
    public static Vector2 GetSize(this SceneObject thing) => thing.Size;
    public static void SetSize(this SceneObject thing, Vector2 newSize) => thing.Size = newSize;
    public static float GetHeight(this SceneObject thing) => thing.Size.Y;
    public static void SetWidth(this SceneObject thing, float width) => thing.Size = thing.Size with { X = width };
    public static void SetHeight(this SceneObject thing, float height) => thing.Size = thing.Size with { Y = height };
}
