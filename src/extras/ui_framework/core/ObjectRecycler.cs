namespace Q7RModule.Core;

public delegate void ObjectRecuyclerChangedEventHandler(int available, int total);

/// <summary>Keeps copies of one template. A copy is free while it is inactive.</summary>
public sealed class ObjectRecycler
{
    public SceneObject? parent;
    public Template? objectToRecycle;
    public int totalObjectsAtStart;

    private List<SceneObject> objectList = [];

    public ObjectRecycler() => Init();
    public ObjectRecycler(Template go, int totalObjectsAtStart) => Init(go, totalObjectsAtStart, null);

    public event ObjectRecuyclerChangedEventHandler? onObjectRecyclerChanged;

    /// <summary>Activates and returns a free copy, or a new one if all are in use.</summary>
    public SceneObject nextFree
    {
        get
        {
            objectList.RemoveAll(each => each.IsDestroyed);
            var copy = objectList.Find(each => !each.Active) ?? AddCopy();
            copy.Active = true;
            TellChange();
            return copy;
        }
    }

    public void Init() => Init(parent);
    public void Init(SceneObject? parent) => Init(objectToRecycle, totalObjectsAtStart, parent);

    /// <summary>Earlier copies are forgotten, not destroyed.</summary>
    public void Init(Template? go, int totalObjectsAtStart, SceneObject? parent)
    {
        (objectList, objectToRecycle, this.parent) = ([], go, parent);
        for (int i = 0; i < totalObjectsAtStart; i++)
            AddCopy().Active = false;
    }

    public void freeObject(SceneObject objectToFree)
    {
        objectToFree.Active = false;
        TellChange();
    }

    /// <summary>Frees all copies without raising the event.</summary>
    public void freeAll() => objectList.ForEach(each => each.Active = false);

    private SceneObject AddCopy()
    {
        var copy = (objectToRecycle ?? throw new InvalidOperationException("The recycler has no template.")).Make(parent);
        objectList.Add(copy);
        return copy;
    }

    private void TellChange() => onObjectRecyclerChanged?.Invoke(objectList.Count(each => !each.Active), objectList.Count);
}
