using Lexiglade.Shell;

namespace Q7RModule.Utility;

/// <summary>Small operations on scene objects.</summary>
public static class TransformExtension
{
    public static string GetFullName(this SceneObject thing) => thing.Path;

    public static void SetDefault(this SceneObject thing) =>
        (thing.LocalPosition, thing.Scale, thing.Rotation) = (Vector3.Zero, Vector2.One, 0);

    /// <param name="layerName">The name of a constant of <see cref="Stacking.Layer"/>.</param>
    public static void ChangeLayersRecursively(this SceneObject thing, string layerName) =>
        thing.ChangeLayersRecursively(Stacking.Layer.Named(layerName));

    /// <summary>Moves everything that is drawn on the object and below it to the layer.</summary>
    public static void ChangeLayersRecursively(this SceneObject thing, int layer)
    {
        // An object in a canvas is drawn in the canvas's layer until it has a canvas of its own.
        if (thing.Parent?.GetAbove<Canvas>() != null)
            thing.GetOrAdd<Canvas>();

        thing.GetAllBelow<Canvas>(includeInactive: true).ForEach(canvas => canvas.Layer = layer);
        thing.GetAllBelow<SortingGroup>(includeInactive: true).ForEach(group => group.Layer = layer);
        thing.GetAllBelow<Graphic>(includeInactive: true).ForEach(graphic => graphic.Layer = layer);
    }
}
