/*
 * Loads the standings for the user given to Init and passes them to the table. Redraw empties the
 * table, reports Loading and starts a request; UpdateList later reports the outcome and has the
 * rows drawn. Each change of State goes to the nearest listener among the parents.
 */
using Q7RPlatform.Covey.UI;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Loads the standings into their table. Only the latest load fills it.</summary>
public sealed class GildmoreRushHandler(GildmoreRushTableView tableView) : Component
{
    private IGildmoreUser? gildmoreUser;
    /// <summary>
    /// Also marks which request counts. Abandon and Redraw clear it, so an older request still runs
    /// to its end, but its result is dropped.
    /// </summary>
    private Task<LeaderboardData?>? load;

    public GildmoreRushState State
    {
        get;
        private set
        {
            if (field == value)
                return;

            field = value;
            StateListener?.OnChangeRushState(value);
        }
    }

    private IGildmoreRushStateListener? StateListener => field ??= Owner.GetComponentInParentRecursive<IGildmoreRushStateListener>();

    public void Init(IGildmoreUser? user) => gildmoreUser = user;

    public void Abandon()
    {
        State = GildmoreRushState.None;
        load = null;
    }

    public void Redraw()
    {
        Debugger.Log("------ GildmoreRushHandler :: Redraw");
        load = null;
        tableView.Abandon();
        State = gildmoreUser == null ? GildmoreRushState.Disconnected : GildmoreRushState.Loading;
        if (gildmoreUser != null)
            UpdateList(gildmoreUser).Forget();
    }

    public void ScrollToItem(int index) => tableView.ScrollToItem(index);

    private async Task UpdateList(IGildmoreUser user)
    {
        Debugger.Log("------ GildmoreRushHandler :: UpdateList");
        var request = load = GildmoreHelper.Instance.GetLeaderboardData(user);
        // Loading lasts until the next frame at least, even if the reply is there at once.
        await Wait.NextFrame;
        // Polling does not throw when the request fails, so a failure reaches the lines below and
        // becomes Disconnected.
        await Wait.Until(() => request.IsCompleted);
        if (load != request || !this.Exists())
            return;

        var standings = request.IsCompletedSuccessfully ? request.Outcome() : null;
        State = standings == null ? GildmoreRushState.Disconnected : GildmoreRushState.Connected;
        Debugger.Log($"------------ GildmoreRushHanlder :: State is {State}");
        if (standings != null)
        {
            tableView.SetActiveObject(true);
            tableView.SetStandings(standings);
        }

        tableView.RefreshAll();
    }
}
