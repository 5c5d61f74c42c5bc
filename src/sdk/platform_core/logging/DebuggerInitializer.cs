using System.Collections;
using Lexiglade.Device;
using Newtonsoft.Json;

namespace Q7RPlatform.Core;

/// <summary>
/// Keeps the log out of crash reports and dumps until the player has agreed to the terms, if their country requires consent.
/// </summary>
[SendInterface(typeof(IDebuggerInitializer))]
public sealed class DebuggerInitializer : IDebuggerInitializer
{
    public bool IsDebuggerBlocked() => Platform.IsNeedTargetingAdsAgree() && !Platform.IsTOSAgreed;

    /// <summary>Logs the app's id, version, device and store.</summary>
    public void Initialize()
    {
        var facts = new Dictionary<string, string>
        {
            ["app_id"] = Phone.BundleIdentifier,
            ["app_ver"] = Run.Outside.Facts.Version,
            ["device_model"] = Run.Outside.Facts.DeviceModel,
            ["store_type"] = PlatformContext.storeType.ToString(),
        };
        Log.Info(JsonConvert.SerializeObject(facts));
        TraceListener.Init(new Hashtable(facts));
    }
}
