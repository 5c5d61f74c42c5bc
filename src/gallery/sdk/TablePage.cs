/*
 * Runs a table of 10,000 rows on few objects. The table asks for the count, the sizes and the rows
 * through events; a row it releases goes to a stack and is filled anew for another place. New rows
 * are built just when that stack is empty. The handlers must be attached before RefreshAll, which
 * makes the table ask.
 */
using Lexiglade.Look;
using Q7RModule.UI.Extensions;

namespace Lexiglade.Gallery;

/// <summary>Shows the SDK's table with a ranking of 10,000 rows, and counts the objects that it needs for them.</summary>
internal static class TablePage
{
    /// <summary>
    /// Mine is a place, counted from 1, while the table counts from 0; hence the "index + 1" and
    /// "Mine - 1" below.
    /// </summary>
    private const int Rows = 10_000, Mine = 5_000;
    private const float Width = 608, Height = 84;

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        var report = page.Note("Report", "", 23).Put(360, 1236);
        var sheet = page.Sheet("Sheet", corner: 44, lip: 10).Span(40, 100, 680, 1090).Owner;
        var table = sheet.PaperList(new TableView { Spacing = new Vector2(0, 8) }, 56, 120, 664, 1070);
        var spare = new Stack<SceneObject>();
        table.OnGetTotalCellItemCount += () => Rows;
        table.OnGetCellItemSize += _ => new Vector2(Width, Height);
        // Hidden rather than destroyed, so that it can be filled again.
        table.OnReleaseCellItem += row => spare.Push(row.Hidden());
        table.OnGetCellItem += index =>
        {
            if (spare.TryPop(out var row))
                return Fill(row, index + 1);

            // Adds 1 because the new row is not yet among the children. The report changes only
            // when a row is built, so it stands still once reuse suffices.
            report.Value = $"{Rows} rows in {table.Content.Children.Count + 1} objects";
            return Fill(NewRow(table.Content), index + 1);
        };

        page.TextButton("First", "First", Tone.Cream, 200, 72).Put(140, 1156).OnClick(() => table.FocusItem(0));
        page.TextButton("Mine", "Mine", Tone.Leaf, 200, 72).Put(360, 1156).OnClick(() => table.FocusItem(Mine - 1, .5f, .5f));
        page.TextButton("Last", "Last", Tone.Cream, 200, 72).Put(580, 1156).OnClick(() => table.FocusItem(Rows - 1, 1));
        table.RefreshAll(resetPos: true);
    }

    /// <summary>
    /// Builds the parts with blank values. Fill looks them up by type, so a part left out here
    /// would fail there.
    /// </summary>
    private static SceneObject NewRow(SceneObject content)
    {
        var row = content.Row("Row", Width, Height);
        row.Place(0, last: Rows);
        row.Who(100, 340);
        row.RowScore("");
        return row.Owner;
    }

    /// <summary>
    /// Sets each value on every call, since a reused row still shows its last place and was hidden
    /// on release. Place 5,000 gives "Team 60" (5,000 % 95) and a score of (10,000 - 5,000 + 1) * 7
    /// = 35,007; places divisible by 3 have no team.
    /// </summary>
    private static SceneObject Fill(SceneObject row, int place)
    {
        (row.Name, row.Active) = ($"Row {place}", true);
        row.Get<ListRow>()!.Mine = place == Mine;
        row.GetBelow<RowPlace>()!.Value = place;
        row.GetBelow<RowWho>()!.Show($"Player {place}", place % 3 == 0 ? null : $"Team {place % 95}", place % 95);
        row.GetBelow<Pill>()!.Value = $"{(Rows - place + 1) * 7}";
        return row;
    }
}
