/*
 * Takes an interstitial from the request to the report of its end. ShowInterstitial asks
 * IsPossibleToShowInterstitial, then ShowInterstitialAd locks the screen through Open, arms the
 * watchdog and starts the ad after a delay. Reports from the network and the watchdog meet in the
 * local Close, which accepts the first and hands it to Finish. Finish sets LastDisplayTime, from
 * which the next interval is measured. A return from the background takes the same path with the
 * zone "resume".
 */
using Lexiglade.Analytics;
using Q7RPlatform.Core;
using static Lexiglade.Analytics.Constants;

namespace Corvella.Promotion;

// Decides when an interstitial is due, and shows it.
public partial class AdManager
{
    /// <summary>
    /// In seconds, from the lock of the screen to the ad.
    /// </summary>
    private const float InterstitialComesAfter = 1;

    private bool skipInterstitial;
    private double timeOfEndSkip;

    public void RunInterstitialAds()
    {
        Debugger.Verbose("AdManager.RunInterstitialAds");
        if (!AdCheck.Lacks(InterstitialInst, "InterstitialInst is null") && InterstitialInst.IsLoadable)
            InterstitialInst.Load(null);
    }

    /// <summary>Refuses interstitials for this many seconds of real time. Replaces an earlier skip, even a longer one.</summary>
    public void SkipInterstitial(float seconds)
    {
        Debugger.Verbose($"SkipInterstitialForSeconds : {seconds}");
        // A skip of 60 at time 100 gives 160: requests are refused before 160, and no longer at
        // 160 itself. Zero or a negative number ends a running skip.
        timeOfEndSkip = Clock.RealTime + seconds;
    }

    /// <summary>Refuses the next interstitial that is due.</summary>
    public void SkipInterstitialOnce() => skipInterstitial = true;

    /// <summary>Whether an interstitial can be shown now. If the zone is due, this uses up <see cref="SkipInterstitialOnce"/>.</summary>
    public bool IsPossibleToShowInterstitial(string zone, bool isEnter)
    {
        const string Tag = $"{TAG} :: IsPossibleToShowInterstitial ::";

        if (AdAllowedStatus == AdAllowedType.PROHIBITED)
            return false;

        if (!Running)
        {
            Debugger.Warning($"{Tag}  Running is false");
            return false;
        }

        if (!useInterstitial)
            return Refuse("useInterstitial is false");

        if (AdCheck.Lacks(InterstitialInst, "InterstitialInst is null") || AdCheck.Lacks(Config, "Configuration is null"))
            return false;

        // This test comes before the skip flag, so a request that is not due leaves the flag for a
        // later one.
        if (IsTimeToShow(zone, isEnter) == null)
            return Refuse($"({zone}, {isEnter}) not time to show");

        if (skipInterstitial)
        {
            // The flag is used up before the loading is checked, so it also goes when no ad was
            // ready.
            skipInterstitial = false;
            return Refuse("Flag skipInterstitial is true.");
        }

        // Restricted ads are not loaded in advance, so there a missing ad is no reason to refuse.
        return AdAllowedStatus == AdAllowedType.RESTRICTED || InterstitialInst.IsLoadedImpl(zone)
            || Refuse($"({zone}, {isEnter}) not loaded");

        static bool Refuse(string why)
        {
            Debugger.Verbose($"{Tag} {why}");
            return false;
        }
    }

    /// <summary>Returns the zone if its interval has passed since the last full-screen ad of either kind.</summary>
    public InterstitialZone? IsTimeToShow(string? zoneName, bool isEnter)
    {
        double now = Clock.RealTime;
        if (AdCheck.Lacks(zoneName, "zoneName is null") || timeOfEndSkip > now || AdCheck.Lacks(Config, "Config is null"))
            return null;

        if (Config.GetZoneByCondition(zoneName, isEnter) is not { } zone)
        {
            Debugger.Verbose($"no zone({zoneName},{isEnter}) matched.");
            return null;
        }

        // The interval must be exceeded, not just met. If the last ad ended at 100 and the
        // interval is 60, a request at 160 is refused and one at 161 passes.
        if (now - LastDisplayTime > zone.Interval)
            return zone;

        double left = LastDisplayTime + zone.Interval - now;
        Debugger.Verbose($"{TAG} :: IsTimeToSHow :: IsIntervalPassed fail. {zoneName} Wait for more {left} seconds");
        return null;
    }

    /// <param name="isEnter">True when the zone's place opens, false when it closes.</param>
    public void ShowInterstitial(string? zone, bool isEnter, Action<Interstitial.Result>? onClose = null)
    {
        if (AdCheck.Lacks(zone, "zone is null"))
            return;

        // An open show is tested first, so a request made during it does not use up
        // SkipInterstitialOnce.
        if (openShow != null || !IsPossibleToShowInterstitial(zone, isEnter))
        {
            // The refusal arrives in the next frame, so the callback does not run inside the
            // caller's own call.
            CallbackNextFrame(onClose, Interstitial.Result.NOT_POSSIBLE_TO_SHOW);
            return;
        }

        TellShowing(AdType.INTERSTITIAL);
        VideoAdShown = false;
        ShowInterstitialAd(InterstitialInst!, zone, onClose);
    }

    private void ShowInterstitialAd(Interstitial unit, string zone, Action<Interstitial.Result>? onClose)
    {
        if (Open(AdType.INTERSTITIAL, zone, unit.GetNetworkAdapterName) is not { } show)
            return;

        // The watchdog starts before the delay, so its waiting time includes that second. Its
        // ending is reported as CLOSED and counts like a normal one.
        ArmWatchdog(() => Close(Interstitial.Result.CLOSED));
        TaskManager.DoSecondsAfter(Begin, InterstitialComesAfter);

        void Begin()
        {
            // The player may have paid in the second since the lock, which removes this ad too.
            if (!Running)
                Close(Interstitial.Result.NOT_POSSIBLE_TO_SHOW);
            else if (!show.IsClosed)
                unit.Show(zone, Shown, Close);
        }

        void Shown()
        {
            OnShown?.Invoke(unit.AdType);
            Debugger.Verbose("ShownCallback");
            InterstitialAdShown = true;
        }

        void Close(Interstitial.Result result)
        {
            // Without this test, a second report would unlock the screen, call the caller and
            // count the ad again.
            if (show.IsClosed)
                return;

            show.IsClosed = true;
            AdManagerInterstitialClosedCallbackSafeResolver.SetResolved();
            // Other results add nothing to this event, yet Finish still counts them and restarts
            // the interval.
            if (result is Interstitial.Result.CLICKED or Interstitial.Result.CLOSED)
                ActionEventManager.AddValue(AEO_Events.INTERSTITIAL, 1);

            Debugger.Verbose("CloseCallback");
            Finish(show, onClose, result);
        }
    }

    private void OnEnterFromApplicationPauseEvent()
    {
        Debugger.Verbose($"{TAG} :: OnEnterFromApplicationPauseEvent");
        bool isStoreBuild = ApplicationUtil.IsRuntimeGoogleStore || ApplicationUtil.IsRuntimeAppleStore
            || ApplicationUtil.IsRuntimeAmazonStore;
        if (AdCheck.Fails(isStoreBuild, $"{TAG} :: OnEnterFromApplicationPauseEvent not supported Storetype"))
        {
            Debugger.Verbose("OnEnterFromApplicationPauseEvent resume interstitial not available");
            return;
        }

        // The show waits a frame, but the flag is read now, because it is cleared just below. One
        // video therefore holds back one return, not later ones.
        if (HasInstance && !VideoAdShown)
            TaskManager.DoNextFrame(() => ShowInterstitial("resume", isEnter: true));

        VideoAdShown = false;
    }
}
