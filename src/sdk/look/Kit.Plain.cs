using Tessel;

namespace Lexiglade.Look;

// Plain pieces for the device's own sheets and the testers' tools. Whiter paper, moss green, no ribbon, no glint.
// A method with a parameter y puts its piece on a plain sheet, at that height of the stage.
public partial class Kit
{
    /// <summary>The lower edge of a plain sheet, and the left edge, right edge and width of its content.</summary>
    public const float PlainFoot = 1244, PlainLeft = 56, PlainRight = 664, PlainWidth = PlainRight - PlainLeft;

    /// <summary>Adds a sheet and its head: picture, title, one line and a rule. Add the sheet's content to the page, too.</summary>
    /// <param name="close">Called by the cross. If it is null, the sheet has no cross.</param>
    public static PlainHead PlainSheet(
        this SceneObject page, float top, string sprite, string title, string line, Action? close = null, float bottom = PlainFoot)
    {
        float room = close == null ? 522 : 456;
        page.Sheet("Paper", corner: 36, tone: Tone.Birch, shadow: .45f).Span(24, top, 696, bottom).TakesPointer = true;
        page.Picture("Sign", sprite, 68, 68).Put(92, top + 62);
        page.Rule(top + 120);
        return new PlainHead(
            page.Text("Title", title, 30, Palette.Forest, TextAlign.Left).Fit(room).Put(142, top + 46),
            page.PlainNote("Line", line).Fit(room).Put(142, top + 81),
            close == null ? null : page.PlainCross().Put(638, top + 62).OnClick(close),
            ContentTop: top + 144);
    }

    /// <summary>A soft text, aligned left.</summary>
    public static Text PlainNote(this SceneObject parent, string name, string value, float size = 20) =>
        parent.Note(name, value, size, Palette.PlainSoft, TextAlign.Left);

    public static Figure Rule(this SceneObject page, float y, float left = PlainLeft, float right = PlainRight) =>
        page.Flat("Rule", 0, 0, 1, Palette.PlainLine).Span(left, y - 1, right, y + 1);

    public static Figure PlainWell(this SceneObject parent, string name, float width = 0, float height = 0, float corner = 22) =>
        parent.Flat(name, width, height, corner, Palette.PlainInset);

    /// <summary>A plain button: green for <paramref name="yes"/>, and otherwise white with an edge.</summary>
    public static PlainButton PlainButton(
        this SceneObject parent, string name, string label, bool yes = false, float width = 296, float height = 80) =>
        parent.Child(name).Sized(width, height).Add(new PlainButton(label, yes ? Tone.Moss : Tone.Birch));

    /// <summary>No on the left, yes on the right, each named by its label unless it is given a name.</summary>
    public static (PlainButton No, PlainButton Yes) PlainAnswers(
        this SceneObject page, string no, string yes, float y = PlainFoot - 76, string? noName = null, string? yesName = null) =>
        (page.PlainButton(noName ?? no, no).Put(204, y), page.PlainButton(yesName ?? yes, yes, yes: true).Put(516, y));

    public static Button PlainCross(this SceneObject parent, string name = "Close", Color? ground = null, Color? color = null)
    {
        var disc = parent.Flat(name, 60, 60, Round, ground ?? Palette.PlainInset).Owner;
        disc.Figure("Cross", 28, 28, size => Arts.PlainCross(size, color ?? Palette.Forest));
        return disc.Add<TZLButtonGraphics>();
    }

    /// <summary>An arrowhead that points down.</summary>
    public static Figure Chevron(this SceneObject parent, string name = "Chevron") => parent.Figure(name, 24, 16, Arts.Chevron);

    /// <summary>
    /// A plain text field. Its caption stands above it, or inside if it is lower than 60. If it is higher than 100, it takes several lines.
    /// </summary>
    public static PlainField PlainField(
        this SceneObject parent, string name, string caption, float width = PlainWidth, float height = 76, int limit = 0,
        bool secret = false) =>
        parent.Child(name).Sized(width, height).Add(new PlainField(caption) { Limit = limit, Multiline = height > 100, IsSecret = secret });

    /// <summary>A caption, perhaps with a line below it, and at the right a switch with the given name.</summary>
    public static PaperToggle SwitchRow(this SceneObject page, string name, float y, string caption, bool on = false, string line = "")
    {
        page.Text($"{name}Caption", caption, 24, align: TextAlign.Left).Fit(480).Put(60, line == "" ? y : y - 16);
        if (line != "")
            page.PlainNote($"{name}Line", line).Fit(480).Put(60, y + 17);

        var row = page.Child($"{name}Row").Span(PlainLeft, y - 36, PlainRight, y + 36);
        return page.Toggle(name, on).Put(610, y).FlippedBy(row);
    }

    /// <summary>A caption, a slider with the given name, and the slider's value as a text.</summary>
    public static Slider SliderRow(
        this SceneObject page, string name, float y, string caption, float min, float max, float value, Func<float, string> written)
    {
        page.Text($"{name}Caption", caption, 24, align: TextAlign.Left).Fit(250).Put(60, y);
        var words = page.Text($"{name}Value", "", 24, Palette.Forest, TextAlign.Right).Fit(72).Put(662, y);
        var area = page.Child(name).Span(320, y - 28, 590, y + 28);
        area.Flat("Groove", 242, 12, Round, Palette.PlainLine);
        var track = area.Child("Track").Sized(230, 12);
        var fill = track.Flat("Fill", 0, 0, Round, Tone.Moss.Face).Stretched(left: -6).Owner;
        var knob = track.Sheet("Knob", 38, 38, Round, Tone.Birch, lip: 3, shadow: .3f).At(0, 1).Owner;
        knob.Edge("Rim", 38, 38, Round, Tone.Moss.Face, 3);

        var slider = area.Add(new Slider { Min = min, Max = max, Fill = fill, Handle = knob, Value = value });
        slider.Shown += now => words.Value = written(now);
        words.Value = written(slider.Value);
        return slider;
    }

    /// <summary>Two or three views of one sheet; a line glides under the open one.</summary>
    public static Choices PlainTabs(this SceneObject page, float y, params (string Name, string Label)[] tabs)
    {
        float each = PlainWidth / tabs.Length;
        page.Rule(y + 32);
        var bar = page.Child("Tabs").Span(PlainLeft, y - 32, PlainRight, y + 32);
        var row = bar.Add(new Choices(bar.Flat("Chosen", each - 16, 6, Round, Tone.Moss.Face).At(0, -31).Owner));
        foreach (var (i, tab) in tabs.Index())
        {
            var place = bar.Child(tab.Name).Sized(each, 64).At((i - (tabs.Length - 1) / 2f) * each, 0);
            var label = place.Text("Label", tab.Label, 24).Fit(each - 16);
            row.Add(place, open => label.Styled(open ? Lettering.Heavy : Lettering.Plain, open ? Palette.Forest : Palette.PlainSoft));
        }

        return row;
    }
}
