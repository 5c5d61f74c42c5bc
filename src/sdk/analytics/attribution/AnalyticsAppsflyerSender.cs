using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RModule.SimpleJsonBase;

namespace Q7RPlatform.AnalyticsAppsflyer;

/// <summary>Sends events to the attribution service. Events from before its set-up are held, and sent ahead of the next event.</summary>
[SendInterface(typeof(IAnalyticsSender))]
public sealed class AnalyticsAppsflyerSender : IAnalyticsSender
{
    /// <summary>Without consent the service is never set up. The oldest held events are then dropped.</summary>
    private const int MostHeld = 1000;

    private readonly Dictionary<string, string?> userProperty = [];
    private readonly Queue<Action> BeforeSendLog = [];

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.APPSFLYER;

    public string GetUserProperty(string key) => userProperty.GetValueOrDefault(key) ?? "";
    public void SetUserProperty(string key, string? value) => userProperty[key] = value;

    public void SendLog(string eventName, EventParameters eventParameters)
    {
        var values = eventParameters.AddUserProperties(userProperty).ToStringDictionary();
        if (AppsFlyerManager.Instance is not { IsInitialized: true })
        {
            if (BeforeSendLog.Count == MostHeld)
                BeforeSendLog.Dequeue();

            BeforeSendLog.Enqueue(() => SendLogInternal(eventName, values));
            return;
        }

        while (BeforeSendLog.TryDequeue(out var held))
            held();

        SendLogInternal(eventName, values);
    }

    private static void SendLogInternal(string eventName, Dictionary<string, string> values)
    {
        Attribution.SendEvent(eventName, values);
        Debugger.Log($"AnalyticsAppsflyerSender.SendLogInternal::eventName:{eventName}, data:{SimpleJsonConverter.Serialize(values)}");
    }
}
