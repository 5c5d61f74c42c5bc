namespace Lexiglade.Engine;

/// <summary>An object's own word on how the group that it lies in treats it.</summary>
public sealed class LayoutElement : Component
{
    /// <summary>The group neither places it nor keeps room for it: a background, a badge.</summary>
    public bool Ignore { get; set; }

    /// <summary>In place of what its components prefer.</summary>
    public float? Width { get; set; }

    /// <inheritdoc cref="Width"/>
    public float? Height { get; set; }

    /// <summary>Its share of the room that is left over along a row or column. With 1 on an empty object it is a spacer.</summary>
    public float Grow { get; set; }

    internal static LayoutElement? Of(SceneObject target) => target.Get<LayoutElement>() is { Enabled: true } element ? element : null;

    /// <summary>What an object would like along an axis: by its element, else its group, else its content. None if nothing says.</summary>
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
