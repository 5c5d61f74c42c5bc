namespace Lexiglade.Engine;

/// <summary>Raises a control's event so that a listener that fails is logged, and the others are still told.</summary>
internal static class Events
{
    public static void Raise<T>(this Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Log.Guard(listener, news);
    }
}
