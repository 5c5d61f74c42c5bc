/*
 * Checks where rows, columns, grids and size fitters put the children of a box 400 wide and 200
 * high. A test builds the children, lets the host step once, because layout normally runs within a
 * frame, and compares all places as one string. Places turns the engine's upward y into distances
 * from the top, so the expected numbers read like a page. Words stands in for a text whose height
 * depends on the width it is given, which makes the order of the passes matter.
 */
namespace Lexiglade.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly SceneObject box = Canvas.Create("page").Owner.Child("box").Sized(400, 200);

    public void Dispose() => host.Dispose();

    /// <summary>Left, top, width and height of each active child, from its parent's upper left corner.</summary>
    private static string Places(SceneObject parent) => string.Join(" | ", parent.Children.Where(child => child.Active).Select(child =>
    {
        var rect = child.Rect.Transformed(child.MatrixIn(parent.Rect));
        return $"{rect.Left - parent.Rect.Left:0} {parent.Rect.Top - rect.Top:0} {rect.Width:0} {rect.Height:0}";
    }));

    /// <summary>
    /// 380 by 180 is left inside the padding. Centred, 50 + 20 + 50 = 120 starts at 10 + 260 / 2 =
    /// 140. With preferred sizes the words take 100 by 20, and plain, which has none, keeps its own
    /// 50. With fill, 360 is shared: the words' 100 is kept and the other 260 halved, giving 230
    /// and 130. The hidden child takes neither room nor a gap.
    /// </summary>
    [Theory]
    [InlineData(ChildSize.Own, 0, 1, "10 10 50 50 | 80 10 50 50")]
    [InlineData(ChildSize.Own, .5f, .5f, "140 75 50 50 | 210 75 50 50")]
    [InlineData(ChildSize.Preferred, 1, 0, "220 170 100 20 | 340 140 50 50")]
    [InlineData(ChildSize.Fill, 0, 1, "10 10 230 180 | 260 10 130 180")]
    public void A_row_sizes_and_aligns_its_children(ChildSize sizing, float x, float y, string places)
    {
        box.Add(new RowLayout { Padding = new(10), Spacing = 20, Alignment = new(x, y), ChildWidth = sizing, ChildHeight = sizing });
        box.Child("words").Sized(50, 50).Add(new Words { Length = 100 });
        box.Child("hidden").Sized(50, 50).Active = false;
        box.Child("plain").Sized(50, 50).Pivot = Anchors.BottomRight;
        host.Step();
        Assert.Equal(places, Places(box));
    }

    [Fact]
    public void An_element_overrides_grows_or_stays_out()
    {
        box.Add(new ColumnLayout { ChildWidth = ChildSize.Fill });
        box.Child("head").Add(new LayoutElement { Height = 30 });
        box.Child("background").Stretched().Add(new LayoutElement { Ignore = true });
        // Takes what the others leave: 200 - 30 - 40 = 130, and 30 once the box is 100 high. The
        // ignored background counts for nothing here.
        box.Child("body").Add(new LayoutElement { Grow = 1 });
        box.Child("foot").Sized(1, 40);
        host.Step();
        Assert.Equal("0 0 400 30 | 0 0 400 200 | 0 30 400 130 | 0 160 400 40", Places(box));

        box.Sized(300, 100);
        host.Step();
        Assert.Equal("0 0 300 30 | 0 0 300 100 | 0 30 300 30 | 0 60 300 40", Places(box));
    }

    /// <summary>
    /// Three cells need 3 * 120 + 2 * 10 = 380 of the 400, so the fourth wraps, and centring leaves
    /// 10 at the left. Two rows are 2 * 40 + 10 = 90 high; in one column four rows make 190.
    /// </summary>
    [Theory]
    [InlineData(null, 90, "10 0 120 40 | 140 0 120 40 | 270 0 120 40 | 10 50 120 40")]
    [InlineData(1, 190, "140 0 120 40 | 140 50 120 40 | 140 100 120 40 | 140 150 120 40")]
    public void A_grid_wraps_its_cells_and_a_fitter_takes_their_height(int? columns, float height, string places)
    {
        box.Add(new GridLayout { CellSize = new(120, 40), Spacing = new(10), Columns = columns, Alignment = Anchors.Top });
        box.Add(new SizeFitter { FitsHeight = true });
        for (int i = 0; i < 4; i++)
            box.Child("cell");

        host.Step();
        Assert.Equal((height, places), (box.Size.Y, Places(box)));
    }

    [Fact]
    public void Nested_groups_settle_in_one_step_when_a_text_grows()
    {
        // The strip is not in the bubble's column, and its layout began to run first.
        var bubble = box.Child("bubble");
        var strip = bubble.Child("strip").Stretched();
        strip.Add(new LayoutElement { Ignore = true });
        strip.Add(new RowLayout { ChildWidth = ChildSize.Fill, ChildHeight = ChildSize.Fill }).Owner.Child("shine");
        bubble.Add(new ColumnLayout { Padding = new Padding(50, 5), ChildWidth = ChildSize.Fill, ChildHeight = ChildSize.Preferred });
        var words = bubble.Child("words").Add(new Words { Length = 100 });
        box.Child("next").Add(new LayoutElement { Height = 10 });
        box.Add(new ColumnLayout { ChildWidth = ChildSize.Fill, ChildHeight = ChildSize.Preferred });
        box.Add(new SizeFitter { FitsHeight = true });
        host.Step();

        // The words are 400 - 2 * 50 = 300 wide, so 700 needs three lines, 60 high. With padding
        // the bubble is 70, and with next the box is 80. Widths must be settled before heights,
        // and the strip must follow the bubble's new height in the same step.
        words.Length = 700;
        host.Step();
        Assert.Equal((80, "0 0 400 70 | 0 70 400 10", "0 0 400 70"), (box.Size.Y, Places(box), Places(strip)));
    }

    [Fact]
    public void Layout_waits_for_its_step_unless_asked_and_leaves_a_moved_child_alone()
    {
        var column = box.Add<ColumnLayout>();
        var first = box.Child("first").Sized(10, 10);
        box.Child("second").Sized(20, 20);
        Assert.Equal(Vector2.Zero, first.AnchoredPosition);

        box.Active = false;
        // Works on an inactive box as well. Places still lists the children, since Active is their
        // own flag and not their parent's.
        box.LayOutNow();
        Assert.Equal("0 0 10 10 | 0 10 20 20", Places(box));

        box.Active = true;
        host.Step();
        // The column anchors its children at the upper left, so a middle at 105, -5 puts the left
        // edge at 100. Moving a child does not ask for a new layout, so the place stays.
        first.At(105, -5);
        host.Step();
        Assert.Equal("100 0 10 10 | 0 10 20 20", Places(box));

        column.Enabled = false;
        // Changes the order of the children, but with the column off they keep their places until
        // it is on again.
        first.BringToFront();
        host.Step();
        Assert.Equal("0 10 20 20 | 100 0 10 10", Places(box));

        column.Enabled = true;
        host.Step();
        Assert.Equal("0 0 20 20 | 0 20 10 10", Places(box));
    }

    [Fact]
    public void A_row_that_goes_to_a_pool_and_comes_back_in_one_frame_is_placed_anew()
    {
        var row = box.Add<ColumnLayout>().Owner.Child("row").Sized(10, 10);
        host.Step();
        row.Active = false;
        // With its middle at 0, 0 the row would lie at -5 -5. Active ends as it began, so the
        // layout has to notice the change in between.
        row.At(0, 0).Active = true;
        host.Step();
        Assert.Equal("0 0 10 10", Places(box));
    }

    [Fact]
    public void A_still_page_allocates_nothing_and_lets_the_host_sleep()
    {
        // 3.3 and 77.7 have no exact float form. The layout must still come to rest, or the idle
        // time below would not be infinite.
        box.Add(new ColumnLayout { ChildHeight = ChildSize.Preferred, Spacing = 3.3f });
        box.Add(new SizeFitter { FitsHeight = true });
        box.Child("words").Sized(77.7f, 0).Add(new Words { Length = 100 });
        box.Child("grid").Add<GridLayout>().Owner.Child("cell");
        host.Step();
        Assert.Equal(0, Allocations.InSecondRun(() => host.Run.Frame(HeadlessHost.FrameSeconds)));
        Assert.Equal(double.PositiveInfinity, host.Run.IdleFor);
    }

    /// <summary>Wraps like a text whose lines are 20 high.</summary>
    private sealed class Words : Component, IMeasurable
    {
        public float Length { get; set; }
        public float PreferredWidth => Length;
        /// <summary>
        /// Uses the width the layout has set by now; at least 1, so that a width of zero does not
        /// divide by zero. 100 in a width of 77.7 gives two lines, 40.
        /// </summary>
        public float PreferredHeight => 20 * MathF.Ceiling(Length / Math.Max(1, Owner.Size.X));
    }
}
