/*
 * Builds the ad units from the configuration and turns them on and off. Initialize comes first: it
 * stores the configuration, creates the units, may start loading videos, and a frame later begins
 * to fetch the remote settings. Run then sets the ad types from its mode and starts the banner and
 * the interstitial, and Stop ends them, after which Run may be called again. SetMediationHelper
 * has to come before Initialize, which looks for the helper. The static settings live in State,
 * apart from the manager.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;
using EngineRun = Lexiglade.Engine.Run;

namespace Corvella.Promotion;

/// <summary>Shows all ads: a banner, interstitials by named zone, and rewarded videos capped per day.</summary>
/// <remarks>Videos load without <see cref="Run"/>, so that a player who has paid, and sees no other ads, can ask for one.</remarks>
[SendInterface(typeof(IModuleContext))]
public sealed partial class AdManager : IModuleContext
{
    public const string TAG = "AdManager";

    /// <summary>How many seconds a show waits for its ad to load where ads are restricted.</summary>
    public const float RestrictedAdShowingSec = 3;

    private const long Megabyte = 1024 * 1024;

    private int mode = AdManagerMode.All;
    /// <summary>
    /// CreateAdsInstance sets these for the units it finds in the configuration, and Run later
    /// overwrites them with the bits of its mode.
    /// </summary>
    private bool useVideo, useInterstitial, useBanner;

    public AdManager()
    {
        MemoryWarnings.Instance.UsageChanged += OnMemoryUsagedChanged;
        MemoryWarnings.Instance.Low += OnLowMemory;
        // This event can come before Initialize, so its handler checks HasInstance.
        Platform.OnEnterFromApplicationPause += OnEnterFromApplicationPauseEvent;
    }

    public enum AdType { NONE, INTERSTITIAL, BANNER, VIDEO }

    /// <summary>Restricted ads are loaded only when a show is asked for.</summary>
    public enum AdAllowedType { PROHIBITED, RESTRICTED, ALL }

    /// <summary>
    /// One object per engine run. Reading it does not touch Instance, so the settings can be made
    /// before the manager is used.
    /// </summary>
    private sealed class State
    {
        public bool HasInstance;
        /// <summary>
        /// A negative number means "not read yet". The getter then asks the device and keeps the
        /// answer.
        /// </summary>
        public int SystemMemorySize = -1;
        public IMediationHelper? MediationHelper;
        public MediationInitTiming MediationInitTiming;
        public Configuration? Config;
        public AdAllowedType AdAllowedStatus = AdAllowedType.ALL;
        public MemoryUsage MemoryUsage;
        public IScreenLock ScreenLock = new DefaultScreenLock();
        /// <summary>
        /// The threshold is in megabytes and the load timeout in seconds. With these values, a
        /// device with 2048 MB loads its videos in turn and waits about 100 seconds at most for
        /// each, while one with 2049 MB starts them together.
        /// </summary>
        public int VideoInstanceCount = 3, LowEndDeviceMemoryThreshold = 2048, WaitForVideoLoadTimeOut = 100, VideoLoadRetryInterval = 30;
        public int AdconfigRewardDailyLimit = DefaultRewardDailyLimit;
    }

    /// <summary>Never null. Until <see cref="HasInstance"/> is true, it has no ads and refuses every show.</summary>
    public static AdManager Instance => EngineRun.State<AdManager>();

    /// <summary>Whether the platform has initialised the manager.</summary>
    public static bool HasInstance => Own.HasInstance;

    public static Configuration? Config => Own.Config;
    public static AdAllowedType AdAllowedStatus { get => Own.AdAllowedStatus; internal set => Own.AdAllowedStatus = value; }

    /// <summary>In megabytes.</summary>
    public static int SystemMemorySize =>
        Own.SystemMemorySize >= 0 ? Own.SystemMemorySize : Own.SystemMemorySize = EngineRun.Outside.Facts.MemoryMegabytes;

    public static IScreenLock ScreenLock
    {
        get => Own.ScreenLock;
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            Debugger.Verbose($"{TAG} :: ScreenLock setter :: {value.GetType().Name}");
            // Change the lock between shows. Open and Finish each read this property, so a change
            // during a show would unlock another object than the one that was locked.
            Own.ScreenLock = value;
        }
    }

    public bool Running { get; private set; }
    public Banner? BannerInst { get; private set; }
    public Interstitial? InterstitialInst { get; private set; }

    /// <summary>While this is true, the game draws its dark strip behind the banner.</summary>
    public bool IsBannerVisible => Running && BannerInst is { IsVisible: true };

    private static State Own => EngineRun.State<State>();
    private static Clock Clock => EngineRun.Clock;

    public static void SetMediationHelper(IMediationHelper? helper, MediationInitTiming timing)
    {
        Debugger.Assert(helper != null, "helper is null");
        Debugger.Assert(Own.MediationHelper == null, "Mediation Helper is already setted. Check Multi Mediation is included");
        (Own.MediationHelper, Own.MediationInitTiming) = (helper, timing);
    }

    /// <summary>
    /// The height is 0 until both the helper and the configuration are there.
    /// </summary>
    public static int GetBannerHeightInPixel() =>
        AdCheck.Lacks(Own.MediationHelper, "mediationHelper is null") || Config == null
            ? 0
            : Own.MediationHelper.GetBannerHeightInPixel(Config.bannerSize);

    public void Initialize() => Initialize(Configuration.GetConfig());

    /// <param name="m">Bits of <see cref="AdManagerMode"/>.</param>
    public void Run(int m)
    {
        Debugger.Verbose("AdManager.Run");
        if (!MayRun(m))
            return;

        (mode, Running) = (m, true);
        Debugger.Verbose($"AdManager.Run - Mode : {mode} Ads Type");
        // A type in the mode but not in the configuration gets a true flag without a unit, which
        // is why the starts below also test for null.
        useVideo = (mode & AdManagerMode.Video) != 0;
        useInterstitial = (mode & AdManagerMode.Interstitial) != 0;
        useBanner = (mode & AdManagerMode.Banner) != 0;
        Debugger.Verbose($"AdManager.Run use Video : {useVideo}, Interstiial : {useInterstitial}, Banner : {useBanner}");

        // Initialize may already have begun to load the videos, so a mode without them has to
        // destroy them here.
        if (!useVideo)
            videoList.ForEach(video => video.Destroy());

        if (useBanner && BannerInst != null)
            RunBannerAds();

        // Where ads are restricted, the interstitial is left to load when a show is asked for. The
        // banner has no such condition.
        if (AdAllowedStatus == AdAllowedType.ALL && useInterstitial && InterstitialInst != null)
            RunInterstitialAds();
    }

    /// <summary>Ends the banner and the interstitials. Videos can still be asked for.</summary>
    public void Stop()
    {
        Debugger.Verbose($"{TAG} :: Stop");
        if (!Running)
        {
            Debugger.Warning($"{TAG} :: Stop :: AdManager is not running..");
            return;
        }

        try
        {
            if (useBanner)
                BannerInst?.Destroy();
        }
        catch (Exception error)
        {
            Debugger.Assert(false, $"BannerDestory failed msg:{error.Message}, stack:{error.StackTrace}");
        }

        // Interstitial requests, the delayed start of an open interstitial and IsBannerVisible all
        // read this flag. It must also be false before Run is accepted again.
        Running = false;
    }

    public void SetAdsMuted(bool muted)
    {
        Debugger.Assert(Own.MediationHelper != null, "mediationHelper is null");
        Own.MediationHelper?.SetAdsMuted(muted);
    }

    public void ShowBanner()
    {
        Debugger.Verbose($"{TAG} :: ShowBanner :: Start");
        if (AdCheck.Lacks(BannerInst, "Banner Instance is null"))
            return;

        if (BannerInst.IsLoadedImpl())
            BannerInst.Show();
        else
            Debugger.Verbose($"{TAG} :: ShowBanner :: The banner hasn't loaded yet!");
    }

    public void HideBanner()
    {
        Debugger.Verbose($"{TAG} :: HideBanner :: Start");
        Debugger.Assert(BannerInst != null, "Banner Instance is null");
        BannerInst?.Hide();
    }

    public void BannerReload()
    {
        if (!Running)
            Debugger.Verbose($"{TAG} :: BannerReload :: Running is false");
        else if (!AdCheck.Lacks(BannerInst, "Banner Instance is null"))
            BannerInst.Reload();
    }

    internal void Initialize(Configuration? config)
    {
        Debugger.Verbose($"{TAG} :: Initialize Start");
        (Own.HasInstance, Own.Config) = (true, config);
        // HasInstance is already true here, so a missing configuration still counts as
        // initialised, but without any units.
        if (AdCheck.Lacks(config, $"{TAG} :: Initialize :: configuration is null"))
            return;

        // On such a device, neither the mediation nor the units are created, and the remote
        // settings are not fetched.
        if (AdAllowedStatus == AdAllowedType.PROHIBITED)
        {
            Debugger.Verbose($"Skipped. because device RAM is lower than 1GB. (systemMemorySize={SystemMemorySize})");
            return;
        }

        // The helper goes before the units, because videos can start to load a few lines below. If
        // its timing is OnNextFrame, this call does nothing and InitializeNextFrame does the work.
        InitializeMediation(MediationInitTiming.OnInitialize);
        CreateAdsInstance(config);
        if (useVideo && AdAllowedStatus == AdAllowedType.ALL)
            RunVideoAds().Forget();

        Debugger.Verbose($"{TAG} :: Initialize End");
        InitializeNextFrame().Forget();
    }

    private static void InitializeMediation(MediationInitTiming timing)
    {
        // Two places call this, each with its own timing, and the one that matches starts the
        // helper. The timing is tested first, so a missing helper is reported just by the matching
        // call.
        if (Own.MediationInitTiming != timing || AdCheck.Lacks(Own.MediationHelper, "mediationHelper is null"))
            return;

        Debugger.Verbose("MediationHelper Initialize");
        Own.MediationHelper.Initialize();
    }

    private static void OnMemoryUsagedChanged(MemoryUsage usage)
    {
        Debugger.Verbose($"{TAG} :: OnMemoryUsagedChanged : before - {Own.MemoryUsage} | after - {usage}");
        Own.MemoryUsage = usage;
    }

    private static void OnLowMemory()
    {
        // Both numbers are in bytes and are logged in whole megabytes, rounded down. With 300 MB
        // reserved and 260 MB allocated, 40 MB is unused; if more is allocated than reserved, the
        // log shows 0 and not a negative number.
        var (reserved, allocated) = MemoryWarnings.Heap;
        Debugger.Verbose($"{TAG} :: OnLowMemory | Reserved Memory : {reserved / Megabyte} | Total Allocated Memory : "
            + $"{allocated / Megabyte} | Total Unused Reserved Memory : {Math.Max(0, reserved - allocated) / Megabyte}");
    }

    private async Task InitializeNextFrame()
    {
        // Initialize returns to its caller at this point, and the rest runs a frame later. A
        // helper with the later timing is started before the remote settings are read.
        await Wait.NextFrame;
        Debugger.Verbose($"{TAG} :: InitializeNextFrame Start");
        InitializeMediation(MediationInitTiming.OnNextFrame);
        WillChangeMediationAsync().Forget();
        Debugger.Verbose($"{TAG} :: InitializeNextFrame End");
    }

    private void CreateAdsInstance(Configuration config)
    {
        // A missing list counts as empty. If a type occurs twice, the later interstitial or banner
        // replaces the earlier one, while videos are added to the list.
        foreach (var order in config.order ?? [])
        {
            // An empty key or "none", in any case, leaves the type without a unit and its flag
            // unchanged.
            if (string.IsNullOrEmpty(order.primaryKey) || order.primaryKey.Equals("none", StringComparison.OrdinalIgnoreCase))
                continue;

            switch (order.adType)
            {
                case AdType.INTERSTITIAL:
                    (useInterstitial, InterstitialInst) = (true, Interstitial.Create(order.adNetwork, order.primaryKey, order.placementID));
                    break;
                case AdType.VIDEO:
                    useVideo = true;
                    // One order can give several videos: up to VideoInstanceCount with "admob" as
                    // mediation, and at most one otherwise.
                    CreateVideos(order, config.mediation);
                    break;
                case AdType.BANNER:
                    (useBanner, BannerInst) = (true, Banner.Create(order.adNetwork, order.primaryKey, config.bannerSize, true));
                    break;
                default:
                    Debugger.Assert(false, $"{order.adType} is not supported");
                    break;
            }
        }
    }

    private bool MayRun(int m)
    {
        if (AdCheck.Fails(m is >= AdManagerMode.Banner and <= AdManagerMode.All, FormattableString.Invariant($"{m} is not AdType")))
            return false;

        if (AdAllowedStatus == AdAllowedType.PROHIBITED)
        {
            Debugger.Verbose(
                $"Called AdManager.Run() : Skipped. because device RAM is lower than 1GB. (systemMemorySize={SystemMemorySize})");
            return false;
        }

        // This refuses Run, not the videos: Initialize loads them without it, and ShowVideo does
        // not ask for Running.
        if (Profile.IsBigMouth)
        {
            Debugger.Verbose("AdManager.Run - Stop because user is BigMouth.");
            return false;
        }

        // The configuration is tested first, so a Run before Initialize is reported as a missing
        // configuration.
        return !AdCheck.Lacks(Config, "AdManager.Run configuration is null") && !AdCheck.Fails(!Running, "AdManager.Run Already Running!");
    }

    private void RunBannerAds()
    {
        Debugger.Verbose("AdManager.RunBannerAds");
        var banner = BannerInst;
        if (AdCheck.Lacks(banner, "BannerInst is null"))
            return;

        banner.Initialize();
        if (banner.IsLoadableImpl())
            banner.Load(OnLoaded);

        void OnLoaded(bool success)
        {
            Debugger.Verbose($"BannerInst.Load::Callback from AdManager.RunBannerAds::success:{success},"
                + $"BannerInst.IsLoaded:{banner.IsLoaded}, BannerInst.IsHidden:{banner.IsHidden}");
            // The load ends later, and the banner may have been hidden by then. It must stay
            // hidden, so success alone is not enough to show it.
            if (success && banner.IsLoaded && !banner.IsHidden)
                ShowBanner();
        }
    }
}
