using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>Banners, interstitials and rewarded videos. The game has no ad network so far, so nothing can be shown.</summary>
public sealed class AdManager : IModuleContext
{
    [Flags]
    public enum Mode { Banner = 1, Interstitial = 16, Video = 256 }

    public enum AdType { NONE, INTERSTITIAL, BANNER, VIDEO }

    /// <summary>An ad is about to cover the game.</summary>
    public event Action<AdType>? OnPrevShow;

    public event Action<AdType>? OnClosed;

    public static AdManager Instance => Lexiglade.Engine.Run.State<AdManager>();

    public bool Running => false;
    public bool IsBannerVisible => false;

    /// <summary>So many cleared levels come before the first interstitial.</summary>
    public int InterstitialTriggerLevel => Preferences.Get("admanager_interstitial_trigger_level", 10);

    public static int GetBannerHeightInPixel() => 0;

    public void Initialize() { }
    public void Run(Mode mode) { }
    public void Stop() { }
    public void SkipInterstitial(float seconds) { }

    public bool IsPossibleToShowInterstitial(string zone, bool isEnter) => false;
    public bool IsPossibleToShowVideo() => false;

    public void ShowInterstitial(string zone, bool isEnter, Action<Interstitial.Result>? onClose) =>
        TaskManager.DoNextFrame(() => onClose?.Invoke(Interstitial.Result.NOT_POSSIBLE_TO_SHOW));

    public void ShowVideo(string zone, Action<Video.Result> onClose) =>
        TaskManager.DoNextFrame(() => onClose(Video.Result.NOT_POSSIBLE_TO_SHOW));

    internal void TellShowing(AdType type) => OnPrevShow?.Invoke(type);
    internal void TellClosed(AdType type) => OnClosed?.Invoke(type);
}
