/*
 * Checks how a TableView lays out, reuses its place, scrolls and builds cells for what is in
 * sight. The Table helper makes the table and wires its callbacks: the count comes from a field
 * that a test may change before a refresh, and cells are children of the content named after their
 * index. Alive and Centre read those children back as a range of indices and as a position from
 * the middle of the stage. With the usual cells of 100 and gaps of 10, two share a row and a row
 * takes up 110.
 */
using Q7RModule.UI.Extensions;

namespace Lexiglade.Tests;

/// <summary>A table of 300 x 300 in the middle of the stage, with gaps of 10.</summary>
public sealed class TableViewTests : IDisposable
{
    private readonly Game game = Game.Start(app: new App());
    private int count = 100;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(100, 210, 2)]
    [InlineData(145, 300, 2)]
    [InlineData(146, 146, 4)]
    [InlineData(400, 400, 4)]
    public void Cells_share_a_row_while_they_fit(float width, float rowWidth, int rows)
    {
        // Cells go into a row while their widths and gaps stay within 300: 145 + 10 + 145 is
        // exactly 300 and fits, 146 makes 302 and does not. A cell of 400 gets a row to itself
        // although it is wider than the table.
        count = 4;
        var table = Table(size: new Vector2(width, 50));
        Assert.Equal(new Vector2(rowWidth, rows * 60 - 10), table.Content.Size);
        Assert.Equal(new Rect(0, -60 * (rows - 1), rowWidth, 50), table.GetGroupRect(3));
        // An index of -1 gives the same group as the last cell.
        Assert.Equal(table.GetGroupRect(3), table.GetGroupRect(-1));
    }

    [Theory]
    [InlineData(true, ItemAlign.LeftOrTop, -55, 100, 55, -10)]
    [InlineData(true, ItemAlign.RightOrBottom, -55, -100, 55, 10)]
    [InlineData(false, ItemAlign.LeftOrTop, -100, 55, 10, -55)]
    [InlineData(false, ItemAlign.RightOrBottom, 100, 55, -10, -55)]
    public void Each_layout_starts_at_its_edge_and_holds_only_what_is_in_sight(
        bool vertical, ItemAlign align, int x, int y, int fourthX, int fourthY)
    {
        var table = Table(vertical, align);
        // In the first case a row is 210 wide and centred, so its first cell is at -55, and the
        // top edge at 150 less half a cell gives 100. The fourth cell is in the second row: 55
        // across and 110 lower, at -10.
        Assert.Equal(((x, y), (fourthX, fourthY)), (Centre(table, 0), Centre(table, 3)));
        Assert.Equal("0-5", Alive(table));

        table.FocusItem(40);
        Assert.Equal(((x, y), "40-45"), (Centre(table, 40), Alive(table)));
        // A rate of 5 has the effect of the far edge: row 20 comes to rest there, with rows 18 and
        // 19 before it, hence 36-41.
        table.FocusItem(40, posRate: 5);
        Assert.Equal((vertical ? (x, -y) : (-x, y), "36-41"), (Centre(table, 40), Alive(table)));
        // An index past the end goes to the end of the list, where the last three rows are 94-99.
        table.FocusItem(1000);
        Assert.Equal((vertical ? (x, -y) : (-x, y), "94-99"), (Centre(table, 98), Alive(table)));

        table.ClearAllCells();
        Assert.Empty(table.Content.Children);
    }

    [Fact]
    public void A_refresh_keeps_the_place_even_when_the_list_has_shrunk_out_of_sight()
    {
        var table = Table();
        table.FocusItem(40);
        table.RefreshAll();
        Assert.Equal("40-45", Alive(table));

        count = 10;
        table.RefreshAll();
        // Ten cells make five rows, 540 long, far short of the old place at 2200. Right after the
        // refresh all ten exist; once the content has settled at its end, 240 in, the last three
        // rows remain.
        Assert.Equal("0-9", Alive(table));
        game.Wait(2);
        Assert.Equal("4-9", Alive(table));

        count = 0;
        table.RefreshAll();
        Assert.Equal((Vector2.Zero, default(Rect), 0), (table.Content.Size, table.GetGroupRect(0), table.Content.Children.Count));
    }

    [Fact]
    public void A_timed_focus_eases_to_its_goal_unless_a_new_one_takes_over()
    {
        var table = Table();
        var told = Vector2.Zero;
        table.OnScrolling += position => told = position;
        table.RefreshAll(true, 0, 0, 1);
        Assert.Equal("0-5", Alive(table));

        table.FocusItem(40, 0, 1);
        game.Wait(.25);
        // Cell 40 is in row 20, so the goal is 20 * 110 = 2200. An even pace would be at 550 after
        // a quarter of the time; the lower range shows a slow start.
        Assert.InRange(told.Y, 300, 390);
        game.Wait(1);
        Assert.Equal((2200, "40-45"), (told.Y, Alive(table)));

        table.FocusItem(80, 0, 1);
        game.Wait(.25);
        // A focus without a time jumps at once and must end the running one, or the table would go
        // on towards cell 80.
        table.FocusItem(0);
        game.Wait(1);
        Assert.Equal((0, "0-5"), (told.Y, Alive(table)));
    }

    [Theory]
    [InlineData(true, 0, 100, false)]
    [InlineData(true, -100, 20, true)]
    [InlineData(true, -100, 100, false)]
    [InlineData(false, -100, 100, false)]
    [InlineData(false, -20, 100, true)]
    public void A_drag_across_the_list_goes_to_its_parents(bool vertical, float x, float y, bool toParent)
    {
        var table = Table(vertical);
        var parent = table.Owner.Parent!.Add<Dragged>();
        game.Host.Press(View.ScreenSize / 2);
        // The larger part of the movement decides who gets the drag, and a tie such as (-100, 100)
        // stays with the table in both directions.
        game.Host.Move(View.ScreenSize / 2 + new Vector2(x, y));
        Assert.Equal((toParent, !toParent), (parent.WasDragged, table.Content.AnchoredPosition != Vector2.Zero));
    }

    [Fact]
    public void Cells_under_the_margin_around_a_viewport_are_kept()
    {
        var table = Table(inset: 40);
        table.FocusItem(40);
        // The viewport begins 40 below the table's top. Row 19 ends 10 above the viewport, within
        // that margin, so cells 38 and 39 are kept along with 40-45.
        Assert.Equal("38-45", Alive(table));
    }

    [Fact]
    public void A_table_that_is_set_up_wrongly_says_so_and_stays_empty()
    {
        var page = Canvas.Create("Page").Owner;
        // Vertical is on by default, so setting Horizontal as well gives two directions and the
        // first error. With that put right, the refresh finds the content's anchor wrong and
        // builds no cells.
        var table = page.Add(new TableView { Content = page.Child("Content"), Horizontal = true });
        table.OnGetTotalCellItemCount += () => 5;
        table.Horizontal = false;
        table.RefreshAll();
        Assert.Equal(
            ["Table view must have only one scroll direction!", "Vertical-Top must content set center-top anchored!"], game.TakeErrors());
        Assert.Null(table.GetListItem(0));
    }

    private static (int, int) Centre(TableView table, int index)
    {
        var centre = HeadlessHost.CenterOf(table.GetListItem(index)!) - View.ScreenSize / 2;
        return ((int)MathF.Round(centre.X), (int)MathF.Round(centre.Y));
    }

    /// <summary>
    /// Needs at least one cell, as it reads the first and the last. It also fails if the indices
    /// have a gap or a double, so a range like "40-45" stands for exactly those six.
    /// </summary>
    private static string Alive(TableView table)
    {
        int[] alive = [.. table.Content.Children.Select(cell => int.Parse(cell.Name, null)).Order()];
        Assert.Equal(Enumerable.Range(alive[0], alive.Length), alive);
        return $"{alive[0]}-{alive[^1]}";
    }

    private TableView Table(bool vertical = true, ItemAlign align = default, Vector2? size = null, float inset = 0)
    {
        var cell = size ?? new Vector2(100);
        var table = new TableView { Vertical = vertical, Horizontal = !vertical, Align = align, Spacing = new Vector2(10) };
        var own = Canvas.Create("Page").Owner.Child("Table").Sized(300, 300);
        if (inset == 0)
        {
            ScrollView.AddTo(own, table);
        }
        else
        {
            // The content hangs in a viewport smaller than the table here, and is anchored at the
            // top as a vertical table demands.
            table.Content = own.Child("Viewport").Stretched(top: inset).Child("Content").Anchored(Anchors.Top);
            own.Add(table);
        }

        // The handlers must be in place before the refresh below, which asks them for count, size
        // and cells. The count is read anew when asked for, so a test can change it and refresh.
        table.OnGetTotalCellItemCount += () => count;
        table.OnGetCellItemSize += _ => cell;
        table.OnGetCellItem += index => table.Content.Child($"{index}").Sized(cell.X, cell.Y);
        // Released cells are destroyed, so the content's children are just the cells in use.
        table.OnReleaseCellItem += item => item.Destroy();
        table.RefreshAll(resetPos: true);
        return table;
    }

    /// <summary>
    /// Sits on the table's parent and notes whether a drag was passed up to it.
    /// </summary>
    private sealed class Dragged : Component, IDragHandler
    {
        public bool WasDragged { get; private set; }

        public void OnDrag(PointerEvent pointer) => WasDragged = true;
    }
}
