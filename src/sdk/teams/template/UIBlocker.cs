using Lexiglade.Look;
using Q7RModule.CXPool;

namespace Q7RPlatform.Covey.UI;

/// <summary>The veil behind a team's popup or bubble, which tells its owner of presses outside. It never closes itself.</summary>
public sealed class UIBlocker(Canvas canvas, Veil veil, Veil curtain) : Recycler, IPressHandler
{
    public const string ItemName = "Covey_UIBlocker";

    private const double FadeSeconds = .2;

    /// <summary>A veil that follows another so soon is there at once, or the screen would flash between two popups.</summary>
    private const double FollowsWithin = .5;

    private readonly Canvas canvas = canvas;
    private readonly Veil veil = veil, curtain = curtain;
    private Action? onClick;

    private sealed class Blockers
    {
        public readonly Dictionary<int, UIBlocker> Instances = [];
        public double LastHideTime = double.NegativeInfinity;
    }

    private static Blockers All => Run.State<Blockers>();

    /// <summary>Owners ask for one order below their own. A second call for one owner changes the blocker that it has.</summary>
    /// <param name="blurs">Without it, what lies below only darkens, and can still be read.</param>
    public static void Setup(
        int ownerId, Action? onClick, int sortingLayer, int sortingOrder, bool blurs = true, string itemName = ItemName)
    {
        if (!All.Instances.TryGetValue(ownerId, out var blocker) || !blocker.Exists())
        {
            if (!Pool.Contains(itemName))
                Pool.RegisterPool(itemName, new Template(itemName, Layout));
            All.Instances[ownerId] = blocker = Pool.GetItem<UIBlocker>(itemName)!;
            blocker.Show(blurs);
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

    private static void Layout(SceneObject root) =>
        root.Add(new UIBlocker(root.Add<Canvas>(), root.Veil(), root.Curtain(opacity: .6f).Hidden()));

    private void Show(bool blurs)
    {
        (veil.Owner.Active, curtain.Owner.Active) = (blurs, !blurs);
        var shade = blurs ? veil : curtain;

        // The veil has begun a fade of its own.
        Tweens.Kill(shade);
        bool follows = Run.Clock.Time - All.LastHideTime < FollowsWithin;
        shade.Strength = follows ? 1 : 0;
        if (!follows)
            shade.FadeTo(1, FadeSeconds).Id(Id);
    }
}
