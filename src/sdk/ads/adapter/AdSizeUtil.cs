/*
 * Maps a configured banner size to the shape that the network understands, with None standing for
 * the default of the current store.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>Turns the configuration's banner sizes into the network's.</summary>
public static class AdSizeUtil
{
    public static AdSize GetDefaultAdSize() => ApplicationUtil.IsAppleStore ? AdSize.SmartBanner : AdSize.AdaptiveBanner;

    /// <summary>
    /// The banner's view and the helper's height both come from this mapping, so they agree on the
    /// shape. A size without a match fails the assertion and gives null.
    /// </summary>
    public static AdShape? ConvertPromotionAdSizeToGoogleAdSize(AdSize adSize)
    {
        AdShape? shape = (adSize == AdSize.None ? GetDefaultAdSize() : adSize) switch
        {
            AdSize.Banner => AdShape.Standard,
            AdSize.MediumRectangle => AdShape.MediumRectangle,
            AdSize.IABBanner => AdShape.FullBanner,
            AdSize.Leaderboard => AdShape.Leaderboard,
            AdSize.SmartBanner => AdShape.Smart,
            AdSize.AdaptiveBanner => AdShape.AnchoredAdaptive,
            _ => null,
        };
        Debugger.Assert(shape != null, $"AdMobMediationHelper::GetBannerHeightInPixel _ Not support AdSize : {adSize}");
        return shape;
    }
}
