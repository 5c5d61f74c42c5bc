using System.Globalization;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>Small methods for purchases: read reasons and prices, name the store, and wait.</summary>
public static class IapUtils
{
    private static readonly ArgumentCheck Check = new(nameof(IapUtils));

    /// <summary>Reads a reason by its name. A number is unknown, because "0" would otherwise count as a success.</summary>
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

    /// <summary>Waits for a condition. Both times are in milliseconds. Returns false after the time-out, unless that is negative.</summary>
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

    /// <summary>The catalogue's price in dollars. Null if its text is no number.</summary>
    public static decimal? PriceOf(ShopItem item) =>
        decimal.TryParse(item.price, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal price) ? price : null;
}
