/*
 * Sets up and starts the attribution service with the values that AppsFlyerManager has put into
 * the properties, then receives the service's answer about the install. That answer comes only if
 * getConversionData is true, because otherwise no listener is registered.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Starts the attribution service in its first frame, and stores in the profile what led to the install.</summary>
public sealed class AppsFlyerObjectScript : CustomAppsFlyerObjectScript
{
    public string? devKey { get; set; }
    public string? appID { get; set; }
    public string? UWPAppID { get; set; }
    public bool getConversionData { get; set; }

    public override void OnConversionDataSuccess(string data)
    {
        base.OnConversionDataSuccess(data);
        var told = Attribution.ToDictionary(data);
        Take("campaign", value => Profile.Campaign = value);
        Take("af_siteid", value => Profile.AFSiteID = value);
        Take("media_source", value => Profile.MediaSource = value);
        Take("af_keywords", value => Profile.AFKeywords = value);

        // A key that the answer lacks leaves the profile's value as it was, while a key with a
        // null value stores an empty text.
        void Take(string key, Action<string> store)
        {
            if (told.TryGetValue(key, out string? value))
                store(value ?? "");
        }
    }

    protected override void OnFirstFrame()
    {
        Debugger.Log($"AppsFlyer::initSDK : {(string.IsNullOrEmpty(devKey) ? "" : "***")} / {appID} / {getConversionData}");
        Attribution.Init(devKey, appID, getConversionData ? this : null);
        // Has to stay between Init and Start: handlers such as the retention event and the ad
        // revenue module need a service that is set up.
        AppsFlyerManager.RaiseAfterInitialize();
        Attribution.CollectConsentString();
        Attribution.Start();
        AnalyticsHelper.SetUserProperty("af_id", Attribution.Id);
        Debugger.Log($"AppsFlyerId : {Attribution.Id}");
    }
}
