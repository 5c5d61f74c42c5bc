using Lexiglade.Analytics;
using Q7RPlatform.Core;
using Q7RPlatform.Promotion;

namespace Corvella.Promotion;

// The common code of interstitials and videos: one show at a time, its lock, its two guards, and the counting after it.
public partial class AdManager
{
    private bool useAdsChecker, useAdsKiller;
    private int adsKillerWaitSeconds = 60;
    private long adsCheckerInterstitialLimit = 30_000, adsCheckerVideoLimit = 60_000;

    /// <summary>The current show, from the lock of the screen until the caller's callback has run and the ad was counted.</summary>
    private Show? openShow;

    private sealed class Show(AdType type)
    {
        public AdType Type => type;

        /// <summary>Set by the first report of the end. The network, the resolver and the watchdog may each send one.</summary>
        public bool IsClosed { get; set; }
    }

    /// <summary>Raised before a full-screen ad covers the game.</summary>
    public event Action<AdType>? OnPrevShow;

    public event Action<AdType>? OnShown;
    public event Action<AdType>? OnClosed;

    /// <summary>How many full-screen ads have ended in this run, including the failed ones.</summary>
    public int ImpressionCount
    {
        get;
        private set
        {
            field = value;
            Debugger.Verbose($"{TAG} :: ImpressionCount : {value}");
        }
    }

    /// <summary>True after a video, so that the next return from the background shows no interstitial.</summary>
    public bool VideoAdShown { get; set; }

    public bool InterstitialAdShown { get; set; }

    /// <summary>The real time at which the last full-screen ad ended.</summary>
    private double LastDisplayTime
    {
        get;
        set
        {
            field = value;
            Debugger.Verbose($"LastDisplayTime : {value}");
        }
    } = -1000;

    public void SetUseAdsChecker(bool use, string? description = null)
    {
        useAdsChecker = use;
        if (description != null)
            AdsChecker.SetDescription(description);
    }

    public void SetAdsCheckerInterstitialLimit(long ms) => SetLimit(ref adsCheckerInterstitialLimit, ms);
    public void SetAdsCheckerVideoLimit(long ms) => SetLimit(ref adsCheckerVideoLimit, ms);

    /// <summary>Lets the watchdog close the next full-screen ad after this many seconds.</summary>
    public void ReserveKillAds(int waitSeconds) => (useAdsKiller, adsKillerWaitSeconds) = (true, waitSeconds);

    internal static void CallbackNextFrame<T>(Action<T>? callback, T value)
    {
        if (callback != null)
            TaskManager.DoNextFrame(() => callback(value));
    }

    internal void TellShowing(AdType type) => OnPrevShow?.Invoke(type);
    internal void TellClosed(AdType type) => OnClosed?.Invoke(type);

    private static void SetLimit(ref long limit, long ms)
    {
        if (ms < 1)
            Debugger.Error("wrong parameter. ms is must greater than 0");
        else
            limit = ms;
    }

    /// <summary>Locks the screen and sets the checker. Returns null if the platform has not started.</summary>
    private Show? Open(AdType type, string zone, Func<string> adapterName)
    {
        if (AdCheck.Lacks(PlatformContext.Instance, "PlatformContext.Instance is null"))
            return null;

        ScreenLock.Lock(PlatformContext.Instance.appDisplayName);
        if (useAdsChecker)
        {
            AdsChecker.Ready();
            AdsChecker.SetDurationLimit(type == AdType.VIDEO ? adsCheckerVideoLimit : adsCheckerInterstitialLimit);
            AdsChecker.SetAlertCallback(answer => AnalyticsHelper.LogEvent("AdsChecker", $"{answer}", $"{type}", zone, adapterName()));
        }

        return openShow = new Show(type);
    }

    private void ArmWatchdog(Action close)
    {
        if (!useAdsKiller)
            return;

        AdsKiller.ReserveKillAds(adsKillerWaitSeconds, () =>
        {
            useAdsKiller = false;
            close();
        });
    }

    /// <summary>Ends the show even if the caller's callback throws. A show that stays open would block every later ad.</summary>
    private void Finish<T>(Show show, Action<T>? onClose, T result, bool counts = true)
    {
        ScreenLock.Unlock();
        Log.Guard(onClose, result);
        if (counts)
        {
            ImpressionCount++;
            LastDisplayTime = Clock.RealTime;
        }

        openShow = null;
        TellClosed(show.Type);
    }
}
