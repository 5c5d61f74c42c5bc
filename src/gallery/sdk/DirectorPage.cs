/*
 * Lays out two scenes, two popups and an overlay as named layers, and drives them through the
 * static Scene director. Layout builds the layers first and adds the page's own component last;
 * its OnCreated then sets the director up and changes to the first scene. After that the buttons
 * steer: they call Scene with a layer's name as the key, and calls that come back through Member
 * run the actions stored there. Scene.TransitionName is shared state, so a button sets it just
 * before it changes the scene.
 */
using Lexiglade.Look;
using Lexiglade.SpriteKit;
using Lexiglade.UiFramework;
using Q7RModule.Core;
using Q7RPlatform.Core;
using static Lexiglade.UiFramework.PopupAnimation;

namespace Lexiglade.Gallery;

/// <summary>Shows the scene director: two scenes with every transition between them, two popups and an overlay.</summary>
internal sealed class DirectorPage : Component
{
    private const string Glade = "Glade", Farm = "Farm", First = "First", Second = "Second", Purse = "Purse";
    private const float WaitSeconds = 2;

    public static void Layout(SceneObject page)
    {
        Resources.Define(GUISceneSpotlight.CustomImage, new Template("spotImg", spot =>
            spot.Sized(2, 2).Add(new WorldImage { Sprite = "icon_heart" })));

        var scenes = page.Layer("GameScene");
        LayOutScene(scenes.Layer(Glade), "bg_home", Farm);
        LayOutScene(scenes.Layer(Farm), "bg_play_6", Glade);
        var popups = page.Layer("PopupWnd");
        LayOutPopup(popups.Layer(First), 380, DIRECTION.DOWN, Second);
        LayOutPopup(popups.Layer(Second), 470, DIRECTION.RANDOM, null);
        // The overlay's Member gets no Escape and no Entered action, so both calls do nothing
        // here, and the button below is what closes it.
        var purse = page.Layer("UIOverlay").Layer(Purse).Add<Member>().Owner.LayOutMember(depth: 1).Owner;
        purse.TextButton("Away", "An overlay", Tone.Marigold, 300, 76, icon: "coin").Put(360, 140).OnClick(() => Scene.CloseOverlay(Purse));

        // Added last, because the director hides the scenes, popups and overlays above, which must exist by then.
        page.Child("Start").Add<DirectorPage>();
    }

    /// <summary>
    /// The order counts: the transition is named and the old history dropped before the first
    /// change, so Back cannot lead to an entry from an earlier visit to this page.
    /// </summary>
    protected override void OnCreated()
    {
        Scene.EnableAndroidEscapeEvent = true;
        Scene.TransitionName = "Fade";
        Scene.ClearHistory();
        Scene.ChangeTo(Glade);
    }

    /// <summary>
    /// The setting is static and would otherwise stay on after the page is gone.
    /// </summary>
    protected override void OnDestroyed() => Scene.EnableAndroidEscapeEvent = false;

    /// <summary>
    /// The layer's name serves twice, as the title and as the key by which ChangeTo finds the
    /// scene. The scene named by "other" is where the six transition buttons lead.
    /// </summary>
    private static void LayOutScene(SceneObject scene, string backdrop, string other)
    {
        // Escape ignores what Scene.Back returns, so an empty history passes silently here, while
        // the Back button reports it.
        var cam = scene.Add(new Member { Escape = () => Scene.Back() }).Owner.LayOutMember();
        var view = cam.Owner;
        view.Backdrop(backdrop);
        view.Haze();
        view.Headline("Title", scene.Name, 64).Put(360, 260).Owner
            .Add(new PuddingAnimation { playOnce = true, targetScale = new(1.2f, .85f) });
        var report = view.Headline("Report", "The upper six change the scene.", 26).Put(360, 340);
        var block = Block(view);
        (string Label, Tone Tone, Action Do)[] buttons =
        [
            Through("Fade", "Fade"), Through("Delay", "Delay"), Through("Circle", "Spotlight"),
            Through("Star", "StarSpotlight"), Through("Hexagon", "HexagonSpotlight"), Through("Custom", "Custom"),
            ("Back", Tone.Cream, () => report.Value = Scene.Back() ? report.Value : "The history is empty."),
            ("Popup", Tone.Sky, () => Scene.ShowPopup(First, null, result => report.Value = $"Closed with {result ?? "nothing"}.")),
            ("Overlay", Tone.Sky, () => Scene.ShowOverlay(Purse)),
            ("Lock", Tone.Sky, () => ForAWhile(() => Scene.Lock(true), Scene.Unlock)),
            ("Message", Tone.Sky, () => ForAWhile(() => block.Show(cam), block.Hide)),
            ("Pudding", Tone.Sky, () => PuddingAnimation.Do(view.Find("Title")!)),
        ];
        var chain = view.Layer("Buttons").Add(new ChainPopBuilder { delaySecOnStart = .2f, popIntervalSec = .06f }).Owner;
        // Two columns, filled row by row: "Popup" has index 7 and lands at x = 200 + 1 * 320 = 520
        // and y = 450 + 3 * 116 = 798.
        foreach (var (i, (label, tone, act)) in buttons.Index())
            chain.TextButton(label, label, tone, 300, 92).Put(200 + i % 2 * 320, 450 + i / 2 * 116).OnClick(act).Owner.Add<SpryUIItem>();

        (string, Tone, Action) Through(string label, string transition) => (label, Tone.Leaf, () =>
        {
            // ChangeTo takes no transition, so the name must be set first. It stays set
            // afterwards, also for a later Back.
            Scene.TransitionName = transition;
            Scene.ChangeTo(other);
        });
    }

    /// <summary>
    /// Builds a popup whose panel is 400 high from "top" down, with its texts and buttons placed
    /// relative to "top". A null "next" marks the last popup: its Stack and Queue buttons are
    /// switched off on entering, which is what keeps the "next!" in their handlers from being
    /// reached with null.
    /// </summary>
    private static void LayOutPopup(SceneObject popup, float top, DIRECTION way, string? next)
    {
        // Escape and the cross close without naming a result. Only the Yes button hands one over,
        // which the scene's report then shows.
        var cam = popup.Add(new Member { Escape = () => Scene.ClosePopup(popup.Name) }).Owner.LayOutMember();
        // Veil and body are separate children, because the animation takes them apart: the body as
        // its Target, the veil as its BG.
        var (veil, body) = (cam.Owner.Veil().Owner, cam.Owner.Layer("Body"));
        popup.Add(new PopupAnimation { Cam = cam, Target = body, BG = veil, ShowDirection = way, CloseDirection = way });
        var panel = body.Popup(top, top + 400, popup.Name, next == null ? Tone.Sky : Tone.Leaf);
        panel.Close!.OnClick(() => Scene.ClosePopup(popup.Name));
        var note = panel.Owner.Note("Note", "The cross or Escape closes it.", 24).Put(360, top + 104);
        var stack = panel.Owner.TextButton("Stack", "Stack", Tone.Sky, 240, 92).Put(232, top + 196).OnClick(() => Scene.ShowPopup(next!));
        var queue = panel.Owner.TextButton("Queue", "Queue", Tone.Sky, 240, 92).Put(488, top + 196);
        // Queueing switches both buttons off, so the next popup cannot be queued twice or stacked
        // while it already waits.
        queue.OnClick(() =>
        {
            Scene.QueuePopup(next!);
            Offer(false, "The next one waits for this to close.");
        });
        panel.Owner.TextButton("Yes", "Yes", Tone.Leaf).Put(360, top + 314).OnClick(() => Scene.ClosePopup(popup.Name, "yes"));
        // The popup is laid out once and then reused, so entering must undo what Queue did to the
        // buttons and the note. It is assigned down here because Offer needs all three to exist.
        popup.Get<Member>()!.Entered = () => Offer(next != null, "The cross or Escape closes it.");

        void Offer(bool more, string words) => (stack.Interactable, queue.Interactable, note.Value) = (more, more, words);
    }

    /// <summary>
    /// Builds the block hidden and hands it its parts. The Message button shows it and hides it
    /// again through ForAWhile.
    /// </summary>
    private static MessageBlock Block(SceneObject view)
    {
        var block = view.Child("MessageBlock").Hidden();
        return block.Add(new MessageBlock
        {
            plane = block.Child("Plane").Add(new Fill { Color = Color.Black, CoversWindow = true, TakesPointer = true }).Owner,
            circle = block.Child("Circle").Sized(.16f, .16f).Add(new WorldImage { Sprite = "icon_star" }).Owner,
            message = block.Child("Message").Add(new WorldText { Value = "One moment", FontSize = 24, Color = Color.White }).Owner,
            fadeTarget = .8f,
        });
    }

    /// <summary>
    /// Returns at once, with "end" left to run WaitSeconds later. For Lock that means
    /// Scene.Lock(true) now and Scene.Unlock two seconds on.
    /// </summary>
    private static void ForAWhile(Action begin, Action end)
    {
        begin();
        TaskManager.DoSecondsAfter(end, WaitSeconds);
    }

    /// <summary>
    /// One class stands in all three roles, so scenes, popups and the overlay can share it. Just
    /// DoDataExchange and OnEscape do anything; the empty methods are there because the interfaces
    /// demand them.
    /// </summary>
    private sealed class Member : Component, IGameScene, IPopupWnd, IUIOverlay
    {
        /// <summary>
        /// Null means that the call does nothing. Entered is set after the Member was added, once
        /// the pieces it changes exist.
        /// </summary>
        public Action? Escape, Entered;

        public void DoDataExchange() => Entered?.Invoke();
        public void OnEscape() => Escape?.Invoke();
        public void OnEnterScene(object param) { }
        public void OnLeaveScene() { }
        public void OnEnterPopup(object param) { }
        public void OnLeavePopup() { }
        public void OnEnterUIOveray(object param) { }
        public void OnLeaveUIOveray() { }
    }
}
