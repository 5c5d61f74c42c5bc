using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.Quokka;

namespace Q7RPlatform.Covey.UI;

/// <summary>The dark veil behind a team popup or bubble, which also blocks presses.</summary>
public sealed class UIBlocker(Canvas canvas, Veil veil, Veil curtain) : PressBlocker<UIBlocker>(canvas)
{
    public const string ItemName = "Covey_UIBlocker";

    private const double FadeSeconds = .2;

    /// <summary>A veil that follows another within this many seconds does not fade in, or the screen would flash.</summary>
    private const double FollowsWithin = .5;

    private readonly Veil veil = veil, curtain = curtain;

    private sealed class Hides
    {
        public double LastHideTime = double.NegativeInfinity;
    }

    private static Hides Own => Run.State<Hides>();

    /// <summary>Places a veil. If the owner has one already, changes that one. The order must be one below the owner's own.</summary>
    /// <param name="blurs">If false, the screen below only gets darker, and can still be read.</param>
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

        // Stop the fade that the veil has started itself.
        Tweens.Kill(shade);
        bool follows = Run.Clock.Time - Own.LastHideTime < FollowsWithin;
        shade.Strength = follows ? 1 : 0;
        if (!follows)
            shade.FadeTo(1, FadeSeconds).Id(Id);
    }
}
