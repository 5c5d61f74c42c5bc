/*
 * Builds three popups on the page and opens them by name through PopupManager; a fourth comes from
 * a template and belongs to TZLPopupManager. The helper Popup makes the common look and takes the
 * motion as a function, so each popup differs only in its handler, its tone and one added
 * component. The buttons hold nothing but names, which must match those given to Popup and to the
 * template.
 */
using Lexiglade.Look;
using Q7RModule.Quokka;
using Tessel;

namespace Lexiglade.Gallery;

/// <summary>
/// Opens popups with animations that the game does not use, and one that hides by its canvas alone and so goes on counting.
/// </summary>
internal sealed class PopupMotionsPage : Component
{
    public static void Layout(SceneObject page)
    {
        page.Add<PopupMotionsPage>();
        page.Backdrop("bg_home");
        page.Haze();
        page.Child("Popups", parent =>
        {
            parent.Add<PopupParent>();
            // Opens from a flat line, full width and no height, and closes to an upright one, full
            // height and no width, fading both ways.
            Popup<PopupHandler>(parent, "Scale", Tone.Leaf, form => new ScaleAnimation
            {
                Root = form, Curtain = form.Parent!.GetBelow<Veil>(), InStartScale = new Vector2(1, 0), InFadeRoot = true,
                OutEndScale = new Vector2(0, 1), OutDuration = .25f, OutFadeRoot = true,
            });
            Popup<PopupHandler>(parent, "Slide", Tone.Sky, form => new SlideAnimation { Root = form });
            // Counter is no animation: it takes the motion's place because any component fits
            // there. It finds the note because Popup builds that before it calls the function.
            Popup<CanvasPopupHandler>(parent, "Canvas", Tone.Coral, form => new Counter(form.FindBelow("Note")!.Get<Text>()!));
        });
        page.Child("GamePopups").Add(new TZLPopupManager([new Template("Drop", DropPopup.Layout)]));

        (string Name, string Label, Tone Tone)[] buttons =
            [("Scale", "Scale", Tone.Leaf), ("Slide", "Slide", Tone.Sky), ("Canvas", "Hidden canvas", Tone.Coral)];
        // The rows are 130 apart, at 440, 570 and 700, and the button below goes on with 830.
        foreach (var (i, (name, label, tone)) in buttons.Index())
            page.TextButton(name, label, tone).Put(360, 440 + i * 130).OnClick(() => PopupManager.Show(name));

        page.TextButton("Drop", "The game's slide", Tone.Marigold).Put(360, 830).OnClick(() => TZLPopupManager.Show("Drop", null));
    }

    /// <summary>
    /// Clears the stack of popups. A popup that was left open is destroyed with the page, but would still count as the top one.
    /// </summary>
    protected override void OnDestroyed() => PopupManager.Clear();

    /// <summary>
    /// Builds a popup in a fixed order: canvas, handler, veil, form and, last, the motion, because
    /// the functions passed in search the finished form and its parent for the note and the veil.
    /// The form has no cross, so the tap outside has to close it.
    /// </summary>
    private static void Popup<T>(SceneObject parent, string name, Tone tone, Func<SceneObject, Component> motion)
        where T : PopupHandler, new()
    {
        var popup = Canvas.Create(name, parent).Owner;
        popup.Add<T>();
        popup.Veil().Owner.Add<PopupCurtainHolder>();
        var form = popup.Layer("Form");
        form.Popup(510, 790, name, tone, close: false).Owner.Note("Note", "A tap outside closes it.", 28).Put(360, 660);
        popup.Add(motion(form));
    }

    /// <summary>
    /// Writes the run's clock, not the time since opening, so the number has moved on when the
    /// popup is opened again.
    /// </summary>
    private sealed class Counter(Text note) : Component
    {
        protected override void OnUpdate() => note.Value = $"Open or not, I count:\n{Run.Clock.Time:0} seconds";
    }

    private sealed class DropPopup : TZLPopupHandler
    {
        public static void Layout(SceneObject root)
        {
            root.Veil();
            var form = root.Layer("Form");
            var popup = root.Add<DropPopup>();
            // Sets just the way in; the way out is left at the animation's default.
            root.Add(new SlideAnimationByTessel(form) { InDirection = SlideAnimationByTessel.DIRECTION.UP });
            // The cross goes through the popup's own Answer, with null for no answer.
            form.Popup(510, 790, "Drop", Tone.Marigold).Close!.OnClick(() => popup.Answer(null));
            form.Note("Note", "It leaves to any side.", 28).Put(360, 660);
        }
    }
}
