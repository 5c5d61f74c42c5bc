using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The home page, between two levels. It holds the five tabs, and opens the popups that are due at each visit.</summary>
public sealed partial class MainPage : TZLPageHandler
{
    private const double SyncPollSeconds = .5;
    private const int SyncPolls = 10;

    /// <summary>How long the page waits for the server's time, in seconds. After that it goes on as if offline.</summary>
    private const double Patience = 10;

    private PageSwipeManager swipemanager = null!;
    private TZLPageHandler[] pageObjs = [];
    private ShopPage shopPage = null!;
    private CoveyPage coveyPage = null!;
    private TallyboardPage tallyboardPage = null!;
    private DailyMissionPlay missionObj = null!;
    private Backdrop gladeScene = null!;
    private Rankings.RushButton rushButton = null!;
    private CoinBar coinBar = null!;
    private TextButton playButton = null!;
    private SceneObject buttonEffectObj = null!, removeAdsObj = null!, editorButton = null!;
    private Labelled versionSelectButton = null!;
    private Text dataSetText = null!;
    private double serverTimeDeadline;
    private Task? hostTabs;
    private bool isLeaving;

    private sealed class State
    {
        public readonly Multicast<Action> Refreshed = new();
    }

    /// <summary>Raised when nothing covers the page any more: its popup chain has ended, or the last popup over it has closed.</summary>
    public static event Action OnRefreshCallback
    {
        add => Run.State<State>().Refreshed.Add(value);
        remove => Run.State<State>().Refreshed.Remove(value);
    }

    /// <summary>True until a popup chain has run to its end.</summary>
    public bool isFirstEnter { get; private set; } = true;

    private static Data.GameData.Record Progress => Root.Data.gameData.record;
    private static DateTime ServerDay => ServerTimeRef.GetServerTime().Date;
    private static bool IsOnline => Run.Outside.IsReachable;
    private static bool HasServerTime => Director.Instance.isServerTimeValid;

    public override void Prepare(object? param)
    {
        BgManager.Prepare(Progress.currPackIndex, "play").Forget();
        playButton.Owner.Parent!.PrepareArt(includeInactive: true);
        if (TabOf(param) != Page.main)
            PrepareGlade();
    }

    /// <summary>Also called by the pager, whenever the player comes back from another tab.</summary>
    public override void OnWillEnter(object? param)
    {
        // Otherwise the routines of the last visit would run beside those of this one.
        StopRoutines();
        isLeaving = false;
        swipemanager.Enter(TabOf(param));

        removeAdsObj.Active = BannerRoom.OffersRemoval;
        ShowDeveloperControls();
        ChanceInfoLogger.SetHowState(isTouch: false, isFirstEnter);
        Director.Instance.mainSceneEnterCount++;
        StartRoutine(Enter(param as string));
    }

    public override void OnDidEnter(object? param)
    {
        EnterTabs();
        StartRoutine(PrepareTabs());
    }

    public override void OnWillLeave()
    {
        isLeaving = true;
        StopRoutines();
        Tweens.Kill(EventButtonAni);
        Tweens.Kill(WeekendButtonAni);
        InitTutorial();
    }

    public override void Refresh()
    {
        ShowBanners();

        // Not on another tab: a player who has followed the arrow to the teams is invited to sign in only after coming back.
        if (MayOpen)
            Run.State<State>().Refreshed.Handlers?.Invoke();
    }

    /// <summary>Shows the player's present progress, offers and events.</summary>
    public void Init()
    {
        ShowProgress();
        coinBar.Owner.Active = true;
        coinBar.Set();
        coinBar.SetSaleIcon(true);
        dailyPuzzleIcon.Active = DataSetManager.Instance.CheckDataset(Test.DailyMission);

        serverTimeDeadline = Run.Clock.UnscaledTime + Patience;
        dailyMissionBanner.Owner.Active = false;
        StartRoutine(SetDailyMissionBanner());
        SetWeekendButton();
        rushButton.Greet().Forget();
        SetEventButton();
        dataSyncObj.Active = OffersSync;
        ShowBanners();

        InitTutorial();
        IsChainDone = false;
        Debugger.Log("MainPage ends init");
        isWeekendPlayPopup = false;
    }

    /// <summary>Shows synced data. With <paramref name="isBtnCheck"/>, updates only the button that offers a sync.</summary>
    public void InitBySync(bool isBtnCheck)
    {
        if (isBtnCheck)
        {
            dataSyncObj.Active = OffersSync;
            ShowBanners();
            return;
        }

        Sale.InitSaleOfferValue();
        ShowNewProgress();
        Preferences.Set(BgManager.LastPlaceKey, Progress.currPackIndex);
        rushButton.Redraw();
        coinBar.Set();
        if (RoreZururo.IsDailyUnlockLevelCleared)
            Preferences.Set(DailyTutorialKey, Done);
    }

    /// <summary>Shows progress that did not come from playing, such as levels that were a gift.</summary>
    internal void ShowNewProgress()
    {
        ShowProgress();
        EnterTabs();
    }

    protected override void OnUpdate()
    {
        if (OrrinHelper.currentState == LoginState.SessionExpired)
            return;

        removeAdsObj.Active = BannerRoom.OffersRemoval;
        if (Input.BackPressed && Input.UseBack())
            RoreZururo.OnEscape(OnEscape);
    }

    /// <summary>Returns the tab that the parameter names. Any other parameter is the reason for a visit to the main tab.</summary>
    private static Page TabOf(object? param) => PageSwipeManager.PageOf(param as string) ?? Page.main;

    private static int DaysSince(string key, DateTime day) => (day - Preferences.GetPastDate(key, day)).Days;

    private static void SendLog(string eventName, params object[] values) => WordCustomLogger.Instance.SendLog(eventName, [.. values]);

    private IEnumerator<Wait> Enter(string? reason)
    {
        bool waitsForSync = IsOnline && isFirstEnter;
        if (waitsForSync)
        {
            // The page shows through the lock's curtain.
            ShowLevel();
            coinBar.Set();
            yield return Wait.For(WaitForSync());
        }
        else
        {
            Debugger.Log("MainPage OnWillEnter with no DataSync");
        }

        (hostTabs ??= StartHostTabs()).Forget();
        Init();
        if (!waitsForSync && StoreUpdateChecker.IsNeedUpdate())
        {
            yield return Wait.Until(() => MayOpen);
            TZLPopupManager.Show(nameof(StoreUpdatePopup), this);
        }
        else if (TabOf(reason) == Page.main)
        {
            chain = StartRoutine(CheckPopup(reason));
        }
    }

    /// <summary>Starts the teams as soon as there is a network, and then the leaderboards, which show the player's team.</summary>
    private async Task StartHostTabs()
    {
        await Wait.Until(() => IsOnline && TZLPageManager.CurrentPage == this);
        await coveyPage.Initialize();
        tallyboardPage.Initialize();
    }

    private static IEnumerator<Wait> WaitForSync()
    {
        ScreenLock.Lock("Loading...");
        try
        {
            int polls = 0;
            for (; OrrinHelper.currentState != LoginState.Connected && polls <= SyncPolls && !LockOut.IsOver; polls++)
                yield return Wait.Seconds(SyncPollSeconds);

            for (; !Director.isYuleReceived && polls < SyncPolls && !LockOut.IsOver; polls++)
                yield return Wait.Seconds(SyncPollSeconds);
        }
        finally
        {
            ScreenLock.Unlock();
        }
    }

    /// <summary>Waits for the server's time. Check <see cref="HasServerTime"/> afterwards. All waits share one time limit.</summary>
    private Wait WaitForServerTime() => Wait.Until(() => HasServerTime || Run.Clock.UnscaledTime >= serverTimeDeadline);

    private void PrepareGlade()
    {
        gladeScene.Prepare().Forget();
        gladeScene.Owner.PrepareArt(includeInactive: true);
    }

    /// <summary>Has workers draw the other tabs and the popups, one in each frame, so that each opens smoothly the first time.</summary>
    private IEnumerator<Wait> PrepareTabs()
    {
        PrepareGlade();
        var chapters = Owner.GetAllBelow<PackageObject>(includeInactive: true)
            .OrderBy(chapter => Math.Abs(chapter.packIndex - Progress.currPackIndex));
        Component[] pieces = [.. chapters, shopPage, coveyPage, tallyboardPage, .. pageObjs];
        foreach (var piece in pieces)
        {
            yield return Wait.NextFrame;
            piece.Owner.PrepareArt(includeInactive: true);
        }

        yield return Wait.For(shopPage.PrepareRows());

        string[] popups = dailyButton.Active
            ? [nameof(SettingPopup), nameof(QuitPopup), nameof(DailyPuzzlePopup), nameof(DailyMissionPopup)]
            : [nameof(SettingPopup), nameof(QuitPopup)];
        foreach (string name in popups)
        {
            yield return Wait.NextFrame;
            if (TZLPopupManager.Prepare(name) is { } popup)
                popup.Owner.PrepareArt(includeInactive: true);
        }
    }

    private void EnterTabs()
    {
        foreach (var tab in pageObjs)
            tab.OnWillEnter(null);
    }

    private void ShowProgress()
    {
        BgManager.Instance.InitEffect();
        BgManager.Instance.SetBg(Progress.currPackIndex, "play");
        ShowDataSet();
        ShowLevel();
        buttonEffectObj.Active = false;
        SetDailyButton();
    }

    private void ShowLevel() => playButton.Label.Value = $"LEVEL {CommonFunctions.GetMyLevel()}";

    private void ShowDataSet() => dataSetText.Value = $"DataSet : {Root.GetPostfix()}";

    private void ShowDeveloperControls()
    {
        versionSelectButton.Owner.Active = Profile.IsEnableCheat;
        versionSelectButton.Value = Preferences.Get(Director.UX_TEST_DATASET_KEY, Director.MasterDataSet);
        editorButton.Active = Profile.IsEnableCheat;
    }

    private void OnEscape()
    {
        if (itemFlight.IsUnderWay)
            return;

        TZLSound.Play("btn");
        if (uiTutorialObj.Active)
        {
            EndTutorial();
            return;
        }

        TZLPopupManager.Show(nameof(QuitPopup), this, result =>
        {
            if (result is true)
                Run.Quit();
        });
    }
}
