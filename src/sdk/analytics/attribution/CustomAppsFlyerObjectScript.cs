/*
 * Implements the service's listener by logging each answer under the callback's name. Only
 * OnConversionDataSuccess is virtual, so a subclass can react to that one, and must call the base
 * method to keep the log entry.
 */
using Lexiglade.Device;

namespace Lexiglade.Analytics;

/// <summary>A listener of the attribution service that only logs each call.</summary>
public class CustomAppsFlyerObjectScript : Component, Attribution.IListener
{
    public virtual void OnConversionDataSuccess(string data) => Attribution.LogCallback("didReceiveConversionData", data);
    public void OnConversionDataFail(string error) => Attribution.LogCallback("didReceiveConversionDataWithError", error);
    public void OnAppOpenAttribution(string data) => Attribution.LogCallback("onAppOpenAttribution", data);
    public void OnAppOpenAttributionFailure(string error) => Attribution.LogCallback("onAppOpenAttributionFailure", error);
}
