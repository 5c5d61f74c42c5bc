namespace Q7RPlatform.Core;

/// <summary>A list of objects that a subclass calls one after the other. Do not change the list during these calls.</summary>
public class BaseInterfaceList<T>
{
    private readonly List<T> list = [];

    public void Add(T newItem) => list.Add(newItem);
    public void Remove(T item) => list.Remove(item);

    protected void Traverse(Action<T> updateZone) => list.ForEach(updateZone);
    protected void Traverse<P1>(Action<T, P1> updateZone, P1 p1) => Traverse(item => updateZone(item, p1));
    protected void Traverse<P1, P2>(Action<T, P1, P2> updateZone, P1 p1, P2 p2) => Traverse(item => updateZone(item, p1, p2));
}
