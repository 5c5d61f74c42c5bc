/*
 * Takes a rewarded video through load, show and end, and tells the game how it ended. Load leads
 * through Request and OnAnswer to OnAdLoaded or OnAdFailedToLoad; Show leads to Begin, and closing
 * or failing leads to End. The status stays at Init while a request runs, so requests can overlap
 * and OnAnswer has to sort their answers. In restricted mode a show can wait in HeldAd until
 * OnAdLoaded begins it. The result goes to the stored OnRewarded callback, even when no reward was
 * earned.
 */
using System.Globalization;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RPlatform.Core;
using static Corvella.Promotion.AdManager;

namespace Corvella.Promotion;

/// <summary>The rewarded video of the device's ad network. It holds one ad at a time, and loads the next after every show.</summary>
public sealed class AdMobVideoImpl : Video
{
    private const string RecoverPoint = "rewardvideoads";

    private readonly string videoKey, networkInConfig;
    private readonly HeldAd held;
    /// <summary>
    /// True from the reward until End, it decides the result when the ad closes.
    /// </summary>
    private bool isCompleteShow;

    public AdMobVideoImpl(string stype, string key1, string[] pID)
    {
        Debugger.Assert(!string.IsNullOrWhiteSpace(key1), "AdMobVideoImpl] Constructor : key is null,empty or whitespace");
        (networkInConfig, videoKey, placementID, held) = (stype, key1, pID, new HeldAd(AdType, stype));
    }

    public string[] placementID { get; }
    public Status status { get; private set; }
    public bool didClicked { get; private set; }

    private string Tag => FormattableString.Invariant($"AdMobVideoImpl({videoNumber})]");

    public Dictionary<string, string> CreateAdRequest() => AdMobMediationHelper.CreateAdRequest();

    /// <summary>
    /// A video on the screen keeps its Show status here, which is why End sets Init itself.
    /// </summary>
    public override void Destroy()
    {
        Debugger.Verbose($"{Tag} Destroy()");
        bool wasHeld = held.Drop();
        Debugger.Verbose($"{Tag} {(wasHeld ? "admob object Destroyed" : "Destroy() : admob instance is null")}");

        // A unit that counts as loaded without an ad would never load again.
        if (status == Status.Loaded)
            status = Status.Init;
    }

    public override bool IsLoadedImpl() => status == Status.Loaded;

    public override bool IsLoadableImpl()
    {
        Debugger.Verbose($"{Tag} IsLoadable()");
        return status is Status.None or Status.Init;
    }

    public override void Initialize()
    {
        Debugger.Verbose($"{Tag} Initialize()");
        status = Status.Init;
    }

    public override void Load(Action<bool>? onLoaded) =>
        HouseAds.Execute(() => AdMobMediationHelper.DoWithInitSafety(() => Request(onLoaded)));

    public override void Show(string zone, Action? onShown, Action<Result>? onClosed)
    {
        Debugger.Verbose($"{Tag} Video.Show");
        held.LogChance(zone);
        Debugger.Verbose($"{Tag} name = {networkInConfig}, networkAdapterName : {held.networkAdapterName}");
        // A null argument keeps the callback that is already stored.
        admanagerCallback.OnAdShown = onShown ?? admanagerCallback.OnAdShown;
        admanagerCallback.OnRewarded = onClosed ?? admanagerCallback.OnRewarded;

        // The resolver must call End too. Otherwise the sound would stay held, and no video would follow.
        RegisterClosedCallbackSafeResolver(End, Result.COMPLETE_SHOW, HeldAd.ResolverSeconds);
        if (AdAllowedStatus == AdAllowedType.ALL)
            ShowHeld(zone);
        else if (AdAllowedStatus == AdAllowedType.RESTRICTED)
            ShowRestricted(zone).Forget();
    }

    public override bool IsAvailableImpl() => held.CanShow;
    public override string GetNetworkAdapterName() => held.networkAdapterName;

    private void Request(Action<bool>? onLoaded)
    {
        Debugger.Verbose($"{Tag} Load()");
        // Taken here and not in Load, so the logged time leaves out the wait for the network to
        // start.
        var started = Run.Clock.Now;
        if (status == Status.None)
            Initialize();

        bool mayLoad = status == Status.Init;

        // Keep an ad that is on the screen, because it still has to report its end.
        if (held.admob != null && status != Status.Show)
            Destroy();

        if (!mayLoad)
        {
            // The refused caller is answered directly, and its callback does not replace the
            // stored one.
            onLoaded?.Invoke(false);
            return;
        }

        admanagerCallback.OnAdLoad = onLoaded ?? admanagerCallback.OnAdLoad;
        HouseAds.Load(AdKind.Rewarded, videoKey, CreateAdRequest(), (ad, error) => OnAnswer(ad, error, Run.Clock.Now - started));
    }

    private void OnAnswer(FullScreenAd? ad, string? error, TimeSpan took)
    {
        // A load of 1.5 seconds is logged as 00:00:01.5000000.
        string duration = took.ToString(@"hh\:mm\:ss\.fffffff", CultureInfo.InvariantCulture);
        Debugger.Verbose($"{Tag} Video Load Time: {duration}");
        // Logged before the answer is judged, so an ad that is destroyed below as a duplicate
        // still counts as a "Success".
        AnalyticsHelper.LogEvent(
            "VideoLoadResult", ANALYTICS_TYPE.JAVELIN, "AdMob", FormattableString.Invariant($"{zoneId}-{videoNumber}"),
            ad == null ? "Fail" : "Success", duration, ad == null ? error ?? "Unexpected Error" : "Success");
        if (ad == null)
        {
            Debugger.Verbose(error == null
                ? $"{Tag} Unexpected error: Rewarded load event fired with null ad and null error."
                : $"{Tag} Rewarded ad failed to load an ad with error");
            Debugger.Verbose($"{Tag} OnAdFailedToLoad Reason : {error}");
        }

        // The status is read inside the posted action, when earlier answers have taken effect. If
        // the first of two requests brought an ad, the status is Loaded, and a failure of the
        // second is ignored without callback or retry.
        HouseAds.Execute(() =>
        {
            // Two loads can run at the same time. The first ad is kept.
            if (status != Status.Init)
                ad?.Destroy();
            else if (ad == null)
                OnAdFailedToLoad();
            else
                OnAdLoaded(ad);
        });
    }

    private void OnAdLoaded(FullScreenAd ad)
    {
        Debugger.Verbose($"{Tag} OnAdLoaded");
        held.Keep(ad, OnOpened, OnClicked, OnClosed, _ => OnFailed());
        ad.ImpressionRecorded += () => Debugger.Verbose($"{Tag} OnAdImpressionRecorded :: networkAdapterName = {held.networkAdapterName}"
            + $" | responseId = {held.responseId} | adSourceId = {held.adSourceId}");
        PaidEvent.Listen(ad, AdType, $"{Tag} OnAdPaid");
        (status, didClicked) = (Status.Loaded, false);
        Debugger.Verbose($"AdMob Video Impl :: Response Id : {held.responseId}");
        Debugger.Verbose($"AdMob Video Impl :: Ad Source Id : {held.adSourceId}");
        admanagerCallback.OnAdLoad?.Invoke(true);
        if (held.TakeWaitingZone() is not { } zone)
            return;

        Debugger.Verbose($"{Tag} AdMobVideoImpl.OnAdLoaded [RestrictedAds] Video.Show");
        Begin(zone);
    }

    private void OnAdFailedToLoad()
    {
        Destroy();
        admanagerCallback.OnAdLoad?.Invoke(false);
        if (AdAllowedStatus != AdAllowedType.ALL)
            return;

        TaskManager.DoSecondsAfter(Retry, VideoLoadRetryInterval);

        void Retry()
        {
            // Init shows that no ad has arrived and no show has begun during the interval.
            if (status == Status.Init)
                Load(null);
        }
    }

    private void ShowHeld(string zone)
    {
        Debugger.Assert(held.admob != null, $"{Tag} Show() : admob is null{status}");
        if (AdCheck.Fails(held.CanShow, $"{Tag} Show() : admob is not loaded"))
        {
            // A show that cannot start answers on two callbacks, first OnAdClosed and then,
            // through End, OnRewarded. The frame of delay lets Show return first.
            TaskManager.DoNextFrame(() =>
            {
                admanagerCallback.OnAdClosed?.Invoke(false);
                End(Result.SHOW_FAILED);
            });
            return;
        }

        Begin(zone);
    }

    private async Task ShowRestricted(string zone)
    {
        if (status == Status.Loaded)
        {
            Debugger.Verbose($"{Tag} AdMobVideoImpl.Show [RestrictedAds] Video.Show");
            Begin(zone);
            return;
        }

        Debugger.Verbose($"{Tag} AdMobVideoImpl.Show [RestrictedAds]  begin load video ads.");
        if (await held.LoadInTime(zone, () => Load(null)))
            return;

        Debugger.Verbose(
            $"{Tag} AdMobVideoImpl.Show [RestrictedAds] Couldn't show video Ads on time. (in {RestrictedAdShowingSec} sec)");
        // Report without End leaves the status at Init, so an ad that comes late is still accepted
        // and can serve the next Show.
        Report(Result.LOAD_TIMEOUT);
    }

    private void Begin(string zone)
    {
        // Set first, so that a Load during the show does not drop the ad.
        status = Status.Show;
        AdManager.Instance.VideoAdShown = true;
        held.Show(zone, OnRewarded);
        // This must follow held.Show, which saves the old value. The other way round, true would
        // be saved and the sound would stay held after the ad.
        Audio.Hold = true;
    }

    /// <summary>
    /// The ad calls this directly, while HeldAd delays the closed event by a frame. A reward raised
    /// right after the close in the same frame can thus still count.
    /// </summary>
    private void OnRewarded()
    {
        Debugger.Verbose($"{Tag} OnAdRewarded");
        isCompleteShow = true;
    }

    private void OnOpened()
    {
        Debugger.Verbose($"{Tag} OnAdFullScreenContentOpened");
        // Logs the seconds since held.Show: a show begun at 12.0 and opened at 12.5 gives 0.5.
        held.LogDelay();
        Platform.SetRecoverPoint(RecoverPoint);
        admanagerCallback.OnAdShown?.Invoke();
    }

    private void OnClicked()
    {
        Debugger.Verbose($"{Tag} OnAdClicked");
        didClicked = true;
    }

    private void OnClosed()
    {
        Debugger.Verbose($"{Tag} AdMobVideoImpl] OnAdFullScreenContentClosed");
        // Success means an earned reward here, whether or not the ad was clicked.
        held.LogEnd(isCompleteShow);
        End(isCompleteShow ? Result.COMPLETE_SHOW : Result.USER_CANCELED);
    }

    private void OnFailed()
    {
        Debugger.Verbose($"{Tag} OnAdFullScreenContentFailed");
        held.LogEnd(success: false);
        End(Result.SHOW_FAILED);
    }

    /// <summary>
    /// The resolver passes COMPLETE_SHOW, so an ending through it is reported as complete even if
    /// OnRewarded has not run.
    /// </summary>
    private void End(Result result)
    {
        held.EndShow();

        // The game never left the foreground, so no return from the background has cleared the recover point.
        Platform.ClearRecoverPoint(RecoverPoint);
        status = Status.Init;
        Report(result);
        // Cleared after Report, so that the callback can still read didClicked, and before the
        // next show, so that an old reward does not count for it.
        didClicked = isCompleteShow = false;
        Destroy();
        if (AdAllowedStatus == AdAllowedType.ALL)
            Load(null);
    }

    private void Report(Result result)
    {
        var callback = admanagerCallback.OnRewarded;
        // Emptied before the call, because the callback may start another Show that stores a new
        // one. Clearing it afterwards would lose that one.
        admanagerCallback.OnRewarded = null;
        Log.Guard(callback, result);
    }
}
