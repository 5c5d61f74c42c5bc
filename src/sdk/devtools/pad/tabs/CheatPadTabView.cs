/*
 * Builds the head of a tab and ties its toggle to the tab's look, its view and the other tabs of
 * its group. Layout creates the parts, and Init must follow to supply the title, view and group.
 * From then on each change of the toggle runs Follow, which restyles the title, closes the other
 * tabs and shows or hides the view.
 */
using Lexiglade.Look;

namespace Lexiglade.Devtools;

/// <summary>The head of one tab. The tab's view is shown while its toggle is on.</summary>
public sealed class CheatPadTabView : Component
{
    private Text titleText = null!;
    private ToggleActivator toggleActivator = null!;
    private CheatPadTabGroup? group;

    public Toggle toggle { get; } = new TabToggle();

    public static void Layout(SceneObject root)
    {
        var tab = root.Sized(200, 64).Add<CheatPadTabView>();
        tab.titleText = root.Text("Label", "", 24);
        root.Add(tab.toggle).Mark = root.Flat("Chosen", 0, 0, Kit.Round, Tone.Moss.Face).Stretched(8, 60, 8, -2).Owner;
        tab.toggleActivator = root.Add<ToggleActivator>();
        tab.toggle.Changed += _ => tab.Follow();
    }

    public void Init(string title, SceneObject view, CheatPadTabGroup tabGroup, bool isOn)
    {
        (Owner.Name, titleText.Value, toggleActivator.activationObject, group) = (title, title, view, tabGroup);
        Owner.Scaled(1).Depth = 0;
        tabGroup.Join(this);
        // Sets the state silently and then calls Follow once by hand, so the look and view are
        // right even if isOn equals the old state.
        toggle.SetSilently(isOn);
        Follow();
    }

    internal void Place(float x, float width)
    {
        Owner.Sized(width, Owner.Size.Y).At(x, 0);
        titleText.Fit(width - 16);
    }

    private void Follow()
    {
        titleText.Styled(toggle.IsOn ? Lettering.Heavy : Lettering.Plain, toggle.IsOn ? Palette.Forest : Palette.PlainSoft);
        // Only a tab that goes on calls the group. The tabs it switches off run Follow too, but
        // skip this call, so the chain ends.
        if (toggle.IsOn)
            group?.SwitchOffAllBut(this);

        toggleActivator.OnValueChanged(toggle.IsOn);
    }

    /// <summary>A click on the open tab leaves it open.</summary>
    private sealed class TabToggle : Toggle, IClickHandler
    {
        void IClickHandler.OnClick(PointerEvent pointer) => IsOn = true;
    }
}
