namespace Q7RModule;

/// <summary>Gets the current item of a snapping scroller, and fills the items when they are collected.</summary>
public interface IScrollRectSnap
{
    void OnChangeItem(int index, SceneObject item);
    void OnUpdateItem(int index, SceneObject item);
}
