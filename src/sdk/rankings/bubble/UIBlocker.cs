using Lexiglade.Look;
using Q7RModule.CXPool;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Lies behind a ranking's bubble, over the whole window, and tells it of presses outside.</summary>
public sealed class UIBlocker(Canvas canvas, Veil curtain) : Recycler, IPressHandler
{
    public const string ItemName = "GildmoreRush_UIBlocker";

    private readonly Canvas canvas = canvas;
    private readonly Veil curtain = curtain;
    private Action? onClick;

    private sealed class Blockers
    {
        public readonly Dictionary<int, UIBlocker> Instances = [];
    }

    private static Dictionary<int, UIBlocker> Instances => Run.State<Blockers>().Instances;

    /// <summary>A second call for one owner changes the blocker that it has.</summary>
    public static void Setup(int ownerId, Action? onClick, int sortingLayer, int sortingOrder, bool showCurtain)
    {
        if (!Pool.Contains(ItemName))
            Pool.RegisterPool(ItemName, new Lexiglade.Engine.Template(ItemName, Layout));

        if (!Instances.TryGetValue(ownerId, out var blocker) || !blocker.Exists())
            Instances[ownerId] = blocker = Pool.GetItem<UIBlocker>(ItemName)!;

        (blocker.onClick, blocker.canvas.Layer, blocker.canvas.Order) = (onClick, sortingLayer, sortingOrder);
        blocker.curtain.Owner.Active = showCurtain;
    }

    public static void Hide(int ownerId)
    {
        if (Instances.Remove(ownerId, out var blocker) && blocker.Exists())
            Pool.AbandonImmediate(blocker.Owner);
    }

    void IPressHandler.OnPress(PointerEvent pointer) => onClick?.Invoke();
    void IPressHandler.OnRelease(PointerEvent pointer) { }

    private static void Layout(SceneObject root)
    {
        root.Add(new UIBlocker(root.Add<Canvas>(), root.Curtain(opacity: .6f, fadeSeconds: .2f).Hidden()));
        root.Add(new HitArea { CoversWindow = true });
    }
}
