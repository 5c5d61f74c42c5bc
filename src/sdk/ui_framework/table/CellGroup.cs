namespace Q7RModule.UI.Extensions;

/// <summary>One row of a vertical <see cref="TableView"/>, or one column of a horizontal one.</summary>
/// <param name="rect">Its packed size, and as X or Y its leading edge in the content: not a corner.</param>
/// <param name="items">The cells' objects, while it is shown.</param>
public readonly record struct CellGroup(Rect rect, int startIdx, int endIdx, SceneObject?[]? items = null)
{
    public bool isShown => items != null;
}
