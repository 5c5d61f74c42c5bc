namespace Corvella.Promotion;

/// <summary>An interstitial whose end was never reported counts as closed.</summary>
public sealed class AdManagerInterstitialClosedCallbackSafeResolver()
    : ClosedCallbackSafeResolver<AdManagerInterstitialClosedCallbackSafeResolver, Interstitial.Result>(
        CLASS_NAME, Interstitial.Result.CLOSED)
{
    public const string CLASS_NAME = nameof(AdManagerInterstitialClosedCallbackSafeResolver);
}
