using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.CXPool;

namespace Q7RPlatform.Covey.UI;

/// <summary>A short message of the team screens. It appears above everything, takes no clicks, and disappears by itself.</summary>
public sealed class MessageBoxAnim(CanvasGroup canvasGroup, Toast slip) : Recycler
{
    private const double FadeSeconds = .2;

    public static Template Template => new("Covey_MessageBoxAnim", Layout);

    private SceneObject scaleRoot => slip.Owner;

    /// <param name="y">In layout units above the middle of the stage.</param>
    /// <param name="daily">Has no effect.</param>
    public static void Show(string message, int durationMilliseconds = 2500, float y = 0, bool daily = false) =>
        Pool.GetItem<MessageBoxAnim>(Template).Play(message, durationMilliseconds, y);

    private static void Layout(SceneObject root)
    {
        root.Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Toast, TakesInput = false });
        var slip = root.Toast("");

        // Do not read tags, because a message may contain text that another player wrote.
        slip.Label.Tags = false;

        // A long message gets more lines instead of smaller letters.
        slip.Label.Wrapped(slip.MostTextWidth);
        (slip.MostWidth, slip.MostTextWidth) = (slip.MostTextWidth + slip.Padding, float.PositiveInfinity);
        root.Add(new MessageBoxAnim(slip.Owner.Add<CanvasGroup>(), slip));
    }

    private void Play(string message, int duration, float y)
    {
        // If several are shown at the same time, the newest is on top.
        Owner.SetParent(Pool.Root, keepPlace: true);
        Owner.BringToFront();
        scaleRoot.At(0, y).Scaled(1);
        (canvasGroup.Opacity, slip.Value) = (0, message);
        new Sequence(Owner).Id(Id)
            .Append(scaleRoot.PunchScale(.05f, FadeSeconds, swings: 1))
            .Join(canvasGroup.TweenOpacity(1, FadeSeconds))
            .Wait(duration / 1000.0)
            .Append(scaleRoot.PunchScale(.1f, FadeSeconds, swings: 1))
            .Join(canvasGroup.TweenOpacity(0, FadeSeconds))
            .OnComplete(() => Pool.AbandonImmediate(Owner));
    }
}
