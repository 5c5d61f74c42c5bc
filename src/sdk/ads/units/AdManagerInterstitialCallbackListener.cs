namespace Corvella.Promotion;

/// <summary>Where an interstitial keeps the manager's callbacks.</summary>
public sealed class AdManagerInterstitialCallbackListener
{
    public Action<bool>? OnAdLoad { get; set; }
    public Action? OnAdShown { get; set; }
    public Action<Interstitial.Result>? OnAdClosed { get; set; }
}
