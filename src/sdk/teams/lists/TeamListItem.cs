/*
 * Shows one team as a pooled row and reports its id when clicked. Layout gives the row two
 * buttons, the whole area and the small one on the right, which both end in OnClickJoin. The row
 * decides nothing itself: the nearest ancestor that is an ITeamButtonListener, such as a
 * TeamTableUI, receives the id that SetData stored last.
 */
using Lexiglade.Look;
using Q7RModule.CXPool;

namespace Q7RPlatform.Covey.UI;

/// <summary>One team in a list. A click works on the whole row, even while its button is disabled.</summary>
public sealed class TeamListItem(TeamBadge teamBadge, Text teamName, Text memberCount, TextButton btn) : Recycler
{
    public static readonly Vector2 Size = new(624, 88);

    private string teamId = "";

    public static Template Template => new("Covey_TeamListItem", Layout);

    private static void Layout(SceneObject root)
    {
        root.Sized(Size.X, Size.Y).Add<ListRow>();
        root.Add<HitArea>();
        var whole = root.Add<Button>();
        root.Add(new HoverLight(whole, root.Flat("Hover", Size.X, Size.Y, 22, Palette.Warmth)));
        root.Icon("Icon", "team", 30).At(-194, -20);
        var button = root.TextButton("View", "", Tone.Cream, 136, 60).At(230, 3);
        // Built after the button, which its constructor takes, and before the handlers below,
        // which need the finished item.
        var item = root.Add(new TeamListItem(
            root.TeamBadge("Badge", 0, 68).At(-258, -1),
            root.Text("Name", "", 27, align: TextAlign.Left).Cut(356).At(-208, 14),
            root.Note("Members", "", 21, align: TextAlign.Left).At(-172, -20),
            button));
        button.OnClick(item.OnClickJoin);
        whole.OnClick(item.OnClickJoin);
    }

    public void SetData(Team team)
    {
        (teamId, teamName.Value, teamBadge.Index) = (team.UId, team.Name, team.BadgeIndex);
        memberCount.Value = $"{team.CurrentMemberCount}/{team.MaxMemberCount}";
        // Disables only the small button. The whole row still reports a pending team, so the
        // listener must deal with that case.
        btn.Interactable = !TeamDBController.Instance.IsPendingTeamId(teamId);
        btn.Label.Value = btn.Interactable ? "View" : "Pending";
    }

    public void OnClickJoin() => Owner.GetComponentInParentRecursive<ITeamButtonListener>()?.OnClickTeamButton(teamId);
}
