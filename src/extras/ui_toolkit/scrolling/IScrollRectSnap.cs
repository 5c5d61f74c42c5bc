namespace Q7RModule;

/// <summary>Hears which item of a snapping scroller is current, and fills its items when they are gathered.</summary>
public interface IScrollRectSnap
{
    void OnChangeItem(int index, SceneObject item);
    void OnUpdateItem(int index, SceneObject item);
}
