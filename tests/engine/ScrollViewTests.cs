/*
 * Drives scroll views with presses, swipes and wheel turns from a headless host and checks where
 * their content comes to rest. A list is 600 by 1000 around the middle of the page. Its content
 * stands at Y 0 at the start and grows as it moves up, to the content's length less 1000 at the
 * end. Gestures leave motion behind, so a test calls ComeToRest before it checks a final place,
 * and skips it to look at the motion itself.
 */
namespace Lexiglade.Engine.Tests;

public sealed class ScrollViewTests : IDisposable
{
    private static readonly Vector2 Middle = new(360, 640);

    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly SceneObject page = Canvas.Create("page").Owner;

    public void Dispose() => host.Dispose();

    private static Vector2 Up(float by) => Middle + new Vector2(0, by);

    /// <summary>
    /// The default length leaves 4000 to scroll. A caller with another parent nests the list in it.
    /// </summary>
    private ScrollView AddList(float length = 5000, SceneObject? parent = null)
    {
        var list = ScrollView.AddTo((parent ?? page).Child("list").Sized(600, 1000));
        list.Content.Sized(600, length);
        return list;
    }

    /// <summary>
    /// Steps until the run has been idle for over a second, and fails if that takes more than five.
    /// </summary>
    private void ComeToRest() => Assert.True(host.Until(() => host.Run.IdleFor > 1, seconds: 5));

    [Fact]
    public void A_fling_glides_on_and_a_drag_that_halts_first_does_not()
    {
        var list = AddList();
        host.Press(Middle);
        host.Move(Up(300));
        // Holding the pointer still lets its speed die away, so the release does not fling and the
        // content stays at exactly 300.
        host.Wait(.2);
        host.Release();
        ComeToRest();
        Assert.Equal(300, list.Content.AnchoredPosition.Y, .01f);

        host.Swipe(Middle, Up(300), seconds: .3);
        ComeToRest();
        // From 300 the swipe itself brings it to 600; the glide adds the other 450 to 550.
        Assert.InRange(list.Content.AnchoredPosition.Y, 1050, 1150);
        Assert.Equal(0, list.Content.AnchoredPosition.X);
    }

    /// <summary>
    /// The place of rest is the nearer end: 1500 less the view's 1000 gives 500, and content
    /// shorter than the view can only rest at 0.
    /// </summary>
    [Theory]
    [InlineData(5000, -400, 0)]
    [InlineData(1500, 400, 500)] // flung against its end
    [InlineData(300, 400, 0)] // shorter than the view
    public void Beyond_an_end_it_gives_way_and_comes_back_exactly(float length, float swipe, float rest)
    {
        var list = AddList(length);
        float furthest = 0;
        // Multiplying by the swipe's sign makes the way beyond the end positive in both
        // directions. It must show, at 20 or more, but stay well below the 400 of the swipe.
        list.Moved += _ => furthest = Math.Max(furthest, (list.Content.AnchoredPosition.Y - rest) * Math.Sign(swipe));
        host.Swipe(Middle, Up(swipe), seconds: .15);
        ComeToRest();
        Assert.InRange(furthest, 20, 200);
        Assert.Equal(rest, list.Content.AnchoredPosition.Y);
    }

    [Fact]
    public void A_drag_in_a_list_and_the_tap_that_stops_it_click_nothing()
    {
        var list = AddList();
        int clicks = 0;
        list.Content.Child("row").Stretched().Add<Button>().Clicked += _ => clicks++;
        host.Swipe(Middle, Up(20));
        host.Swipe(Middle, Up(300));
        // The list is still gliding, so this tap is used up by stopping it. Only the next one, on
        // a resting list, reaches the button.
        host.Tap(Middle);
        Assert.Equal((0, Vector2.Zero), (clicks, list.Velocity));

        host.Tap(Middle);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// The larger part of the move decides the axis: mostly sideways moves the pager by its x
    /// alone, mostly upward the list by its y alone. With the list's vertical axis off, the upward
    /// drag moves neither, as the pager does not take it for its small sideways part.
    /// </summary>
    [Theory]
    [InlineData(-200, 50, true, -200, 0)]
    [InlineData(-50, 200, true, 0, 200)]
    [InlineData(-50, 200, false, 0, 0)]
    public void In_a_pager_a_drag_goes_to_whoever_has_its_axis(float x, float y, bool vertical, float paged, float scrolled)
    {
        var pager = ScrollView.AddTo(page.Child("pager").Stretched(), horizontal: true);
        // Without ends, the pager's content can follow the pointer for the full 200.
        pager.Movement = ScrollMovement.Unrestricted;
        var list = AddList(parent: pager.Content.Sized(720, 1280));
        list.Vertical = vertical;
        host.Press(Middle);
        host.Move(Middle + new Vector2(x, y));
        Assert.Equal(new Vector2(paged, 0), Vector2.Round(pager.Content.AnchoredPosition));
        Assert.Equal(new Vector2(0, scrolled), Vector2.Round(list.Content.AnchoredPosition));
    }

    [Fact]
    public void The_wheel_glides_adds_up_and_never_passes_an_end()
    {
        var list = AddList();
        host.Wheel(Middle, -1);
        // After one frame it has gone only part of the way, so the wheel glides instead of
        // jumping.
        Assert.InRange(list.Content.AnchoredPosition.Y, 1, list.WheelStep / 2);

        // Turned while the first glide is still under way. The steps add to its goal and not to
        // the place reached so far, which gives three full steps.
        host.Wheel(Middle, -2);
        ComeToRest();
        Assert.Equal(3 * list.WheelStep, list.Content.AnchoredPosition.Y, .01f);

        float least = 0;
        list.Moved += _ => least = Math.Min(least, list.Content.AnchoredPosition.Y);
        // Far more than the way back to the start. Unlike a drag, the wheel must not overshoot, so
        // the least Y seen stays at 0.
        host.Wheel(Middle, 50);
        ComeToRest();
        Assert.Equal(0, least, .01f);
        Assert.Equal(1, list.VerticalPosition, .0001f);
    }

    /// <summary>
    /// The list covers x from 60 to 660 and y from 140 to 1140. So 700 is beside it, though on the
    /// stage, and 1250 is above it, where the wheel must not count.
    /// </summary>
    [Theory]
    [InlineData(-400, 640, false, true)] // beyond the stage
    [InlineData(700, 640, false, true)]
    [InlineData(-400, 1250, false, false)] // higher than the list
    [InlineData(-400, 640, true, false)]
    public void The_wheel_turns_a_list_from_beside_it_unless_that_is_covered(float x, float y, bool isCovered, bool turns)
    {
        // Wider than the stage, so that x = -400 still lies in the window.
        View.WindowSize = new Vector2(2276, 1280);
        var list = AddList();
        page.Child("veil").Add(new Fill { CoversWindow = true, TakesPointer = isCovered });
        host.Wheel(new Vector2(x, y), -1);
        ComeToRest();
        Assert.Equal(turns ? list.WheelStep : 0, list.Content.AnchoredPosition.Y, .01f);
    }

    [Fact]
    public void A_move_by_code_is_reported_once_and_before_the_layout_of_its_frame()
    {
        var list = AddList();
        var column = page.Child("column").Add(new ColumnLayout { Padding = new Padding(7) });
        host.Step();
        // Adds a child for each report, so the number of children counts the reports.
        list.Moved += at => column.Owner.Child($"{at.Y:0.00}");
        // Moves the content in the late update, after the ordinary updates. The child added by the
        // report must still be laid out in this frame, at the padding of 7.
        page.Add(new Probe { LateUpdate = () => list.Content.At(0, 1000) });
        host.Step();
        Assert.Equal(new Vector2(7, -7), column.Owner.Children[0].AnchoredPosition);

        host.Step(5);
        // The position runs from 1 at the start to 0 at the end: 1000 of 4000 leaves .75. Five
        // more frames added no second child.
        Assert.Equal($"{.75:0.00}", Assert.Single(column.Owner.Children).Name);
    }

    [Fact]
    public void Going_to_the_end_counts_rows_that_were_added_just_now()
    {
        var list = AddList();
        list.Content.Add<ColumnLayout>();
        list.Content.Add(new SizeFitter { FitsHeight = true });
        for (int i = 0; i < 30; i++)
            list.Content.Child("row").Sized(600, 100);

        // No Step comes between the rows and this line, so setting the position has to bring the
        // layout up to date first: 30 rows of 100 less the view's 1000 give 2000.
        list.VerticalPosition = 0;
        Assert.Equal(2000, list.Content.AnchoredPosition.Y);
    }

    [Fact]
    public void Ten_thousand_rows_take_a_dozen_objects_and_each_shows_the_entry_of_its_place()
    {
        int fills = 0;
        // Filling a row names it after its index, so a hit test shows which entry stands at a
        // place; fills counts how often rows were filled.
        var list = new RecyclingList(100, row => row.Add<HitArea>(), (row, index) => (row.Name, fills) = ($"{index}", fills + 1));
        ScrollView.AddTo(page.Child("list").Sized(600, 1000), list).Count = 10_000;
        list.Show(5000);
        host.Step();
        // Show puts the entry in the middle of the view. The places are read from bottom to top,
        // so the higher index comes first.
        Assert.Equal(["5005", "5000", "4995"], Seen());

        fills = 0;
        // This part of a wheel step is exactly one row of 100. One new row comes in, so one is
        // filled and the other ten keep their content.
        host.Wheel(Middle, -100 / list.WheelStep);
        ComeToRest();
        Assert.Equal(["5006", "5001", "4996"], Seen());
        Assert.Equal((1, 11), (fills, list.Content.Children.Count));

        list.VerticalPosition = 0;
        host.Swipe(Middle, Up(300));
        ComeToRest();
        // Flung against its end, the list must settle with its last entry at the bottom.
        Assert.Equal("9999", Seen()[0]);

        list.Count = 2;
        ComeToRest();
        host.Step();
        ComeToRest();
        // Two rows fill only the top 200 of the view, so the lower places hit the list itself.
        Assert.Equal(["list", "list", "0"], Seen());

        string?[] Seen() => [.. new float[] { -490, 10, 490 }.Select(y => Input.HitAt(Up(y))?.Name)];
    }
}
