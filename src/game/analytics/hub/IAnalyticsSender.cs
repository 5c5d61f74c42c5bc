namespace Lexiglade.Analytics;

/// <summary>One bit for each back end. A sender gets an event when all its bits are in the event's mask, so one without any gets all.</summary>
[Flags]
public enum ANALYTICS_TYPE { NONE = 0, JAVELIN = 1, FACEBOOK = 2, FIREBASE = 4, APPSFLYER = 8, ALL = 15 }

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

/// <summary>A back end that uploads in rounds.</summary>
public interface IAnalyticsRequestableSender : IAnalyticsSender
{
    /// <summary>Milliseconds between two rounds.</summary>
    int Interval { set; }

    int RequestCountAtOnce { set; }
}

/// <summary>For senders to throw when they cannot work; the hub never does.</summary>
public sealed class InvalidAnalyticsSenderException(string? message = null, Exception? inner = null) : Exception(message, inner);
