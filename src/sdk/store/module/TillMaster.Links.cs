using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

// Opens pages of the store that the game came from.
public partial class TillMaster
{
    private const string AppleWebStore = "https://apps.apple.com";
    private const string AppleSearch = "itms-apps://search.itunes.apple.com/WebObjects/MZSearch.woa/wa/search";

    /// <param name="storeParam">The id of another app. If null, the game's own page opens.</param>
    public static void OpenStore(string? storeParam = null, bool reviewPage = false)
    {
        Debugger.Verbose("IAPHelper.OpenStore");
        Leave(PageLink(storeParam is null or "" ? null : Uri.EscapeDataString(storeParam), reviewPage));
    }

    public static void SearchStore(string keyword)
    {
        if (string.IsNullOrEmpty(keyword))
        {
            Debugger.Assert(false, "IAPHelper.SearchStore - keywork is null");
            return;
        }

        Debugger.Verbose($"IAPHelper.SearchStore: {keyword}");
        string term = Uri.EscapeDataString(keyword);
        Leave(PlatformContext.storeType switch
        {
            PlatformContext.StoreType.AppleStore => $"{AppleSearch}?media=software&submit=media&term={term}",
            PlatformContext.StoreType.GoogleStore => $"market://search?c=apps&q={term}",
            _ => null,
        });
    }

    private static string? PageLink(string? app, bool review)
    {
        string? storeKey = PlatformContext.ConfigurationTable.storekey;
        string bundle = NativeInterface.GetBundleIdentifier();

        if (ApplicationUtil.IsRuntimeAppleStore)
            return $"{AppleWebStore}/app/id{app ?? storeKey}?mt=8{(review ? "&action=write-review" : "")}";

        if (ApplicationUtil.IsRuntimeGoogleStore)
            return $"market://details?id={app ?? bundle}";

        if (ApplicationUtil.IsRuntimeAmazonStore)
            return $"amzn://apps/android?p={bundle}";

        return ApplicationUtil.IsRuntimeWindowsStore ? $"ms-windows-store://{(review ? "review" : "pdp")}/?ProductId={storeKey}" : null;
    }

    // Set the recover point only if a browser really opens. Otherwise the next real return from the background would not count as one.
    private static void Leave(string? link)
    {
        if (link != null && Links.Open(link) && Links.IsWebOrMail(link))
            Platform.SetRecoverPoint(RecoverPoint);
    }
}
