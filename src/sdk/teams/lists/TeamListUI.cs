using Lexiglade.Look;
using Lexiglade.Rankings;

namespace Q7RPlatform.Covey.UI;

/// <summary>The tab Join with the general list of teams, which loads whenever the tab is shown.</summary>
public sealed class TeamListUI : TeamTableUI
{
    private SceneObject invitation = null!;

    public static void Layout(SceneObject root)
    {
        var list = root.Add<TeamListUI>();
        list.AddTable(228, 1128);
        list.invitation = EmptyList(root, "Invitation", "No teams yet", "Be the first to found one!", 720).Owner;
        list.invitation.TextButton("Found", "Found a team", Tone.Leaf, 400, 80).Put(360, 880)
            .OnClick(() => root.GetComponentInParentRecursive<TeamTab>()?.TurnTo(TeamTab.TabIndex.Create));
        AloneNotice.AddLink(list.invitation, 976);
    }

    public override void Redraw()
    {
        Activate();
        LoadList();
    }

    public override void Abandon()
    {
        StopRoutines();
        tableView.ClearAllCells();
    }

    public override void OnClickTeamButton(string teamId)
    {
        if (Controller.IsPendingTeamId(teamId))
            MessageBoxAnim.Show(TeamNotices.Pending);
        else
            OpenTeam(teamId, "ByTeams");
    }

    protected override void OnEnabled() => LoadList();
    protected override void OnListShown(bool isEmpty) => invitation.Active = isEmpty;
}
