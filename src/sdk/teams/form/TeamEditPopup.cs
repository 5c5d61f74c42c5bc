using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>Where a leader or co-leader changes the team. Closes with true once a change is saved.</summary>
public sealed class TeamEditPopup : BasePopupHandler, ITeamEditListener
{
    private TeamEditHolder teamEditHolder = null!;
    private TextButton saveButton = null!;

    private static TeamDBController Controller => TeamDBController.Instance;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<TeamEditPopup>();
        var panel = popup.Window(200, 1030, "Edit team", margin: 40).Owner;
        popup.teamEditHolder = TeamEditHolder.AddTo(panel, 68, 292, 652, isNameFixed: true);
        popup.saveButton = panel.TextButton("Save", "Save", Tone.Leaf).Put(360, 944).OnClick(popup.OnClickSave);
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        teamEditHolder.Setup(Controller.TeamData, this);
    }

    public void OnChangedTeamName(string text) => saveButton.Interactable = text.Length >= TeamEditHolder.ShortestName;
    public void OnChangedDescription(string text) { }

    public void OnClickSave()
    {
        TeamSounds.Click();
        EditTeam(teamEditHolder.teamData).Forget();
    }

    private static (int, string, bool, int) Editable(Team team) => (team.BadgeIndex, team.Description, team.IsClosed, team.MinLevel);

    private static async Task EditTeam(Team team)
    {
        if (!TeamEditHolder.CheckWords(team))
            return;

        if (Editable(team) == Editable(Controller.TeamData))
        {
            PopupUtility.Close();
            return;
        }

        var result = await TeamNotices.Loading(
            () => Controller.EditTeamAsync(team.BadgeIndex, team.Description, team.IsClosed, team.MinLevel));
        if (result.error == DBErrorCode.None)
            PopupUtility.Close(true);
        else
            TeamNotices.Tell(result.error);
    }
}
