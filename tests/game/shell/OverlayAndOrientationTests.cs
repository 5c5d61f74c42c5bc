/*
 * Checks how overlays are shown and hidden, and how a turn of the screen is noticed and told. Each
 * test builds the few objects it needs on an empty stage, and both report through FrameStage's
 * Tell and Told, so the order of events can be compared as one string.
 */
using Lexiglade.Device;
using Lexiglade.Shell;
using Q7RModule.CXConsent;
using Tessel;
using static Lexiglade.Tests.FrameStage;

namespace Lexiglade.Tests;

public sealed class OverlayAndOrientationTests : IDisposable
{
    private static readonly Vector2 Wide = new(1280, 720), Upright = new(720, 1280);

    private readonly Game game = DirectorStage.StartEmpty();

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_overlay_enters_each_time_and_leaves_once_it_is_hidden()
    {
        var overlay = new TellingOverlay();
        SceneObject.Build("Overlays", null, root =>
        {
            root.Add<TZLOverlayManager>().Owner.Child("Other");
            root.Child("O").Add(overlay);
        });
        // Hiding an overlay that was never shown tells nothing; the only "leaves" in the result
        // comes after both entries.
        TZLOverlayManager.Hide("O");
        TZLOverlayManager.Show("O", null);
        // Showing an overlay that is already visible enters it again, and its canvas takes over
        // layer 4 from the one given here.
        TZLOverlayManager.Show("O", new Canvas { Layer = 4 });
        TZLOverlayManager.Hide("O");
        TZLOverlayManager.Hide("Other");
        Assert.Equal(("entered, entered, leaves hidden", 4, 1), (Told(), overlay.OverlayCanvas.Layer, game.TakeErrors().Count));
    }

    [Fact]
    public void A_turn_is_told_when_the_screen_has_its_new_shape_and_the_system_s_lock_holds_it_upright()
    {
        OrientationObserver.onChange += orientation => Tell($"{orientation}");
        SceneObject.Create("Anchor").Add<CanvasBannerAnchor>();
        SceneObject.Create("Observer").Add<OrientationObserver>();
        game.Wait(.5);
        // Earlier log lines are dropped, so that the single anchor line below can only come from
        // the turn.
        game.TakeLog();
        View.ScreenSize = Wide;
        // After .4 seconds neither the event nor the resolution has changed, after .6 both have;
        // the two always go together.
        game.Wait(.4);
        Assert.Equal(("", new Vector2(640, 960)), (Told(), OrientationObserver.NativeResolution));
        game.Wait(.2);
        Assert.Equal(("LandscapeLeft", new Vector2(960, 640)), (Told(), OrientationObserver.NativeResolution));
        Assert.Single(game.TakeLog(), line => line.Text.Contains("Anchor.SetNotBannerPosition", StringComparison.Ordinal));

        Rotation.IsLockedBySystem = true;
        // The system's lock is set without a signal, so losing and regaining focus gives the game
        // its occasion to read it.
        game.Play("unfocus", "focus", "wait 2");
        // Lifting the game's own lock does not overrule the system's: rotation stays forbidden
        // although the screen is wide.
        OrientationObserver.OrientationLock(false);
        Assert.Equal(("", ScreenOrientation.Portrait, false), (Told(), OrientationObserver.Orientation, Rotation.IsAllowed));
        View.ScreenSize = Upright;
        game.Step(2);
        Assert.Equal("Portrait", Told());

        (Rotation.IsLockedBySystem, View.ScreenSize) = (false, Wide);
        // With the lock gone, two seconds pass without news; only the next return of focus lets
        // the turn be told.
        game.Play("wait 2");
        Assert.Equal("", Told());
        game.Play("unfocus", "focus", "wait 1.1");
        Assert.Equal(("LandscapeLeft", true), (Told(), Rotation.IsAllowed));
    }

    private sealed class TellingOverlay : TZLOverlayHandler
    {
        public override void OnDidEnter(object? param) => Tell("entered");
        /// <summary>
        /// IsActive is already false when the manager calls this, which the expected "leaves
        /// hidden" pins down.
        /// </summary>
        public override void OnWillLeave() => Tell(IsActive ? "leaves" : "leaves hidden");
    }
}
