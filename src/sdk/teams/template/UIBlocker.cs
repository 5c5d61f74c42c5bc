using Lexiglade.Look;
using Q7RModule.CXPool;

namespace Q7RPlatform.Covey.UI;

/// <summary>The veil behind a team's popup or bubble, which tells its owner of presses outside. It never closes itself.</summary>
public sealed class UIBlocker(Canvas canvas, Veil veil) : Recycler, IPressHandler
{
    public const string ItemName = "Covey_UIBlocker";

    private const double FadeSeconds = .2;

    /// <summary>A veil that follows another so soon is there at once, or the screen would flash between two popups.</summary>
    private const double FollowsWithin = .5;

    private readonly Canvas canvas = canvas;
    private readonly Veil veil = veil;
    private Action? onClick;

    private sealed class Blockers
    {
        public readonly Dictionary<int, UIBlocker> Instances = [];
        public double LastHideTime = double.NegativeInfinity;
    }

    private static Blockers All => Run.State<Blockers>();

    /// <summary>Owners ask for one order below their own. A second call for one owner changes the blocker that it has.</summary>
    public static void Setup(int ownerId, Action? onClick, int sortingLayer, int sortingOrder)
    {
        if (!All.Instances.TryGetValue(ownerId, out var blocker) || !blocker.Exists())
        {
            if (!Pool.Contains(ItemName))
                Pool.RegisterPool(ItemName, new Template(ItemName, Layout));
            All.Instances[ownerId] = blocker = Pool.GetItem<UIBlocker>(ItemName)!;
            blocker.Show();
        }

        (blocker.onClick, blocker.canvas.Layer, blocker.canvas.Order) = (onClick, sortingLayer, sortingOrder);
    }

    public static void Hide(int ownerId)
    {
        if (!All.Instances.Remove(ownerId, out var blocker))
            return;

        Tweens.Kill(blocker.Id);
        blocker.onClick = null;
        if (blocker.Exists())
            Pool.AbandonImmediate(blocker.Owner);
        All.LastHideTime = Run.Clock.Time;
    }

    void IPressHandler.OnPress(PointerEvent pointer) => onClick?.Invoke();
    void IPressHandler.OnRelease(PointerEvent pointer) { }

    private static void Layout(SceneObject root) => root.Add(new UIBlocker(root.Add<Canvas>(), root.Veil()));

    private void Show()
    {
        // The veil has begun a fade of its own.
        Tweens.Kill(veil);
        bool follows = Run.Clock.Time - All.LastHideTime < FollowsWithin;
        veil.Strength = follows ? 1 : 0;
        if (!follows)
            veil.FadeTo(1, FadeSeconds).Id(Id);
    }
}
