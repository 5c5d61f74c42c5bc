namespace Q7RModule.Utility;

/// <summary>Small operations on scene objects.</summary>
public static class TransformExtension
{
    public static string GetFullName(this SceneObject thing) => thing.Path;

    /// <summary>The box around the object's rectangle, in world units.</summary>
    public static Rect GetBounds(this SceneObject thing) => thing.WorldRect;

    public static void SetDefault(this SceneObject thing) =>
        (thing.LocalPosition, thing.Scale, thing.Rotation) = (Vector3.Zero, Vector2.One, 0);

    /// <summary>Objects have no layer of their own: this moves all that is drawn on and below one.</summary>
    public static void ChangeLayersRecursively(this SceneObject thing, int layer) =>
        thing.GetAllBelow<Graphic>(includeInactive: true).ForEach(graphic => graphic.Layer = layer);
}
