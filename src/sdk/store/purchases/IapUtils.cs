using System.Globalization;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The small tools of the purchase helper: reasons and prices from their texts, the store's name, and waiting.</summary>
public static class IapUtils
{
    private static readonly ArgumentCheck Check = new(nameof(IapUtils));

    /// <summary>Only names count: an error text of "0" must not pass for a success.</summary>
    public static Reason Str2Reason(string? str)
    {
        Check.NotEmpty(str);
        return Enum.GetValues<Reason>()
            .FirstOrDefault(reason => reason.ToString().Equals(str, StringComparison.OrdinalIgnoreCase), Reason.Unknown);
    }

    public static string GetIapStoreName() => PlatformContext.storeType switch
    {
        PlatformContext.StoreType.GoogleStore => "GooglePlay",
        PlatformContext.StoreType.AmazonStore => "AmazonApps",
        PlatformContext.StoreType.AppleStore => "AppleAppStore",
        PlatformContext.StoreType.WindowsStore => "WinRT",
        _ => "",
    };

    /// <summary>Looks every so many milliseconds of game time; false at the time-out, of which a negative one is none.</summary>
    public static async Task<bool> WaitUntil(Func<bool> condition, int frequency = 32, int timeout = -1)
    {
        for (long elapsed = 0; !condition(); elapsed += frequency)
        {
            await Wait.Seconds(frequency / 1000.0);
            if (timeout >= 0 && elapsed > timeout)
                return false;
        }

        return true;
    }

    /// <summary>The catalogue's price in dollars; none when its text is no number.</summary>
    public static decimal? PriceOf(ShopItem item) =>
        decimal.TryParse(item.price, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal price) ? price : null;
}
