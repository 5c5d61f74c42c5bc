using Q7RModule.CXPool;

namespace Lexiglade.Shell;

/// <summary>Lies unseen behind a popup, over the whole window, and tells it of presses outside.</summary>
public sealed class UIBlocker(Canvas canvas) : Component, IPressHandler
{
    private readonly Canvas canvas = canvas;
    private Action? onClick;

    private sealed class State
    {
        public readonly Dictionary<int, UIBlocker> Instances = [];
    }

    private static Dictionary<int, UIBlocker> Instances => Run.State<State>().Instances;

    public static bool HasBlocker(int id) => Instances.ContainsKey(id);

    /// <summary>A second call for one id changes the blocker that it has.</summary>
    public static void Setup(int id, Action? onClick, int sortingLayer, int sortingOrder)
    {
        if (!Instances.TryGetValue(id, out var blocker) || !blocker.Exists())
            Instances[id] = blocker = Take();

        (blocker.onClick, blocker.canvas.Layer, blocker.canvas.Order) = (onClick, sortingLayer, sortingOrder);
    }

    public static void Hide(int id)
    {
        if (Instances.Remove(id, out var blocker) && blocker.Exists())
            Pool.Abandon(blocker.Owner);
    }

    void IPressHandler.OnPress(PointerEvent pointer) => onClick?.Invoke();
    void IPressHandler.OnRelease(PointerEvent pointer) { }

    private static UIBlocker Take()
    {
        if (!Pool.Contains(nameof(UIBlocker)))
            Pool.RegisterPool(nameof(UIBlocker), new Template(nameof(UIBlocker), Layout));

        // Under the pool's own object it outlives a scene, as its popup does.
        return Pool.GetItem<UIBlocker>(PoolManager.Instance.Owner)!;
    }

    private static void Layout(SceneObject root)
    {
        root.Add(new UIBlocker(root.Add<Canvas>()));
        root.Add(new HitArea { CoversWindow = true });
        root.Add<Recycler>();
    }
}
