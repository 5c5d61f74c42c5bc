using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Q7RPlatform;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Shell;

// Small services for pages and popups.
public partial class Director
{
    public const string SECOND_SESSION = "set_secondsession";
    public const string TIMEOUT_MESSAGE = "Rewarded ads are currently unavailable.\nTry again in 10 seconds.";
    public const string VIDEO_ERROR = "Unknown Error";

    /// <summary>Longer than any session.</summary>
    private const float SecondsWithoutInterstitials = 100_000;

    /// <summary>The cleared levels of all normal packs.</summary>
    public static int GetClearCount() =>
        Root.Data.packs.Sum(pack => pack.levels.Count(level => level.record.state == ProgressState.Cleared));

    public static void ShowVideoTimeOutMessage() => NativeInterface.ShowAlert("error", TIMEOUT_MESSAGE, "ok", null);

    public static void ShowVideoFail() => NativeInterface.ShowAlert("error", VIDEO_ERROR, "ok", null);

    /// <summary>Shows a new player no ads between levels. Repeated after each cleared level, because a sign-in shortens this.</summary>
    public static void HoldInterstitials(AdManager ads) =>
        ads.SkipInterstitial(ads.IsReached(GetClearCount()) ? 0 : SecondsWithoutInterstitials);

    /// <summary>Ends the banner and the ads between levels for a player who has just paid. Videos stay.</summary>
    public static void StopAds()
    {
        if (AdManager.Instance.Running)
            AdManager.Instance.Stop();

        CanvasBannerAnchor.BannerActive = false;
    }

    /// <summary>Returns true if no rewarded video can be shown now. Then also tells the player why.</summary>
    public bool CheckAdManager(string zone)
    {
        if (AdManager.Instance.IsPossibleToShowVideo())
            return false;

        bool isReachable = Run.Outside.IsReachable;
        string cause = isReachable ? "ad_queue" : "network_connection";
        WordCustomLogger.Instance.SendLog(new Color(1, 0, 0), "impression_fail", cause, zone, "Null", "VIDEO");

        var advice = isReachable ? SyncNetworkPopup.TRYAGAIN_TYPE.AD : SyncNetworkPopup.TRYAGAIN_TYPE.INTERNET;
        TZLPopupManager.Show(nameof(SyncNetworkPopup), TZLPageManager.CurrentPage, advice);
        return true;
    }

    /// <summary>Uploads the log. The callback gets an error message, or "" if the log has arrived.</summary>
    public void UploadLog(Action<string>? onComplete) => logFileUploader.Dispatch(onComplete);

    public void DeleteCache() => logFileUploader.ClearAllLogFiles();

    public bool IsSecondsSesstion() => Preferences.Has(SECOND_SESSION);

    public void SendFirebaseLog(string eventName) => StartRoutine(WithHostedServices(() => HostedAnalytics.LogEvent(eventName)));

    public void InitFirebaseDatabase()
    {
        if (FirebaseRanking.Initialized)
            return;

        isInitDatabaseRunning = true;
        StartRoutine(WithHostedServices(() =>
        {
            FirebaseRanking.InitializeFirebaseDatabase();
            FirebaseRanking.CheckRanking();
        }));
    }

    private IEnumerator<Wait> WithHostedServices(Action action)
    {
        yield return Wait.Until(() => FirebaseInitializer.FinishedCheckFirebase);

        isInitDatabaseRunning = false;
        if (FirebaseInitializer.CheckAndFixedFirebase)
            action();
    }
}
