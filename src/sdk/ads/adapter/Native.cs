/*
 * Picks the banner height by store: a Google build gets the height that HouseAds reports, others
 * get a fixed one.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>Asks the device how high a banner is.</summary>
public static class Native
{
    private const int GuessedHeight = 60;

    public static int GetBannerHeightInPixel(AdShape? size)
    {
        if (ApplicationUtil.IsGoogleStore)
        {
            Debugger.Verbose("PromotionAdMob::Native Google");
            return HouseAds.BannerHeight;
        }

        if (ApplicationUtil.IsAppleStore)
            Debugger.Error("PromotionAdMob::Native The Apple store is set on a build without the Apple branch");
        else
            Debugger.Verbose("PromotionAdMob::Native Unknown Supported Platform");

        // Both branches above end here, so on an Apple build the error is only logged and the
        // caller still gets 60.
        return GuessedHeight;
    }
}
