namespace Lexiglade.Analytics;

/// <summary>A back end of the analytics hub.</summary>
public interface IAnalyticsSender
{
    ANALYTICS_TYPE AnalyticsType { get; }

    string GetUserProperty(string key);
    void SetUserProperty(string key, string? value);

    /// <summary>Gives names to values without a name.</summary>
    EventParameters MakeParamsFromValues(object?[] values) => EventParameters.CreateDictFromValues(values);

    /// <summary>Called only on the main thread. The sender may change the parameters.</summary>
    void SendLog(string eventName, EventParameters eventParameters);
}
