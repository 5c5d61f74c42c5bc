using Lexiglade.UiToolkit;

namespace Q7RModule.Utility;

/// <summary>Finds the place on a canvas that matches a place in the world, in the units that the canvas was laid out in.</summary>
public static class UixConvertUtils
{
    public static Vector3 ConvertToUixPosition(Vector3 worldPosition, Canvas? canvas)
    {
        if (canvas.Exists())
            return AdjustUixPositionToRealCanvasSize(canvas.Owner, canvas.Owner.ToLocal(worldPosition.XY()).WithZ());

        Log.Error("ConvertToUixPosition: canvas is null");
        return worldPosition;
    }

    public static Vector3 AdjustUixPositionToRealCanvasSize(SceneObject rect, Vector3 position) =>
        position / GetCanvasRealSizeRatio(rect).Y;

    /// <summary>How much larger the outermost canvas is than in its layout, or 1 if there is no canvas.</summary>
    public static Vector2 GetCanvasRealSizeRatio(SceneObject rect) => GetHighestComponentInHierarchy<Canvas>(rect) is { } canvas
        ? canvas.Owner.Size / (GetHighestComponentInHierarchy<CanvasScaler>(rect)?.ReferenceResolution ?? CanvasScaler.Stage)
        : Vector2.One;

    /// <summary>Finds the first T on an active object in the whole tree that contains this object.</summary>
    public static T? GetHighestComponentInHierarchy<T>(SceneObject transform) where T : class =>
        transform.Parent is { } parent ? GetHighestComponentInHierarchy<T>(parent) : transform.GetBelow<T>();
}
