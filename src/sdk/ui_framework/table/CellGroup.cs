namespace Q7RModule.UI.Extensions;

/// <summary>One row of a vertical <see cref="TableView"/>, or one column of a horizontal one.</summary>
/// <param name="rect">The group's size. Its position is the edge at which the group begins in the content, and not a corner.</param>
/// <param name="items">The objects of the cells, or null while the group is out of sight.</param>
public readonly record struct CellGroup(Rect rect, int startIdx, int endIdx, SceneObject?[]? items = null)
{
    public bool isShown => items != null;
}
