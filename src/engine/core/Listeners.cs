namespace Lexiglade.Engine;

/// <summary>The listeners of an engine event. If one throws, the error is logged, and the others still run.</summary>
internal sealed class Listeners
{
    private Action? all;

    public void Add(Action listener) => all += listener;
    public void Remove(Action listener) => all -= listener;

    public void Raise()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(all))
            Log.Guard(listener);
    }
}
