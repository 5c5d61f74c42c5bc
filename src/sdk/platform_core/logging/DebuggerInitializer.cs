using System.Collections;
using Lexiglade.Device;
using Newtonsoft.Json;

namespace Q7RPlatform.Core;

/// <summary>Keeps the log from crash reports and dumps while a player whose country asks for consent has not agreed to the terms.</summary>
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
