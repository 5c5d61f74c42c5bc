/*
 * Puts the screen together and passes events between its parts. AddTo builds the children below
 * this component, where their search through the parents finds it as the listener. Init has to
 * follow, as it wires the buttons and requests the first list. Clicks on tabs and areas end in
 * ChangeLeaderboard, which drives the handler, and the handler's state changes come back here for
 * the indicator.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>The leaderboard screen: the best players or teams, of the country or of the world.</summary>
public sealed class LeaderboardRoot : Component, ILeaderboardGroupButtonListener, ILeaderboardItemClickListener, ILeaderboardStateListener
{
    private LeaderboardGroupButtonHandler groupBtnHandler = null!;
    private HoverBubble showTeamBubble = null!;
    private LeaderboardHandler leaderboard = null!;
    private LeaderboardStateIndicator stateIndicator = null!;
    private Group currentGroup = Group.Players;
    private SubGroup currentSubGroup = SubGroup.Local;

    public IReadOnlyList<Group> supportGroupTypes { get; } = [Group.Players, Group.Team];

    public static LeaderboardRoot AddTo(SceneObject parent)
    {
        var root = parent.Layer("Leaders").Add<LeaderboardRoot>();
        var screen = root.Owner;
        screen.Sheet("Sheet", corner: 36, lip: 8, shadow: .3f).Span(32, 212, 688, 1140).Owner.Shortened();
        root.groupBtnHandler = LeaderboardGroupButtonHandler.AddTo(screen);
        root.leaderboard = LeaderboardHandler.AddTo(screen);
        root.stateIndicator = LeaderboardStateIndicator.AddTo(screen);
        // Added last, because the bubble has to come after the objects it covers. The button
        // handler gets the same bubble, to hide it on a click.
        root.showTeamBubble = root.groupBtnHandler.teamBubble = HoverBubble.AddTo(screen);
        root.showTeamBubble.OnClickBubble += OnClickTeamBubble;
        return root;
    }

    public void Init()
    {
        stateIndicator.Show(LeaderboardState.None);
        groupBtnHandler.Init(Group.Players, SubGroup.Local);
        // Needed because the buttons' Init marks the choice without calling the listener.
        ChangeLeaderboard(Group.Players, SubGroup.Local);
    }

    public void ChangeLeaderboard(Group group, SubGroup subGroup)
    {
        // A new choice first resets the state to None, which removes the ring or notice of the old
        // one. The same choice again is only redrawn.
        if ((group, subGroup) != (currentGroup, currentSubGroup))
            Abandon();

        (currentGroup, currentSubGroup) = (group, subGroup);
        leaderboard.Redraw(group, subGroup);
    }

    /// <summary>Loads the open list again. The tab calls this after it has sent the player's entry, so not at every visit.</summary>
    public void Refresh()
    {
        // The reset to None makes the state after the load count as a change, so it replaces a
        // ring that ShowLoading has put up.
        Abandon();
        leaderboard.Redraw(currentGroup, currentSubGroup);
    }

    public void Abandon() => leaderboard.Abandon();

    /// <summary>Shows the loading ring until the next list is requested.</summary>
    public void ShowLoading() => stateIndicator.Show(LeaderboardState.Loading);

    public void OnClickGroupButton(GroupButton button) => ChangeLeaderboard(button.groupType, button.defaultSubGroupType);
    public void OnClickSubGroupButton(SubGroupButton button) => ChangeLeaderboard(currentGroup, button.subGroupType);
    /// <summary>
    /// Ranks start at 1 and indexes at 0, so rank 1 scrolls to index 0. This relies on a list that
    /// starts at rank 1 and has no gaps.
    /// </summary>
    public void OnClickMyLeaderboardItem(TallyboardItemData data, Vector2 position) => leaderboard.ScrollToItem(data.Rank - 1);
    public void OnChangeLeaderboardState(LeaderboardState state) => stateIndicator.Show(state);

    public void OnClickLeaderboardItem(TallyboardItemData data, Vector2 position)
    {
        // A person's entry gives the team they belong to, a team's entry its own id. Without an id
        // no bubble appears.
        if (((data as TallyboardPersonItemData)?.TeamId ?? (data as TallyboardTeamItemData)?.TeamId) is { Length: > 0 } teamId)
            showTeamBubble.ShowWithData(position, teamId);
    }

    /// <summary>
    /// The data is the id string that OnClickLeaderboardItem gave to the bubble; another type would
    /// make the cast throw.
    /// </summary>
    private static void OnClickTeamBubble(object? teamId) => ExternalFunctionsDelegate.ShowTeamInfoPopup((string)teamId!);
}
