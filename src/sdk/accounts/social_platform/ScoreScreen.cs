/*
 * Lays out one page from a ScoreSheet: a title with a cancel action, then either an empty notice
 * or a scrolling list with one row per entry. The rows are read once, during Layout.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Social;

/// <summary>The look of the game service's list of scores or achievements.</summary>
public static class ScoreScreen
{
    private const float RowHeight = 76, Half = Kit.PlainWidth / 2;

    public static void Layout(SceneObject page, ScoreSheet sheet)
    {
        float y = page.PlainSheet(700, "icon_medal_gold", sheet.Title, "Kept on this computer", sheet.Cancel).ContentTop;
        if (sheet.Rows.Count == 0)
        {
            page.PlainWell("Well").Span(Kit.PlainLeft, y, Kit.PlainRight, Kit.PlainFoot - 32);
            page.Note("Empty", "Nothing yet", 26, Palette.PlainSoft).Put(360, (y + Kit.PlainFoot - 32) / 2);
            return;
        }

        var list = ScrollView.AddTo(page.Child("List").Span(Kit.PlainLeft, y - 22, Kit.PlainRight, Kit.PlainFoot - 24)).Content;
        // The content is made as tall as its rows, so 10 rows give 760. Row i hangs i * 76 below
        // the top, which puts the third at -152.
        list.SizeDelta = new Vector2(0, sheet.Rows.Count * RowHeight);
        foreach (var (i, (name, value)) in sheet.Rows.Index())
        {
            var row = list.Child("Row").Sized(Kit.PlainWidth, RowHeight).Anchored(Anchors.Top, Anchors.Top).At(0, -i * RowHeight);
            row.Text("Name", name, 24, align: TextAlign.Left).Fit(400).At(4 - Half, 0);
            row.Text("Value", value, 26, Palette.Forest, TextAlign.Right).Fit(180).At(Half - 4, 0);
            // Lies at 1 - 76 / 2 = -37, along the row's lower edge.
            row.Flat("Rule", Kit.PlainWidth, 2, 1, Palette.PlainLine).At(0, 1 - RowHeight / 2);
        }
    }
}
