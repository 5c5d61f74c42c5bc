/*
 * Runs the SDK's page, overlay, popup and engine scene managers in a small game whose hooks write
 * to a shared log. The constructor builds a parent with pages A and B, enters A and empties the
 * log with Told, so tests start from a settled page. Each test then calls the static managers,
 * presses the back key or lets time pass, and compares the log, which Told empties on reading. The
 * private handlers at the end turn hook calls into words, and one of them can be made to fail.
 */
using Q7RModule.Quokka;
using Q7RModule.SceneBase;
using SkiaSharp;
using static Lexiglade.Tests.DirectorStage;
using static Lexiglade.Tests.FrameStage;
using Core = Q7RModule.Core;

namespace Lexiglade.Tests;

/// <summary>The SDK's pages and overlays, its change of engine scenes, and the twins of its lock and back key.</summary>
public sealed class SdkPageTests : IDisposable
{
    private readonly Game game = StartEmpty();
    private readonly SceneObject parent;

    public SdkPageTests()
    {
        View.Background = Color.White;
        parent = SceneObject.Build("Pages", null, root =>
        {
            root.Add<PageParent>();
            root.Child("A").Add<Page>();
            // B sits a level deeper than A and starts hidden, so the tests also show that pages
            // are found below direct children.
            root.Child("Deeper").Child("B").Add<Page>().Hide();
        });
        PageManager.Change("A");
        Told();
    }

    public void Dispose() => game.Dispose();

    // A quarter of a second in, the fade is half way and the circle has a radius of 192.
    [Theory]
    [InlineData(true, "#ffff8080", "#ffff8080", "#ffff0000")]
    [InlineData(false, "#ffffffff", "#ff000000", "#ff000000")]
    public void A_change_covers_the_old_page_and_uncovers_the_new_one_behind_the_lock(bool fades, string near, string far, string full)
    {
        GameSceneEvent.OnDidLeave += () => Tell("-");
        GameSceneEvent.OnDidEnter += () => Tell("+");
        // Half way, a red fade over white gives ff8080 at both points. The circle is sharp
        // instead: 185 lies inside its radius of 192 and stays white, while 200 lies outside and
        // is black.
        PageManager.Transition = fades ? new FadeTransition { FadeColor = new Color(1, 0, 0) } : new SpotlightTransition();
        PageManager.Change("B", 7);
        // Neither this call nor the key press after it may have an effect, because a change is
        // running behind the lock. The log at the end has no second entry of A and just one
        // escape, from the later press.
        PageManager.ChangeImmediate("A");
        game.Host.Key(Key.Escape);
        game.Step(13);
        Assert.True(Looks(185, near) && Looks(200, far) && Core.ScreenLock.IsLock && PageManager.IsChanging);
        // The current page turns to B while the cover is complete, so even the middle shows the
        // full colour at this moment.
        game.Until(() => PageManager.CurrentPage!.GetName() == "B");
        Assert.True(Looks(0, full));
        game.Wait(.55);
        Assert.True(Looks(350, "#ffffffff") && !Core.ScreenLock.IsLock && !Named("A").Active);
        game.Host.Key(Key.Escape);
        Assert.Equal("A leaves, A left, -, B enters 7, B entered 7, +, B escape", Told());

        bool Looks(int x, string color)
        {
            // Red and blue are enough to compare, since green equals blue in the colours used. A
            // summed difference of up to 3 allows for rounding.
            var (seen, meant) = (game.PixelAt(x, 0), SKColor.Parse(color));
            return Math.Abs(seen.Red - meant.Red) + Math.Abs(seen.Blue - meant.Blue) < 4;
        }
    }

    [Fact]
    public void A_page_lies_beneath_the_popups_for_the_back_key_and_hears_no_more_of_it_once_cleared()
    {
        TellingPopup.Define();
        PopupManager.Show("P");
        PageManager.Transition = new FadeTransition();
        // An unknown page changes nothing. The next call names the page already shown, which
        // leaves and enters again at once in spite of the fade that is set.
        PageManager.ChangeImmediate("Nowhere");
        PageManager.ChangeImmediate("A");
        game.Host.Key(Key.Escape);
        Assert.Equal("P enters, P entered, A leaves, A left, A enters, A entered, P escape", Told());

        PopupManager.Close();
        // Clear makes the current page leave and stop listening, but keeps the object active and
        // both pages registered. They go from the count when their parent is destroyed.
        PageManager.Clear();
        game.Host.Key(Key.Escape);
        Assert.Equal(("P left, A leaves, A left", true, 2), (Told(), Named("A").Active, PageManager.GetPageCount()));
        parent.Destroy();
        Assert.Equal(0, PageManager.GetPageCount());
    }

    [Fact]
    public void A_hook_that_fails_leaves_no_lock_behind()
    {
        // Page throws an exception that it gets as its parameter, so the change breaks off inside
        // OnWillEnter, when the lock is already due to be released.
        PageManager.Change("B", new InvalidOperationException());
        game.Step();
        Assert.Single(game.TakeErrors());
        Assert.False(PageManager.IsChanging || Core.ScreenLock.IsLock);
    }

    [Fact]
    public void An_overlay_parent_empties_the_popup_stack_and_its_overlays_enter_and_leave_once()
    {
        TellingPopup.Define();
        PopupManager.Show("P", TellingPopup.Result("P"));
        Told();
        // Building the overlay parent closes the open popup, and its callback gets an empty
        // result, logged as "P=".
        var overlays = SceneObject.Build("Overlays", null, root => root.Add<OverlayParent>().Owner.Child("O").Add<TellingOverlay>());
        // Closing an overlay that is not shown and showing an unknown one are both without effect.
        // The second Show of O is ignored too, so the log has "enters 1" but no "enters 2".
        OverlayManager.Close("O");
        OverlayManager.Show("Nowhere");
        OverlayManager.Show("O", 1);
        OverlayManager.Show("O", 2);
        OverlayManager.Close("O");
        // The leave hook runs before the overlay is switched off, hence "left while shown", though
        // it is inactive once Close returns.
        Assert.Equal(("P left, P=, enters 1, left while shown", false), (Told(), OverlayManager.IsActive("O")));
        OverlayManager.Show("O");
        overlays.Destroy();
        Assert.False(OverlayManager.IsActive("O"));
    }

    [Fact]
    public void An_engine_scene_opens_when_its_progress_has_climbed_to_one()
    {
        Scenes.Define("Next", _ => { }, _ => { }, _ => { });
        var receiver = new Receiver();
        var change = EngineSceneManager.Change("Next", receiver);
        game.Wait(1);
        Assert.Equal(.5, receiver.Progress, .02);
        // At 1.95 s the old scene must still be current, as the climb from 0 to 1 takes about 2 s.
        // The .3 s allowed below covers the rest and the opening.
        game.Wait(.95);
        Assert.Equal("Stage", Scenes.Current!.Name);
        game.Until(() => change.IsCompletedSuccessfully, .3);
        // The receiver is told of completion after the switch, so the current scene it reads is
        // already Next.
        Assert.Equal(("complete in Next", 1), (Told(), receiver.Progress));

        // A missing scene gives a failed task and one error. The receiver hears nothing, and its
        // progress keeps the 1 of the first change.
        Assert.True(EngineSceneManager.Change("Nowhere", receiver).IsFaulted);
        Assert.Equal(("", 1), (Told(), game.TakeErrors().Count));
    }

    [Fact]
    public void The_twins_of_the_back_key_and_of_the_lock_do_as_their_namesakes()
    {
        // Page A would otherwise hear the back key as well and add its own escape to the log.
        PageManager.Clear();
        var twin = Core.EscapeButtonHandler.Instance;
        twin.PushListener(new Receiver());
        Told();
        // The two handlers have separate locks: with this one locked the twin still hears the
        // first press, and its own lock stops the second. The screen locks below, by contrast,
        // share one state.
        EscapeButtonHandler.Instance.Lock();
        game.Host.Key(Key.Escape);
        twin.Lock();
        game.Host.Key(Key.Escape);
        Assert.Equal("twin", Told());

        Q7RModule.Utility.ScreenLock.Lock(true);
        Assert.Equal((true, "Loading..."), (Core.ScreenLock.IsLock, Q7RModule.Utility.ScreenLock.Text));
        Q7RModule.Utility.ScreenLock.Unlock();
        Assert.False(Core.ScreenLock.IsLock);
    }

    private sealed class Page : PageHandler
    {
        /// <summary>
        /// An exception as parameter is thrown, not logged, which gives a test a hook that fails.
        /// Trim removes the blank left by a null parameter.
        /// </summary>
        public override void OnWillEnter(object? param) => Tell(param is Exception error ? throw error : $"{Name} enters {param}".Trim());
        public override void OnDidEnter(object? param) => Tell($"{Name} entered {param}".Trim());
        public override void OnWillLeave() => Tell($"{Name} leaves");
        public override void OnDidLeave() => Tell($"{Name} left");
        public override void OnEscape() => Tell($"{Name} escape");
    }

    private sealed class TellingOverlay : OverlayHandler
    {
        public override void OnDidEnter(object? param) => Tell($"enters {param}");
        /// <summary>
        /// Reads the active flag at the moment of the call, which shows whether the hook comes
        /// before or after hiding.
        /// </summary>
        public override void OnDidLeave() => Tell(Owner.Active ? "left while shown" : "left");
    }

    /// <summary>
    /// Serves as listener for two unrelated things: it keeps the last progress reported and logs
    /// completion, and it answers the back key of the twin handler.
    /// </summary>
    private sealed class Receiver : IChangeScene, Core.IEscapeListener
    {
        public float Progress { get; private set; }

        public void OnChangeSceneUpdate(float progress) => Progress = progress;
        public void OnChangeSceneComplete() => Tell($"complete in {Scenes.Current!.Name}");
        public void OnEscape() => Tell("twin");
    }
}
