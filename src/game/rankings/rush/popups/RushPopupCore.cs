using Lexiglade.Accounts;
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.Quokka;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;
using Q7RPlatform.GildmoreRush.Template.Rush;

namespace Lexiglade.Rankings;

/// <summary>Updates the rush's popup: rank, prize, countdown and buttons. Also submits points that the server lacks.</summary>
public sealed class RushPopupCore : Component
{
    public const string CURRENT_SEASON = "CURRENT_SEASON";

    private const double RepairRestsFor = 2;

    private GildmoreMyData? myData;
    private bool didCheckScoreFix, isRepairing;

    private sealed class State
    {
        public RushPopupCore? Instance;
    }

    public event Action? OnClickClaimButton, OnClickCloseButton, OnClickPlayButton;

    public static RushPopupCore? Instance => Run.State<State>().Instance is { } core && core.Exists() ? core : null;

    /// <summary>The highest season number that the server has listed.</summary>
    public static int CurrentSeasonCache { get => Preferences.Get(CURRENT_SEASON, 0); set => Preferences.Set(CURRENT_SEASON, value); }

    public required GildmoreRushRoot root { get; init; }
    public required Button claimButton { get; init; }
    public required Button quitButton { get; init; }
    public required Button playButton { get; init; }
    public required RushTrophyHolder trophyHolder { get; init; }
    public required RushRewardHolder rewardHolder { get; init; }
    public required TimerHolder timerHolder { get; init; }
    public required SceneObject Countdown { get; init; }
    public required SceneObject Finished { get; init; }

    /// <summary>Shown for places 4 to 10, which win a bulb.</summary>
    public required SceneObject SmallPrize { get; init; }

    /// <summary>Shown for places that win nothing. Says what the player could win.</summary>
    public required SceneObject Invitation { get; init; }

    /// <summary>If true, closing the popup claims the prize.</summary>
    public bool ForceClaim { get; set; }

    private static GildmoreRushManager Manager => GildmoreRushManager.Instance;

    private bool IsOpen => this.Exists() && root.State != GildmoreRushState.None;

    public static int GetSeasonRank(int season) => Preferences.Get($"{CURRENT_SEASON}_{season}", 0);
    public static void SetSeasonRank(int season, int rank) => Preferences.Set($"{CURRENT_SEASON}_{season}", rank);
    public static int GetReceiveReward(int season) => Preferences.Get($"{CURRENT_SEASON}_RECEIVE_{season}", 0);
    public static void SetReceiveReward(int season, int value) => Preferences.Set($"{CURRENT_SEASON}_RECEIVE_{season}", value);

    public void InitExternal() => didCheckScoreFix = false;

    public void Init()
    {
        Debugger.Log("--------- RushPopupCore.Init()");
        OrrinHelper.RetryInitAsync().Forget();
        GildmoreRushHelper.Hurry();
        GildmoreRushHelper.ReserveUpdateAll();
        root.Init(GildmoreRushHelper.User);
        root.Refresh();
        Countdown.Active = Finished.Active = ForceClaim = false;
        Show();
        CheckForceClaim().Forget();
    }

    /// <summary>Loads the standings again. Called when the server can be reached again.</summary>
    public void InitIfDisconnected()
    {
        if (root.State == GildmoreRushState.Disconnected)
            Init();
    }

    public void SetTimer()
    {
        if (Manager.TimerToEnd(myData) is not { } timer)
            return;

        (Countdown.Active, Finished.Active) = (true, false);
        timerHolder.SetTimer(timer, OnFinish);
    }

    public void SetTrophyAndReward()
    {
        int rank = myData?.rank ?? 0;
        trophyHolder.Owner.Active = myData != null;
        trophyHolder.Setup(rank);
        rewardHolder.Setup(rank);
        SmallPrize.Active = !rewardHolder.HasReward && rank is >= 1 and <= RushSeason.LastPrizeRank;
        Invitation.Active = !rewardHolder.HasReward && !SmallPrize.Active;
    }

    public void SetMainButtons()
    {
        playButton.Owner.Active = !timerHolder.IsDone;
        claimButton.Owner.Active = IsNeedClaim();
        quitButton.Owner.Active = timerHolder.IsDone && !IsNeedClaim();
    }

    public void OnFinish()
    {
        (Countdown.Active, Finished.Active) = (false, true);
        SetTrophyAndReward();
        SetMainButtons();
    }

    public void OnClickClaim() => Answer(OnClickClaimButton);
    public void ForceClickClaim() => OnClickClaim();
    public void OnClickPlay() => Answer(OnClickPlayButton);
    public void OnClickClose() => Answer(ForceClaim ? OnClickClaimButton : OnClickCloseButton);

    /// <summary>Submits points that the server lacks. Does so only once each time the popup is opened.</summary>
    /// <param name="gap">How many points the server has less than the best score.</param>
    public void OnCheckFixScore(int gap)
    {
        if (didCheckScoreFix)
            return;

        didCheckScoreFix = true;
        int best = RushSeason.BestScore;
        RaiseScore(Math.Max(best - gap, GildmoreRushHelper.GetMyData()?.score ?? best), best).Forget();
    }

    public bool IsNeedClaim() => timerHolder.IsDone && rewardHolder.HasReward && !RushSeason.IsSettled;
    public Button GetPlayButton() => playButton;

    protected override void OnCreated()
    {
        Run.State<State>().Instance = Instance ?? this;
        claimButton.OnClick(OnClickClaim);
        quitButton.OnClick(OnClickClose);
        playButton.OnClick(OnClickPlay);
    }

    private void Answer(Action? listeners)
    {
        // A popup that is still opening cannot be closed, and would stay open without its list.
        if (!IsOpen || isRepairing || PopupManager.IsChanging)
            return;

        root.Abandon();
        listeners?.Invoke();
    }

    private void Show()
    {
        myData = GildmoreRushHelper.GetMyData();
        SetTimer();
        SetTrophyAndReward();
        SetMainButtons();
    }

    private async Task CheckForceClaim()
    {
        // The reply to the list's request also has the season and the rank, so wait for it before showing them.
        var (listed, owed) = (GildmoreRushHelper.GetRankings(), RushSeason.ReadPrizeRank());
        int? prizeRank = await owed;
        await Manager.GetTargetRankingAsync();
        if (IsOpen)
            Show();

        if (await listed is not { Length: > 0 } rankings)
            return;

        CurrentSeasonCache = rankings.Max(ranking => ranking.seasonNumber);
        if (RushItem.myFixRank >= 0 && root.State == GildmoreRushState.Connected && RushSeason.Number is { } season)
            SetSeasonRank(season, RushItem.myFixRank + 1);

        if (myData == null)
            Debugger.Warning("no my data");
        else if (GildmoreRushHelper.User.SelectRanking(rankings) == null && IsOpen)
            ShowAsOver(myData);
        else if (prizeRank is { } rank)
            await OpenResult(rank);
        else if (myData is { isAlive: true, myItemData: { } row } && row.Name != GildmoreRushHelper.User.Name && IsOpen)
            await SendNewName();
    }

    /// <summary>Waits until this popup is on top, and opens the result, which pays the prize. Closing this popup pays it too.</summary>
    private async Task OpenResult(int rank)
    {
        await Wait.Until(() => !IsOpen || (PopupManager.CurrentPopup is RushPopup && !PopupManager.IsChanging));
        if (IsOpen && !RushSeason.IsSettled)
            RushPopup.Instance!.OnClickClaimReward(rank, reopen: true);
    }

    /// <summary>Shows the season as over, because another device of the player has ended it and paid the prize.</summary>
    private void ShowAsOver(GildmoreMyData gone)
    {
        gone.isAlive = false;
        RushSeason.MarkSettled();
        Show();
    }

    private async Task SendNewName()
    {
        await GildmoreRushHelper.SubmitWithoutIncreaseScore();
        if (IsOpen)
            root.Refresh();
    }

    /// <param name="kept">The points that this device has already added, even if they have not reached the server.</param>
    private async Task RaiseScore(int kept, int best)
    {
        isRepairing = true;
        try
        {
            await RushTally.Count(kept, best);
            if (kept >= best)
                GildmoreRushHelper.SubmitWithoutIncreaseScore().Forget();

            RushButton.Instance?.Redraw();
            await Wait.Seconds(RepairRestsFor);
            if (IsOpen)
                Init();
        }
        finally
        {
            isRepairing = false;
            ScreenLock.Unlock();
        }
    }
}
