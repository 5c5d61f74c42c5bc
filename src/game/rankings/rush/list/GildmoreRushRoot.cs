/*
 * Builds the layer with the standings and links its parts. Init sets the user and must come before
 * Refresh, which without a user ends in Disconnected. The handler reports its state to this
 * component, which passes it to the indicator. Rows report their clicks here as well: another
 * player's row opens a bubble that leads to the team, and the player's own row scrolls the list.
 */
using Lexiglade.Look;
using Lexiglade.Rankings;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template.Rush;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>The standings of the player's group, with the bubbles that its rows open.</summary>
public sealed class GildmoreRushRoot : Component, IGildmoreRushItemClickListener, IGildmoreRushStateListener
{
    private HoverBubble showTeamBubble = null!;
    private GildmoreRushHandler gildmoreRush = null!;
    private GildmoreRushStateIndicator stateIndicator = null!;
    private GildmoreRushTableView table = null!;

    public RushRewardPreviewer Previewer { get; private set; } = null!;
    public GildmoreRushState State => gildmoreRush.State;

    /// <summary>Adds the standings. The numbers are the edges of the list, in stage coordinates.</summary>
    public static GildmoreRushRoot AddTo(SceneObject panel, float left, float top, float right, float bottom)
    {
        var layer = panel.Layer("Standings");
        var root = layer.Add<GildmoreRushRoot>();
        root.table = RushTableView.AddTo(layer.Child("Table").Span(left, top, right, bottom));
        // The handler must sit below this layer, because it looks for its state listener among its
        // parents.
        root.gildmoreRush = layer.Child("Handler").Add(new GildmoreRushHandler(root.table));

        var loading = layer.Layer("Loading").Hidden();
        loading.LeafRing(60).Put(360, 650);
        loading.Note("Text", "Loading...", 27).Put(360, 766);
        var disconnected = layer.Layer("Disconnected").Hidden();
        disconnected.Fox("sad", 220).Put(360, 700);
        disconnected.Text("Title", "No connection", 30).Put(360, 756);
        disconnected.Note("Text", "The standings cannot be shown just now.", 23).Put(360, 798);
        root.stateIndicator = layer.Add(new GildmoreRushStateIndicator(loading, disconnected));

        root.Previewer = layer.Child("Preview").Hidden().Add<RushRewardPreviewer>();
        root.showTeamBubble = HoverBubble.AddTo(layer);
        return root;
    }

    public void Init(IGildmoreUser? user)
    {
        // Hides both notices directly. The handler's own State does not change here.
        stateIndicator.Show(GildmoreRushState.None);
        gildmoreRush.Init(user);
    }

    public void Refresh()
    {
        // Resets State to None first, because the handler does not report a state that it already
        // has. Example: State is Disconnected and Init has hidden the notice. If there is still no
        // user, Redraw sets Disconnected again, and without the reset the notice would stay
        // hidden.
        gildmoreRush.Abandon();
        gildmoreRush.Redraw();
    }

    /// <summary>Stops loading. The rows stay.</summary>
    public void Abandon() => gildmoreRush.Abandon();

    /// <summary>Returns the rows to the pool. Otherwise they would be destroyed with the popup.</summary>
    public void ReleaseRows() => table.Release();

    public void OnChangeRushState(GildmoreRushState state) => stateIndicator.Show(state);

    public void OnClickGildmoreRushItem(GildmoreItemData data, Vector2 position)
    {
        // A player without team data, or with an empty team id, gets no bubble.
        if (data.TeamInfo is { teamId: not "" } team)
            showTeamBubble.ShowWithData(position, team.teamId);
    }

    /// <summary>
    /// Ranks count from 1 and rows from 0, so rank 37 scrolls to row 36.
    /// </summary>
    public void OnClickMyGildmoreRushItem(GildmoreItemData data, Vector2 position) => gildmoreRush.ScrollToItem(data.Rank - 1);

    /// <summary>
    /// Paired with OnDisabled, so that showing the standings again does not subscribe twice.
    /// </summary>
    protected override void OnEnabled() => showTeamBubble.OnClickBubble += OnClickBubble;
    protected override void OnDisabled() => showTeamBubble.OnClickBubble -= OnClickBubble;

    private static void OnClickBubble(object? data)
    {
        if (data is string teamId)
            TeamDelegate.ShowTeamInfoPopup(teamId);
    }
}
