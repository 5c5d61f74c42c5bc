/*
 * Builds four sections of controls and one line of text that all their handlers write to, so the
 * line shows the latest event. Each section's method gets its sheet and that line, places the
 * controls and attaches the handlers; after that, only the handlers run. AddSlider also serves the
 * layout page, and leaves the range, the value and the handler to its caller.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows the engine's bare controls, and says in a line what each of them reports.</summary>
internal static class ControlsPage
{
    public static void Layout(SceneObject page)
    {
        page.Meadow();
        // Made before the sections, whose handlers hold on to it.
        var report = page.Child("Report").Span(24, 1180, 696, 1240).AddWords("Nothing was touched yet.");
        Buttons(page.Section("Buttons and their states", 130, 290), report);
        Toggles(page.Section("Toggles", 350, 460), report);
        Sliders(page.Section("Sliders, smooth and in steps", 520, 700), report);
        Dropdowns(page.Section("Drop-downs, short and long", 760, 870), report);
    }

    public static Slider AddSlider(SceneObject place)
    {
        // The inset of 22 is half the width of the handle, so the handle can stand at either end
        // of the track without leaving its place. In a place 60 high, the track is 60 - 44 = 16
        // high.
        var track = place.Child("Track").Stretched(22, 22, 22, 22).AddSwatch(Tone.Stone.Face).Owner;
        var fill = track.Child("Fill").Stretched().AddSwatch(Tone.Leaf.Face);
        var handle = track.Child("Handle").Sized(44, 44).AddSwatch(Tone.Marigold.Face, corner: 22);
        return place.Add(new Slider { Fill = fill.Owner, Handle = handle.Owner, Target = handle, Tints = new Tints() });
    }

    private static void Buttons(SceneObject sheet, Text report)
    {
        string[] names = ["First", "Second", "Off"];
        for (int i = 0; i < names.Length; i++)
        {
            // The three stand at x = -216, 0 and 216 around the middle of the sheet, which leaves
            // gaps of 16 between buttons 200 wide.
            var button = sheet.TintedButton(names[i], Palette.Leaves[i]).At((i - 1) * 216, 22);
            var state = sheet.Child("State").At((i - 1) * 216, -42).AddWords($"{button.State}");
            button.Interactable = names[i] != "Off";
            button.StateChanged += now => state.Value = $"{now}";
            button.Clicked += clicked => report.Value = $"{clicked.Name} was clicked.";
        }
    }

    private static void Toggles(SceneObject sheet, Text report)
    {
        string[] names = ["Sound", "Music", "Hints"];
        for (int i = 0; i < names.Length; i++)
        {
            var place = sheet.Child(names[i]).Sized(200, 64).At((i - 1) * 216, 0);
            // Reaches from 10 to 62, counted from the left edge of the place: its centre is at 100
            // - 64 = 36, with 26 to each side. The label starts at 76 and so stays clear of it.
            var box = place.Child("Box").Sized(52, 52).At(-64, 0).AddSwatch(Palette.Inset).Owner;
            var mark = box.Child("Mark").Sized(30, 30).AddSwatch(Tone.Leaf.Face, corner: 8).Owner;
            place.Child("Label").Stretched(left: 76).AddWords(names[i], TextAlign.Left);
            var toggle = place.Add(new Toggle { Mark = mark, IsOn = i == 0, Tints = new Tints() });
            // Attached after IsOn is set, so that the first toggle's starting state is not
            // reported as a touch.
            toggle.Changed += on => report.Value = $"{place.Name} is {(on ? "on" : "off")}.";
        }
    }

    private static void Sliders(SceneObject sheet, Text report)
    {
        var smooth = AddSlider(sheet.Child("Smooth").Sized(620, 60).At(0, 40));
        // Set before the handler is attached, so the report keeps its opening words. The handler
        // would show this value as 70 %.
        smooth.Value = .7f;
        smooth.Changed += value => report.Value = $"The slider stands at {value * 100:0} %.";

        // The assignments below run from left to right, so the range of 1 to 5 and the whole steps
        // are in force before the value 2 arrives.
        var steps = AddSlider(sheet.Child("Steps").Sized(620, 60).At(0, -40));
        (steps.Min, steps.Max, steps.WholeNumbers, steps.Value) = (1, 5, true, 2);
        steps.Changed += value => report.Value = $"The slider stands at step {value}.";
    }

    private static void Dropdowns(SceneObject sheet, Text report)
    {
        Add("Season", -162, ["Spring", "Summer", "Autumn", "Winter"]);
        // Builds "Level 1" to "Level 308", as the long counterpart to the four seasons.
        Add("Level", 162, [.. Enumerable.Range(1, 308).Select(level => $"Level {level}")]);

        void Add(string name, float x, string[] options)
        {
            var place = sheet.Child(name).Sized(300, 64).At(x, 0).AddSwatch(Palette.Inset).Owner;
            var dropdown = place.Add(new Dropdown
            {
                Caption = place.Child("Caption").Stretched(left: 20).AddWords("", TextAlign.Left),
                Options = options,
                SheetLayout = list => list.Add(new Figure { Look = size => Arts.Sheet(size, corner: 14, Tone.Cream, lip: 3) }),
                RowLayout = Option,
                Tints = new Tints(),
            });
            // The index counts from 0, so in the list of levels, index 0 reports "Level 1".
            dropdown.Changed += index => report.Value = $"{options[index]} was picked.";
        }
    }

    /// <summary>
    /// Dresses one row of an open list. It is not told which option the row is for, so it only
    /// prepares the parts, and the label stays empty for the drop-down to fill.
    /// </summary>
    private static void Option(Toggle row)
    {
        row.Target = row.Owner.Child("Light").Stretched(6, 4, 6, 4).AddSwatch(Palette.Inset, corner: 10);
        // With an alpha of 0 the light is there but unseen; the highlight's plain white then shows
        // it in its own colour.
        row.Tints = new Tints { Normal = Color.White.WithAlpha(0), Highlighted = Color.White };
        row.Mark = row.Owner.Child("Mark").Sized(16, 16).Anchored(Anchors.Right).At(-24, 0).AddSwatch(Tone.Leaf.Face).Owner;
        row.Owner.Child("Label").Stretched(left: 20).AddWords("", TextAlign.Left);
    }
}
