/*
 * Checks the way of pointer, touch, key and text events from the queue to the objects that receive
 * them. Tests send events through the host, which runs frames, or put them straight into Input and
 * step by hand where the queue itself matters. Boxes with a PointerDiary and probes that look at
 * Input each frame write to one shared diary, so its order shows who heard what first. Other tests
 * ask Input.HitAt directly and need no events.
 */
namespace Lexiglade.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private static readonly Vector2 Middle = new(360, 640);

    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly SceneObject page = Canvas.Create("page").Owner;
    private readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Runs look in the update of a new probe and notes what it returns, or nothing on null. It
    /// sees only what holds during a frame, unlike the boxes, which are told of events.
    /// </summary>
    private void EachFrame(Func<string?> look) => page.Add(new Probe
    {
        Update = () =>
        {
            if (look() is { } seen)
                diary.Add(seen);
        },
    });

    private void WatchTouch() => EachFrame(() => Input.Touch is { } touch ? $"{touch.Phase} {touch.Position.X}" : null);

    /// <summary>
    /// A square that takes the pointer without drawing a picture and notes its events as "name
    /// event". With drags it also claims a drag that starts on it or on a child.
    /// </summary>
    private SceneObject Box(string name, SceneObject parent, float size, bool drags = false)
    {
        var box = parent.Child(name).Sized(size, size);
        box.Add<HitArea>();
        box.Add(new PointerDiary(diary) { Drags = drags });
        return box;
    }

    private static InputEvent Press(float x) => InputEvent.Press(new Vector2(x, 640));
    private static InputEvent Move(float x) => InputEvent.Move(new Vector2(x, 640));
    private static InputEvent Release(float x) => InputEvent.Release(new Vector2(x, 640));

    [Fact]
    public void A_flick_and_a_tap_between_two_frames_are_seen_whole_and_in_order()
    {
        WatchTouch();
        // One frame can show only one phase, so the queue is spread over several. The moves to 150
        // and 200 merge into a single Moved that already stands at the release point, 300, and the
        // Ended follows in a later frame.
        host.Send(Move(5), Press(100), Move(150), Move(200), Release(300), Move(310), Press(400), Release(400), Move(500));
        Assert.Equal(["Began 100", "Moved 300", "Ended 300", "Began 400", "Ended 400"], diary);
        Assert.Equal(500, Input.PointerPosition.X);
    }

    [Fact]
    public void The_host_may_sleep_only_when_no_event_waits()
    {
        // Only queued here; no frame runs until the step. That one takes the press and leaves the
        // release waiting, so the idle time must be 0.
        Input.Send(Press(100));
        Input.Send(Release(100));
        host.Step();
        Assert.Equal(0, host.Run.IdleFor);
        // With the queue empty and the ambient effect faded to 0, nothing is due and the host may
        // sleep without limit. A move brings the effect back.
        host.Wait(12);
        Assert.Equal((double.PositiveInfinity, 0), (host.Run.IdleFor, Ambient.Strength));

        host.Move(Middle);
        Assert.True(Ambient.Strength > 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Losing_the_player_in_mid_swipe_releases_and_clicks_nothing(bool minimised)
    {
        Box("box", page, 200);
        host.Press(Middle);
        host.Send(InputEvent.KeyDown(Key.Space));
        // Drops the lines of the press, and the touch is watched only from here on, so Began is
        // missing below.
        diary.Clear();
        WatchTouch();

        // With true the player is paused but keeps the focus; with false it only loses the focus.
        // Either one alone has to let go of pointer and key.
        host.Run.Pause(minimised);
        host.Run.Focus(minimised);
        host.Run.Pause(false);
        host.Step();
        Assert.True(Input.PointerUp && Input.KeyReleased(Key.Space));

        // The real release comes after the forced one and must not give a second release or a
        // click. The exit is told before the release.
        host.Release();
        Assert.Equal(["box exit", "box release", "Ended 360", "box enter"], diary);
    }

    /// <summary>
    /// The box reaches from 260 to 460 and is pressed at 360. A release 30 away still clicks; 60
    /// away it does not, though it is on the box.
    /// </summary>
    [Theory]
    [InlineData(365, "press release click")]
    [InlineData(390, "press release click")] // an unsteady hand
    [InlineData(420, "press release")] // a swipe, though it ends on the same object
    [InlineData(-900, "press exit release")] // outside the window
    public void A_click_needs_the_release_near_the_press(float x, string told)
    {
        Box("b", page, 200);
        host.Send(Press(360), Release(x));
        Assert.Equal($"enter {told}", string.Join(" ", diary).Replace("b ", ""));
    }

    /// <summary>
    /// The first tap hides the popup and uncovers the box. A second tap .1 seconds later and 5
    /// aside counts as the other half of a double click and is swallowed; 40 aside or .4 seconds
    /// later it is a tap of its own. Both spots are within the box's half width of 100.
    /// </summary>
    [Theory]
    [InlineData(.1, 5, false)]
    [InlineData(.1, 40, true)]
    [InlineData(.4, 5, true)]
    public void A_double_click_clicks_nothing_that_its_first_half_uncovers(double seconds, float aside, bool clicks)
    {
        Box("below", page, 200);
        var popup = page.Child("popup").Sized(200, 200);
        popup.Add<Button>().Clicked += _ => popup.Active = false;
        host.Tap(Middle);
        diary.Clear();
        host.Wait(seconds);
        host.Tap(Middle + new Vector2(aside, 0));
        Assert.Equal(clicks, diary.Contains("below click"));
    }

    [Fact]
    public void Events_go_to_the_nearest_handler_and_whoever_takes_the_drag_ends_the_click()
    {
        var button = Box("button", Box("list", page, 600, drags: true), 200);
        // The icon can be hit but handles nothing, so its events climb to the button.
        button.Child("icon").Sized(50, 50).Add<HitArea>();
        host.Press(Middle);
        // 15 is near enough for a click but far enough for a drag. Once the list takes the drag,
        // the button is released, and going back to the press point does not bring its click back.
        host.Move(Middle + new Vector2(15, 0));
        host.Move(Middle);
        host.Release();
        Assert.Equal(
            ["button enter", "list enter", "button press", "button release", "list begin", "list drag", "list drag", "list end"], diary);
    }

    [Fact]
    public void The_tap_goes_to_what_is_drawn_on_top_and_a_collider_is_found_beneath_it_all()
    {
        var fade = Canvas.Create("fade", order: -5);
        fade.Overlay = true;
        var popup = Canvas.Create("popup", order: 10).Owner;
        var grid = SceneObject.Create("grid").Sized(4, 4);
        var curtain = Canvas.Create("curtain").Owner;
        (grid.Depth, curtain.Depth) = (1, 2);
        // An overlay wins over a higher order, a higher order over depth, and at equal order the
        // smaller depth is in front.
        SceneObject[] fromTop = [fade.Owner, popup, grid, curtain];
        foreach (var layer in fromTop)
            layer.Add(new HitArea { Opacity = 0 });

        // Colliders are asked for in world units: the grid is 4 wide, so 1.9 is inside and 2.1
        // outside. The layers above do not hide it.
        var collider = grid.Add<BoxCollider>();
        Assert.Same(collider, BoxCollider.At(new Vector2(1.9f, 0)));
        Assert.Null(BoxCollider.At(new Vector2(2.1f, 0)));
        foreach (var layer in fromTop)
        {
            // Switching off the layer just found uncovers the next one. At the end the grid is off
            // too, and its collider with it.
            Assert.Same(layer, Input.HitAt(Middle));
            layer.Active = false;
        }

        Assert.Null(BoxCollider.At(Vector2.Zero));
    }

    /// <summary>
    /// The point tested is 90 right and 90 up or down from the middle: inside top, whose half size
    /// is 100, but outside the holder, whose half size is 50. In a corner of radius 50 it is 56.6
    /// from the circle's centre and so cut off; with radius 20 it is 14.1 away and inside. Turned
    /// by 45 degrees, top has it 127 along one axis, past its edge.
    /// </summary>
    [Theory]
    [InlineData("as it is", "top")]
    [InlineData("group not interactable", "top")]
    [InlineData("masked", "below")]
    [InlineData("in a round corner", "below")]
    [InlineData("beside a round corner", "top")]
    [InlineData("shown inside a small mask", "below")]
    [InlineData("shown inside a large mask", "top")]
    [InlineData("shown outside a large mask", "below")]
    [InlineData("see-through", "below")]
    [InlineData("canvas off", "below")]
    [InlineData("group off", "below")]
    [InlineData("scaled to nothing", "below")]
    [InlineData("turned away", "below")]
    public void What_is_clipped_or_switched_off_lets_the_pointer_through(string change, string hit)
    {
        Box("below", page, 600);
        var holder = page.Child("holder").Sized(100, 100);
        var top = Box("top", holder, 200);
        // The arms give objects, components and plain values; the cast null makes object their
        // common type. Only their effects matter.
        _ = change switch
        {
            "masked" => holder.Add<Mask>(),
            "in a round corner" => holder.Sized(200, 200).Add(new Mask { CornerRadius = 50 }),
            "beside a round corner" => holder.Sized(200, 200).Add(new Mask { CornerRadius = 20 }),
            "shown inside a small mask" => UnderSpriteMask(Masking.ShowInside, 100),
            "shown inside a large mask" => UnderSpriteMask(Masking.ShowInside, 300),
            "shown outside a large mask" => UnderSpriteMask(Masking.ShowOutside, 300),
            "see-through" => top.Get<HitArea>()!.TakesPointer = false,
            "canvas off" => holder.Add(new Canvas { TakesInput = false }),
            "group off" => holder.Add(new CanvasGroup { TakesPointer = false }),
            "group not interactable" => holder.Add(new CanvasGroup { Interactable = false }),
            "scaled to nothing" => holder.Scaled(0),
            "turned away" => holder.Rotation = 45,
            _ => (object?)null,
        };
        Assert.Equal(hit, Input.HitAt(Middle + new Vector2(90, 90))?.Name);

        // The mask is not a parent of top, so it acts only through the masking mode of the hit
        // area. At size 100 it misses the tested point, at 300 it covers it. The result is
        // returned only to fit the switch.
        Masking UnderSpriteMask(Masking masking, float size)
        {
            page.Child("mask").Sized(size, size).Add<Fill>().Owner.Add<SpriteMask>();
            return top.Get<HitArea>()!.Masking = masking;
        }
    }

    [Fact]
    public void Beside_the_stage_only_what_reaches_there_takes_the_pointer()
    {
        // The stage keeps 0 to 720, and the window, centred on 360, reaches to 1360. At 700 the
        // last box is on top; at 800 only what may go beyond the stage is left, and wide ends at
        // 810; at 1300 the veil covers the window; 1400 is outside it.
        View.WindowSize = new Vector2(2000, 1280);
        page.Child("veil").Sized(10, 10).Add(new HitArea { CoversWindow = true });
        Box("wide", page, 900).Get<HitArea>()!.BeyondStage = true;
        Box("next page", page, 3000);
        Assert.Equal(["next page", "wide", "veil", null], new float[] { 700, 800, 1300, 1400 }.Select(x => Input.HitAt(new(x, 640))?.Name));
    }

    [Fact]
    public void A_still_pointer_notices_what_comes_under_it()
    {
        host.Move(Middle);
        // Appears under a pointer that sends no further move, so the hit must be looked up again
        // without an event.
        var button = page.Child("button").Sized(100, 100).Add<Button>();
        host.Wait(.2);
        Assert.Equal((ControlState.Highlighted, CursorShape.Hand), (button.State, Input.Cursor));

        button.Owner.Destroy();
        host.Step();
        Assert.Equal(CursorShape.Arrow, Input.Cursor);
    }

    [Fact]
    public void A_back_press_that_was_used_is_used_up_with_its_release()
    {
        bool uses = true;
        // This probe must come before the next one, which would otherwise see the press first.
        // Once uses is false, UseBack is not called at all.
        EachFrame(() => uses && Input.UseBack() ? "used" : null);
        EachFrame(() => Input.BackPressed ? "pressed" : Input.BackReleased ? "released" : null);
        host.Key(Key.Escape);
        uses = false;
        host.Send(InputEvent.KeyDown(Key.Escape));
        // The repeated key down is not a new press, so only the release is noted.
        host.Send(InputEvent.KeyDown(Key.Escape, isRepeat: true), InputEvent.KeyUp(Key.Escape));
        Assert.Equal(["used", "pressed", "released"], diary);
    }

    [Fact]
    public void What_was_written_reaches_the_selected_control_in_order_before_a_press_moves_the_selection()
    {
        page.Child("field").Sized(100, 100).Add(new Writer(diary));
        host.Tap(Middle);
        Assert.Equal(new Vector2(310, 590), Vector2.Round(Input.TextArea!.Value.Min));

        // The press is in the same batch as the text, and still the field gets all three inputs
        // before it is left. The "b" that follows finds no control selected and goes nowhere.
        host.Send(InputEvent.Typed("a"), InputEvent.KeyDown(Key.Backspace), InputEvent.Composition("k", 1), Press(10));
        host.Type("b");
        Assert.Equal(["text a", "key Backspace", "composing k", "left"], diary);
        Assert.Null(Input.TextArea);
    }

    [Fact]
    public void Moving_and_hitting_allocate_nothing()
    {
        for (int i = 0; i < 20; i++)
            page.Child("button").Sized(30, 30).At(i * 30 - 300, 0).Add<Fill>().Owner.Add(new Button { Tints = new Tints() });

        // 80 frames in steps of 9 cross the row of buttons, each 30 wide, so highlights and tint
        // fades are under way too. The first run may allocate while lists grow; only the second is
        // counted.
        Assert.Equal(0, Allocations.InSecondRun(() =>
        {
            for (int x = 0; x < 720; x += 9)
            {
                Input.Send(Move(x));
                host.Run.Frame(HeadlessHost.FrameSeconds);
            }
        }));
    }

    /// <summary>
    /// Notes what a selected control is sent. WantsText is what gives Input a text area while it is
    /// selected.
    /// </summary>
    private sealed class Writer(List<string> diary) : Control
    {
        public override bool WantsText => true;

        protected override void OnKey(KeyStroke stroke) => diary.Add($"key {stroke.Key}");
        protected override void OnText(string text) => diary.Add($"text {text}");
        protected override void OnComposition(string text, int caret) => diary.Add($"composing {text}");
        protected override void OnDeselected() => diary.Add("left");
    }
}
