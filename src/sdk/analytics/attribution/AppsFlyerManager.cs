/*
 * Decides when the attribution service may start, and creates the scene object that starts it.
 * Initialize waits a frame, checks consent, and lets InitializeInternal publish the instance and
 * make the object. The object's AppsFlyerObjectScript then sets the service up in its own first
 * frame and calls back through RaiseAfterInitialize, just before the start. The static members
 * share one State object, which is kept by the run and not in static fields.
 */
using Lexiglade.Device;
using Q7RPlatform;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Starts the attribution service where consent allows it, and stops it for the run when any consent is withdrawn.</summary>
[SendInterface(typeof(IModuleContext))]
public sealed class AppsFlyerManager : IModuleContext
{
    public const string ObjectName = "AppsFlyerObject";

    private sealed class State
    {
        public AppsFlyerManager? Instance;
        public Action? OnAfterInitialize;
        public string CampaignName = "none", PurchaseID = "", PurchaseItem = "";
    }

    private SceneObject? appsFlyerObject;

    public AppsFlyerManager()
    {
        // The template must be defined before CreateAppsFlyerObject asks for it by the same name.
        Resources.Define(ObjectName, new Template(ObjectName, static root => root.Add<AppsFlyerObjectScript>()));
        OnAfterInitialize += LogAFRetentionEvent;
        FirebaseInitializer.OnTokenReceived += (_, token) => Attribution.SetUninstallToken(token);
        // Instance is null before the set-up, so a change of consent then does nothing here.
        // Initialize reads the consent itself.
        Platform.OnChangeConsentAgree += (_, agreed) => Instance?.TrackingONOFF(!agreed);
    }

    /// <summary>Raised between the service's set-up and its start.</summary>
    public static event Action OnAfterInitialize { add => Own.OnAfterInitialize += value; remove => Own.OnAfterInitialize -= value; }

    /// <summary>Null until the service is set up.</summary>
    public static AppsFlyerManager? Instance => Own.Instance;

    public static string CampaignName { get => Own.CampaignName; set => Own.CampaignName = value; }
    public static string PurchaseID { get => Own.PurchaseID; set => Own.PurchaseID = value; }
    public static string PurchaseItem { get => Own.PurchaseItem; set => Own.PurchaseItem = value; }

    /// <summary>
    /// True as soon as InitializeInternal has run, which is before the script's first frame calls
    /// Attribution.Init.
    /// </summary>
    public bool IsInitialized { get; private set; }

    private static State Own => Run.State<State>();

    /// <summary>
    /// The Apple and Windows stores know an app by its store key, the others by its bundle name.
    /// </summary>
    public static string? GetAppId(ConfigurationTable table) =>
        table.storeType is PlatformContext.StoreType.AppleStore or PlatformContext.StoreType.WindowsStore ? table.storekey : table.bundle;

    public void Initialize() => TaskManager.DoNextFrame(() =>
    {
        Debugger.Log("q7rplatform.appsflyer :: AppsFlyerManager Start Start");
        // Runs a frame after the call, so two calls in one frame still set up once: the second
        // finds IsInitialized true. If consent is needed but not given, nothing happens and
        // Initialize has to be called again later.
        if (!IsInitialized && (!Platform.IsNeedTargetingAdsAgree() || Platform.IsTOSAgreed))
            InitializeInternal();

        Debugger.Log("q7rplatform.appsflyer :: AppsFlyerManager Start End");
    });

    /// <summary>Starts or stops the service. Once stopped, it stays off for this run.</summary>
    public void TrackingONOFF(bool turnOff)
    {
        if (turnOff)
        {
            Debugger.Log("AppsFlyer off");
            Attribution.Stop();
            return;
        }

        if (!IsInitialized)
            Initialize();

        Debugger.Log("AppsFlyer on");
    }

    internal static void RaiseAfterInitialize() => Own.OnAfterInitialize?.Invoke();

    /// <summary>Every start on such a day sends the event, because it is not stored that it was sent.</summary>
    private static void LogAFRetentionEvent()
    {
        // Whole days, rounded down: 1 day and 20 hours counts as 1. On day 7 the events are af_d7,
        // for the attribution service alone, and d7, which names no service.
        int days = ActionEventBase.SinceInstallTime.Days;
        Debugger.Log($"AnalyticsHelper dx sent{days}");
        if (days is not (1 or 2 or 3 or 7 or 14 or 28))
            return;

        AnalyticsHelper.LogEvent($"af_d{days}", ANALYTICS_TYPE.APPSFLYER, new EventParameters().Add($"af_d{days}", "1").SetValues(null));
        AnalyticsHelper.LogEvent($"d{days}", "1");
    }

    private void InitializeInternal()
    {
        Debugger.Log("AppsFlyer::Initialize()");
        Own.Instance = this;
        CreateAppsFlyerObject();
        IsInitialized = true;
    }

    private void CreateAppsFlyerObject()
    {
        if (appsFlyerObject.Exists())
            return;

        Debugger.Log("AppsFlyer::CreateAppsFlyerObject()");
        appsFlyerObject = Resources.Template(ObjectName)?.Make();
        if (appsFlyerObject?.Get<AppsFlyerObjectScript>() is not { } script)
        {
            Debugger.Error($"AppsFlyer::CreateAppsFlyerObject() the resource {ObjectName} is missing");
            return;
        }

        // The script reads these values in its first frame, so they must be set right after the
        // object is made.
        var table = PlatformContext.ConfigurationTable;
        (script.devKey, script.appID, script.getConversionData) = (table.appsflyer_appid, GetAppId(table), true);
        if (ApplicationUtil.IsWindowsStore)
            script.UWPAppID = script.appID;

        // Without this the object, which is also the service's listener, would go away with the
        // scene.
        appsFlyerObject.KeepAcrossScenes();
    }
}
