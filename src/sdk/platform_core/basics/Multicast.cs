namespace Q7RPlatform.Core;

/// <summary>Stores the handlers of a static event in the run's state. Any thread may add or remove a handler.</summary>
public sealed class Multicast<T> where T : Delegate
{
    private readonly Lock gate = new();

    public T? Handlers { get; private set; }

    public void Add(T handler)
    {
        lock (gate)
            Handlers = (T)Delegate.Combine(Handlers, handler);
    }

    public void Remove(T handler)
    {
        lock (gate)
            Handlers = (T?)Delegate.Remove(Handlers, handler);
    }
}
