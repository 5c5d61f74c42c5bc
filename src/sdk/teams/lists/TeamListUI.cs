/*
 * Runs the tab that shows the general list of teams, with an invitation to create one when there
 * are none. Redraw and OnEnabled both call LoadList, which stops an earlier load before starting
 * another, so two loads don't compete. The reply passes through ShowList of the base class to
 * OnListShown, which shows or hides the invitation.
 */
using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Rankings;

namespace Q7RPlatform.Covey.UI;

/// <summary>The tab Join with the general list of teams, which loads whenever the tab is shown.</summary>
public sealed class TeamListUI : TeamTableUI
{
    private const string CreateText = "Create a team";

    private SceneObject invitation = null!;

    public static void Layout(SceneObject root)
    {
        var list = root.Add<TeamListUI>();
        list.AddTable(228, 1128);
        string text = ServerAddress.IsHome ? TeamNotices.OnlyHere : "Be the first to create one!";
        list.invitation = EmptyList(root, "Invitation", "No teams yet", text, 720).Owner;
        // Both branches offer help and creation, but swap their weight: the first makes help the
        // large button and creation a link, the second the reverse.
        if (ServerAddress.IsHome)
        {
            list.invitation.TextButton("Friends", AloneNotice.LinkText, Tone.Leaf, 520, 80).Put(360, 880).OnClick(AloneNotice.OpenHelp);
            list.invitation.Link(CreateText, 340, "Found").Put(360, 976).OnClick(list.OnClickFound);
        }
        else
        {
            list.invitation.TextButton("Found", CreateText, Tone.Leaf, 400, 80).Put(360, 880).OnClick(list.OnClickFound);
            AloneNotice.AddLink(list.invitation, 976);
        }
    }

    public override void Redraw()
    {
        Activate();
        LoadList();
    }

    /// <summary>
    /// Stops the load before clearing, so that it can't fill the table again. The teams are kept,
    /// so the next load shows the old rows until the reply comes.
    /// </summary>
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
    /// <summary>
    /// After a failed request isEmpty is false, so the invitation doesn't claim that there are no
    /// teams.
    /// </summary>
    protected override void OnListShown(bool isEmpty) => invitation.Active = isEmpty;

    private void OnClickFound() => Owner.GetComponentInParentRecursive<TeamTab>()?.TurnTo(TeamTab.TabIndex.Create);
}
