namespace Lexiglade.Analytics;

/// <summary>A sender for development that prints every event, with the user properties, to the console.</summary>
public class AnalyticsMockSender : IAnalyticsSender
{
    private readonly Dictionary<string, string?> userProperty = [];

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.NONE;

    public string GetUserProperty(string key) => userProperty.GetValueOrDefault(key) ?? "";
    public void SetUserProperty(string key, string? value) => userProperty[key] = value;

    public virtual void SendLog(string eventName, EventParameters eventParameters) =>
        Log.Info($"AnalyticsMockSender.SendLog::eventName:{eventName}, data:{eventParameters.AddUserProperties(userProperty).ToJson()}");
}
