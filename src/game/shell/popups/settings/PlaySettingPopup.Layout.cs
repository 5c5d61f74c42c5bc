/*
 * Builds the menu and fills the fields that the rest of the class repaints and moves. The
 * switches' rows come first and Home last, and this order decides both their height on the screen
 * and how long each one moves. Curtain, gear and rows all report to OnButton.
 */
using Lexiglade.Look;

namespace Lexiglade.Shell;

public partial class PlaySettingPopup
{
    /// <summary>The rows of the menu, from the top. Each lies on a layer of its own, as large as the stage.</summary>
    private readonly List<CanvasGroup> strips = [];

    private Veil curtain = null!;
    private Image settingIcon = null!;
    private Image[] switchIcons = [];

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<PlaySettingPopup>();
        popup.curtain = root.Curtain("Resume", opacity: .784f, fadeSeconds: .12f);
        popup.curtain.Owner.Add<Button>().Clicked += popup.OnButton;

        // Keeps the order of Switches, because SetToggle finds an icon by its index.
        popup.switchIcons = [.. Switches.Select(each => popup.Strip(each.Name, each.Label, $"{each.Icon}_on"))];
        popup.Strip("Home", "Home", "home");

        var gear = root.CornerButton("Close");
        gear.Clicked += popup.OnButton;
        popup.settingIcon = gear.Icon!;
    }

    private Image Strip(string name, string label, string icon)
    {
        var layer = Owner.Layer("Strip").AtHead();
        // Counts the strips already there, so the first lies at 164 and the second at 264. Add the
        // strip only afterwards.
        var button = layer.Button(name, 290, 82).Put(173, 164 + strips.Count * 100);
        button.Clicked += OnButton;
        button.Face.Text("Label", label, 28, align: TextAlign.Left).At(-53, 0);
        strips.Add(layer.Add<CanvasGroup>());
        return button.Face.Icon("Icon", icon, 56).At(-97, 0);
    }
}
