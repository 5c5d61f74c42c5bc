/*
 * Plays the Scene director through a running game and judges it by a log, by the curtains over
 * objects, and by pixels and pointer hits. Hooks write to the log with Tell, and Told returns it
 * and empties it, so an expected string holds just what happened since the last call. The
 * constructor lays out the current engine scene, enters A and empties the log, which lets a test
 * begin at rest in A. Tests then give an order, let game time pass with Wait, Step or Until, and
 * look at the state in between.
 */
using Lexiglade.Device;
using Lexiglade.Tests.Ads;
using Lexiglade.UiFramework;
using Q7RModule.Core;
using SkiaSharp;
using static Lexiglade.Tests.DirectorStage;
using static Lexiglade.Tests.FrameStage;
using static Lexiglade.Tests.TellingPopup;

namespace Lexiglade.Tests;

public sealed class SceneDirectorTests : IDisposable
{
    private readonly Game game = StartEmpty();

    public SceneDirectorTests()
    {
        // The scenes must be laid out before the director can enter A, and Told comes last to drop
        // what entering A has logged.
        LayOut(Scenes.Current!);
        Go("A");
        Told();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_change_leaves_and_enters_behind_the_lock_with_half_the_time_each()
    {
        Scene.onSceneEntered += () => Tell("+");
        Scene.onSceneLeaved += () => Tell("-");
        Scene.ChangeTo("B", 7);
        // At .48 s the first half of .5 s is nearly over: the middle is almost black, but A has
        // not left yet and still has its curtain.
        game.Wait(.48);
        Assert.Equal(("A leaves", "A", true), (Told(), Curtains(), Scene.IsLocked && ScreenLock.IsLock));
        Assert.InRange(game.PixelAt(0, 0).Red, 0, 10);
        // At .73 s the second half is .23 of .5 done, so an even fade from black to white gives
        // about 117, inside the range of 100 to 150.
        game.Wait(.25);
        Assert.Equal(("A left, -, B enters 7, +", "B", true), (Told(), Curtains(), Scene.IsSceneChanging));
        Assert.InRange(game.PixelAt(0, 0).Red, 100, 150);
        game.Wait(.3);
        Assert.Equal(("B entered", "", false), (Told(), Curtains(), Scene.IsLocked || Scene.IsSceneChanging || Named("A").Active));
        // A hit on B's camera shows that neither lock nor transition is left in front to catch the
        // pointer.
        Assert.Equal((SKColors.White, Named("B/cam")), (game.PixelAt(0, 0), Input.HitAt(View.ScreenSize / 2)));
    }

    // Of three points 330 from the middle, at 0, 36 and 90 degrees from straight up, these lie in a hole of radius 355.
    [Theory]
    [InlineData("Spotlight", true, true, true)]
    [InlineData("StarSpotlight", true, false, false)]
    [InlineData("HexagonSpotlight", false, true, true)]
    [InlineData("Custom", true, true, false)]
    public void An_iris_closes_in_its_shape_rests_and_opens_again(string name, bool up, bool slanting, bool right)
    {
        // The shape for "Custom" is taller than wide. If its height of 2 reaches 355 up and down,
        // its width of 1.4 reaches 248.5 to either side, so the point 194 across is in the hole
        // and the one 330 across is not.
        Resources.Define("transition/spotImg", new Template("Image", spot => spot.Sized(1.4f, 2).Add<Fill>()));
        // Half the window is 1138 by 640, so the far point (1100, 600) lies within the picture yet
        // outside the hole.
        game.Host.WindowPixels = (2276, 1280);
        Scene.TransitionName = name;
        Scene.ChangeTo("B");
        // The two steps add up to .3696 s, a moment in the closing half at which the hole has its
        // radius of 355.
        game.Host.Step(1, .3);
        game.Host.Step(1, .0696);
        // The hexagon has corners to the right and flat sides above and below. Its sides are 355 *
        // cos 30 = 307 from the middle, so 330 straight up is dark, while 330 towards the corner
        // is lit.
        Assert.Equal((up, slanting, right, false), (Lit(0, 330), Lit(194, 267), Lit(330, 0), Lit(1100, 600)));
        game.Wait(.3);
        Assert.False(Lit(0, 0));
        game.Wait(.7);
        Assert.True(Lit(0, 0) && Lit(1100, 600) && !Scene.IsLocked && !Named("spotlightTransition").Active);

        bool Lit(int x, int y) => game.PixelAt(x, y) == SKColors.White;
    }

    [Fact]
    public void The_history_holds_the_last_ten_scenes_left_and_going_back_adds_none()
    {
        (Scene.TransitionName, Scene.SceneChangeTime) = ("Delay", -3);
        // A negative time becomes 0, so the changes below finish within their calls and need no
        // waiting. Back fails here because entering A from nothing left no scene behind.
        Assert.Equal((0, false), (Scene.SceneChangeTime, Scene.Back()));
        // The eleven changes leave A, B, C, C, A, B, C, A, B, C, A in turn. The first A drops out
        // beyond ten, and the rest read backwards is the string expected below. The doubled C
        // shows that a change to the current scene counts as well.
        foreach (char name in "BCCABCABCAB")
            Scene.ChangeTo($"{name}");

        Scene.allowOverLap = false;
        // B is current and overlap is off, so this change must add nothing; otherwise the string
        // would begin with a B.
        Scene.ChangeTo("B");
        string visited = "";
        while (Scene.Back())
            visited += Scene.CurrentScene()!.Name;

        Assert.Equal("ACBACBACCB", visited);
    }

    [Fact]
    public void Unknown_names_are_complained_of_and_change_nothing()
    {
        Assert.Throws<KeyNotFoundException>(() => Scene.ShowPopup("X"));
        Assert.Throws<KeyNotFoundException>(() => Scene.ShowOverlay("X"));
        Assert.Throws<KeyNotFoundException>(() => Scene.TransitionName = "X");
        // The second call runs because the first returns false, so both leave their complaint.
        Assert.False(Scene.ClosePopup("X") || Scene.RegistPopup(Named("P")));
        Scene.ChangeTo("X");
        // Complaints come in the order of the calls, and just the text after the last bar is
        // compared. The change to X accounts for the two equal lines, and the final complaint is
        // left out of the comparison.
        Assert.Equal(
            ["'X' popup not found.", "'X' overlay not found.", "", "'X' is not exist.", "'P' is already registered.",
                "'X' scene not found.", "'X' scene not found."],
            game.TakeComplaints()[..^1].Select(line => line.Split('|')[^1]));
        Assert.Equal(("A", "Fade", "", false), (Scene.CurrentScene()!.Name, Scene.TransitionName, Told(), Scene.IsLocked));
    }

    [Fact]
    public void Each_popup_lies_a_depth_higher_and_only_the_top_one_takes_the_pointer()
    {
        Scene.ShowOverlay("N", 1);
        Scene.ShowOverlay("O");
        Assert.Equal(Named("O/cam"), Scene.TopOverlayCamera!.Owner);
        Scene.CloseOverlay("N");
        Assert.Equal("N enters 1, O enters, N left", Told());

        Scene.ShowPopup("P");
        Assert.Equal((4, "AO"), (Scene.PopupCamera!.Layer, Curtains()));
        Scene.ShowPopup("Q");
        Assert.Equal((5, "APO"), (Scene.PopupCamera!.Layer, Curtains()));
        // Q's sheet takes the hit in the middle. Beside the sheet the pointer falls through Q and
        // stops at the curtain over P, so it does not reach P itself.
        Assert.Equal((Named("Q/cam/Sheet"), Named("P/curtain")), (Input.HitAt(View.ScreenSize / 2), Input.HitAt(Vector2.One)));
        Scene.Lock();
        Assert.Equal("APQO", Curtains());
        Scene.Unlock();
        Told();

        // Handlers that implement the interface hear the call, and the result says whether there
        // were any. No object here is an IWidget, so the second call returns false and adds
        // nothing to the log.
        Assert.True(Scene.SendMessage<IHandlerBase>("OnEscape", null, SendMessageOptions.RequireReceiver));
        Assert.False(Scene.SendMessage<IWidget>("OnEscape", null, SendMessageOptions.RequireReceiver));
        Assert.Equal("A escape, Q escape, P escape, O escape", Told());

        // A name that is not on top brings a complaint, yet the stack still shrinks by one: P's
        // curtain goes, and the second call empties the stack.
        Scene.ClosePopup("P");
        Assert.Equal(["'P' is not current popup. Current is Q"], game.TakeComplaints());
        Assert.Equal("AO", Curtains());
        Scene.ClosePopup("P");
        Assert.Equal(("", false), (Curtains(), Scene.IsPopupOpen()));
    }

    [Fact]
    public void Followers_open_one_by_one_after_the_callback_and_no_close_breaks_into_a_motion()
    {
        Scene.onPopupOpened += () => Tell("+");
        Scene.QueuePopup("Slow", 1, Result("Slow"));
        Scene.QueuePopup("Q", 2, _ => Scene.ShowPopup("P"));
        Scene.QueuePopup("R");
        // Both are false for different reasons: Slow is still sliding in and refuses to close, and
        // Q is waiting in the queue and does not count as open.
        Assert.False(Scene.ClosePopup("Slow") || Scene.IsPopupOpen("Q"));
        Assert.Equal(new Vector3(0, -1280, 0), Named("Body").LocalPosition);
        game.Wait(.72);
        Assert.Equal(("Slow enters 1, +, Slow entered", Vector3.Zero), (Told(), Named("Body").LocalPosition));

        Assert.True(Scene.ClosePopup("Slow", "yes"));
        // Slow is on its way out, so this close is refused and Q is still there to open
        // afterwards.
        Assert.False(Scene.ClosePopup("Q"));
        game.Wait(.32);
        Assert.Equal("Slow leaves, Slow left, Slow=yes, Q enters 2, Q entered", Told());
        // The body came in from -1280 and has left at +1280, so it passes through the screen in
        // one direction.
        Assert.Equal(1280, Named("Body").LocalPosition.Y);

        // What a callback opens comes ahead of the next follower.
        Scene.ClosePopup("Q");
        Scene.ClosePopup("P");
        // The + stands for P, which was shown by a call, while Q and R come out of the queue
        // without one.
        Assert.Equal("Q leaves, Q left, P enters, P entered, +, P leaves, P left, R enters, R entered", Told());
        Assert.Equal((4, "A"), (Scene.PopupCamera!.Layer, Curtains()));
    }

    [Fact]
    public void The_back_key_reaches_the_front_once_a_second_and_never_under_the_lock()
    {
        // Setting the switch twice must not subscribe twice, or the first press would be told as
        // two escapes.
        Scene.EnableAndroidEscapeEvent = Scene.EnableAndroidEscapeEvent = true;
        Assert.Equal(("A escape", ""), (After(1), After(.5)));
        Scene.ShowPopup("P");
        Scene.Lock();
        Told();
        Assert.Equal("", After(1));
        Scene.Unlock();
        // No time has passed since the press under the lock, so a press that the lock swallows
        // does not start the wait of a second anew.
        Assert.Equal("P escape", After(0));
        Phone.Platform = RuntimePlatform.IOS;
        Assert.Equal("", After(1));
        (Phone.Platform, Scene.EnableAndroidEscapeEvent) = (RuntimePlatform.Android, false);
        Assert.Equal("", After(1));

        string After(double seconds)
        {
            game.Wait(seconds);
            game.Host.Key(Key.Escape);
            return Told();
        }
    }

    [Fact]
    public void An_engine_scene_comes_after_its_progress_and_drops_the_popups_of_the_old_one()
    {
        Scenes.Define("Next", LayOut);
        Scene.ShowPopup("Slow", null, Result("Slow"));
        Scene.QueuePopup("Q");
        Told();
        var kept = SceneObject.Create("Kept");
        kept.KeepAcrossScenes();
        // This tween would run for 100 s. The change of engine scene puts the object at its goal
        // of 5 without calling OnComplete, which is why "tween" is missing from the log below.
        kept.TweenX(5, 100).OnComplete(() => Tell("tween"));

        Scene.ChangeEngineScene("Next", "B", 3);
        // Both popups are given up at the start of the change, the waiting one first. Slow's
        // result callback is not called, so no "Slow=" turns up later.
        Assert.Equal(["Deleted Queue Popup! Q", "UnClosed Popup! Slow"], game.TakeComplaints());
        game.Wait(1);
        Assert.Equal(.55, Scene.LoadingProgress, .02);
        game.Wait(.75);
        Assert.True(Scene.LoadingProgress < 1);
        game.Until(() => !Scene.IsSceneChanging);
        Assert.Equal("Slow entered, A leaves, A left, B enters 3, B entered", Told());
        Assert.Equal(("Next/GameScene/B", 5, 1), (Scene.CurrentScene()!.Path, kept.Position.X, Scene.LoadingProgress));
        Assert.Equal((SKColors.White, "", false), (game.PixelAt(0, 0), Curtains(), Scene.IsPopupOpen() || Scene.IsLocked));

        Scene.ShowPopup("P");
        // Back still finds a scene to return to, so the history outlives the change of engine
        // scene.
        Assert.Equal((5, true), (Scene.PopupCamera!.Layer, Scene.ClosePopup("P") && Scene.Back()));
    }

    [Theory]
    [InlineData("Next", "Loading", "Loading Next")]
    [InlineData("Nowhere", "PASS", "")]
    public void A_loading_scene_comes_between_and_a_missing_scene_leaves_the_old_one(string target, string loading, string opened)
    {
        Scenes.Define("Next", LayOut);
        Scenes.Define("Loading", _ => { });
        List<string> scenes = [];
        Scenes.Changed += () => scenes.Add(Scenes.Current!.Name);
        Scene.ChangeEngineScene(target, "B", null, loading);
        game.Until(() => !Scene.IsSceneChanging);
        Assert.Equal((opened, "B"), (string.Join(' ', scenes), Scene.CurrentScene()!.Name));
        // The error is expected just in the case where no engine scene opened. The change to B
        // takes place there all the same, within the old engine scene.
        Assert.Equal(opened == "", game.TakeErrors().Any(line => line.EndsWith("nextScene IsValid false", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_popup_that_is_destroyed_while_it_slides_holds_no_later_one_up()
    {
        Scene.ShowPopup("Slow");
        Named("Slow").Destroy();
        game.Wait(.1);
        Scene.QueuePopup("P");
        // P can be closed at once, which proves that it opened and that the lost slide no longer
        // counts as a motion.
        Assert.True(Scene.ClosePopup("P") && !Scene.IsPopupOpen());
    }

    [Fact]
    public void A_change_whose_goal_is_destroyed_on_the_way_comes_back_to_the_scene_it_left()
    {
        Scene.ChangeTo("B");
        // B exists when the change starts and is gone before it can enter, so A has to enter again
        // for the lock and the curtain to come off.
        Named("B").Destroy();
        game.Until(() => !Scene.IsSceneChanging);
        Assert.Equal(("A leaves, A left, A enters, A entered", "", false), (Told(), Curtains(), Scene.IsLocked));
    }

    [Fact]
    public void A_popup_that_is_shown_again_while_it_slides_out_stays()
    {
        Scene.ShowPopup("Slow");
        game.Wait(1);
        Scene.ClosePopup("Slow");
        game.Wait(.1);
        // The slide out is .1 s old here. If it ran on beside the new slide in, it would move the
        // body away or switch the popup off at its end.
        Scene.ShowPopup("Slow");
        game.Wait(1);
        Assert.Equal((true, Vector3.Zero, "A"), (Named("Slow").Active, Named("Body").LocalPosition, Curtains()));
        Assert.True(Scene.ClosePopup("Slow"));
    }

    [Fact]
    public void Members_are_found_and_measured()
    {
        var cam = Scene.SceneCamera!;
        var thing = cam.Owner.Child("Thing").At(100, 0);
        thing.Child("Spot").Add(new PlaneRoundSpotObject { outerRadius = 50 }).BuildMesh();
        thing.Child("Box").At(200, 0).Sized(100, 100).Add<BoxCollider>();
        thing.Child("Off").Sized(900, 900).Add<Fill>().Owner.Active = false;
        // Bounds are in units of 100. The spot spans 50 to 150 on the stage, giving .5 to 1.5.
        // GetBound also takes in the collider and measures from the thing itself: -.5 to 2.5, a
        // width of 3. The inactive child of 900 counts in neither.
        Assert.Equal((new Rect(.5f, -.5f, 1, 1), new Rect(-.5f, -.5f, 3, 1)), (Scene.GetRenderBound(thing), Scene.GetBound(thing)));
        Assert.Equal((Named("A"), cam), (Scene.FindSceneRoot(thing), thing.FindCameraForObject()));
        Assert.Equal((thing, null), (Scene.FindInChildren(Named("A"), "Thing"), Scene.FindInChildren(thing, "Off")));

        Scene.BlockBanner(cam);
        // The block is 100 high from the bottom edge: a hit at 99 meets it, and one at 101 meets
        // the camera behind.
        Assert.Equal(("BannerBlock", "cam"), (Input.HitAt(new Vector2(5, 99))!.Name, Input.HitAt(new Vector2(5, 101))!.Name));
        Scene.TurnOnCamera(Named("A"), false);
        Assert.Equal(SKColors.Black, game.PixelAt(0, 0));

        Assert.True(Scene.SupportsFastBlur());
        // The device name is matched in spite of its capitals and the words around it.
        Phone.GraphicsDeviceName = "An ADRENO 5";
        Assert.False(Scene.SupportsFastBlur());
    }

    /// <summary>
    /// Waits until the change is over, since an order given during a change would meet the lock.
    /// </summary>
    private void Go(string scene)
    {
        Scene.ChangeTo(scene);
        game.Until(() => !Scene.IsSceneChanging);
    }
}
