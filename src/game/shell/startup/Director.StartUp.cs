using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Shell;

// How the session begins: what happens when the director is made, and what at its first frame.
public partial class Director
{
    public const string Music = "bgm";

    public const string DatabaseNameKey = "DB_RootRefPath";
    private const string OldMusicKey = "TESSEL_SOUND_BGM";
    private const string OldEffectsKey = "TESSEL_SOUND_SFX";
    private const int Migrated = -1;
    private const int TestGroups = 100;
    private const float FadeSeconds = 1;
    private const double SecondsForAdManager = 15;

    private static Data.Level FirstLevel => Root.Data.packs[0].levels[0];

    public static void SetOrrinCallback()
    {
        Debugger.Log("------ OrrinHelper :: add Event to OrrinHelper.OnCompleteInit");
        OrrinHelper.OnCompleteInit += (result, type) => OnCompleteInitOrrin(result, type).Forget();
        OrrinHelper.OnCompleteInit += (_, _) => GiftwellHelper.LoadAhead();
        OrrinHelper.OnSessionExpired += OnSessionExpired;
        TransferraHelper.OnFailUploadData += OnUploadRefused;
    }

    /// <summary>Has a worker read the levels and the player's progress in them.</summary>
    public static Task LoadContentAsync()
    {
        // Not on the worker, because this calls listeners of the profile, which must run on the main thread.
        Root.SetPostfix(MasterDataSet);
        return Workers.Run(ReadContent);
    }

    protected override void OnCreated() => StartFailure.Watch(Prepare());

    protected override void OnFirstFrame() => StartFailure.Watch(Begin());

    private async Task Prepare()
    {
        logFileUploader = Owner.Add<LogFileUploader>();
        Owner.KeepAcrossScenes();
        SetUXTestDataSet();
        Platform.OnCompleteInitialize += OnCompleteInit;

        if (!isPlatformInitialized)
            await Platform.InitAsync(new ProgressReporter(_ => isPlatformInitialized = true));

        SocialSdk.InitAndActivateApp();
        SetServerClock();
        Owner.Add<ServerTimeManager>();
        RestorePlayTime();
    }

    private async Task Begin()
    {
        // Workers draw the home page meanwhile.
        if (!RoreZururo.IsNewPlayer)
            TZLPageManager.Find<MainPage>()?.Prepare(param: null);

        // Go on in another frame. This one is long already, because the whole scene has just started.
        Run.Hurry();
        await Wait.NextFrame;

        // isPlatformInitialized only says that the platform's start has begun. The wallet is there only at its end.
        await Wait.Until(() => Platform.IsInitialized);

        RoreZururo.MendProgress();
        WeekendStake.GiveBack();
        Preferences.Set(DataSyncManager.InviteKey, 0);
        if (FirstLevel.record.state != ProgressState.Cleared)
            Preferences.Set(SendRewardPopup.StateKey, "DONE");

        Wallet.itemChangedCallback += OnMsgItemChange;
        await ClaimGiftsBeforeFirstPage();

        WordCustomLogger.Instance.Init();
        RunAdManagerAsync().Forget();
        LocalPush.DailyPush();
        LocalPush.DailyPushDelete();
        Sale.SetWeekSaleType();
        Sale.InitSaleOfferValue();

        // The first page has enough to do in its own frame. Until then the stage stays empty, and so black.
        Run.Hurry();
        await Wait.NextFrame;
        ShowBackground();
        EventManager.Init();
        SetSound();
        PlayMusic();
        RoreZururo.InitDailyPuzzleData();
        OpenFirstPage();
        FindCountry().Forget();
        InitEnd = true;
        StoreNotice.Tell();
        Root.Data.gameData.record.isClearWeekend = true;

        PlayPage.DataChangeCallback += LevelDataChange;
        Wallet.itemChangedCallback += ItemChange;
        CommonFunc.PurchaseCallback += BundleChange;
    }

    /// <summary>Hands out gifts before the first page opens, or after it if the player must first choose a copy there.</summary>
    private static async Task ClaimGiftsBeforeFirstPage()
    {
        ScreenLock.Lock(enableCurtain: true);
        await Wait.Until(() => OrrinHelper.IsInitFinished || OrrinHelper.CurrentState == LoginState.DuplicateLogin);
        if (OrrinHelper.IsInitFinished)
            await ClaimGifts();
        else
            ClaimGifts().Forget();

        ScreenLock.Unlock();
    }

    private static async Task ClaimGifts()
    {
        // Wait for the account first. The gifts would lock the screen while they wait, and the player could not choose a copy.
        await OrrinHelper.WaitReady();
        var outcome = await GiftwellHelper.ShowDefaultReceiveItemsPopup();
        if (outcome is DefaultReceiveItemsResult.Empty or DefaultReceiveItemsResult.UserCancelled)
            isYuleReceived = true;
        else if (outcome == DefaultReceiveItemsResult.LoadItemFail)
            Own.LateGifts.Begin();
    }

    private static async Task ClaimLateGifts()
    {
        await Wait.Until(static () => OrrinHelper.CurrentState == LoginState.Connected);
        switch (await GiftwellHelper.LoadUnnoticed())
        {
            case null:
                Own.LateGifts.Begin();
                break;
            case []:
                isYuleReceived = true;
                break;
            default:
                await Wait.Until(static () => TZLPageManager.CurrentPage is MainPage { IsBare: true });
                await ClaimGifts();
                break;
        }
    }

    /// <summary>Puts the stored name of a data set into the profile. The content is always the master set.</summary>
    private static void SetUXTestDataSet()
    {
        string name = Preferences.Get(UX_TEST_DATASET_KEY, "");
        if (name == "")
        {
            Preferences.Set(RoreZururo.dataVersion, GetUniqueIndex(TestGroups));
            name = MasterDataSet;
        }

        Preferences.Set(UX_TEST_DATASET_KEY, name);
        Preferences.Save();
        Profile.SetPrefix($".{name}");
        if (Root.GetPostfix() == MasterDataSet)
            return;

        Root.SetPostfix(MasterDataSet);
        ReadContent();
    }

    private static void ReadContent()
    {
        Root.Reload();
        if (Root.Data.packs is [])
            throw new InvalidDataException("The content holds no levels.");

        foreach (var level in Root.Data.packs.SelectMany(pack => pack.levels))
            level.LoadContext();
    }

    private static int GetUniqueIndex(int max) => Profile.VID.Sum(letter => char.IsAscii(letter) ? letter : '?') % max;

    private void SetServerClock()
    {
        ServerTime.onServerTimeStateChangedHandler += state => isServerTimeValid = state == ServerTimeState.Valid;
        ServerTime.Instance.SwitchToFirebaseAPI(ServiceAddresses.HostedDatabase, Preferences.Get(DatabaseNameKey, ""));
    }

    private static async Task RunAdManagerAsync()
    {
        using (var timeOut = Wait.TimeOut(SecondsForAdManager))
            await Wait.Until(() => AdManager.HasInstance).AsTask(timeOut.Token);

        var ads = AdManager.Instance;
        if (ads.Running)
            return;

        await Q7RRemoteConfigHelper.InitializeAsync();
        if (TillMaster.IsRich)
        {
            CanvasBannerAnchor.BannerActive = false;
            return;
        }

        ads.Run(AdManagerMode.All);
        HoldInterstitials(ads);
        CanvasBannerAnchor.BannerActive = true;
        BannerBG.Instance.CreateBannerBG();
    }

    private static void ShowBackground()
    {
        var background = BgManager.Instance;
        background.Init();
        background.InitEffect();
        background.SetBg(Root.Data.gameData.record.currPackIndex, "play");
    }

    /// <summary>Takes over the sound settings of older versions, once.</summary>
    private static void SetSound()
    {
        int music = Preferences.Get(OldMusicKey, Migrated);
        if (music == Migrated)
            return;

        TZLSound.EnableBGM = music == 1;
        TZLSound.EnableSFX = Preferences.Get(OldEffectsKey, 1) == 1;
        Preferences.Set(OldMusicKey, Migrated);
        Preferences.Save();
    }

    private static void PlayMusic()
    {
        if (TZLSound.EnableBGM)
            TZLSound.PlayBGM(Music);
    }

    private static void OpenFirstPage()
    {
        TZLPageManager.Transition = new AFadeTransition(FadeSeconds) { FadeColor = Palette.Forest };

        // Do not use the platform's mark of a first run here. It stays after a first session that is killed before any pause, and is gone
        // for a player who closes the game while it is still loading.
        if (!RoreZururo.IsNewPlayer)
        {
            TZLPageManager.Change(nameof(MainPage));
            return;
        }

        RoreZururo.InitData();
        PlayPage.ChangeTo(0, 0, GAME_MODE.NORMAL);
    }

    private static async Task FindCountry()
    {
        await Wait.Until(static () => !TZLPageManager.IsPlayingTransition);
        await Profile.GetUserCountry();
    }

    private static Task OnCompleteInit(IProgress<float>? progress)
    {
        isPlatformInitialized = true;
        return Task.CompletedTask;
    }

    private static async Task OnCompleteInitOrrin(LoginResult result, LoginBridge.TYPE type)
    {
        Debugger.Log("-------- OrrinHelper :: OnCompleteInit");
        await SyncAfterLogin(result, type);
        Debugger.Log("-------- Transferra :: will execute GiftwellHelper.ShowDefaultReceiveItemsPopup()");
        await Wait.Until(() => Platform.IsInitialized);
        Debugger.Log($"--------------- Orrin userId : {OrrinHelper.UserId}");
    }

    /// <summary>
    /// Syncs again if the server now accepts uploads only from another device, so that the player chooses between the copies. Otherwise this
    /// device's progress would be lost when another player signs in here. A player who has signed out is not asked.
    /// </summary>
    private static void OnUploadRefused(UploadFailReason reason)
    {
        if (reason == UploadFailReason.SessionExpired && OrrinHelper.IsSocialLoggedIn)
            DataSyncManager.Instance.RepeatLater(SyncResult.Fail);
    }

    private static void OnSessionExpired()
    {
        Debugger.Log("------ OrrinHelper :: SessionExpired !!!!!!!!!!!");
        SessionExpiredHelper.Show().Forget();
    }
}
