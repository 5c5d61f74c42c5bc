using Lexiglade.Look;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

/// <summary>What the tabs Join and Search share: a table of teams, loading the general list, and the way to a team's popup.</summary>
public abstract class TeamTableUI : TeamUIBase, ITeamButtonListener
{
    protected const int MostTeams = 100;

    protected TableView tableView { get; private set; } = null!;

    /// <summary>None until a list has arrived.</summary>
    protected List<Team>? teams { get; set; }

    public abstract void OnClickTeamButton(string teamId);

    /// <summary>The reading fox with two lines, for where the rows would be. Its label is the heading.</summary>
    protected static Labelled EmptyList(SceneObject root, string name, string heading, string text, float y)
    {
        var layer = root.Layer(name).Hidden();
        layer.Glow(220, Color.Hex("#FFE9A8"), .8f).Put(360, y - 220);
        layer.Fox("read", 310).Put(360, y - 64);
        layer.Note("Text", text, 25).Put(360, y + 50);
        return layer.Add(new Labelled { Label = layer.Text("Heading", heading, 36).Put(360, y) });
    }

    protected void AddTable(float top, float bottom)
    {
        Owner.Sheet("Sheet", corner: 36, lip: 8, shadow: .3f).Span(32, 212, 688, 1140);
        tableView = Owner.PaperList(new TableView { Spacing = new Vector2(0, 8) }, 48, top, 672, bottom);
        Owner.Child("ScrollBar").Span(672, top + 16, 688, bottom - 16).Thumb(tableView);
        tableView.Serve(() => teams?.Count ?? 0, TeamListItem.Size, GetCell);
    }

    /// <summary>Shows what has arrived; <paramref name="isEmpty"/> is false for a request that failed.</summary>
    protected abstract void OnListShown(bool isEmpty);

    protected IEnumerator<Wait> CoUpdateList()
    {
        if (teams != null)
            tableView.RefreshAll();
        yield return Wait.Until(() => TeamTab.IsValid);

        var load = Controller.GetTeamListAsync(null, MostTeams, false);
        yield return load;
        ShowList(load.Outcome(), resetPos: load.Outcome().data.Teams.Count < teams?.Count);
    }

    protected void ShowList(DBResult<TeamList> result, bool resetPos)
    {
        teams = result.data.Teams;
        tableView.RefreshAll(resetPos);
        OnListShown(result.error == DBErrorCode.None && teams.Count == 0);
    }

    protected void OpenTeam(string teamId, string whereOpen)
    {
        TeamInfoPopup.OpenPopup(teamId, whereOpen, _ =>
        {
            // The rows read again whether a request is waiting.
            if (IsRunning)
                tableView.RefreshAll();
        });
    }

    private SceneObject GetCell(int index)
    {
        var item = PooledCells.Take<TeamListItem>(new(TeamListItem.ItemName, TeamListItem.Layout), tableView.Content);
        item.SetData(teams![index]);
        return item.Owner;
    }
}
