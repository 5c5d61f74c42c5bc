using Q7RModule.CXPool;

namespace Q7RModule.Quokka;

/// <summary>Lies behind a popup or a bubble, and tells its owner of presses beside that. It never closes itself.</summary>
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

    /// <summary>Changes the blocker that the owner has, or else takes one for it.</summary>
    protected static TSelf Place(int ownerId, Action? onClick, int sortingLayer, int sortingOrder, Func<TSelf> take)
    {
        if (!ByOwner.TryGetValue(ownerId, out var blocker) || !blocker.Exists())
            ByOwner[ownerId] = blocker = take();

        (blocker.onClick, blocker.canvas.Layer, blocker.canvas.Order) = (onClick, sortingLayer, sortingOrder);
        return blocker;
    }

    /// <summary>Parts the owner from its blocker, which then goes back to the pool. None when it has none, or that was destroyed.</summary>
    protected static TSelf? Remove(int ownerId)
    {
        if (!ByOwner.Remove(ownerId, out var blocker))
            return null;

        blocker.onClick = null;
        return blocker.Exists() ? blocker : null;
    }
}
