namespace Q7RPlatform.Core;

/// <summary>The handlers of a static event, kept in the run's state. Any thread may subscribe; removing takes the last equal one.</summary>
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
