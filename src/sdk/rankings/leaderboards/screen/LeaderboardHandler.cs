/*
 * Runs one load at a time and shows the result through two buffers. Redraw records the request and
 * starts Load, which fills the hidden buffer and then swaps if the list is cached, or else fills a
 * cleared buffer that is already in front. isLoadDue stays true until rows arrive, so that
 * OnEnabled and Retry know there is work left; Abandon clears it.
 */
using Lexiglade.Accounts;
using Lexiglade.Look;
using Lexiglade.Net;
using Q7RPlatform.Covey.UI;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Loads the chosen list. A list in memory replaces the last one at once. For any other, the sheet is cleared first.</summary>
/// <remarks>While it is hidden it does not load, and does so when it is shown again.</remarks>
public sealed class LeaderboardHandler(DoubleBufferingObject<LeaderboardTableView> bufferObject) : LeaderboardHandlerBase
{
    private Group groupType;
    private SubGroup subGroupType;
    private bool isLoadDue;

    private Retry Retry => field ??= new Retry(LoadAgain);

    private LeaderboardState State
    {
        set
        {
            // Equal values are dropped. After Abandon has set None, a later Connected counts as a
            // change again and is reported.
            if (value == field)
                return;

            field = value;
            Owner.GetComponentInParentRecursive<ILeaderboardStateListener>()?.OnChangeLeaderboardState(value);
        }
    }

    public static LeaderboardHandler AddTo(SceneObject screen)
    {
        var layer = screen.Layer("Board");
        return layer.Add(new LeaderboardHandler(new(LeaderboardTableView.AddTo(layer), LeaderboardTableView.AddTo(layer))));
    }

    public override void Abandon()
    {
        (State, isLoadDue) = (LeaderboardState.None, false);
        StopRoutines();
    }

    public override void Redraw(Group group, SubGroup subGroup)
    {
        (groupType, subGroupType, isLoadDue) = (group, subGroup, true);
        // Ends the earlier load, which could otherwise fill a buffer or swap after this one has
        // begun.
        StopRoutines();
        // isLoadDue is already set, so OnEnabled repeats the request when the component is
        // enabled.
        if (!IsRunning)
            return;

        if (TallyboardHelper.IsReady && !LeaderboardDataHelper.IsWillUpdate(group))
        {
            StartRoutine(Load(bufferObject.Back, bufferObject.SwapBuffer));
            return;
        }

        State = LeaderboardState.Loading;
        bufferObject.SwapBuffer();
        StartRoutine(Load(bufferObject.Front, after: null));
    }

    public void ScrollToItem(int index) => bufferObject.Front.ScrollToItem(index);

    protected override void OnEnabled()
    {
        if (isLoadDue)
            Redraw(groupType, subGroupType);
    }

    /// <summary>Loads the list again after a failure. The notice of a lost connection stays until there is a list.</summary>
    private async Task LoadAgain()
    {
        await Wait.Until(static () => OrrinHelper.CurrentState == LoginState.Connected);
        if (!IsRunning || !isLoadDue)
            return;

        // Only finds out whether a list can be had, and leaves the screen alone meanwhile; Redraw
        // then does the real load. The conditions are checked again because the wait may have
        // outlasted the screen or the request.
        if (await LeaderboardDataHelper.GetLeaderboardData(groupType, subGroupType) == null)
            Retry.Begin();
        else if (IsRunning && isLoadDue)
            Redraw(groupType, subGroupType);
    }

    private IEnumerator<Wait> Load(LeaderboardTableView target, Action? after)
    {
        target.HideMyItems();
        yield return Wait.Until(static () => TallyboardHelper.IsReady);

        var read = LeaderboardDataHelper.GetLeaderboardData(groupType, subGroupType);
        yield return Wait.Until(() => read.IsCompleted);
        read.Forget();

        var rows = read.IsCompletedSuccessfully ? read.Outcome() : null;
        (State, isLoadDue) = (rows == null ? LeaderboardState.Disconnected : LeaderboardState.Connected, rows == null);
        // A failed read and a null list both arrive here as null. An empty list counts as
        // connected.
        if (rows != null)
        {
            target.SetActiveObject(true);
            target.SetItemDatas(groupType, rows);
            target.IsLocal = subGroupType == SubGroup.Local;
        }
        else
        {
            Retry.Begin();
        }

        target.RefreshAll();
        target.UpdateMyItem();
        // For a cached list this is the swap. It runs after a failure too, and then brings a
        // cleared list to the front.
        after?.Invoke();
    }
}
