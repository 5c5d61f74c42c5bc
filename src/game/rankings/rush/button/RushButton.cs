using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Net;
using Lexiglade.Shell;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>The rush's plate on the home page: the way in and the time left to join, or the player's rank and the time left.</summary>
public sealed partial class RushButton : Component, IEventView, IEventGainHandler
{
    private const string Waiting = "...";

    private GildmoreMyData? myData;
    private float tick;
    private int shownRank;
    private bool isGaining, wasOnline;

    /// <summary>When the plate shows something else even though nothing was tapped: a season ends, or the next one can be joined.</summary>
    private DateTime? changesAt;

    public enum State { None = -1, Joinable, InProgress, Finished, Claim }

    private sealed class Shared
    {
        public RushButton? Instance;
    }

    public event Action? ShowRushPopup, ShowRushJoinPopup;

    /// <summary>The plate has come or gone, which it does only once the server has answered.</summary>
    public event Action? ShownChanged;

    public static RushButton? Instance => Run.State<Shared>().Instance is { } button && button.Exists() ? button : null;

    public State ButtonState { get; private set; } = State.None;

    public bool IsShown
    {
        get => button.Owner.Active;
        private set
        {
            button.Owner.Active = value;
            ShownChanged?.Invoke();
        }
    }

    /// <summary>The player has asked to join, and the server has not answered yet.</summary>
    public bool IsWaiting
    {
        get => !button.Interactable;
        set
        {
            if (value == IsWaiting)
                return;

            button.Interactable = !value;
            if (value)
                txtRank.Value = Waiting;
            else
                Redraw();
        }
    }

    private static GildmoreRushManager Manager => GildmoreRushManager.Instance;

    /// <summary>At each entry of the home page.</summary>
    public async Task Greet()
    {
        if (CanShow())
            GildmoreRushHelper.Hurry();

        await RedrawAsync();
        await Wait.Until(static () => !TZLPageManager.IsPlayingTransition);
        if (IsShown && ButtonState == State.InProgress && CanAnimation())
            await GainAnimation();
    }

    public void Redraw() => RedrawAsync().Forget();
    public void RefreshBackground() => Redraw();

    public void OnClickButton()
    {
        TZLSound.Play("btn");
        if (ButtonState == State.Joinable)
        {
            Debugger.Log("Show RushJoinPopup");
            ShowRushJoinPopup?.Invoke();
            return;
        }

        Debugger.Log("Show RushPopup");
        ShowRushPopup?.Invoke();
        Manager.FirstJoin = badge.Active = false;
    }

    public void OnClickButtonExternal() => OnClickButton();

    public void OnReceiveJoinResponse(JoinResultType result)
    {
        if (result is JoinResultType.Success or JoinResultType.AlreadyJoined)
            Redraw();
    }

    public void SetTimer(Utility.Timer? timer)
    {
        (timerRoot.Active, notimerRoot.Active) = (timer != null, timer == null);
        if (timer != null)
            timerHolder.SetTimer(timer);
    }

    public bool CanShow() => GildmoreRushManager.IsAvailable;
    public bool CanAnimation() => Manager.CurrentProgressInGame > 0;
    public int GetCurrentProgressInGame() => Manager.CurrentProgressInGame;

    /// <summary>The player's rank; -1 outside a season.</summary>
    public int GetCurrentProgress() => myData?.rank ?? -1;

    /// <summary>A rank has no end to fill a gauge to.</summary>
    public int GetMaxProgress() => 0;

    /// <summary>Ends at once; the animation goes on.</summary>
    public Task GainAnimation()
    {
        if (!isGaining)
        {
            isGaining = true;
            gainHandler.GainWithAnimation().Forget();
        }

        return Task.CompletedTask;
    }

    public void OnComplete() => (Manager.PrevRank, Manager.CurrentProgressInGame, isGaining) = (myData?.rank ?? 0, 0, false);

    protected override void OnUpdate()
    {
        tick += Run.Clock.Delta;
        if (tick <= 1)
            return;

        tick--;
        bool isBackOnline = !wasOnline && Run.Outside.IsReachable;
        if (isBackOnline || changesAt <= ClientTime.GetClientTime())
            Redraw();

        if (!isGaining && myData != null && myData.rank != shownRank)
            txtRank.Value = $"#{shownRank = myData.rank}";
    }

    protected override void OnDestroyed()
    {
        GildmoreRushHelper.OnReceiveJoinResponse -= OnReceiveJoinResponse;
        OrrinHelper.OnCompleteSocialLogin -= OnSignIn;
        Manager.RemoveView(this);
    }

    // Not in a hook: the weekend game asks for the rank, whether the home page has been seen or not.
    private void Connect(Func<bool> isPageBusy)
    {
        Run.State<Shared>().Instance = this;
        button.OnClick(() =>
        {
            if (!isPageBusy())
                OnClickButton();
        });
        GildmoreRushHelper.OnReceiveJoinResponse += OnReceiveJoinResponse;
        OrrinHelper.OnCompleteSocialLogin += OnSignIn;
        Manager.AddView(this);
        gainHandler.AddHandler(this);
    }

    /// <summary>It may be another account now, in another season or in none.</summary>
    private void OnSignIn(LoginResult result, LoginBridge.TYPE type) => Redraw();

    private async Task RedrawAsync()
    {
        (wasOnline, changesAt) = (Run.Outside.IsReachable, null);

        // Before the changeover the league's plate has this place.
        if (!CanShow() || !WeekendEventMigrationHelper.IsShownNotice)
            return;

        Debugger.Log("------- RushButton Refresh");
        if ((myData = await GildmoreRushHelper.GetMyDataAsync()) != null)
        {
            DrawInProgress(myData);
            return;
        }

        Debugger.Log("------- RushButton Refresh : myData is null");
        var ranking = await Manager.GetTargetRankingAsync();
        if ((myData = GildmoreRushHelper.GetMyData()) != null)
            DrawInProgress(myData);
        else if (ranking != null && Manager.IsJoinable(ranking))
            DrawJoinable();
        else
            IsShown = false;

        if (ranking == null)
            await LogMissingRanking();
        else if (myData == null)
            ExpectChange(ranking);
    }

    private void ExpectChange(RankingDocument ranking)
    {
        var (now, opens) = (ClientTime.GetClientTime(), ranking.startTime.AddMinutes(GildmoreRushManager.JoinableMinuts));
        var next = now < opens ? opens : ranking.lastTimeToJoin;

        // The server's clock may still be in the season that has ended here.
        changesAt = next > now ? next : now.AddMinutes(1);
    }

    private static async Task LogMissingRanking()
    {
        Debugger.Log("------- RushButton Refresh : rankingDoc is null");
        var rankings = await GildmoreRushHelper.GetRankings();
        Debugger.Log($"get document count : {rankings?.Length ?? 0}");
        Debugger.Log(Manager.TargetRanking is { } target ? $"target ranking: {target.endTime}" : "target ranking is null");
    }

    private void DrawInProgress(GildmoreMyData mine)
    {
        Debugger.Log("CometRally button status: normal");
        (ButtonState, badge.Active, Manager.CurrRank) = (State.InProgress, Manager.FirstJoin, mine.rank);

        // The old rank stands until the points have jumped in.
        if (!CanAnimation() || Manager.PrevRank < 1)
            Manager.PrevRank = mine.rank;

        (txtRank.Value, tick) = ($"#{shownRank = Manager.PrevRank}", 0);
        SetTimer(Manager.TimerToEnd(mine));
        IsShown = true;
    }

    private void DrawJoinable()
    {
        Debugger.Log("CometRally button status: joinable");
        (ButtonState, badge.Active, txtRank.Value) = (State.Joinable, false, IsWaiting ? Waiting : "Join");
        SetTimer(Manager.TimerToLastJoin());
        IsShown = true;
    }
}
