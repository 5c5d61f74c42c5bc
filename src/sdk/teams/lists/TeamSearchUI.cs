/*
 * Searches teams by name and shows the result in the table of the base class. A search ends in
 * ShowList, which calls OnListShown, and the suggestion's visibility then tells Search whether the
 * result was empty. The button for all teams uses LoadList instead, and both ways replace the same
 * list of teams. Abandon resets the tab, and Redraw calls it first, so each Redraw starts without
 * old results.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>The tab Search. Finds teams by a part of their name, or shows the general list on request.</summary>
public sealed class TeamSearchUI : TeamTableUI
{
    private const int ShortestSearch = 3, LongestSearch = 40;

    /// <summary>Puts a notice between the suggestion and the button below, so that it covers neither.</summary>
    private static readonly Vector2 NoticePlace = new(0, -290);

    private const string FirstHeading = "Search by name", AgainHeading = "Try another name";

    private PaperField searchText = null!;
    private Labelled suggestion = null!;

    public static void Layout(SceneObject root)
    {
        // Starts with an empty list instead of null, because the pattern [] in Suggest doesn't
        // match null and the suggestion would stay hidden.
        var search = root.Add(new TeamSearchUI { teams = [] });
        search.AddTable(326, 1024);
        search.searchText = root.Field("Text", 504, 76, "Team name").Put(300, 268).AtHead();
        search.searchText.Limit = LongestSearch;
        search.searchText.Submitted += _ => search.OnClickSearch();
        root.RoundButton("Find", "search", 78).Put(616, 265).AtHead().OnClick(search.OnClickSearch);
        root.TextButton("ShowAll", "Show all teams", Tone.Sky, 400, 80).Put(360, 1074).AtFoot().OnClick(search.LoadList);
        search.suggestion = EmptyList(root, "Suggestion", FirstHeading, "or look through all teams.", 780);
    }

    public override void Redraw()
    {
        Abandon();
        Activate();
        Suggest();
    }

    /// <summary>
    /// Also drops the teams and the failure notice, so that neither an old result nor its retry
    /// outlives the visit.
    /// </summary>
    public override void Abandon()
    {
        StopRoutines();
        teams = [];
        tableView.ClearAllCells();
        ShowFailure(null);
        suggestion.Value = FirstHeading;
    }

    public void OnClickSearch()
    {
        // Two characters bring the message, three start the search.
        if (searchText.Value.Length >= ShortestSearch)
        {
            Search(searchText.Value).Forget();
            return;
        }

        MessageBoxAnim.Show("At least three characters needed!");
        searchText.WriteOn();
    }

    public override void OnClickTeamButton(string teamId) => OpenTeam(teamId, "BySearch");

    protected override void OnEnabled() => Suggest();
    protected override void OnListShown(bool isEmpty) => suggestion.Owner.Active = isEmpty;

    /// <summary>
    /// Keeps rows that are already there: the suggestion appears only while the list is empty.
    /// Without a connection nothing changes.
    /// </summary>
    private void Suggest()
    {
        if (!Controller.IsConnected)
            return;

        suggestion.Owner.Active = teams is [];
        if (teams is [])
            tableView.RefreshAll();
    }

    private async Task Search(string name)
    {
        // Stop loading the general list, which would replace the result.
        StopRoutines();
        var found = await TeamNotices.Loading(() => Controller.SearchTeamAsync(name, null, MostTeams));
        // A retry repeats this name, even if the field has changed since. Being a lambda, it is
        // not equal to LoadList, so ShowMyRequests doesn't repeat the search.
        ShowList(found, resetPos: true, () => Search(name).Forget());
        // ShowList has just set this through OnListShown. It is inactive if teams were found or
        // the request failed, so a failure shows only its own notice.
        if (!suggestion.Owner.Active)
            return;

        // Stays until Abandon restores the first heading.
        suggestion.Value = AgainHeading;
        MessageBoxAnim.Show("No Results!", y: ScreenRoom.Insets.Body.Apply(NoticePlace).Y);
    }
}
