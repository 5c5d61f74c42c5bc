using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>Lets a leader or co-leader change the team. Closes with true once a change is saved.</summary>
/// <remarks>The parameter is the <see cref="Team"/>, which the caller must just have read.</remarks>
public sealed class TeamEditPopup : BasePopupHandler, ITeamEditListener
{
    private TeamEditHolder teamEditHolder = null!;
    private TextButton saveButton = null!;

    /// <summary>The team as the form showed it at first.</summary>
    private Team shown;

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
        shown = param is Team team ? team : Controller.TeamData;
        teamEditHolder.Setup(shown, this);
    }

    public void OnChangedTeamName(string text) => saveButton.Interactable = text.Length >= TeamEditHolder.ShortestName;
    public void OnChangedDescription(string text) { }

    public void OnClickSave()
    {
        TeamSounds.Click();
        EditTeam(teamEditHolder.teamData).Forget();
    }

    private static (int, string, bool, int) Editable(Team team) => (team.BadgeIndex, team.Description, team.IsClosed, team.MinLevel);

    private async Task EditTeam(Team team)
    {
        if (!TeamEditHolder.CheckWords(team))
            return;

        if (Editable(team) == Editable(shown))
        {
            PopupUtility.Close();
            return;
        }

        var error = await TeamNotices.Loading(() => SaveChanges(team));
        if (error == DBErrorCode.None)
        {
            PopupUtility.Close(true);
        }
        else if (TeamDBController.IsOutdated(error))
        {
            PopupUtility.Close();
            MessageBoxAnim.Show("You can no longer edit this team.");
        }
        else
        {
            TeamNotices.Tell(error);
        }
    }

    /// <summary>Reads the team once more, because another leader may have changed it while the form was open.</summary>
    private async Task<DBErrorCode> SaveChanges(Team team)
    {
        var (error, latest) = await Controller.GetTeamInfoAsync(team.UId, forceUpdate: true);
        if (error != DBErrorCode.None)
            return error;

        var result = await Controller.EditTeamAsync(
            Merge(each => each.BadgeIndex), Merge(each => each.Description), Merge(each => each.IsClosed), Merge(each => each.MinLevel));
        return result.error;

        T Merge<T>(Func<Team, T> value) => Equals(value(team), value(shown)) ? value(latest) : value(team);
    }
}
