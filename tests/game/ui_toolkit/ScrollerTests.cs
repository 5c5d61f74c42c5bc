/*
 * Drives the scrolling components by simulated swipes and by direct calls: the snapping pager with
 * its grid, the list that holds only the rows in sight, and the older pager. Grid builds the first
 * pair with a Listener on the page, and each test then calls Rebuild to make the pages. Moves that
 * are not immediate take time, so tests wait before they read the position at rest.
 */
using Lexiglade.Tests.Look;
using Q7RModule.Utility;
using Tessel;

namespace Lexiglade.Tests.UiToolkit;

public sealed class ScrollerTests : IDisposable
{
    private static readonly Vector2 Middle = new(360, 640);

    private readonly BarePage bare = new();

    public void Dispose() => bare.Dispose();

    /// <summary>
    /// Pages are 200 apart. A way of 60 in .15 seconds is a swipe and turns one page; in .5 seconds
    /// it is a drag, and 60 / 200 = .3 snaps back to 0, while 330 / 200 = 1.65 goes to 2.
    /// </summary>
    [Theory]
    [InlineData(-60, .15, 1)]
    [InlineData(-60, .5, 0)]
    [InlineData(-330, .5, 2)]
    [InlineData(200, .15, 0)]
    public void A_swipe_turns_on_and_a_drag_snaps_to_the_nearest(float way, double seconds, int item)
    {
        var (grid, snap, listener) = Grid();
        grid.Rebuild(3, 1, 1);
        bare.Host.Swipe(Middle, Middle + new Vector2(way, 0), seconds);
        bare.Game.Wait(.5);
        Assert.Equal((-200f * item, null), (snap.SR!.Content.AnchoredPosition.X, snap.TargetItem));
        // Coming to rest on the page where it began is no change, so nothing is told.
        Assert.Equal(item == 0 ? [] : [item], listener.Changes);
    }

    [Fact]
    public void Content_that_lies_before_its_start_still_reaches_a_later_item()
    {
        var (grid, snap, _) = Grid();
        grid.Rebuild(3, 1, 1);
        // A positive x puts the content before its first page, outside the range from 0 to -400 in
        // which the pages rest.
        snap.SR!.Content.At(90, 0);
        snap.Move(2, immediately: false);
        bare.Game.Wait(.5);
        Assert.Equal(-400, snap.SR.Content.AnchoredPosition.X);
    }

    [Fact]
    public void A_scroller_that_missed_the_start_of_a_drag_still_gives_up_its_target()
    {
        var (grid, snap, _) = Grid();
        grid.Rebuild(3, 1, 1);
        // Disabled, the scroller does not see the drag begin, though Move still sets its target.
        // The first movement after it is enabled has to clear that target.
        snap.Enabled = false;
        snap.Move(2, immediately: false);
        bare.Host.Press(Middle);
        bare.Host.Move(Middle - new Vector2(20, 0));
        snap.Enabled = true;
        bare.Host.Move(Middle - new Vector2(40, 0));
        Assert.Null(snap.TargetItem);
    }

    [Fact]
    public void The_icons_mark_the_item_and_their_row_grows_to_the_right()
    {
        var (grid, snap, _) = Grid();
        grid.Rebuild(3, 1, 1);
        (snap.ActiveIcon, snap.DeactiveIcon, snap.IndicatorInterval) = ("icon_heart", "icon_heart_empty", 10);
        snap.ItemIndicatorAlign = ITEM_INDICATOR_ALIGN.TOP;
        snap.Next(immediately: true);
        var icons = snap.IndicatorParent.GetAllBelow<Image>().ToList();
        float width = icons[0].Owner.Size.X;
        Assert.True(snap.IndicatorParent.IsShown);
        // Neighbours are one width plus the interval of 10 apart: with a width of 40 the icons
        // would stand at -40, 10 and 60.
        Assert.Equal([-width, 10, width + 20], icons.Select(icon => icon.Owner.AnchoredPosition.X));
        Assert.Equal([false, true, false], icons.Select(icon => icon.Sprite == "icon_heart"));
    }

    [Fact]
    public void A_new_grid_begins_at_its_first_page_and_says_so()
    {
        var (grid, snap, listener) = Grid();
        grid.Rebuild(3, 1, 1);
        (snap.ActiveIcon, snap.DeactiveIcon, snap.ItemIndicatorAlign) = ("icon_heart", "icon_heart_empty", ITEM_INDICATOR_ALIGN.TOP);
        snap.Move(2, immediately: true);
        bare.Game.Step();
        // The pager was at rest on item 2, so the new grid takes it back to the first page, and
        // the listener hears 0 after 2.
        grid.Rebuild(4, 1, 1);
        Assert.Equal([true, false, false, false], snap.IndicatorParent.GetAllBelow<Image>().Select(icon => icon.Sprite == "icon_heart"));
        Assert.Equal([2, 0], listener.Changes);

        // A page on which the scroller was about to come to rest is still its goal.
        snap.Move(3, immediately: false);
        grid.Rebuild(4, 1, 1);
        bare.Game.Wait(.5);
        Assert.Equal((-600f, "2 0 3"), (snap.SR!.Content.AnchoredPosition.X, string.Join(' ', listener.Changes)));
    }

    [Fact]
    public void A_smaller_grid_hides_what_is_left_over_and_still_reports_it()
    {
        var (grid, snap, listener) = Grid();
        grid.Rebuild(2, 3, 2);
        Assert.Equal(12, listener.Levels.Count);
        listener.Levels.Clear();
        grid.Rebuild(1, 2, 1);
        // An index is row * width + column. The first grid left two rows of three cells on the
        // page, and with the new width of 2 they report 0, 1, 2 and then 2, 3, 4, so 2 comes
        // twice. The second page reports nothing.
        Assert.Equal([0, 1, 2, 2, 3, 4], listener.Levels);
        Assert.Equal(
            ["Content", "Page 0", "Row 0", "Col 0", "Level", "Col 1", "Level"], snap.SR!.Content.SelfAndBelow().Select(each => each.Name));
        // A negative width counts as 0, which hides both pages that were made.
        grid.Rebuild(1, -2, 1);
        Assert.Equal((0, 2), (grid.Width, snap.SR.Content.Children.Count(page => !page.Active)));
    }

    [Fact]
    public void Only_rows_in_sight_exist_and_show_their_own_data_after_any_jump()
    {
        var content = ScrollView.AddTo(bare.Page.Child("List").Sized(400, 250)).Content;
        content.Add<VerticalAutoContent>().SetGenerator(new Rows(100));
        // Rows are 100 high in a view of 250, so the first in sight is top / 100 rounded down, and
        // three are needed at each stop: 420 to 670 touches rows 4 to 6. The stop at 9750 is the
        // end of the 10,000, and the last jump goes all the way back.
        foreach (var (top, first) in new[] { (0, 0), (150, 1), (420, 4), (8020, 80), (3020, 30), (9750, 97), (0, 0) })
        {
            content.At(0, top);
            bare.Game.Step(2);
            // Sorted by position, because the order of the children need not be the order on the
            // screen.
            Assert.Equal(
                Enumerable.Range(first, 3).Select(index => ($"{index}", -100f * index - 50)),
                content.Children.OrderBy(row => -row.AnchoredPosition.Y).Select(row => (row.Name, row.AnchoredPosition.Y)));
        }
    }

    [Fact]
    public void Rows_without_height_end_the_update_with_an_error()
    {
        var list = ScrollView.AddTo(bare.Page.Child("List").Sized(400, 250)).Content.Add<VerticalAutoContent>();
        list.SetGenerator(new Rows(0));
        // Rows of height 0 could not fill the view however many were made, so the update throws
        // instead of running on without end.
        Assert.Equal("displayedMax Must Increase: 0", Assert.Throws<InvalidOperationException>(list.UpdateItems).Message);
    }

    /// <summary>
    /// A unit is 100 pixels and items lie 2 units apart, so a quarter of the way is 50 pixels: 49
    /// stays and 52 moves on. 330 is past 250, a quarter beyond item 1, but short of 450, so it
    /// ends on item 2. A vertical way turns nothing.
    /// </summary>
    [Theory]
    [InlineData(-10, 0, 0, "begin end")]
    [InlineData(-49, 0, 0, "begin scroll end")]
    [InlineData(-52, 0, 1, "begin scroll scroll end")]
    [InlineData(-330, 0, 2, "begin scroll scroll end scroll end")]
    [InlineData(0, 150, 0, "begin scroll end")]
    public void The_older_pager_moves_on_after_more_than_a_quarter_of_the_way(float x, float y, int item, string events)
    {
        var (thing, heard) = (SceneObject.Create("View").Sized(7.2f, 6), new List<string>());
        var root = thing.Child("Root");
        var view = thing.Add(new ItemScrolling.ScrollView
        {
            itemRoot = root, items = [.. Enumerable.Range(0, 4).Select(i => root.Child("Item").At(2 * i, 0))], margin = .2f,
        });
        bare.Game.Step();
        (view.onScrollBegin, view.onScroll, view.onScrollEnd) = (_ => heard.Add("begin"), _ => heard.Add("scroll"), _ => heard.Add("end"));
        bare.Host.Swipe(Middle, Middle + new Vector2(x, y));
        bare.Game.Wait(2);
        Assert.Equal((item, events), (view.GetScrollIndex(), string.Join(' ', heard)));
        Assert.Equal(-2 * item, root.LocalPosition.X, .001f);
    }

    private (TZLScrollRectLevel, TZLHorizontalScrollRectSnap, Listener) Grid()
    {
        var view = ScrollView.AddTo(bare.Page.Child("View").Sized(720, 400), horizontal: true).Owner;
        var snap = view.Add(new TZLHorizontalScrollRectSnap { EventListener = bare.Page });
        var grid = view.Add(new TZLScrollRectLevel
        {
            EventListener = bare.Page, PageTemplate = new("Page", page => page.Sized(200, 200)), LevelTemplate = new("Cell", _ => { }),
        });
        // Both components send their events to the page, so the listener stands there and
        // implements both interfaces. The step after it lets them start before a test uses them.
        var listener = bare.Page.Add<Listener>();
        bare.Game.Step();
        return (grid, snap, listener);
    }

    private sealed class Listener : Component, IScrollRectSnap, IScrollRectLevel
    {
        public List<int> Changes { get; } = [];
        public List<int> Levels { get; } = [];

        public void OnChangeItem(int index, SceneObject item) => Changes.Add(index);
        public void OnUpdateItem(int index, SceneObject item) { }
        public void OnUpdatePage(int pageIndex, SceneObject page) { }
        /// <summary>
        /// Keeps the index within the page only, so repeated and left-over cells show in the list.
        /// </summary>
        public void OnUpdateLevel(int pageIndex, int levelIndex, SceneObject level) => Levels.Add(levelIndex);
    }

    private sealed class Rows(float height) : IAutoContentGenerator
    {
        /// <summary>
        /// A released row is destroyed, so one that comes back into sight is made anew and needs
        /// its data again.
        /// </summary>
        public void OnRelease(SceneObject item) => item.Destroy();
        public SceneObject OnInstantiate() => SceneObject.Create("Row");
        public void OnUpdateItemInfo(int index, SceneObject item) => item.Name = $"{index}";
        /// <summary>
        /// The total does not depend on the height, so even rows of height 0 claim 10,000 to fill.
        /// </summary>
        public float GetTotalSize() => 10_000;
        public float GetSize(int index) => height;
    }
}
