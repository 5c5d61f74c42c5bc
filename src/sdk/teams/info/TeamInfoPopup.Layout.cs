/*
 * Builds the popup's controls and connects them to the click handlers of the class. Layout runs
 * before a team is known, so it leaves texts and rows empty; UpdatePopup and UpdateTeamInfo fill
 * them on entry and after each change.
 */
using Lexiglade.Look;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

public partial class TeamInfoPopup
{
    /// <summary>
    /// Leave stands at -154 and Edit at 154. Both are 280 wide, which leaves a gap of 28. Without
    /// Edit, UpdateTeamInfo moves Leave to the middle.
    /// </summary>
    private const float LeaveBesideEdit = -154;

    private TeamInfoHolder teamInfoHolder = null!;
    private TableView tableView = null!;
    private SceneObject aloneNotice = null!, notMemberBtnGroup = null!, memberBtnGroup = null!;
    private TextButton editBtn = null!, joinBtn = null!, leaveButton = null!;
    private HoverBubble leaderMenu = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<TeamInfoPopup>();
        var panel = popup.Window(120, 1206, "Team", margin: 40).Owner;
        popup.teamInfoHolder = TeamInfoHolder.AddFacts(panel);

        popup.aloneNotice = panel.ListNotice("Alone", "happy", "Nobody else yet", "Everyone who joins will be listed here.", y: 938).Owner;
        popup.tableView = panel.PaperList(new TableView { Spacing = new Vector2(0, 8) }, 56, 476, 664, 1070);
        // The count is a function because UpdateTeamInfo replaces the list, and the table must see
        // the new one.
        popup.tableView.Serve(() => popup.members.Count, TeamMemberListItem.Size, popup.GetCell);

        // Both groups have the same place, and UpdatePopup makes just one of them active.
        var visitor = popup.notMemberBtnGroup = panel.Child("Visitor").Put(360, 1134);
        popup.joinBtn = visitor.TextButton("Join", "Join", Tone.Leaf).OnClick(popup.OnClickJoin);
        var member = popup.memberBtnGroup = panel.Child("Member").Put(360, 1134);
        popup.leaveButton = member.TextButton("Leave", "Leave", Tone.Coral, 280, 92).OnClick(popup.OnClickLeave);
        popup.editBtn = member.TextButton("Edit", "Edit", Tone.Sky, 280, 92, "edit").At(-LeaveBesideEdit, 0).OnClick(popup.OnClickEdit);

        var menu = popup.leaderMenu = HoverBubble.AddTo(panel.Parent!);
        // One connection serves all rows, because the handlers take the member from the menu's
        // Data.
        menu.kick.OnClick(popup.OnClickKick);
        menu.makeCoLeader.OnClick(popup.OnClickMakeCoLeader);
        menu.demoteCoLeader.OnClick(popup.OnClickDemoteCoLeader);
    }

    private SceneObject GetCell(int index)
    {
        var item = PooledCells.Take<TeamMemberListItem>(TeamMemberListItem.Template, tableView.Content);
        item.SetData(index, members[index]);
        return item.Owner;
    }
}
