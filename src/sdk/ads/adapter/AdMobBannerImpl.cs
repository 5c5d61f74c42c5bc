/*
 * Wraps one banner view of the ad network and tracks it in a status that decides which calls take
 * effect. Initialize creates the view, Load requests an ad, and Show displays it once OnLoaded has
 * set Loaded; an earlier Show is dropped, not remembered. Load and Reload go through
 * DoWithInitSafety, so they may run later than they were called. After Destroy, Initialize must
 * run again before the next Load.
 */
using Lexiglade.Device;

namespace Corvella.Promotion;

/// <summary>The banner of the device's ad network. The network itself refreshes it, and tries a failed load again.</summary>
public sealed class AdMobBannerImpl : Banner
{
    private const string Tag = "AdMobBannerImpl]";

    private readonly bool onBottom;
    private readonly string adMobId, networkInConfig;
    private readonly AdSize bannerSize;
    private AdBanner? admob;

    public AdMobBannerImpl(bool bannerOnBottom, string adMobId) : this(HeldAd.OwnNetwork, bannerOnBottom, adMobId, AdSize.None)
    {
    }

    public AdMobBannerImpl(string network, bool bannerOnBottom, string adMobId, AdSize bannerSize)
    {
        Debugger.Assert(!string.IsNullOrWhiteSpace(adMobId), $"{Tag} Constructor : adMobId is null, empty or whitespace");
        (networkInConfig, onBottom, this.adMobId, this.bannerSize) = (network, bannerOnBottom, adMobId, bannerSize);
    }

    public enum Status { None, Init, Loading, Loaded, Show, Hide }

    public Status status { get; private set; }
    public string networkAdapterName { get => string.IsNullOrEmpty(field) ? "unknown" : field; private set; }

    public Dictionary<string, string> CreateAdRequest() => AdMobMediationHelper.CreateAdRequest();

    /// <summary>
    /// Passing null to Load keeps the callback of the earlier Load, so that caller hears of this
    /// result too. When this runs from the start-up queue, Load queues itself behind the actions
    /// already waiting.
    /// </summary>
    public override void Reload() => AdMobMediationHelper.DoWithInitSafety(() =>
    {
        if (admob == null)
        {
            Debugger.Verbose($"{Tag} Reload() : admob instance is null");
            return;
        }

        Destroy();
        Initialize();
        Load(null);
    });

    public override void Initialize()
    {
        // An existing view is kept, but its status goes back to None.
        admob ??= CreateView();
        status = Status.None;
    }

    public override void Load(Action<bool>? callback) => AdMobMediationHelper.DoWithInitSafety(() =>
    {
        if (AdCheck.Lacks(admob, $"{Tag} Load : admob is null"))
        {
            Debugger.Verbose($"{Tag} Load : Banner Instance is null");
            return;
        }

        admanagerCallback.OnAdLoad = callback ?? admanagerCallback.OnAdLoad;
        status = Status.Loading;
        admob.Load(CreateAdRequest());
        Debugger.Verbose($"{Tag} Load::this.status : {status}");
    });

    public override int GetBannerHeightInPixel()
    {
        // The height comes from the ad manager and not from the view, so it can be asked before
        // Initialize.
        int height = AdManager.GetBannerHeightInPixel();
        Debugger.Verbose($"{Tag} GetBannerHeightInPixelImpl :{height}");
        return height;
    }

    public override void Show()
    {
        if (AdCheck.Lacks(admob, $"{Tag} Show : admob is null"))
            return;

        Debugger.Verbose($"{Tag} Banner.Show");
        // The loaded statuses include Hide, so a hidden banner comes back without a new load.
        if (IsLoadedImpl())
        {
            status = Status.Show;
            admob.Show();
        }

        Debugger.Verbose($"{Tag} Show::this.status : {status}");
    }

    public override void Destroy()
    {
        Debugger.Verbose($"{Tag} Destroy");
        if (admob == null)
            return;

        // Hide needs both the view and the Show status, so it must come before they are cleared.
        Hide();
        admob.Destroy();
        (admob, status) = (null, Status.Init);
    }

    public override void Hide()
    {
        if (AdCheck.Lacks(admob, $"{Tag} Hide : admob is null"))
            return;

        Debugger.Verbose($"{Tag} OnHide");
        if (IsVisibleImpl())
        {
            status = Status.Hide;
            admob.Hide();
        }

        Debugger.Verbose($"{Tag} Hide::this.status : {status}");
    }

    public override bool IsVisibleImpl() => admob != null && status == Status.Show;
    public override bool IsLoadableImpl() => admob != null && status is Status.None or Status.Init;
    /// <summary>
    /// The "or" joins patterns of "is", so the null check applies to all three statuses.
    /// </summary>
    public override bool IsLoadedImpl() => admob != null && status is Status.Loaded or Status.Show or Status.Hide;
    public override bool IsHiddenImpl() => admob != null && status == Status.Hide;

    private AdBanner CreateView()
    {
        var view = HouseAds.Banner(adMobId, AdSizeUtil.ConvertPromotionAdSizeToGoogleAdSize(bannerSize), onBottom);
        view.Loaded += () => HouseAds.Execute(() => OnLoaded(view));
        view.Failed += OnLoadFailed;
        view.Opened += () => Debugger.Verbose($"{Tag} OnAdFullScreenContentOpened");
        view.Clicked += () => LogLater("Banner.Click");
        view.Closed += () => LogLater("OnAdFullScreenContentClosed");
        view.ImpressionRecorded += () => LogLater("OnAdImpressionRecorded");
        PaidEvent.Listen(view, AdType, $"{Tag} OnAdPaid");
        return view;

        static void LogLater(string line) => HouseAds.Execute(() => Debugger.Verbose($"{Tag} {line}"));
    }

    private void OnLoaded(AdBanner view)
    {
        // An answer can arrive after Reload has replaced its view. Taking it would mark the new
        // view as loaded too early.
        if (view != admob)
            return;

        networkAdapterName = networkInConfig == HeldAd.OwnNetwork ? view.Response.AdapterName : networkInConfig;
        // A refresh by the network also ends here. A shown banner must keep Show, because with
        // Loaded IsVisibleImpl would be false and Hide would do nothing.
        if (!IsLoadedImpl())
            status = Status.Loaded;

        Debugger.Verbose($"{Tag} OnBannerAdLoaded::this.status : {status}");
        Debugger.Verbose($"{Tag} Banner.LResult : success");
        Debugger.Verbose($"{Tag} adapterName : {networkAdapterName}");
        admanagerCallback.OnAdLoad?.Invoke(true);
    }

    /// <summary>
    /// The status is left at Loading. When a later attempt by the network succeeds, OnLoaded moves
    /// it on and reports true through the same callback.
    /// </summary>
    private void OnLoadFailed(string why)
    {
        Debugger.Verbose($"{Tag} OnBannerAdLoadFailed Reason : {why}");
        HouseAds.Execute(() =>
        {
            Debugger.Verbose($"{Tag} OnBannerAdLoadFailed");
            admanagerCallback.OnAdLoad?.Invoke(false);
        });
    }
}
