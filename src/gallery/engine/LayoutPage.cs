/*
 * Builds five sheets, each with another kind of layout, and a slider that sets the width of all
 * five at once. Each builder takes the sheet that Section made, adds the layout and the children,
 * and returns the same sheet, so that Layout can gather them for the slider's handler. The handler
 * changes only the width; the layout components then arrange the children anew.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows rows, columns, grids and fitting, on sheets whose width a slider changes.</summary>
internal static class LayoutPage
{
    private const string Sentence = "Every bubble is as high as its words need, and the column makes room for it.";

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        SceneObject[] sheets =
        [
            Aligned(page.Section("Row, centred", 130, 230)),
            Spread(page.Section("Spacer between preferred widths", 290, 370)),
            Shared(page.Section("Shares of 1, 2 and 1", 430, 510)),
            Cells(page.Section("Grid that wraps", 570, 770)),
            Bubbles(page.Section("Column fitted to wrapped texts", 830, 1000)),
        ];

        // The sheets reach from x = 24 to 696, so the slider's highest value, 672, is their full
        // width, and it starts there.
        var width = ControlsPage.AddSlider(page.Child("Width").Span(60, 1196, 660, 1256));
        (width.Min, width.Max, width.WholeNumbers, width.Value) = (400, 672, true, 672);
        // Keeps each sheet's height, which for the last one is the business of its SizeFitter.
        width.Changed += value => Array.ForEach(sheets, sheet => sheet.Size = sheet.Size with { X = value });
    }

    private static SceneObject Aligned(SceneObject sheet)
    {
        sheet.Add(new RowLayout { Spacing = 12, Alignment = Anchors.Center });
        // The heights run from 36 to 76 in steps of 10, which makes the centring visible. The
        // fifth box takes the first colour again.
        for (int i = 0; i < 5; i++)
            sheet.Child("Box").Sized(60, 36 + 10 * i).AddSwatch(Palette.Leaves[i % 4]);

        return sheet;
    }

    private static SceneObject Spread(SceneObject sheet)
    {
        sheet.Add(new RowLayout { Padding = new Padding(20, 12), Spacing = 8, ChildWidth = ChildSize.Preferred, Alignment = Anchors.Left });
        // The width of 0 does not last: the row gives each child its preferred width, here that of
        // the words.
        sheet.Child("Name").Sized(0, 40).AddWords("Robin of Fern Friends");
        // Alone in asking to grow, it takes all the width left over and so pushes the coin and the
        // number to the right edge.
        sheet.Child("Spacer").Add(new LayoutElement { Grow = 1 });
        // States its width through a LayoutElement, because it has no words to measure.
        sheet.Child("Coin").Sized(36, 36).Add(new LayoutElement { Width = 36 }).Owner.AddSwatch(Tone.Marigold.Top, corner: 18);
        sheet.Child("Coins").Sized(0, 40).AddWords("1240");
        return sheet;
    }

    private static SceneObject Shared(SceneObject sheet)
    {
        sheet.Add(new RowLayout { Padding = new Padding(12), Spacing = 12, ChildHeight = ChildSize.Fill });
        // At full width, 672 less 24 of padding and 24 of spacing leaves 624, shared out as 156,
        // 312 and 156.
        foreach (int share in (int[])[1, 2, 1])
            sheet.Child("Share").Add(new LayoutElement { Grow = share }).Owner.AddSwatch(Palette.Leaves[share]);

        return sheet;
    }

    private static SceneObject Cells(SceneObject sheet)
    {
        // At a width of 672, ten cells of 52 with gaps of 8 fit between the paddings, so the 18
        // letters take two rows. At 400 only six fit, and the three rows need 196 of the sheet's
        // height of 200.
        sheet.Add(new GridLayout { CellSize = new(52), Spacing = new(8), Padding = new Padding(12), Alignment = Anchors.Center });
        foreach (char letter in "ABCDEFGHIJKLMNOPQR")
            sheet.Child($"{letter}").AddSwatch(Palette.Inset).Owner.AddWords($"{letter}");

        return sheet;
    }

    private static SceneObject Bubbles(SceneObject sheet)
    {
        // Hung by its top edge at the section's own top of 830, so that the sheet grows downwards
        // and keeps clear of its heading.
        sheet.Anchored(Anchors.Center, pivot: Anchors.Top).Put(360, 830).Add(Column(padding: 12));
        sheet.Add(new SizeFitter { FitsHeight = true });
        foreach (string words in (string[])["Hello!", Sentence, "Drag the slider below."])
        {
            var bubble = sheet.Child("Bubble").AddSwatch(Palette.Inset).Owner.Add(Column(padding: 14)).Owner;
            // Wrapping ties the height to the width: a narrower sheet means more lines, a higher
            // bubble and a higher column.
            bubble.Child("Words").AddWords(words, TextAlign.Left).Wrap = true;
        }

        return sheet;
    }

    /// <summary>
    /// Serves the sheet and each bubble alike. The width comes down from the parent and the height
    /// comes up from the words, so both levels need this same pair of settings.
    /// </summary>
    private static ColumnLayout Column(float padding) =>
        new() { Padding = new Padding(padding), Spacing = 10, ChildWidth = ChildSize.Fill, ChildHeight = ChildSize.Preferred };
}
