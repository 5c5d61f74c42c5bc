using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>Starts the device's ad network for the ad manager, and holds back the units' work until it has started.</summary>
public sealed class AdMobMediationHelper : IMediationHelper
{
    /// <summary>The free strip above a banner, in pixels of a display with 160 to the inch.</summary>
    private const float BannerGap = 3, PlainDensity = 160;

    private sealed class State
    {
        public readonly Queue<Action> afterInitAction = [];
        public bool isSDKInitialized;
    }

    private static State Own => Run.State<State>();

    /// <summary>Gives the manager its helper, and the three kinds of units their creators.</summary>
    public static void Install()
    {
        AdManager.SetMediationHelper(new AdMobMediationHelper(), MediationInitTiming.OnInitialize);
        Banner.CreateInstance += (stype, onBottom, key1, size) => new AdMobBannerImpl(stype, onBottom, key1, size);
        Interstitial.CreateInstance += (_, key1, pID) => new AdMobInterstitialImpl(key1, pID);
        Video.CreateInstance += (stype, key1, pID) => new AdMobVideoImpl(stype, key1, pID);
    }

    /// <summary>Runs the action as soon as the network has started, or at once if it has. If it never starts, nothing runs.</summary>
    public static void DoWithInitSafety(Action action)
    {
        if (Own.isSDKInitialized)
            action();
        else
            Own.afterInitAction.Enqueue(action);
    }

    /// <summary>Reports what an ad has earned. A sum that the publisher has only estimated is limited to the server's cap.</summary>
    public static async Task SendAdRevenueEvent(
        AdPrecision precision, AdManager.AdType adType, float revenue, string networkName, string currencyCode,
        IReadOnlyDictionary<string, string> parameters)
    {
        if (precision == AdPrecision.PublisherProvided && await AppsFlyerAdRevenueHelper.GetECPMCap($"{adType}") is { } cap)
            revenue = Math.Min(revenue, (float)cap / 1000);

        Attribution.LogAdRevenue(networkName, "admob", revenue, currencyCode, parameters);
    }

    public static int GetBannerAdditionalRequiredHeight() =>
        (int)(NativeInterface.ScreenDPI / PlainDensity * BannerGap) + (ApplicationUtil.IsAppleStore ? (int)View.SafeArea.Min.Y : 0);

    public static bool WantsToQuit()
    {
        Debugger.Verbose("AdMobMediationHelper] WantsToQuit");
        var ads = AdManager.Instance;
        Destroy("Banner", ads.BannerInst, unit => unit.Destroy());
        Destroy("interstitial", ads.InterstitialInst, unit => unit.Destroy());
        Destroy("video", ads.VideoInst, unit => unit.Destroy());
        return true;

        static void Destroy<T>(string name, T? unit, Action<T> destroy) where T : class
        {
            if (unit == null)
                return;

            Debugger.Verbose($"AdMobMediationHelper] Destroy {name}");
            destroy(unit);
        }
    }

    public void Initialize()
    {
        HouseAds.Set("RaiseEventsOnMainThread", true);
        HouseAds.Start(OnStarted);
        HouseAds.Set("PauseOnBackground", true);
    }

    public void SetAdsMuted(bool muted)
    {
        HouseAds.Set("Volume", muted ? 0 : 1);
        HouseAds.Set("Muted", muted);
    }

    public int GetBannerHeightInPixel(AdSize adSize)
    {
        int height = Native.GetBannerHeightInPixel(AdSizeUtil.ConvertPromotionAdSizeToGoogleAdSize(adSize))
            + GetBannerAdditionalRequiredHeight();
        Debugger.Verbose($"NativeInterface.GetBannerHeightInPixel : {adSize} => {height}");
        return height;
    }

    /// <summary>The extras of every load. "npa" asks for ads that are not personalised.</summary>
    internal static Dictionary<string, string> CreateAdRequest()
    {
        // In Korea the player's choice counts only if they were asked. Older versions did not ask.
        bool counts = Platform.IsEU() || (Platform.IsKorea && Platform.IsShownTargetingAdsAgreed);
        return new() { ["npa"] = counts && !Platform.IsTargetingAdsAgreed ? "1" : "0" };
    }

    private static void OnStarted(IReadOnlyDictionary<string, bool> adapters)
    {
        Debugger.Verbose($"finished initialize admob : {string.Join(", ", adapters)}");
        foreach (var (name, isReady) in adapters)
            Debugger.Verbose($"Adapter: {name} {(isReady ? "is initialized." : "not ready.")}");

        Run.MayQuit += WantsToQuit;
        HouseAds.Execute(() =>
        {
            // An action may queue another one, as a reload ends in a load.
            while (Own.afterInitAction.TryDequeue(out var action))
                Log.Guard(action);

            Own.isSDKInitialized = true;
        });
    }
}
