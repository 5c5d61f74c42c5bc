using Lexiglade.Look;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

/// <summary>The common code of the tabs Join and Search: the table of teams, its loading, and the way to a team's popup.</summary>
public abstract class TeamTableUI : TeamUIBase, ITeamButtonListener
{
    protected const int MostTeams = 100;

    private TextButton? tryAgain;
    private Action? failed;

    protected TableView tableView { get; private set; } = null!;

    /// <summary>Null until a list has arrived.</summary>
    protected List<Team>? teams { get; set; }

    public abstract void OnClickTeamButton(string teamId);

    /// <summary>Loads the general list again if it has failed. Does not repeat a search, which would lock the screen.</summary>
    public override void ShowMyRequests()
    {
        if (failed == LoadList)
            LoadList();
        else if (teams != null)
            tableView.RefreshAll();
    }

    /// <summary>Adds a fox with two lines in place of the rows. The label of the result is the heading.</summary>
    protected static Labelled EmptyList(SceneObject root, string name, string heading, string text, float y, string fox = "read")
    {
        var layer = root.Layer(name).Hidden();
        layer.Glow(220, Color.Hex("#FFE9A8"), .8f).Put(360, y - 220);
        layer.Fox(fox, 310).Put(360, y - 64);
        layer.Note("Text", text, 25).Put(360, y + 50);
        return layer.Add(new Labelled { Label = layer.Text("Heading", heading, 36).Put(360, y) });
    }

    protected void AddTable(float top, float bottom)
    {
        Owner.Sheet("Sheet", corner: 36, lip: 8, shadow: .3f).Span(32, 212, 688, 1140).Owner.Shortened();
        tableView = Owner.PaperList(new TableView { Spacing = new Vector2(0, 8) }, 48, top, 672, bottom);
        Owner.Find("List")!.Shortened();
        Owner.Child("ScrollBar").Span(672, top + 16, 688, bottom - 16).Shortened().Thumb(tableView);
        tableView.Serve(() => teams?.Count ?? 0, TeamListItem.Size, GetCell);
    }

    /// <summary>Called after a list was shown. <paramref name="isEmpty"/> is false if the request failed.</summary>
    protected abstract void OnListShown(bool isEmpty);

    /// <summary>Loads the general list.</summary>
    protected void LoadList()
    {
        StopRoutines();
        if (IsRunning)
            StartRoutine(CoUpdateList());
    }

    private IEnumerator<Wait> CoUpdateList()
    {
        if (teams != null)
            tableView.RefreshAll();
        yield return Wait.Until(() => TeamTab.IsValid);

        var load = Controller.GetTeamListAsync(null, MostTeams, false);
        yield return load;
        ShowList(load.Outcome(), resetPos: load.Outcome().data.Teams.Count < teams?.Count, LoadList);
    }

    /// <param name="again">Repeats the request, if the player asks for it after a failure.</param>
    protected void ShowList(DBResult<TeamList> result, bool resetPos, Action again)
    {
        teams = result.data.Teams;
        tableView.RefreshAll(resetPos);
        ShowFailure(result.error == DBErrorCode.None ? null : again);
        OnListShown(result.error == DBErrorCode.None && teams.Count == 0);
    }

    /// <param name="again">Null if nothing has failed.</param>
    protected void ShowFailure(Action? again)
    {
        failed = again;
        if (again != null)
            tryAgain ??= SceneObject.Build("Failure", Owner, AddFailure).GetBelow<TextButton>();

        tryAgain?.Interactable = true;
        tryAgain?.Owner.Parent!.Active = again != null;
    }

    protected void OpenTeam(string teamId, string whereOpen)
    {
        TeamInfoPopup.OpenPopup(teamId, whereOpen, _ =>
        {
            // Draw the rows again, because a request to join may have been sent.
            if (IsRunning)
                tableView.RefreshAll();
        });
    }

    private void AddFailure(SceneObject root)
    {
        root.Sized(Placing.StageWidth, Placing.StageHeight);
        EmptyList(root, "Notice", "Loading failed", "Please check your network.", 720, fox: "sad").Owner.Active = true;
        root.TextButton("TryAgain", "Try again", Tone.Leaf, 400, 80).Put(360, 880).OnClick(TryAgain);
    }

    private void TryAgain()
    {
        tryAgain?.Interactable = false;
        failed?.Invoke();
    }

    private SceneObject GetCell(int index)
    {
        var item = PooledCells.Take<TeamListItem>(TeamListItem.Template, tableView.Content);
        item.SetData(teams![index]);
        return item.Owner;
    }
}
