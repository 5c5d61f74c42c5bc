namespace Lexiglade.Analytics;

/// <summary>A back end of the analytics hub.</summary>
public interface IAnalyticsSender
{
    ANALYTICS_TYPE AnalyticsType { get; }

    string GetUserProperty(string key);
    void SetUserProperty(string key, string? value);

    /// <summary>Gives names to positional values.</summary>
    EventParameters MakeParamsFromValues(object?[] values) => EventParameters.CreateDictFromValues(values);

    /// <summary>Only ever called on the main thread, with parameters that are this sender's own.</summary>
    void SendLog(string eventName, EventParameters eventParameters);
}
