using Lexiglade.Device;
using Q7RPlatform.Core;
using Q7RPlatform.Ump;

namespace Q7RPlatform;

/// <summary>Starts the hosted services, and queues the work for them until it is known whether they are available.</summary>
public static partial class FirebaseInitializer
{
    private const int FramesBeforeCheck = 5;

    private static readonly string[] ConsentKinds = ["AdStorage", "AdUserData", "AdPersonalization", "AnalyticsStorage"];

    private sealed class State
    {
        /// <summary>Guards the queues and the end of the check, because log lines are queued on any thread.</summary>
        public readonly Lock Gate = new();
        public readonly List<Action> SetUserPropertyAfterInit = [], OnFinishInitialize = [];
        public readonly Multicast<EventHandler<string>> TokenReceived = new();
        public readonly Multicast<EventHandler<FirebaseMessageArgs>> MessageReceived = new();
        public volatile bool CheckAndFixedFirebase, FinishedCheckFirebase;
        public string FirebaseDeviceToken = "";
        public FirebaseType Type;
        public bool IsPushRegistered;
    }

    /// <summary>True once the services are known to be available.</summary>
    public static bool CheckAndFixedFirebase => Own.CheckAndFixedFirebase;

    /// <summary>True once the check has ended, whether or not the services are available.</summary>
    public static bool FinishedCheckFirebase => Own.FinishedCheckFirebase;

    public static FirebaseType Type => Own.Type;

    private static State Own => Run.State<State>();

    public static void AfterAssembliesLoaded() => UmpHelper.OnChangeConsent += OnChangeConsent;

    public static void BeforeSceneLoad()
    {
        const string Named = FirebaseHelper.ImplementationType;
        Debugger.Assert(Enum.TryParse(Named, ignoreCase: true, out Own.Type), $"FirebaseInitializer. {Named}를 FirebaseType으로 파싱이 실패했습니다.");
        Platform.InitBAAS += () => TaskManager.DoNextFrame(() => DelayInit().Forget(), FramesBeforeCheck);
        Platform.OnShowPushPermission += OnShowPushPermission;
    }

    /// <summary>Runs the action as soon as the services are ready, or never if they are not available. Any thread may call this.</summary>
    public static void InvokeWithInitSafety(Action? action) => InvokeOrQueue(Own.OnFinishInitialize, action);

    public static void SetUserPropertyWithInitSafety(string key, string? value) => InvokeOrQueue(Own.SetUserPropertyAfterInit, () =>
    {
        Debugger.Verbose($"FirebaseInitializer.SetUserPropertyWithInitSafety::key: {key}, value: {value}");
        HostedAnalytics.SetUserProperty(key, value);
    });

    public static void SafeInvoke(Action? action)
    {
        if (CheckAndFixedFirebase)
            action?.Invoke();
    }

    private static void InvokeOrQueue(List<Action> queue, Action? action)
    {
        if (action == null)
            return;

        lock (Own.Gate)
        {
            if (!FinishedCheckFirebase)
            {
                queue.Add(action);
                return;
            }
        }

        SafeInvoke(action);
    }

    private static async Task DelayInit()
    {
        if (ApplicationUtil.IsAppleStore || ((ApplicationUtil.IsGoogleStore || ApplicationUtil.IsAmazonStore) && await AreAvailable()))
            OnSuccessInitialize();
        else
            OnFailInitialize();

        Debugger.Verbose("q7rplatform.firebase :: Init End");
    }

    /// <summary>
    /// Returns false if the check throws. Otherwise the check would never end, and the queues would grow for the whole run.
    /// </summary>
    private static async Task<bool> AreAvailable()
    {
        try
        {
            return await HostedCheck.Run() == HostedCheck.Status.Available;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            if (error is not InvalidOperationException)
                Debugger.Verbose($"Firebase Initialize Exception(not invalid): {error}");

            return false;
        }
    }

    private static void OnSuccessInitialize()
    {
        Debugger.Verbose("FirebaseInitializer.OnSuccessInitialize::");
        FollowConsentWithCollection();
        if (Platform.AutoPushPermission && RegisterForPush())
            SendDeviceTokenDaily().Forget();

        var waiting = EndCheck(isReady: true);
        HostedAnalytics.SetUserId(Profile.VID);
        foreach (var action in waiting)
            Log.Guard(action);
    }

    private static void OnFailInitialize()
    {
        Debugger.Verbose("FirebaseInitializer.OnFailInitialize::");
        EndCheck(isReady: false);
        SendDeviceTokenDaily().Forget();
    }

    /// <summary>Ends the check. Returns the queued actions, those that set user properties first.</summary>
    private static Action[] EndCheck(bool isReady)
    {
        var own = Own;
        lock (own.Gate)
        {
            (own.CheckAndFixedFirebase, own.FinishedCheckFirebase) = (isReady, true);
            Action[] waiting = [.. own.SetUserPropertyAfterInit, .. own.OnFinishInitialize];
            own.SetUserPropertyAfterInit.Clear();
            own.OnFinishInitialize.Clear();
            return waiting;
        }
    }

    private static void FollowConsentWithCollection()
    {
        if (!Platform.IsNeedTargetingAdsAgree())
            return;

        HostedAnalytics.SetCollectionEnabled(Platform.IsTOSAgreed);
        Platform.OnChangeConsentAgree += (_, agreed) => HostedAnalytics.SetCollectionEnabled(agreed);
    }

    private static void OnChangeConsent(UmpResult result)
    {
        Debugger.Verbose($"---------- Firebase :: OnChangeConsent : {result.status}");
        if (result.status is not (UmpStatusType.NotRequired or UmpStatusType.Obtained))
            SetConsent(granted: result.status == UmpStatusType.Agreed).Forget();
    }

    private static async Task SetConsent(bool granted)
    {
        await Wait.Until(() => FinishedCheckFirebase);
        Debugger.Verbose($"---------- Firebase :: SetConsent : {(granted ? "Granted" : "Denied")}");
        foreach (string kind in ConsentKinds)
            HostedAnalytics.SetConsent(kind, granted);
    }
}
