/*
 * Takes an interstitial through load, show and end, with the ad kept in HeldAd and the stage in
 * status. Load leads through OnAnswer to OnAdLoaded or OnAdFailedToLoad. Show leads to Begin, and
 * the ad's events lead to End, which reports the result and, where all ads are allowed, loads the
 * next ad. In restricted mode Show may leave its zone waiting in HeldAd, and OnAdLoaded then
 * begins the show.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;
using static Corvella.Promotion.AdManager;

namespace Corvella.Promotion;

/// <summary>The interstitial of the device's ad network. It holds one ad at a time, and loads the next after every show.</summary>
public sealed class AdMobInterstitialImpl : Interstitial
{
    private const string Tag = "AdMobInterstitialImpl]";
    private const float RetrySeconds = 30;

    private readonly string interstitialKey;
    private readonly HeldAd held = new(AdManager.AdType.INTERSTITIAL, HeldAd.OwnNetwork);
    /// <summary>
    /// Decides between CLICKED and CLOSED at the end of a show, and is cleared when the next ad
    /// loads.
    /// </summary>
    private bool didClicked;

    public AdMobInterstitialImpl(string key1) : this(key1, ["none"])
    {
    }

    public AdMobInterstitialImpl(string key1, string[] pID)
    {
        Debugger.Assert(!string.IsNullOrWhiteSpace(key1), $"{Tag} Constructor : key is null,empty or whitespace");
        (interstitialKey, placementID) = (key1, pID);
    }

    public string[] placementID { get; }
    public Status status { get; private set; }

    public Dictionary<string, string> CreateAdRequest() => AdMobMediationHelper.CreateAdRequest();

    public override bool IsLoadedImpl(string zone) => status == Status.Loaded;
    public override bool IsLoadableImpl() => status is Status.None or Status.Init;
    public override void Initialize() => Debugger.Verbose($"{Tag} OnInit()");

    public override void Load(Action<bool>? onLoaded) => AdMobMediationHelper.DoWithInitSafety(() =>
    {
        // Keep an ad that is on the screen, because it still has to report its end.
        if (held.admob != null && status != Status.Show)
            Destroy();

        // A Loaded unit is back at Init after the drop above, so it loads afresh. Loading and Show
        // are turned away, and the caller's callback is then neither stored nor called.
        if (!IsLoadableImpl())
        {
            Debugger.Warning($"{Tag} Load(). Not loadable status : {status}");
            return;
        }

        admanagerCallback.OnAdLoad = onLoaded ?? admanagerCallback.OnAdLoad;
        status = Status.Loading;
        HouseAds.Load(AdKind.Interstitial, interstitialKey, CreateAdRequest(), OnAnswer);
    });

    public override void Show(string zone, Action? onShown, Action<Result>? onClosed)
    {
        Debugger.Verbose($"{Tag} Show");
        held.LogChance(zone);
        Debugger.Verbose($"{Tag} name = {HeldAd.OwnNetwork}, networkAdapterName : {held.networkAdapterName}");
        (admanagerCallback.OnAdShown, admanagerCallback.OnAdClosed) = (onShown, onClosed);

        // The resolver must call End too. Otherwise the sound would stay held, and no interstitial would follow.
        RegisterClosedCallbackSafeResolver(End, Result.CLOSED, HeldAd.ResolverSeconds);
        if (AdAllowedStatus == AdAllowedType.ALL)
            ShowHeld(zone);
        else if (AdAllowedStatus == AdAllowedType.RESTRICTED)
            ShowRestricted(zone).Forget();
    }

    /// <summary>
    /// Sets Init even when no ad is held. A failed request relies on this, because it would
    /// otherwise leave the unit at Loading.
    /// </summary>
    public override void Destroy()
    {
        Debugger.Verbose($"{Tag} Destroy()");
        if (held.Drop())
            Debugger.Verbose($"{Tag} admob object Destroyed");

        status = Status.Init;
    }

    public override string GetNetworkAdapterName() => held.networkAdapterName;

    private void OnAnswer(FullScreenAd? ad, string? error)
    {
        if (ad != null)
        {
            HouseAds.Execute(() => OnAdLoaded(ad));
            return;
        }

        Debugger.Verbose(error == null
            ? $"{Tag} Unexpected error: Interstitial load event fired with null ad and null error."
            : $"{Tag} Interstitial ad failed to load an ad with error : {error}");
        Debugger.Verbose($"{Tag} OnAdFailedToLoad Interstitial.LResult : {error}");
        HouseAds.Execute(OnAdFailedToLoad);
    }

    private void OnAdLoaded(FullScreenAd ad)
    {
        Debugger.Verbose($"{Tag} OnAdLoaded");
        // Keep comes first, because it sets the adapter name that is logged below.
        held.Keep(ad, OnOpened, OnClicked, OnClosed, OnFailed);
        ad.ImpressionRecorded += () => Debugger.Verbose($"{Tag} (OnAdImpressionRecorded)");
        PaidEvent.Listen(ad, AdType, $"{Tag} OnAdPaidEvent");
        (status, didClicked) = (Status.Loaded, false);
        Debugger.Verbose($"{Tag} Interstitial.LResult : success");
        Debugger.Verbose($"{Tag} adapterName : {held.networkAdapterName}");
        admanagerCallback.OnAdLoad?.Invoke(true);
        // A zone is there only while a restricted show still waits. After its timeout the ad stays
        // Loaded for a later Show.
        if (held.TakeWaitingZone() is not { } zone)
            return;

        Debugger.Verbose("AdMobInterstitialImpl.OnAdLoaded [RestrictedAds] Interstitial.Show");
        Begin(zone);
    }

    private void OnAdFailedToLoad()
    {
        Debugger.Verbose($"{Tag} OnAdFailedToLoad");
        Destroy();
        admanagerCallback.OnAdLoad?.Invoke(false);
        if (AdAllowedStatus != AdAllowedType.ALL)
            return;

        TaskManager.DoSecondsAfter(Retry, RetrySeconds);

        void Retry()
        {
            // Another Load may have finished during the 30 seconds, and loading again would drop
            // its ad.
            if (IsLoadableImpl())
                Load(null);
        }
    }

    private void ShowHeld(string zone)
    {
        Debugger.Assert(held.admob != null, $"{Tag} OnShow() : admob is null{status}");
        // The next frame is used so that the caller gets NOT_LOADED after Show has returned.
        if (AdCheck.Fails(held.CanShow, $"{Tag} OnShow() : admob is not loaded"))
            TaskManager.DoNextFrame(() => End(Result.NOT_LOADED));
        else
            Begin(zone);
    }

    private async Task ShowRestricted(string zone)
    {
        Debugger.Verbose("AdMobInterstitialImpl.Show : [RestrictedAds] : begin load interstitial ads.");
        if (status == Status.Loaded)
        {
            Debugger.Verbose("AdMobInterstitialImpl.Show [RestrictedAds] Interstitial.Show");
            Begin(zone);
            return;
        }

        Debugger.Verbose("AdMobInterstitialImpl.Show [RestrictedAds] begin load Interstitial ads.");
        // True means that the show has begun or was cancelled, and its result then comes through
        // End.
        if (await held.LoadInTime(zone, () => Load(null)))
            return;

        Debugger.Verbose(
            $"AdMobInterstitialImpl.Show : RestrictedAds : Couldn't show interstitial Ads on time. (in {RestrictedAdShowingSec} sec)");
        // End is not called here, because the request may still be running and the status must
        // stay at Loading for it.
        admanagerCallback.OnAdClosed?.Invoke(Result.SHOW_FAILED);
    }

    private void Begin(string zone)
    {
        // Set before the ad opens, so that a Load during the show does not drop it. Callers must
        // make sure that an ad is held, since HeldAd.Show uses it unchecked.
        status = Status.Show;
        held.Show(zone);
    }

    private void OnOpened()
    {
        Debugger.Verbose($"{Tag} OnAdFullScreenContentOpened");
        held.LogDelay();
        // HeldAd.Show has already saved the earlier value. If that was false, true is set here and
        // EndShow puts false back.
        Audio.Hold = true;
        admanagerCallback.OnAdShown?.Invoke();
    }

    private void OnClicked()
    {
        Debugger.Verbose($"{Tag} OnAdClicked");
        didClicked = true;
    }

    private void OnClosed()
    {
        Debugger.Verbose($"{Tag} OnAdFullScreenContentClosed");
        Debugger.Verbose($"{Tag} Interstitial.Close clicked : {didClicked}");
        // Success means a click here, so an ad that is closed without one is logged as "fail".
        held.LogEnd(didClicked);
        End(didClicked ? Result.CLICKED : Result.CLOSED);
    }

    private void OnFailed(string why)
    {
        Debugger.Verbose($"{Tag} OnAdFullScreenContentFailed Reason : {why}");
        held.LogEnd(success: false);
        End(Result.SHOW_FAILED);
    }

    /// <summary>
    /// A show may not have begun when this runs, as with NOT_LOADED. EndShow then has no saved
    /// value and leaves the sound alone.
    /// </summary>
    private void End(Result result)
    {
        held.EndShow();
        status = Status.Init;
        Log.Guard(admanagerCallback.OnAdClosed, result);
        // Once the ad is dropped, HeldAd ignores its late events, so they cannot end the next
        // show.
        Destroy();
        if (AdAllowedStatus == AdAllowedType.ALL)
            Load(null);
    }
}
