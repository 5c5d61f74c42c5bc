/*
 * Lays out samples of text in bands from top to bottom: styles and fonts, inline tags, fitting
 * into a rectangle, and input fields. Each band places its objects by fixed coordinates, so moving
 * one means checking its neighbours. Plate makes a coloured box and Note a plain text, and both
 * return what they made so that callers can go on setting it. Once built, the fields report what
 * is typed to one shared echo line.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows fonts, styles, tags, the ways in which a text fits its rectangle, and fields to write in.</summary>
internal static class TextPage
{
    private const string Sentence = "The quick fox looks for well-hidden words in the glade.";

    private static readonly Color Ink = Color.Hex("#3D3A2B"), Forest = Color.Hex("#0F4B3F"), Rust = Color.Hex("#C4600C");
    private static readonly Color Paper = Color.Hex("#FFFDF5"), Marigold = Color.Hex("#FF9420");

    /// <summary>
    /// The with expression copies Lettering.Heavy, so the outline and drop change this style alone.
    /// </summary>
    private static readonly TextStyle Label =
        Lettering.Heavy with { Outline = Rust, OutlineWidth = .03f, Drop = Rust, DropBy = new(.07f, Least: 2) };

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        Styles(page);
        Tags(page);
        Fitting(page);
        Fields(page);
    }

    private static void Styles(SceneObject page)
    {
        page.Child("Headline").At(-200, 520).Add(new Text { Value = "Daily Glade", Style = Lettering.Headline(Forest), FontSize = 42 });
        Plate(page, "Label", 55, 520, 190, 66, Marigold).Add(new Text { Value = "Play x3", Style = Label, FontSize = 34, Capitals = true });
        var tracked = Lettering.Heavy with { Tracking = .2f };
        page.Child("Tracked").At(255, 520).Add(new Text { Value = "CLUE", Style = tracked, Color = Forest });
        foreach (var font in Enum.GetValues<Font>())
        {
            // Three fonts to a row, by enum value: value 4 falls in column 1 of row 1, so x = 225
            // - 335 = -110 and y = 450 - 40 = 410.
            var place = page.Child($"{font}").At((int)font % 3 * 225 - 335, 450 - (int)font / 3 * 40);
            place.Add(new Text { Value = $"{font} 1240", Font = font, FontSize = 24, Color = Ink, Align = TextAlign.Left });
        }

        // The escapes keep the combining marks separate from their letters, so the text has to
        // join them when drawn; typed directly, they could be saved as ready-made letters.
        const string Foreign = "Zoe\u0308 Nguye\u0302\u0303n Лиса Αλεπού \u05E9\u05D5\u05E2\u05DC 狐 🦊";
        page.Child("Foreign").At(-110, 365).Add(new Text { Value = Foreign, FontSize = 26, Color = Ink });
        page.Child("World").At(240, 365).Scaled(100)
            .Add(new WorldText { Value = "World 3", Style = Lettering.Heavy, FontSize = 3, Color = Ink });
    }

    private static void Tags(SceneObject page)
    {
        // The sprite tags below are indexes into this array, 0 for the coin and 1 for the warning,
        // so its order matters.
        string[] sprites = ["icon_coin", "icon_warning"];
        const string Bonus = "<line-height=42>A bonus word:\n<size=40><color=#D9780F>FERN</color></size>,\nworth <sprite=0>50";
        // The last line leaves its colour tag open and puts angle brackets round words that are no
        // tag.
        const string Gaps = "A <alpha=#00>word<alpha=#FF> is gone,\none <alpha=#50>faint</alpha>.\n<sprite=1> <color=red><no tag>";
        Plate(page, "Sizes", -172, 245, 328, 150, Paper)
            .Add(new Text { Value = Bonus, FontSize = 24, Color = Ink, InlineSprites = sprites });
        Plate(page, "Gaps", 172, 245, 328, 150, Paper).Add(new Text { Value = Gaps, FontSize = 26, Color = Ink, InlineSprites = sprites });
    }

    private static void Fitting(SceneObject page)
    {
        // One number serves as place and as alignment: the casts rely on both enums using -1, 0
        // and 1. The plates stand 230 apart and are 212 wide, which leaves gaps of 18.
        for (int i = -1; i <= 1; i++)
        {
            var aligned = Plate(page, "Aligned", i * 230, 65, 212, 170, Paper).Add(Note(Sentence));
            (aligned.Wrap, aligned.Align, aligned.VerticalAlign) = (true, (TextAlign)i, (TextVerticalAlign)i);
        }

        Plate(page, "Shrunk", -172, -70, 328, 66, Marigold)
            .Add(new Text { Value = "Too long for its button", Style = Label, FontSize = 41, LeastFontSize = 18 });
        Plate(page, "Cut", 172, -70, 328, 66, Paper).Add(Note(Sentence)).Ellipsis = true;

        var shrunk = Plate(page, "WrappedAndShrunk", -172, -168, 328, 96, Paper).Add(Note(Sentence));
        (shrunk.Wrap, shrunk.FontSize, shrunk.LeastFontSize) = (true, 60, 12);
        var cut = Plate(page, "WrappedAndCut", 172, -168, 328, 96, Paper).Add(Note($"{Sentence} {Sentence}"));
        (cut.Wrap, cut.Ellipsis) = (true, true);
    }

    private static void Fields(SceneObject page)
    {
        // The echo repeats what the player typed, so tags are off: a typed <color=red> has to
        // appear as written and not colour the line.
        var echo = page.Child("Echo").At(0, -580).Sized(672, 40).Add(Note("Nothing was written yet."));
        (echo.Tags, echo.Ellipsis) = (false, true);
        Field("Name", -172, -280, 328, 72, "Name, 20 at most").Limit = 20;
        // IsLetterOrDigit goes by Unicode, so letters of other scripts pass too, not just A to Z.
        Field("Code", 172, -280, 328, 72, "Letters and digits").Filter = char.IsLetterOrDigit;
        Field("Story", 0, -435, 672, 200, "Many lines").Multiline = true;

        // Closes over echo, so the latest event of any field wins the line: the length while
        // typing, the value itself at the end. The field is returned for the caller to add its own
        // limit, filter or lines.
        TextInput Field(string name, float x, float y, float width, float height, string placeholder)
        {
            var field = Plate(page, name, x, y, width, height, Paper).Add<TextInput>();
            (field.Label.Color, field.Placeholder.Value) = (Ink, placeholder);
            field.Changed += value => echo.Value = $"{name}: {value.Length} characters";
            field.Ended += value => echo.Value = $"{name} is \"{value}\"";
            return field;
        }
    }

    private static Text Note(string value) => new() { Value = value, FontSize = 22, Color = Ink };

    private static SceneObject Plate(SceneObject page, string name, float x, float y, float width, float height, Color color) =>
        page.Child(name).At(x, y).Sized(width, height).Add(new Fill { Color = color }).Owner;
}
