/*
 * Puts a strip of cards and a long list on one page, with one line of text that reports the clicks
 * of both. Strip builds its 12 cards at once and lets a layout measure them. List passes on a
 * count, a row height and two callbacks, with which the recycling list builds rows and fills them
 * again for other indexes.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows a strip that scrolls sideways and a list of 10,000 rows, of which only those in sight exist.</summary>
internal static class ScrollPage
{
    private const int Rows = 10_000;

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        var report = page.Child("Report").Span(24, 1215, 696, 1265).AddWords("Drag, fling, or turn the wheel.");
        Strip(page.Section("Strip of cards", 130, 280), report);

        var list = List(page.Section("List of 10,000 rows", 340, 1120), report);
        page.TintedButton("First", Palette.Leaves[0]).Put(132, 1172).Clicked += _ => list.Show(0);
        // Show counts from 0, so index 4999 is the row that reads "Row 5000".
        page.TintedButton("Middle", Palette.Leaves[1]).Put(360, 1172).Clicked += _ => list.Show(Rows / 2 - 1);
        page.TintedButton("Last", Palette.Leaves[2]).Put(588, 1172).Clicked += _ => list.Show(Rows - 1);
    }

    private static void Strip(SceneObject sheet, Text report)
    {
        var cards = ScrollView.AddTo(sheet.Child("View").Stretched(left: 12, right: 12), horizontal: true).Content;
        cards.Add(new RowLayout { Padding = new Padding(0, 12), Spacing = 12, ChildHeight = ChildSize.Fill });
        // Makes the content as wide as its cards, which gives the view something to scroll.
        cards.Add(new SizeFitter { FitsWidth = true });
        for (int i = 0; i < 12; i++)
            cards.TintedButton($"Card {i + 1}", Palette.Leaves[i % 4]).Clicked += card => report.Value = $"{card.Name} was clicked.";
    }

    private static RecyclingList List(SceneObject sheet, Text report)
    {
        // With one height for all, a row's place follows from its index alone: 10,000 rows of 76
        // make 760,000.
        var list = new RecyclingList(rowHeight: 76, BuildRow, FillRow) { Count = Rows };
        return ScrollView.AddTo(sheet.Child("View").Stretched(12, 8, 12, 8), list);

        // Runs when a row is made, not when it is filled. The handler therefore reads the name at
        // the click, as the row may by then show another index.
        void BuildRow(SceneObject row) => row.TintedButton("Face", Palette.Inset).Stretched(top: 4, bottom: 4).Clicked +=
            _ => report.Value = $"{row.Name} was clicked.";

        // Sets the name together with the words, because the click handler reports the name. Index
        // 0 becomes "Row 1".
        static void FillRow(SceneObject row, int index) => row.GetBelow<Text>()!.Value = row.Name = $"Row {index + 1}";
    }
}
