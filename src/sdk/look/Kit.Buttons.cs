using Tessel;

namespace Lexiglade.Look;

// Buttons and other controls. They make no sound, so play one where you handle the click.
public partial class Kit
{
    /// <summary>
    /// An empty button, shaped like a pill unless it gets a corner radius. Add its content to <see cref="PaperButton.Face"/>.
    /// </summary>
    public static PaperButton Button(
        this SceneObject parent, string name, float width, float height, Tone? tone = null, float corner = Round) =>
        parent.Child(name).Sized(width, height).Add(new PaperButton(corner) { Tone = tone ?? Tone.Cream });

    /// <summary>
    /// A button with a label in the middle, and perhaps an icon and a price in coins. From a height of 92 on, the label is in capitals.
    /// </summary>
    public static TextButton TextButton(
        this SceneObject parent, string name, string label, Tone tone, float width = 448, float height = 96, string? icon = null,
        string? coins = null) =>
        parent.Child(name).Sized(width, height).Add(new TextButton(label, icon, coins) { Tone = tone });

    /// <param name="fill">The share of its width that the icon takes.</param>
    public static PaperButton RoundButton(
        this SceneObject parent, string name, string icon, float size = 72, Tone? tone = null, float fill = .63f)
    {
        var button = parent.Button(name, size, size, tone);
        button.Icon = button.Face.Icon("Icon", icon, size * fill);
        return button;
    }

    public static PaperButton CloseButton(this SceneObject parent, string name = "Close") =>
        parent.RoundButton(name, "close", 74, Tone.Coral, fill: .76f);

    /// <summary>Adds an action for a click, and returns the button.</summary>
    public static T OnClick<T>(this T button, Action action) where T : Button
    {
        button.Clicked += _ => action();
        return button;
    }

    /// <summary>Adds a method that gets the button's object, for a screen that handles all its buttons in one place.</summary>
    public static T OnClick<T>(this T button, Action<SceneObject> action) where T : Button
    {
        button.Clicked += action;
        return button;
    }

    /// <summary>
    /// Lets Enter click this button. Only for one that goes on or takes a gift: Enter must never buy, spend, join, leave or choose.
    /// </summary>
    public static T PressedByEnter<T>(this T button) where T : Button
    {
        button.IsPressedByEnter = true;
        return button;
    }

    public static PaperToggle Toggle(this SceneObject parent, string name, bool on = false) =>
        parent.Child(name).Sized(104, 54).Add(new PaperToggle { IsOn = on });

    /// <summary>Lets a click anywhere on the row flip the switch. Controls on the row, such as a link, keep their own clicks.</summary>
    public static T FlippedBy<T>(this T toggle, SceneObject row) where T : Toggle
    {
        var button = row.Add<TZLButtonGraphics>().OnClick(() => toggle.IsOn = !toggle.IsOn);
        toggle.StateChanged += state => button.Interactable = state != ControlState.Disabled;
        return toggle;
    }

    /// <summary>A row of choices in one tray; the chosen one is a raised green piece. Each button has the name of its choice.</summary>
    public static Choices Choices(
        this SceneObject parent, string name, string[] choices, float width, float height = 68, string[]? icons = null)
    {
        const float Rim = 6, IconRoom = 42;
        float each = (width - 2 * Rim) / choices.Length;
        var tray = parent.Sheet(name, width, height, Round, lip: 5, shadow: .24f).Owner;
        var row = tray.Add(new Choices(tray.Sheet("Chosen", each, height - 2 * Rim, Round, Tone.Leaf, lip: 4, shadow: .2f).Owner));
        foreach (var (i, choice) in choices.Index())
        {
            var place = tray.Child(choice).Sized(each, height).At((i - (choices.Length - 1) / 2f) * each, 0);
            var label = place.Text("Label", choice, height * .4f).At(icons == null ? 0 : IconRoom / 2, 0);
            if (icons != null)
                place.Icon("Icon", icons[i], 40).At(16 - (IconRoom + label.PreferredWidth) / 2, 0);

            row.Add(place, chosen => label.Chosen(chosen, Lettering.Heavy, Palette.Soft));
        }

        return row;
    }

    /// <summary>A text field. From a height of 100 on it takes several lines. With a limit, it shows how many letters are used.</summary>
    public static PaperField Field(this SceneObject parent, string name, float width, float height, string hint = "", int limit = 0) =>
        parent.Child(name).Sized(width, height)
            .Add(new PaperField { Limit = limit, Multiline = height >= 100, Placeholder = { Value = hint } });

    /// <summary>A well with a caption, and a value with an arrow on each side.</summary>
    public static Stepper Stepper(this SceneObject parent, string name, string caption, string value, float width, float height = 84)
    {
        var well = parent.Well(name, width, height, corner: 24).Owner;
        well.Text("Caption", caption, 25, align: TextAlign.Left).FromLeft(24);
        return well.Add(new Stepper
        {
            Label = well.Text("Value", value, 28).Fit(146).FromRight(151),
            Less = well.RoundButton("Less", "arrow_left", 60).FromRight(258, 3),
            More = well.RoundButton("More", "arrow_right", 60).FromRight(44, 3),
        });
    }

    /// <summary>Styles the label of a choice: for the green piece if it is chosen, and otherwise in the given style.</summary>
    private static Text Chosen(this Text label, bool chosen, TextStyle quiet, Color color) =>
        chosen ? label.On(Tone.Leaf) : label.Styled(quiet, color);
}
