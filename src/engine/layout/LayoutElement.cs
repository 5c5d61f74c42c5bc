namespace Lexiglade.Engine;

/// <summary>Changes how a layout group treats this object.</summary>
public sealed class LayoutElement : Component
{
    /// <summary>Whether the group ignores the object, as it should a background or a badge.</summary>
    public bool Ignore { get; set; }

    /// <summary>Replaces the length that the object's components prefer.</summary>
    public float? Width { get; set; }

    /// <inheritdoc cref="Width"/>
    public float? Height { get; set; }

    /// <summary>Its share of the room that is left over along a row or column. With 1 on an empty object it is a spacer.</summary>
    public float Grow { get; set; }

    internal static LayoutElement? Of(SceneObject target) => target.Get<LayoutElement>() is { Enabled: true } element ? element : null;

    /// <summary>
    /// Returns the preferred length of an object along an axis: that of its element, else of its group, else of its content. Null if it has
    /// none of these.
    /// </summary>
    internal static float? Preferred(SceneObject target, int axis)
    {
        if ((axis == 0 ? Of(target)?.Width : Of(target)?.Height) is { } given)
            return given;

        IMeasurable? source = LayoutGroup.Of(target);
        foreach (var component in target.ComponentList)
            source ??= component is { Enabled: true } and not LayoutGroup ? component as IMeasurable : null;

        return axis == 0 ? source?.PreferredWidth : source?.PreferredHeight;
    }
}
