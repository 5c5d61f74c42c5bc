/*
 * Carries out the game's side of the start: it names the first scene, warms up code, installs
 * services stage by stage and defines the two scenes. Five of the stages also call the matching
 * method of RuntimeGeneratedInitializer, which hands the SDK the game's classes, so a service that
 * uses those classes has to be set up after that call. Most steps are static calls that leave
 * their state in the helpers, which is why the order of the lines carries the dependencies.
 */
using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Devtools;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Rewards;
using Lexiglade.Social;
using Lexiglade.Store;
using Q7RModule.CommonLog;
using Q7RModule.CXConsent;
using Q7RModule.CXSound;
using Q7RModule.Pangolin.Generated;
using Q7RModule.ResourceCacheSystem;
using Q7RModule.SdfTextCacheSystem;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform;
using Q7RPlatform.Base;
using Q7RPlatform.CommonDB;
using Q7RPlatform.Core;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;
using Q7RPlatform.FacebookSDK;
using Q7RPlatform.Gildmore;
using Q7RPlatform.Kavo;
using Q7RPlatform.PromotionAdMob.AudienceNetwork;
using Q7RPlatform.Tallyboard;
using Q7RPlatform.Transferra;
using Q7RPlatform.Ump;

namespace Lexiglade.Shell;

/// <summary>All that happens before the loading scene shows, in the order in which it happens.</summary>
/// <remarks>The start goes on in <see cref="LoadingHandler"/>, and ends with the <see cref="Director"/> opening the first page.</remarks>
public class LexigladeApp : App
{
    public override string FirstScene => LoadingHandler.SceneName;

    /// <summary>
    /// The look is built only when the delegate is called with a scene; reading the property draws
    /// nothing.
    /// </summary>
    public override Action<SceneObject> FirstPicture => scene => LoadingHandler.Look(scene);

    public override IEnumerable<Func<Art?>> FirstArt => LoadingHandler.SlowArt;

    /// <summary>
    /// Parallel.Invoke returns only when all four actions have ended, so the slowest one sets the
    /// length of this step. The actions may run on different threads and in any order, so none may
    /// count on another having finished.
    /// </summary>
    public override void WarmUp() =>
        Parallel.Invoke(RehearseJson, PlatformWarmUp.RehearseVendorId, TillMasterInstance.Rehearse, () => _ = CXSound.Instance);

    public override void RegisterSubsystems()
    {
        // Comes first, so that the reporter is already in place while the remaining steps run.
        CrashReporter.Install();
        AccountDeletionExtension.CheckAccountDeletion();
        OrrinHelper.CheckAccountDeletion();
        RuntimeGeneratedInitializer.SubsystemRegistration();

        // The preference entries that belong to one server; nothing may read them before this.
        ServerEntries.Open(ServerScore.Leave, ServerScore.Enter,
        [
            OrrinHelper.LoginInfoKey, OrrinHelper.LoggedInTypeKey, FacebookLoginBridge.InfoKey, GoogleLoginBridge.InfoKey, GiftClaim.Key,
            DataSyncManager.UsedKey, "TRANSFERRA_*", "CommonDBPrefs_*",
            Profile.CountryKey, AdManager.InterstitialTriggerLevelKey, AdManager.RewardDailyLimitKey,
            TeamDBController.UnsentNameKey, TeamDBController.UnpaidTeamKey, $"{TimerDatasource.KeyPrefix}*", CommonFunctions.LastJoinKey,
            $"{GildmoreMyDataStorage.KeyPrefix}*", $"{LeaderboardPrefs.KeyPrefix}*", $"{RushPopupCore.CURRENT_SEASON}*",
            GildmoreRushManager.OpenPopupKey, $"{GildmoreRushManager.GroupKeyPrefix}*", ServerScore.Key,
            TallyboardHelper.FirstUploadKey, .. Events.FirebaseRanking.ServerKeys,
        ]);
    }

    public override void AfterAssembliesLoaded()
    {
        // Has to stay ahead of the helpers below: it registers the conflict resolver and the data
        // converters before TransferraHelper.Init, and the consent object before
        // AdMobUmpConsent.Load.
        RuntimeGeneratedInitializer.AfterAssembliesLoaded();
        AdMobUmpConsent.Load();
        FirebaseInitializer.AfterAssembliesLoaded();
        OrrinHelper.AfterAssembliesLoaded();
        TransferraHelper.Init();
        WalletLedger.Install();
        CommonDBHelper.Init();
        KavoHelper.AfterAssembliesLoaded();
        GildmoreHelper.SetOrrinCallback();
        Q7RPlatform.GildmoreRush.Template.Rush.ExternalFunctionsDelegate.Init();
        Q7RPlatform.GildmoreRush.Template.TeamDelegate.Init();
        Director.SetOrrinCallback();
        TallyboardHelper.SetOrrinCallback();
        Q7RPlatform.Tallyboard.Template.ExternalFunctionsDelegate.Init();
    }

    public override void BeforeSplashScreen()
    {
        // The method called here has an empty body; the call keeps this stage in the same pattern
        // as the others.
        RuntimeGeneratedInitializer.BeforeSplashScreen();
        Debugger.OnRuntimeMethodLoad();
        BootTimeLogger.RegisterEvent();
    }

    public override void BeforeSceneLoad()
    {
        StandardSimpleJsonSerializer.Initialize();
        ApplicationEventHelper.Initialize();
        FontAssetCacheHelper.InitializeOnLoad();
        SpriteCacheHelper.PrepareResources();
        CheatPadManager.CreateCheatPadManager();
        EnvironmentArgumentHelper.StartApplication();
        SocialPlatformInstance.InitializeGooglePlayGames();

        // Adds the platform modules in their fixed order, the pool's templates and the three
        // analytics senders. It stands after the JSON serializer's set-up and before
        // AnalyticsManager.BindEvents, so the senders are registered by the time events are bound.
        RuntimeGeneratedInitializer.BeforeSceneLoad();
        IAPHelper.InitIsRich();
        CommonFunc.Install();

        DeviceScreens.Install();
        ConsentTemplates.Define();
        AccountDeletionHelper.DefineTemplates();
        SessionExpiredHelper.DefineTemplates();
        LocalPush.Install();
        AdMobMediationHelper.Install();
        RuntimeAdConfig.EnableInterstitialVariantForCountry("");
        AdSettingSender.Send();
        AnalyticsManager.BindEvents();
        CrashlyticsInitializer.InitCrashlytics();
        // The action events themselves were registered earlier, in AfterAssembliesLoaded.
        ActionEventManager.BeforeSceneLoad();
        AppsFlyerAdRevenueInitializer.BeforeSceneLoad();
        ControlCenter.BeforeSceneLoad();
        FirebaseInitializer.BeforeSceneLoad();
        FacebookInitializer.BeforeSceneLoad();
        // Passes a function instead of a value, so the agreement is read each time it is asked
        // for. A player who agrees to the terms after this line is therefore still recognised.
        OrrinHelper.Init(mayConnect: () => Platform.IsTOSAgreed);
    }

    public override void DefineScenes()
    {
        Scenes.Define(LoadingHandler.SceneName, LoadingHandler.Layout);
        MainScene.Define();
    }

    public override void AfterSceneLoad()
    {
        // Sets the getters for the update check and the sources of the asset bundles before the
        // other steps of this stage run.
        RuntimeGeneratedInitializer.AfterSceneLoad();
        BackupHandler.AfterSceneLoad();
        PerformanceInfoLogger.Initialize();
    }

    /// <summary>Runs the first step alone, because the others would only wait until it has set up the JSON library.</summary>
    private static void RehearseJson()
    {
        PlatformWarmUp.Rehearse();

        // Do not wait for the parts that only the home page's tabs need. They have time until the loading bar is full.
        Workers.Run(() => Parallel.Invoke(TeamWarmUp.Rehearse, Q7RPlatform.Tallyboard.Backend.Rehearse)).Forget();
        // WarmUp waits for these three through RehearseJson, but not for the two rehearsals handed
        // to the worker above, which may still be running when WarmUp returns.
        Parallel.Invoke(ProgressWarmUp.Rehearse, NetWarmUp.Rehearse, AnalyticsWarmUp.Rehearse);
    }
}
