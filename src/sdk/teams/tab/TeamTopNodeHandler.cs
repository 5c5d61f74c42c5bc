/*
 * Draws the row of tabs and turns a click into two steps: it marks the tab, then tells the nearest
 * listener among the parents, which swaps the views. Init must have found that listener, or a
 * click only marks the tab.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>The three tabs of a player without a team.</summary>
public sealed class TeamTopNodeHandler(Choices tabs) : Component
{
    private ITeamTopNodeListener? listener;

    public static TeamTopNodeHandler AddTo(SceneObject parent)
    {
        var tabs = parent.Choices("TopNode", Enum.GetNames<TeamTab.TabIndex>(), 656, 72).Put(360, 150).AtHead();
        var handler = tabs.Owner.Add(new TeamTopNodeHandler(tabs));
        tabs.FollowsClicks = false;
        foreach (var (i, button) in tabs.Buttons.Index())
            button.OnClick(() => handler.OnClickTab(i));
        return handler;
    }

    public void Init() => listener ??= Owner.GetComponentInParentRecursive<ITeamTopNodeListener>();

    public void OnClickTab(int tabIndex)
    {
        TeamSounds.Click();
        SetCurrentTab(tabIndex);
        listener?.OnClickTab(tabIndex);
    }

    public void SetCurrentTab(int tabIndex)
    {
        // Assigns only on a real change. GetButton also throws here for an index without a button,
        // before the selection is touched.
        if (GetButton(tabIndex) != tabs.Buttons[tabs.Chosen])
            tabs.Chosen = tabIndex;
    }

    public Button GetButton(int tabIndex) =>
        tabs.Buttons.ElementAtOrDefault(tabIndex) ?? throw new NotImplementedException($"{(TeamTab.TabIndex)tabIndex}");

    public Text GetText(int tabIndex) => GetButton(tabIndex).Owner.GetBelow<Text>(includeInactive: true)!;
}
