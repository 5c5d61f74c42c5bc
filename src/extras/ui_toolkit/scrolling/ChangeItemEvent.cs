namespace Q7RModule;

/// <summary>Tells its listeners the index and the object of a scroller's new current item.</summary>
public class ChangeItemEvent
{
    private Action<int, SceneObject>? listeners;

    public void AddListener(Action<int, SceneObject> listener) => listeners += listener;
    public void RemoveListener(Action<int, SceneObject> listener) => listeners -= listener;
    public void Invoke(int index, SceneObject item) => listeners?.Invoke(index, item);
}
