/*
 * Covers the popup manager: a stack of open popups, a queue of waiting ones, and a lock on the
 * screen while one of them moves. The constructor defines the test popups, enters page A and
 * clears the record that hooks and result callbacks write to. Most assertions compare that record
 * as one string, so the order of hooks, events and results is part of what is tested. P, Q and R
 * open and close within the call, whereas "Slow" takes time and serves for everything that happens
 * during a change.
 */
using Lexiglade.Look;
using Q7RModule.Core;
using Q7RModule.Quokka;
using Q7RModule.SceneBase;
using Tessel;
using static Lexiglade.Tests.FrameStage;
using static Lexiglade.Tests.TellingPopup;
using static Q7RModule.Quokka.PopupManager;

namespace Lexiglade.Tests;

public sealed class PopupManagerTests : IDisposable
{
    private readonly Game game = Start();

    public PopupManagerTests()
    {
        Define();
        TZLPageManager.Change("A");
        Told();
    }

    /// <summary>
    /// Needs an open popup; with an empty stack the access to Owner throws.
    /// </summary>
    private static SceneObject Top => ((Component)CurrentPopup!).Owner;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_popup_holds_the_screen_while_it_moves_and_is_destroyed_after_its_caller_has_the_result()
    {
        PopupEvent.OnWillEnter += () => Tell("+1");
        PopupEvent.OnDidEnter += () => Tell("+2");
        PopupEvent.OnWillLeave += () => Tell("-1");
        PopupEvent.OnDidLeave += () => Tell("-2");
        var result = ShowAsync("Slow", 7);
        var popup = Top;
        // A close during the opening is ignored. Had it counted, the awaited result below would be
        // "too early".
        Close("too early");
        Assert.True(IsChanging && ScreenMultiLock.IsLock);
        game.Wait(.6);
        Assert.False(IsChanging || ScreenMultiLock.IsLock);
        Assert.Equal("Popup Parent/Slow", popup.Path);

        Close("done");
        Assert.True(IsChanging && ScreenMultiLock.IsLock && popup.IsShown);
        Assert.Equal("done", game.Await(result));
        // Each event follows the hook of its moment, except on leaving, where OnWillLeave comes
        // before "Slow left" and OnDidLeave after it.
        Assert.Equal("Slow enters 7, +1, Slow entered, +2, -1, Slow left, -2", Told());
        Assert.False(popup.Exists() || Contains("Slow") || ScreenMultiLock.IsLock);
    }

    [Fact]
    public void Refused_requests_end_at_once_with_none()
    {
        Show("Slow");
        // Refused requests still answer their callback, with null and within the call, so that no
        // caller is left waiting. The three cases are a popup in motion, a popup already open, and
        // a queue request during a close.
        Show("P", Result("changing"));
        game.Wait(.6);
        Show("Slow", Result("open"));
        Close();
        Queue("P", null, Result("closing"));
        Assert.Equal("Slow enters, changing=, Slow entered, open=, closing=", Told());
        Assert.Equal(
            ["Popup IsChanging", "Target Popup is Active Already.", "Popup IsChanging"],
            game.TakeLog().Where(line => line.Kind == LogKind.Warning).Select(line => line.Text));
    }

    /// <summary>
    /// Close lets the next in the queue open. All opens and closes each follower in turn with the
    /// same result, while the immediate ways and Clear drop the followers with null. Clear also
    /// withholds the result from P itself. Q is waiting and not open, so closing it by name does
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("Close", "P left, P=1, Q enters, Q entered", 1)]
    [InlineData("All", "P left, P=1, Q enters, Q entered, Q left, Q=1, R enters, R entered, R left, R=1", 0)]
    [InlineData("Immediate", "P left, P=1, Q=, R=", 0)]
    [InlineData("AllImmediate", "P left, P=1, Q=, R=", 0)]
    [InlineData("Clear", "P left, P=, Q=, R=", 0)]
    [InlineData("Unknown", "", 1)]
    public void Each_way_of_closing_deals_with_the_queue(string way, string told, int open)
    {
        // The stack is empty, so P opens at once and only Q and R wait.
        foreach (string name in new[] { "P", "Q", "R" })
            Queue(name, null, Result(name));

        Assert.Equal("P enters, P entered", Told());
        // Attribute arguments must be constants, so each row names its action and this table
        // supplies it.
        new Dictionary<string, Action>
        {
            ["Close"] = () => Close(1),
            ["All"] = () => CloseAll(1),
            ["Immediate"] = () => CloseImmediate(1),
            ["AllImmediate"] = () => CloseAllImmediate(1),
            ["Clear"] = Clear,
            ["Unknown"] = () => CloseByName("Q", 1),
        }[way]();
        Assert.Equal((told, open), (Told(), GetPopupStackCount()));
    }

    [Fact]
    public void Errors_in_hooks_subscribers_animations_and_callbacks_leave_no_lock_and_drop_no_follower()
    {
        InHook = _ => throw new InvalidOperationException("hook");
        PopupEvent.OnWillEnter += () => throw new InvalidOperationException("subscriber");
        GlobalAnimation = new Broken();
        Show("P", _ => throw new InvalidOperationException("callback"));
        Queue("Q", null, Result("Q"));
        // P's callback throws here, and Q must open nevertheless. The second close shows that Q
        // can also be closed normally and receives its own result.
        Close();
        Close(2);
        Assert.Equal("P enters, P entered, P left, Q enters, Q entered, Q left, Q=2", Told());
        // Only the message after the colon is compared, without repeats, because the same error is
        // raised in several hooks.
        Assert.Equal(["animation", "callback", "hook", "subscriber"], game.TakeErrors().Select(e => e.Split(": ")[1]).Distinct().Order());
        Assert.False(IsChanging || ScreenMultiLock.IsLock);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_popup_that_is_wanted_again_is_not_destroyed(bool queued)
    {
        Show("Q");
        // The callback asks for P again while P is being closed. Its object has to be spared, so
        // the same one must be on top afterwards.
        Show("P", queued ? _ => Queue("P") : _ => Show("P"));
        var popup = Top;
        Close();
        if (queued)
            Close();

        Assert.True(Top == popup && popup.IsShown);
    }

    [Fact]
    public void Closing_all_waits_for_a_popup_that_a_callback_opens()
    {
        Show("P");
        // Closing Q opens "Slow" in the middle of CloseAll. The loop has to wait until it is open,
        // close it and only then go on to P, for which 1.2 s is enough.
        Show("Q", _ => Show("Slow"));
        Told();
        CloseAll();
        game.Wait(1.2);
        Assert.Equal("Q left, Slow enters, Slow entered, Slow left, P left", Told());
        Assert.False(ScreenMultiLock.IsLock);
    }

    [Theory]
    [InlineData("Slow enters")]
    [InlineData("Slow entered")]
    public void A_popup_that_closes_itself_as_it_enters_closes_when_it_is_open(string hook)
    {
        Show("P");
        InHook = what =>
        {
            if (what != hook)
                return;

            // Called while the popup is still entering, this close is kept until it is open. The
            // first result counts: "again" is ignored, and there is only one "Slow left".
            Close("mine");
            Close("again");
        };
        Assert.Equal("mine", game.Await(ShowAsync("Slow")));
        game.Wait(1);
        Assert.Equal("P enters, P entered, Slow enters, Slow entered, Slow left", Told());
    }

    [Fact]
    public void Escape_goes_to_the_top_popup_of_either_kind_and_to_nothing_else()
    {
        TZLPopupManager.Show("Dialog", null);
        game.Wait(.5);
        Show("P");
        Show("Slow");
        // "Slow" is still opening, so this Escape must reach neither it nor the popups beneath.
        game.Host.Key(Key.Escape);
        game.Wait(.6);
        CloseByName("P");
        Assert.DoesNotContain("escape", Told());

        // Escape works on release: holding the key for .2 s tells nothing, and the key-up tells
        // the top popup once.
        game.Host.Send(InputEvent.KeyDown(Key.Escape));
        game.Wait(.2);
        Assert.Equal("", Told());
        game.Host.Send(InputEvent.KeyUp(Key.Escape));
        Assert.Equal("Slow escape", Told());

        CloseImmediate();
        // With "Slow" gone, the first Escape closes the dialog of the other manager. Only when no
        // popup is left does the second one reach the page.
        game.Play("key escape", "wait 0.2", "key escape");
        Assert.Equal("Slow left, Dialog left, A back", Told());
    }

    [Fact]
    public void A_destroyed_listener_is_passed_over()
    {
        Show("P");
        Show("Q");
        var popup = Top;
        Clear();
        // Q was opened last and would be asked first. Its object is gone, so Escape has to move on
        // to P, which still listens after Clear.
        popup.Destroy();
        Told();
        game.Host.Key(Key.Escape);
        Assert.Equal("P escape", Told());
    }

    [Fact]
    public void A_popup_that_is_cleared_while_it_opens_takes_no_Escape_from_the_next()
    {
        Show("Slow");
        Clear();
        Show("P");
        // Waits beyond the time that "Slow" would have needed. Its abandoned opening must not
        // register it for Escape above P.
        game.Wait(.6);
        Told();
        game.Host.Key(Key.Escape);
        Assert.Equal("P escape", Told());
    }

    [Fact]
    public void Orders_count_on_from_the_popup_beneath_and_go_back_at_the_close()
    {
        // Registers a hidden popup whose root canvas starts at order 0 and holds an inner canvas
        // of the given order.
        Canvas[] Define(string name, int order)
        {
            var root = Canvas.Create(name);
            Add(name, root.Owner.Hidden().Add<PopupHandler>());
            return [root, Canvas.Create("Inner", root.Owner, order)];
        }

        Canvas[] all = [.. Define("Lower", 5), .. Define("Upper", 2)];
        Show("Lower");
        Show("Upper");
        // Lower gets 1, and its inner canvas 1 + 5 = 6. Upper continues from the highest beneath
        // with 7, and its inner canvas gets 7 + 2 = 9. Closing must restore 0 and 2, or the orders
        // would grow with each opening.
        Assert.Equal([1, 6, 7, 9], all.Select(canvas => canvas.Order));
        Close();
        Assert.Equal([1, 6, 0, 2], all.Select(canvas => canvas.Order));
        Assert.True(Contains("Upper"));
    }

    [Fact]
    public void A_popup_that_cannot_be_had_keeps_no_one_waiting()
    {
        PopupTemplates.Define(new Template("Empty", _ => { }));
        // The awaiting caller receives the exception itself. With a callback the error is logged
        // instead and the answer is null, so only that case appears in the list below.
        Assert.Equal("req.asset == null", Assert.Throws<NullReferenceException>(() => game.Await(QueueAsync("Missing"))).Message);
        Assert.Throws<InvalidCastException>(() => game.Await(ShowAsync("SimpleSound.json")));
        Show("Missing", Result("Missing"));
        // The template exists but has no PopupHandler, which gives null and two logged errors
        // instead of an exception.
        Assert.Null(game.Await(ShowAsync("Empty")));
        Assert.Equal("Missing=", Told());
        Assert.Equal(
            ["NullReferenceException: req.asset == null", "LoadOrCreatePopup: PopupHandler == null", "POPUP NOT EXIST: Empty"],
            game.TakeErrors());
    }

    [Fact]
    public void A_pooled_popup_comes_back_as_the_same_object()
    {
        MemoryPolicy = new PopupPoolPolicy();
        Show("P");
        var popup = Top;
        Close();
        // A pooled popup no longer counts as contained, though its object lives on and is handed
        // out again.
        Assert.False(Contains("P"));
        Show("P");
        Assert.True(Top == popup && popup.IsShown);
    }

    [Fact]
    public void A_scene_brings_a_popup_that_hides_by_its_canvas_and_closes_by_its_curtain()
    {
        var parent = SceneObject.Build("Parent", null, scene =>
        {
            scene.Add<PopupParent>();
            Canvas.Create("Own", scene).Owner.Add<CanvasPopupHandler>().Owner.Veil().Owner.Add<PopupCurtainHolder>();
        });
        // The scene's popup is there but not shown, so the page button must still receive taps.
        game.Play("tap Press");
        Show("Own", Result("Own"));
        // The first tap hits the curtain and closes the popup with null. The second reaches the
        // page again.
        game.Play("wait 0.4", "tap 0 0", "wait 0.4", "tap 0 0");
        Assert.Equal("A pressed, Own=, A pressed", Told());
        // Only the canvas is switched off, so the object still counts as shown after closing.
        Assert.True(parent.Find("Own")!.IsShown);
        parent.Destroy();
        Assert.False(Contains("Own"));
    }

    [Fact]
    public void The_animations_take_their_time_and_end_at_rest()
    {
        var page = Canvas.Create("Page").Owner;
        var (veil, body) = (page.Veil(), page.Layer("Body"));
        var opening = page.Add(new DefaultAnimation { Curtain = veil, Root = body, InDuration = .5f }).AnimationIn();
        Assert.Equal((0, 0), (body.Scale.X, veil.Strength));
        game.Wait(.25);
        // Halfway, the body has swung past its size to 1.02 and the veil is already at full
        // strength. The end is reached only after .5 s.
        Assert.Equal((1.02, 1, false), (Math.Round(body.Scale.X, 2), veil.Strength, opening.IsCompleted));
        game.Wait(.27);
        Assert.Equal((1, true), (body.Scale.X, opening.IsCompleted));

        var scale = page.Add(new ScaleAnimation { Curtain = veil, Root = body, OutFadeRoot = true });
        // No duration is set for going out, so the end state is there within the call. The opacity
        // is back at 1, ready for the next opening.
        Assert.True(scale.AnimationOut().IsCompleted);
        Assert.Equal((0, 0, 1), (body.Scale.X, veil.Strength, body.Get<CanvasGroup>()!.Opacity));

        var slide = page.Add(new SlideAnimation { Root = body, InDirection = SlideAnimation.DIRECTION.LEFT });
        opening = slide.AnimationIn();
        // LEFT names the edge that the body comes from here, one view width away.
        Assert.Equal(new Vector2(-720, 0), body.AnchoredPosition);
        game.Until(() => opening.IsCompleted, .52);
        Assert.Equal(Vector2.Zero, body.AnchoredPosition);
    }

    /// <summary>
    /// Fails in both ways an animation can: by throwing before there is a task, and by returning a
    /// failed one.
    /// </summary>
    private sealed class Broken : IGlobalPopupAnimation
    {
        public bool CanAnimateIn(string popupName) => true;
        public bool CanAnimateOut(string popupName) => true;
        public Task AnimationIn() => throw new InvalidOperationException("animation");
        public Task AnimationOut() => Task.FromException(new InvalidOperationException("animation"));
    }
}
