namespace Q7RModule.Core;

/// <summary>Finds the scene, popup or overlay that an object belongs to.</summary>
public static class SceneObjectExtension
{
    public static IHandlerBase? GetHandler(this SceneObject go) => go.Get<IHandlerBase>();

    /// <summary>The first canvas of the nearest member that has one, at this object or above it.</summary>
    public static Canvas? FindCameraForObject(this SceneObject go) =>
        (go.GetHandler() == null ? null : go.GetBelow<Canvas>()) ?? go.Parent?.FindCameraForObject();
}
