using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Social;
using Lexiglade.Store;
using Q7RModule.AssetBundleManager;
using Q7RModule.CXPool;
using Q7RPlatform.AnalyticsAppsflyer;
using Q7RPlatform.Core;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;
using Q7RPlatform.GildmoreRush.Template.Rush;
using Q7RPlatform.Tallyboard;
using Q7RPlatform.Transferra;
using Q7RPlatform.Ump;

namespace Q7RModule.Pangolin.Generated;

/// <summary>Gives the SDK the classes of the game and of the SDK that it is to use. Has one method for each stage of the start.</summary>
/// <remarks>
/// Despite its name, this class is written by hand.
/// The order of the lines matters. Services that install themselves are listed in <c>LexigladeApp</c> instead.
/// A new line needs a mark on both sides, such as <see cref="SendInterfaceAttribute"/> on the class that is made; a test compares them.
/// </remarks>
public static class RuntimeGeneratedInitializer
{
    public static void SubsystemRegistration() => Debugger.DebuggerInitializer = new DebuggerInitializer();

    public static void AfterAssembliesLoaded()
    {
        // The cloud save: the choice between two copies of the data, the data sets, and the change to another account.
        TransferraHelper.SetDataConflictResolver(new DataConflictResolver());
        TransferraHelper.AddDataConverter(new UserBundleDataConverter());
        TransferraHelper.AddDataConverter(new UserDailyQuestDataConverter());
        TransferraHelper.AddDataConverter(new UserDailyRewardDataConverter());
        TransferraHelper.AddDataConverter(new UserGameDataConverter());
        TransferraHelper.AddDataConverter(new UserWalletDataConverter());
        TransferraHelper.AddDataConverter(new UserLedgerDataConverter());
        OrrinHelper.SetDuplicateLoginResolver(new DuplicateLoginResolver());

        // The ways to sign in.
        OrrinHelper.AddLoginBridge(new FacebookLoginBridge());
        OrrinHelper.AddLoginBridge(new GoogleLoginBridge());

        // The consent form.
        UmpHelper.SetUmpConsent(new AdMobUmpConsent());

        // The ranking event's player, and what the leaderboards ask of the game.
        GildmoreHelper.SetGildmoreUser(new GildmoreRushUser());
        TallyboardHelper.SetExternalFunctionsDelegate(new Q7RPlatform.Tallyboard.Template.ExternalFunctionsDelegate());

        // Milestones and conversions.
        ActionEventManager.SetActionEvent(new ClearLevelCV30Event());
        ActionEventManager.SetActionEvent(new ContinueCV30Event());
        ActionEventManager.SetActionEvent(new GainCoinPriceCV30Event());
        ActionEventManager.SetActionEvent(new InterstitialCV30Event());
        ActionEventManager.SetActionEvent(new PlayTimeCV30Event());
        ActionEventManager.SetActionEvent(new PurchaseCV30Event());
        ActionEventManager.SetActionEvent(new SessionCV30Event());
        ActionEventManager.SetActionEvent(new UseCoinPriceCV30Event());
        ActionEventManager.SetActionEvent(new VideoCV30Event());
        ActionEventManager.SetActionEvent(new FirstDayPlayTimeEvent());
        ActionEventManager.SetActionEvent(new ClearLevelEvent());
        ActionEventManager.SetActionEvent(new ContinueEvent());
        ActionEventManager.SetActionEvent(new GainCoinPriceEvent());
        ActionEventManager.SetActionEvent(new InterstitialEvent());
        ActionEventManager.SetActionEvent(new PlayTimeEvent());
        ActionEventManager.SetActionEvent(new PurchaseEvent());
        ActionEventManager.SetActionEvent(new SessionEvent());
        ActionEventManager.SetActionEvent(new UseCoinPriceEvent());
        ActionEventManager.SetActionEvent(new VideoEvent());
        ActionEventManager.SetActionEventConfigHelper(new FirebaseActionEventConfigHelper());
    }

    public static void BeforeSplashScreen()
    {
    }

    public static void BeforeSceneLoad()
    {
        // The platform brings its modules up in this order.
        Module.AddModuleContext(new AppsFlyerManager());
        Module.AddModuleContext(new PlatformContext());
        Module.AddModuleContext(new TillMasterInstance());
        Module.AddModuleContext(new HelpShiftManager());
        Module.AddModuleContext(AdManager.Instance);
        Module.AddModuleContext(new SocialPlatformInstance());

        // The templates of objects that screens take from the pool.
        Pool.Templates = static () => [Lexiglade.Shell.UIBlocker.Template, RushItemCreator.Template, .. PooledTemplates.All];

        // The senders of analytics events.
        AnalyticsHelper.AddSender(new AnalyticsAppsflyerSender());
        AnalyticsHelper.AddSender(new AnalyticsFirebaseSender());
        AnalyticsHelper.AddSender(new AnalyticsJavelinSender());
    }

    public static void AfterSceneLoad()
    {
        // The check for a newer version, and the message to the player.
        StoreUpdateChecker.StoreVersionGetter = new GooglePlayStoreVersionGetter();
        StoreUpdateChecker.VersionSuggestionsGetter = new Q7RServerVersionSuggestionsGetter();
        StoreUpdateChecker.SystemUpdatePopupHandler = new GoogleSystemUpdatePopupHandler();

        // Where asset bundles come from.
        AssetBundleHelper.Storage = new FirebaseStorage();
        AssetBundleHelper.Database = new FirebaseDatabase();
    }
}
