/*
 * Fetches one number over HTTP: it builds a query from store, ad kind and locale, sends it
 * encrypted, and parses the answer. A missing service address, a failed request and an unusable
 * answer all end in null, so a caller has a single case to handle.
 */
using System.Globalization;
using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Asks the server for the highest believable revenue of a thousand ads of one kind in the player's country.</summary>
public static class AppsFlyerAdRevenueHelper
{
    private const double TimeOutSeconds = 3;

    /// <summary>Returns null if no number comes in time.</summary>
    public static async Task<double?> GetECPMCap(string adType)
    {
        if (ServiceAddresses.EcpmCap is not { } service)
            return null;

        string platform = PlatformContext.storeType switch
        {
            PlatformContext.StoreType.AppleStore => "ios",
            PlatformContext.StoreType.GoogleStore => "android",
            PlatformContext.StoreType.AmazonStore => "amazon",
            _ => "none",
        };
        string query = $"platform={platform}&adtype={adType}&geo={NativeInterface.GetCurrentLocaleID()}".ToLowerInvariant();
        Debugger.Verbose($"GetECPMCap params {query}");

        // Encrypted first, then escaped, so that characters with a meaning of their own in an
        // address arrive unchanged.
        string data = Uri.EscapeDataString(Encryptor.Encrypt(query));
        using var request = new Transfer(HttpMethod.Get, $"{service}/api/v1/ecpm_cap?data={data}");
        var error = await request.SendWithin(TimeOutSeconds);
        if (error.text != null)
        {
            Debugger.Log(error.Level, $"Failed to retrieve ECPMCap {error.text}");
            return null;
        }

        // The number needs a decimal point whatever the device's culture. Thus 12.5 and 0 are
        // accepted, while -1, NaN and 1,200 give null.
        return double.TryParse(request.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out double cap) && cap >= 0 ? cap : null;
    }
}
