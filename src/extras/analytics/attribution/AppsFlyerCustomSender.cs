/*
 * Builds the query for a click or an impression and sends it as a GET request. Both senders first
 * call Complete, which fills in the studio's fixed values and checks that the required keys are
 * there; Send then composes the query and starts SendEventLog as a coroutine. That coroutine makes
 * the last checks, on address, network and consent, before anything leaves the device. The
 * caller's dictionary is changed on the way.
 */
using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>
/// Reports that another of the studio's games was shown or clicked. Sends nothing, because the game ships without addresses for this.
/// </summary>
public static class AppsFlyerCustomSender
{
    public const string pubid = "corvella", cost_model = "CPI", cost_currency = "USD";

    /// <summary>
    /// The appid becomes part of the path, and the other keys travel as query parameters.
    /// </summary>
    private static readonly string[] keys =
        ["appid", "af_siteid", "af_ad", "pid", "af_cost_model", "af_cost_currency", "af_cost_value", "c"];

    public static string? clickURL => ServiceAddresses.AttributionClicks;
    public static string? impressionURL => ServiceAddresses.AttributionImpressions;

    /// <summary>
    /// Looks only for the keys, not at their values, and logs the first that is missing in the
    /// order above.
    /// </summary>
    public static bool ValidateParameters(IDictionary<string, string> parameters)
    {
        string? missing = keys.FirstOrDefault(key => !parameters.ContainsKey(key));
        if (missing != null)
            Debugger.Log($"AppsFlyerCustomSender.ValidateParameters::paramters are invalid!!! ({missing})");

        return missing == null;
    }

    public static void SendCPImpressionEvent(IDictionary<string, string> parameters)
    {
        if (!Complete(parameters))
        {
            Debugger.Log("AppsFlyerCustomSender.SendCPImpressionEvent::paramters are invalid!!!");
            return;
        }

        string device = IsNumbered(parameters["appid"]) ? "advertising_id" : "idfa";
        Send(impressionURL, parameters, $"&{device}={Uri.EscapeDataString(Profile.VID)}");
    }

    /// <summary>
    /// Unlike an impression, a click carries no device id.
    /// </summary>
    public static void SendCPClickEvent(IDictionary<string, string> parameters)
    {
        if (Complete(parameters))
            Send(clickURL, parameters, device: "");
        else
            Debugger.Log("AppsFlyerCustomSender.SendCPClickEvent::parameters are invalid!!!");
    }

    /// <summary>
    /// The query starts with the app's id and is appended as it is, so the address must end where
    /// that id belongs. A failed request is logged and not repeated.
    /// </summary>
    public static IEnumerator<Wait> SendEventLog(string? url, string query)
    {
        if (url == null || !Run.Outside.IsReachable)
            yield break;

        // Consent stops the request only where it is required and has not been given.
        if (Platform.IsNeedTargetingAdsAgree() && !Platform.IsTOSAgreed)
        {
            Debugger.Log("AppsFlyerCustomSender.SendEventLog:: GDPR not agreed");
            yield break;
        }

        using var request = new Transfer(HttpMethod.Get, url + query);
        yield return request.Send();
        Debugger.Log($"AppsFlyerCustomSender.SendLog result : {request.Error.text}");
    }

    private static bool IsNumbered(string appId) => appId.Any(char.IsAsciiDigit);

    /// <summary>
    /// The fixed values are written before the check, replacing the caller's own, so only appid,
    /// af_siteid, af_ad, af_cost_value and c can be missing. The dictionary must be writable.
    /// </summary>
    private static bool Complete(IDictionary<string, string> parameters)
    {
        (parameters["pid"], parameters["af_cost_model"], parameters["af_cost_currency"]) = (pubid, cost_model, cost_currency);
        return ValidateParameters(parameters);
    }

    private static void Send(string? url, IDictionary<string, string> parameters, string device)
    {
        string appId = parameters["appid"];
        // Entries beyond the required keys are sent as well. Values are escaped, so "a b" under c
        // becomes &c=a%20b.
        var others = parameters.Where(entry => entry.Key != "appid").Select(entry => $"&{entry.Key}={Uri.EscapeDataString(entry.Value)}");
        // Each part after the question mark brings its own &, so a click for appid 12345 starts
        // with id12345?& and the device part can be left empty.
        string query = $"{(IsNumbered(appId) ? "id" : "")}{Uri.EscapeDataString(appId)}?{device}{string.Concat(others)}";
        Debugger.Log($"AppsFlyerCustomSender.Send::{url} {query}");
        TaskManager.StartCoroutine(SendEventLog(url, query));
    }
}
