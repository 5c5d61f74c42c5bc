using Q7RModule.CXPool;

namespace Q7RModule.Quokka;

/// <summary>Lies behind a popup or a speech bubble, and reports presses beside it to its owner. The owner removes the blocker.</summary>
/// <typeparam name="TSelf">The kind of blocker: each kind has its own look and its own owners.</typeparam>
public abstract class PressBlocker<TSelf>(Canvas canvas) : Recycler, IPressHandler where TSelf : PressBlocker<TSelf>
{
    private readonly Canvas canvas = canvas;
    private Action? onClick;

    private sealed class Owners
    {
        public readonly Dictionary<int, TSelf> ByOwner = [];
    }

    private static Dictionary<int, TSelf> ByOwner => Run.State<Owners>().ByOwner;

    public static bool HasBlocker(int ownerId) => ByOwner.ContainsKey(ownerId);

    void IPressHandler.OnPress(PointerEvent pointer) => onClick?.Invoke();
    void IPressHandler.OnRelease(PointerEvent pointer) { }

    /// <summary>Updates the owner's blocker, or takes a new one if the owner has none.</summary>
    protected static TSelf Place(int ownerId, Action? onClick, int sortingLayer, int sortingOrder, Func<TSelf> take)
    {
        if (!ByOwner.TryGetValue(ownerId, out var blocker) || !blocker.Exists())
            ByOwner[ownerId] = blocker = take();

        (blocker.onClick, blocker.canvas.Layer, blocker.canvas.Order) = (onClick, sortingLayer, sortingOrder);
        return blocker;
    }

    /// <summary>
    /// Removes the owner's blocker and returns it, so that the caller can give it back to the pool. Null if there is none.
    /// </summary>
    protected static TSelf? Remove(int ownerId)
    {
        if (!ByOwner.Remove(ownerId, out var blocker))
            return null;

        blocker.onClick = null;
        return blocker.Exists() ? blocker : null;
    }
}
