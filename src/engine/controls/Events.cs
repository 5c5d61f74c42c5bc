namespace Lexiglade.Engine;

/// <summary>Raises the events of controls. If a listener throws, the error is logged, and the other listeners still run.</summary>
internal static class Events
{
    public static void Raise<T>(this Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Log.Guard(listener, news);
    }
}
