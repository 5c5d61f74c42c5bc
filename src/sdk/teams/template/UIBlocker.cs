using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.Quokka;

namespace Q7RPlatform.Covey.UI;

/// <summary>The veil behind a team's popup or bubble.</summary>
public sealed class UIBlocker(Canvas canvas, Veil veil, Veil curtain) : PressBlocker<UIBlocker>(canvas)
{
    public const string ItemName = "Covey_UIBlocker";

    private const double FadeSeconds = .2;

    /// <summary>A veil that follows another so soon is there at once, or the screen would flash between two popups.</summary>
    private const double FollowsWithin = .5;

    private readonly Veil veil = veil, curtain = curtain;

    private sealed class Hides
    {
        public double LastHideTime = double.NegativeInfinity;
    }

    private static Hides Own => Run.State<Hides>();

    /// <summary>Owners ask for one order below their own. A second call for one owner changes the blocker that it has.</summary>
    /// <param name="blurs">Without it, what lies below only darkens, and can still be read.</param>
    public static void Setup(
        int ownerId, Action? onClick, int sortingLayer, int sortingOrder, bool blurs = true, string itemName = ItemName) =>
        Place(ownerId, onClick, sortingLayer, sortingOrder, () =>
        {
            var blocker = Pool.GetItem<UIBlocker>(TemplateOf(itemName));
            blocker.Show(blurs);
            return blocker;
        });

    public static void Hide(int ownerId)
    {
        if (!HasBlocker(ownerId))
            return;

        if (Remove(ownerId) is { } blocker)
        {
            Tweens.Kill(blocker.Id);
            Pool.AbandonImmediate(blocker.Owner);
        }

        Own.LastHideTime = Run.Clock.Time;
    }

    internal static Template TemplateOf(string itemName) => new(itemName, Layout);

    private static void Layout(SceneObject root) =>
        root.Add(new UIBlocker(root.Add<Canvas>(), root.Veil(), root.Curtain(opacity: .6f).Hidden()));

    private void Show(bool blurs)
    {
        (veil.Owner.Active, curtain.Owner.Active) = (blurs, !blurs);
        var shade = blurs ? veil : curtain;

        // The veil has begun a fade of its own.
        Tweens.Kill(shade);
        bool follows = Run.Clock.Time - Own.LastHideTime < FollowsWithin;
        shade.Strength = follows ? 1 : 0;
        if (!follows)
            shade.FadeTo(1, FadeSeconds).Id(Id);
    }
}
