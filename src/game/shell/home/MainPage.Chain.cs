using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Events;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Shell;

// The popup chain: checks that run one after another at each visit, and open the popups that are due.
public partial class MainPage
{
    private ItemFlight itemFlight = null!;
    private Routine? chain;

    /// <summary>The popup that this page has opened and that has closed last.</summary>
    private SceneObject? closedPopup;

    /// <summary>The last day, by the server's clock, whose gift this page has opened or found taken.</summary>
    private DateTime giftDay;

    /// <summary>Whether the chain of this visit has run all of its checks.</summary>
    internal bool IsChainDone { get; private set; }

    /// <summary>
    /// Whether the player is on the main tab, nothing of the game or the device lies over it, and no prize flies across it. A popup that
    /// opens by itself waits for this, so that it covers nothing that the player has opened.
    /// </summary>
    internal bool IsBare => swipemanager.IsMainAtRest && TZLPopupManager.CurrentPopup == null && PopupUtility.IsNoPopup && !NativeInterface.IsAlertDue
        && Sheets.Top == null && !ScreenLock.IsAnyLock && !IsTutorialShown && !itemFlight.IsUnderWay && !popupCurtain.Owner.Active && !isLeaving;

    /// <summary>Whether a popup may open by itself now. The choice between two copies of the progress comes before all others.</summary>
    private bool MayOpen => IsBare && !Director.IsSyncPending;

    /// <summary>The checks in their order. Each ends at once if it has nothing to show, and otherwise when its popup has closed.</summary>
    private IEnumerator<Wait>[] Checks =>
    [
        CoCheckCCMessages(),
        CheckSendReward(),
        CheckWelcomeback(),
        CheckDailyReward(),
        CheckWeekendSale(),
        CheckEvent(),
        CheckHolidaySale(),
        CheckSaleOfferPopup(),
        CheckTutorial(),
        CheckWeekendResultPopup(),
        CheckDailyMission(),
        CheckWeekendPlayPopup(),
        CheckTeamTutorialPopup(),
    ];

    /// <summary>Stops the chain, because the player has turned to another tab. Coming back begins a new chain.</summary>
    internal void EndChain() => chain?.Stop();

    /// <summary>Opens a popup outside the chain. Ends when it has closed, and its items have flown to the play button.</summary>
    internal async Task OpenAndCollect(string popup, object? param)
    {
        var answer = Open(popup, param);
        await answer;
        _ = StartRoutine(Collect(answer));
        await Wait.Until(() => !itemFlight.IsUnderWay);
    }

    /// <summary>Begins a new chain when a new day has a gift, because the window may be open for days.</summary>
    private void GreetNewDay()
    {
        bool isAtRest = IsChainDone && MayOpen;
        if (!isAtRest || giftDay == ServerDay || !HasServerTime || !IsOnline)
            return;

        if (DailyGift.IsDue(ServerDay))
            OnWillEnter(null);
        else
            giftDay = ServerDay;
    }

    private IEnumerator<Wait> CheckPopup(string? reason)
    {
        OnRefreshCallback -= DataSyncManager.InviteSync;
        yield return Wait.Until(() => MayOpen);
        if (AnswerReturn(reason) is { } answer)
        {
            // Nothing may open over the calendar's prize, or point at a tab below it.
            yield return answer;

            // A day was chosen: the player is on the way to its puzzle.
            if (answer.Outcome() is object[])
                yield break;
        }

        yield return Wait.NextFrame;
        foreach (var check in Checks)
        {
            yield return Wait.Until(() => MayOpen);
            yield return Wait.For(check);
        }

        IsChainDone = true;
        OnRefreshCallback += DataSyncManager.InviteSync;
        ChanceInfoLogger.SetHowState(isTouch: false, isFirstEnter);
        isFirstEnter = false;
        Refresh();
    }

    /// <returns>The result of the popup that was opened for this reason, or null if there is none.</returns>
    private Task<object?>? AnswerReturn(string? reason)
    {
        switch (reason)
        {
            // A prize that is still owed was earned just before the game ended.
            case DailyPuzzlePopup.RewardParam:
            case null when DailyPrize.Owed != null:
                return OpenCalendar(DailyPuzzlePopup.RewardParam);
            case "AllClear":
                return Open(nameof(AllClearPopup));
            case nameof(WeekendPopup):
                LogWeekendPopup("auto");
                isWeekendPlayPopup = Director.Instance.isCollectItem = true;
                break;
        }

        return null;
    }

    /// <summary>Opens a popup. The task returns its result. <paramref name="closed"/> runs even if nobody awaits the task.</summary>
    private Task<object?> Open(string popup, object? param = null, Action<object?>? closed = null)
    {
        // TZLPopupManager would ignore the call, and the task would never end.
        if (TZLPopupManager.CurrentPopup?.Name == popup)
            return Task.FromResult<object?>(null);

        var answer = new TaskCompletionSource<object?>();
        TZLPopupManager.Show(popup, this, param, result =>
        {
            coinBar.Owner.Active = true;
            coinBar.Set();
            closedPopup = TZLPopupManager.Prepare(popup)!.Owner;
            closed?.Invoke(result);
            answer.SetResult(result);
        });
        return answer.Task;
    }

    /// <summary>Hides the page's coin bar and opens a popup that has its own.</summary>
    private Task<object?> OpenWithoutCoinBar(string popup, object? param = null, Action<object?>? closed = null)
    {
        coinBar.Owner.Active = TZLPopupManager.CurrentPopup?.Name == popup;
        return Open(popup, param, closed);
    }

    /// <summary>Builds a popup that will open by itself, and has workers draw its art.</summary>
    private static Task Readied(string popup) =>
        Task.WhenAll(TZLPopupManager.Prepare(popup)!.Owner.GetAllBelow<ArtGraphic>(includeInactive: true).Select(art => art.Prepare()));

    /// <summary>Builds the popup of an offer for the offer's type, and has workers draw its art.</summary>
    private static Task ReadiedOffer(string type)
    {
        TZLPopupManager.Prepare(nameof(PurchasePopup))!.OnWillEnter(type);
        return Readied(nameof(PurchasePopup));
    }

    /// <summary>Prepares a popup and opens it, if it is due. Waits while anything that the player has opened covers the page.</summary>
    private IEnumerator<Wait> ShowIfDue(Func<bool> isDue, Func<Task> ready, Func<Task<object?>> open)
    {
        do
        {
            yield return Wait.Until(() => MayOpen);
            if (!isDue())
                yield break;

            yield return ready();
        }
        while (!MayOpen);

        yield return Wait.For(Collect(open()));
    }

    /// <summary>Opens a popup that pays, if it is due. The page's coin bar is hidden meanwhile, so the popup needs its own.</summary>
    private IEnumerator<Wait> GiveGift(string popup, Func<bool> isDue, Action? opening = null) =>
        ShowIfDue(isDue, () => Readied(popup), () =>
        {
            opening?.Invoke();
            return OpenWithoutCoinBar(popup);
        });

    /// <summary>Waits for a popup that pays, and lets the items that it names fly into the play button.</summary>
    private IEnumerator<Wait> Collect(Task<object?> popup)
    {
        yield return popup;

        if (popup.Outcome() is IReadOnlyList<string> { Count: > 0 } itemNames)
            yield return Wait.For(itemFlight.Play(itemNames, closedPopup!));
    }
}
