using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Net;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>The rush's button on the home page. Shows "Join" or the player's rank, and how much time is left.</summary>
public sealed partial class RushButton : Component, IEventView, IEventGainHandler
{
    private const string Waiting = "...";

    private GildmoreMyData? myData;
    private float tick;
    private int shownRank;
    private bool isGaining, wasOnline;

    /// <summary>The time at which the button must be redrawn, because from then on a season can be joined, or no longer.</summary>
    private DateTime? changesAt;

    public enum State { None = -1, Joinable, InProgress, Finished, Claim }

    private sealed class Shared
    {
        public RushButton? Instance;
    }

    public event Action? ShowRushPopup, ShowRushJoinPopup;

    /// <summary>Raised when <see cref="IsShown"/> was set.</summary>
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

    /// <summary>True while the player waits for the server's reply after joining.</summary>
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

    /// <summary>Call this each time the home page opens. Redraws the button and shows new points.</summary>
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

    /// <summary>Returns the player's rank, or -1 outside a season.</summary>
    public int GetCurrentProgress() => myData?.rank ?? -1;

    /// <summary>Returns 0, because the button has no gauge.</summary>
    public int GetMaxProgress() => 0;

    /// <summary>Starts the animation, and returns without waiting for its end.</summary>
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

    // Called by the layout, because OnCreated waits for the home page to be shown. The weekend game reads the rank even before that.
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

    /// <summary>Redraws the button, because the player may have another account now.</summary>
    private void OnSignIn(LoginResult result, LoginBridge.TYPE type) => Redraw();

    private async Task RedrawAsync()
    {
        (wasOnline, changesAt) = (Run.Outside.IsReachable, null);

        // Until the rush has replaced the league, the league's button is in this place.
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

        // If both times are past, the next season is not known yet. Look again in a minute.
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

        // The button shows the old rank until the animation of the new points has ended.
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
