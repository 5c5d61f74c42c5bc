namespace Lexiglade.Engine;

/// <summary>The subscribers of an engine event. One that fails is logged, and the others are still told.</summary>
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
