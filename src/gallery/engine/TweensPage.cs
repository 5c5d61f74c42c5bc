/*
 * Puts one small demonstration on a shelf for each kind of tween. Show wraps them: it makes the
 * swatch and hands Plays a callback that throws away the old box, makes a new one and lets the
 * given delegate start its tween there. A delegate therefore meets a fresh box on each run, and
 * sets any other starting place or size itself before it tweens.
 */
namespace Lexiglade.Gallery;

/// <summary>Shows what can be tweened, and how tweens are put together. Each plays when the page opens, and again on a click.</summary>
internal static class TweensPage
{
    private const double Seconds = 1.2;

    private static readonly Color Coral = Color.Hex("#F05C45"), Sky = Color.Hex("#2F9CDF");

    public static void Layout(SceneObject page)
    {
        var shelf = page.Shelf();
        Show(shelf, "Move", box => box.At(-50, -50).TweenPosition(new Vector2(50, 50), Seconds));
        Show(shelf, "Two whole turns", box => box.TweenRotation(720, Seconds, wholeTurns: true));
        Show(shelf, "Size", box => box.TweenSize(new Vector2(150, 100), Seconds).Ease(Ease.OutBack));

        Show(shelf, "Colour", box => box.Get<Figure>()!.TweenTint(Sky, Seconds));
        Show(shelf, "Opacity, from", box => box.Get<Figure>()!.TweenOpacity(0, Seconds).From());
        Show(shelf, "Fill", box => box.Sized(150, 40).Get<Figure>()!.TweenFill(1, Seconds).From(0));

        Show(shelf, "Jump", box => box.At(-50, -50).TweenJump(new Vector2(50, -50), height: 100, Seconds, hops: 2));
        Show(shelf, "Path", box => box.At(-50, -50).TweenPath([new(-50, 50), new(50, -50), new(50, 50)], Seconds));
        Show(shelf, "Punch", box => box.PunchScale(.8f, Seconds, swings: 5));

        Show(shelf, "Back and forth", box => box.At(-50, 0).TweenX(50, Seconds / 4).Loops(4, LoopKind.BackAndForth));
        // Four relative steps of 24 lead from -48 to 48, in 4 x 0.3 = 1.2 seconds.
        Show(shelf, "Adding up", box => box.At(-48, 0).TweenX(24, Seconds / 4).Relative().Loops(4, LoopKind.AddUp));
        // The turn is joined to the rise, so rise, wait and fall fill Seconds: 0.4 + 0.4 + 0.4 =
        // 1.2.
        Show(shelf, "Sequence", box => new Sequence(box)
            .Append(box.TweenY(45, Seconds / 3))
            .Join(box.TweenRotation(45, Seconds / 3))
            .Wait(Seconds / 3)
            .Call(() => box.Get<Figure>()!.Color = Sky)
            .Append(box.TweenY(0, Seconds / 3).Ease(Ease.OutBounce)));
    }

    private static void Show(SceneObject shelf, string caption, Action<SceneObject> move)
    {
        var exhibit = shelf.Exhibit(caption).AddSwatch(Color.White).Owner;
        exhibit.Plays(() =>
        {
            // A click may come in the middle of a run, so the old box goes first and two never lie
            // on each other.
            exhibit.DestroyChildren();
            move(exhibit.Child("Box").Sized(56, 56).AddSwatch(Coral).Owner);
        });
    }
}
