namespace Lexiglade.Shell;

/// <summary>Short forms for work with a screen's objects, pictures and pending results.</summary>
public static class Extensions
{
    public static Canvas? GetParentCanvas(this SceneObject item) => item.GetAbove<Canvas>();

    public static T? GetComponentInParentRecursive<T>(this SceneObject item) where T : class => item.GetAbove<T>();

    /// <summary>Returns the object itself, because every object has a rectangle.</summary>
    public static SceneObject GetRectTransform(this SceneObject item) => item;

    /// <summary>Zero without an object or a canvas.</summary>
    public static Vector2 GetLocalPositionInCanvas(this SceneObject? item) =>
        item?.GetParentCanvas() is { } canvas ? canvas.Owner.ToLocal(item.ToWorld(item.Pivot)) : Vector2.Zero;

    public static int ToMilliseconds(this float seconds) => (int)(seconds * 1000);

    public static void HideAllChildren(this SceneObject parent)
    {
        foreach (var child in parent.Children.ToArray())
            child.Active = false;
    }

    /// <summary>Activates a child and returns it, or returns null if there is no such child. The name may be a path.</summary>
    public static SceneObject? ActivateChild(this SceneObject parent, string? name)
    {
        var child = string.IsNullOrEmpty(name) ? null : parent.Find(name);
        child?.Active = true;
        return child;
    }

    public static void SetLeft(this SceneObject item, float left) => item.OffsetMin = item.OffsetMin with { X = left };
    public static void SetRight(this SceneObject item, float right) => item.OffsetMax = item.OffsetMax with { X = -right };
    public static void SetTop(this SceneObject item, float top) => item.OffsetMax = item.OffsetMax with { Y = -top };
    public static void SetBottom(this SceneObject item, float bottom) => item.OffsetMin = item.OffsetMin with { Y = bottom };

    public static void SetNativeSize(this Image image, float scale)
    {
        if (image.Sprite == null || Sprites.Find(image.Sprite) is not { } sprite)
            return;

        image.Owner.AnchorMax = image.Owner.AnchorMin;
        image.Owner.SizeDelta = sprite.Size * scale;
    }

    public static bool IsSuccess<T>(this TaskCompletionSource<T> source) => source.Task.IsCompletedSuccessfully;

    public static T? GetResultOrDefault<T>(this TaskCompletionSource<T> source) => source.IsSuccess() ? source.Task.Outcome() : default;
}
