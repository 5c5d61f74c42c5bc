/*
 * Keeps the player's country code in the preference store and refreshes it from the server.
 * GetUserCountry fetches the reply, TakeCountry picks out its "country" member, and SetUserCountry
 * stores that, so the next read of UserCountry returns it. If no request is made, the stored
 * country stays as it was.
 */
using Lexiglade.Net;
using Newtonsoft.Json;
using Q7RModule.SimpleJsonBase;

namespace Q7RPlatform.Core;

// The player's country by their network address. The rules of consent use the device's country instead.
public partial class Profile
{
    public const string DEFAULT_COUNTRY = "ZZ";

    public const string CountryKey = "Profile.country";

    public static string UserCountry => Preferences.Get(CountryKey, DEFAULT_COUNTRY);
    public static bool IsCountryDataDownloading => Own.IsCountryDataDownloading;

    public static void SetUserCountry(string? country)
    {
        if (string.IsNullOrEmpty(country))
        {
            Debugger.Verbose("Profile.SetUserCountry: country is null or empty");
            country = DEFAULT_COUNTRY;
        }

        Preferences.Set(CountryKey, country);
        Debugger.Verbose($"Profile.SetUserCountry: {country}");
    }

    /// <summary>Asks the server. Call this after the start, because a frame that sends the first request of a run takes much longer.</summary>
    public static async Task GetUserCountry()
    {
        if (!Run.Outside.IsReachable || ServiceAddresses.Geolocation is not { } address)
            return;

        if (IsCountryDataDownloading)
        {
            Debugger.Verbose("Core :: Profile :: GetUserCountry :: already downloading");
            return;
        }

        // Set before the await, so that a call made while the reply is pending returns early
        // instead of sending a second request.
        Own.IsCountryDataDownloading = true;
        try
        {
            TakeCountry(await CorvellaRequest.GetAsyncWithoutEncrypt(address));
        }
        catch (JsonException error)
        {
            Debugger.Warning($"Core :: Profile :: GetUserCountry :: unreadable reply: {error.Message}");
        }
        finally
        {
            // Other exceptions than JsonException reach the caller, but they too must clear the
            // flag, or later calls in this run would find a download still going.
            Own.IsCountryDataDownloading = false;
        }
    }

    private static void TakeCountry(string reply)
    {
        var members = SimpleJsonConverter.Deserialize<Dictionary<string, string?>>(reply);
        // A reply of {} keeps the stored country, while {"country":null} passes this check and
        // makes SetUserCountry store "ZZ".
        if (members == null || !members.TryGetValue("country", out string? country))
            return;

        Debugger.Verbose($"Core :: Profile :: GetUserCountry :: User Country: {country}");
        SetUserCountry(country);
    }
}
