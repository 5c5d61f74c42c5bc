/*
 * Turns each payment notice of an ad into a log line, a revenue event and higher running totals.
 * Listen subscribes to the ad and passes the work through HouseAds.Execute to Report, which
 * converts the amount, sends the events and ends with AddToTotals. Each call of Listen adds
 * another subscription, so call it once per ad, or its earnings count twice.
 */
using System.Globalization;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>Reports the earnings of an ad, for all three kinds of units.</summary>
internal static class PaidEvent
{
    /// <param name="heading">How the unit's log line begins.</param>
    public static void Listen(HouseAd ad, AdManager.AdType type, string heading) =>
        ad.Paid += value => HouseAds.Execute(() => Report(value, ad.Response, type, heading));

    private static void Report(AdValue value, AdResponse response, AdManager.AdType type, string heading)
    {
        var (micros, precision, currency) = value;
        string network = response.AdapterName;
        Debugger.Verbose($"{heading} received with ad value (in micros): {micros}, precision: {precision}, currency: {currency} "
            + $"from ad network adapter {network}");
        // The amount comes in millionths of a currency unit: 2,500 micros become 0.0025.
        float revenue = micros / 1_000_000f;
        var parameters = new Dictionary<string, string>
        {
            ["ad_status"] = "ilrd",
            ["ad_unit_network_name"] = network,
            ["ad_unit_precision"] = $"{precision}",
            ["mediation"] = "admob",
            ["ad_unit_format"] = $"{type}",
            ["ad_imp_id"] = response.ResponseId == "" ? "unknown" : response.ResponseId,
            ["af_revenue"] = "0",
            ["imp_level_revenue"] = revenue.ToString(CultureInfo.InvariantCulture),
            ["af_currency"] = currency,
        };
        AdMobMediationHelper.SendAdRevenueEvent(precision, type, revenue, network, currency, parameters).Forget();
        if (ApplicationUtil.IsAmazonStore)
            AnalyticsHelper.LogEvent("impression", ANALYTICS_TYPE.APPSFLYER, EventParameters.CreateFromStringDict(parameters!));

        AddToTotals(revenue, type);
    }

    private static void AddToTotals(float revenue, AdManager.AdType type)
    {
        // Disposed on each way out of the method, so the early return for other kinds of ads ends
        // it as well.
        using var together = Preferences.SaveTogether();
        Tell(Platform.IAA_REVENUE_KEY, Platform.IAARevenue += revenue);
        Tell(Platform.LTV_KEY, Platform.LTV += revenue);
        if (type != AdManager.AdType.VIDEO)
            return;

        Tell(Platform.IAA_REWARD_IMP_KEY, ++Platform.IAARewardImp);
        Tell(Platform.IAA_REWARD_REVENUE_KEY, Platform.IAARewardRevenue += revenue);

        // The invariant culture keeps the decimal point: half a unit is sent as 0.5, even where
        // the device would write 0,5.
        static void Tell(string key, IFormattable total) =>
            AnalyticsHelper.SetUserProperty(key, total.ToString(null, CultureInfo.InvariantCulture));
    }
}
