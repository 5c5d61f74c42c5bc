/*
 * Builds the tabs and area buttons and turns their clicks into calls to a listener found among the
 * parents. AddTo makes the objects; Init wires the clicks and marks the first choice, but does not
 * tell the listener, so Init's caller has to request that list. A click updates the marks first
 * and notifies afterwards. A click on a tab also goes back to that tab's default area.
 */
using Lexiglade.Look;
using Q7RPlatform.Covey.UI;
using Tessel;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>A tab, and the areas that it has.</summary>
public sealed record GroupButton(Button Button, Group groupType, SubGroup[] supportSubGroupTypes, SubGroup defaultSubGroupType);

/// <summary>The button of an area. Its text has a pale green background while the area is chosen.</summary>
public sealed record SubGroupButton(Button Button, SubGroup subGroupType, Graphic activatedImage, Text text);

/// <summary>The two rows of choices above the list.</summary>
public sealed class LeaderboardGroupButtonHandler : Component
{
    private static readonly Color ActiveColor = Color.Hex("#2F7A2B");

    private Choices tabs = null!;
    private GroupButton[] groupBtns = [];
    private SubGroupButton[] subGroupBtns = [];
    /// <summary>
    /// Stays null if no parent implements the interface; clicks then move the marks but load
    /// nothing.
    /// </summary>
    private ILeaderboardGroupButtonListener? listener;
    private bool isInitialized;

    public HoverBubble? teamBubble { private get; set; }

    public static LeaderboardGroupButtonHandler AddTo(SceneObject screen)
    {
        SubGroup[] areas = [SubGroup.Local, SubGroup.Global];
        var handler = screen.Layer("Choices").Add<LeaderboardGroupButtonHandler>();
        var tabs = handler.tabs = handler.Owner.Choices("Group", ["Players", "Teams"], 656, 72, ["user", "team"]).Put(360, 150).AtHead();
        // Choose sets the chosen tab itself, so that the area buttons change together with it.
        tabs.FollowsClicks = false;
        handler.groupBtns = [new(tabs.Buttons[0], Group.Players, areas, areas[0]), new(tabs.Buttons[1], Group.Team, areas, areas[0])];
        // The buttons are 220 apart: Local at x = 250 and Global at x = 470, which centres the
        // pair on 360 like the tabs.
        handler.subGroupBtns = [.. areas.Select((area, i) => AreaButton(handler.Owner.Child($"{area}").Put(250 + i * 220, 254).AtHead(), area))];
        handler.Toggle(areas[0]);
        return handler;
    }

    public void Init(Group group, SubGroup subGroup)
    {
        // Later calls do nothing, so the clicks are wired once and the player's choice is not
        // reset.
        if (isInitialized)
            return;

        (isInitialized, listener) = (true, Owner.GetComponentInParentRecursive<ILeaderboardGroupButtonListener>());
        foreach (var tab in groupBtns)
            tab.Button.OnClick(() => OnClickGroup(tab));

        foreach (var area in subGroupBtns)
            area.Button.OnClick(() => OnClickSubGroup(area));

        // First throws for a group that has no tab, such as Friends.
        Choose(groupBtns.First(tab => tab.groupType == group), subGroup);
    }

    private static SubGroupButton AreaButton(SceneObject place, SubGroup area)
    {
        var button = place.Sized(204, 50).Add<TZLButtonGraphics>();
        place.Add(new HoverLight(button, place.Flat("Hover", 204, 50, Kit.Round, Palette.Warmth)));
        return new(button, area, place.Flat("Chosen", 204, 50, Kit.Round, Color.Hex("#DDF0BD")), place.Text("Label", $"{area}", 25));
    }

    private void OnClickGroup(GroupButton tab)
    {
        AnswerClick();
        Choose(tab, tab.defaultSubGroupType);
        listener?.OnClickGroupButton(tab);
    }

    private void OnClickSubGroup(SubGroupButton area)
    {
        AnswerClick();
        Toggle(area.subGroupType);
        listener?.OnClickSubGroupButton(area);
    }

    private void AnswerClick()
    {
        ExternalFunctionsDelegate.PlayButtonClickSound();
        teamBubble?.Hide();
    }

    private void Choose(GroupButton tab, SubGroup subGroup)
    {
        // The index is used for both, so groupBtns must keep the order of the buttons in tabs.
        tabs.Chosen = Array.IndexOf(groupBtns, tab);
        foreach (var area in subGroupBtns)
            area.Button.Owner.Active = tab.supportSubGroupTypes.Contains(area.subGroupType);

        Toggle(subGroup);
    }

    private void Toggle(SubGroup subGroup)
    {
        // An area without a button, such as HallOfFame, would turn all the marks off.
        foreach (var area in subGroupBtns)
        {
            bool isOn = area.subGroupType == subGroup;
            (area.activatedImage.Owner.Active, area.text.Color) = (isOn, isOn ? ActiveColor : Palette.Soft);
        }
    }
}
