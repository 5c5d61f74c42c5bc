/*
 * Converts an event's entries to hosted parameters and passes the sending on to
 * FirebaseInitializer. Conversion happens in the caller's SendLog call, while the log line and the
 * sending itself run inside InvokeWithInitSafety. The constructor registers the object as an
 * application listener, so that OnAppQuit can release the hosted services.
 */
using Lexiglade.Device;
using Q7RPlatform;
using Q7RPlatform.Base;

namespace Lexiglade.Analytics;

/// <summary>Sends events to the hosted analytics. Events from before the hosted services are ready wait for them.</summary>
[SendInterface(typeof(IAnalyticsSender))]
public sealed class AnalyticsFirebaseSender : IAnalyticsSender, IApplicationEventListener
{
    private const int LongestText = 100, QuotedLetters = 10;

    public AnalyticsFirebaseSender() => ApplicationEventHelper.AddListener(this);

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.FIREBASE;

    /// <summary>Called after the hub, which sends its last event in the same callback.</summary>
    public int callbackOrder => 32;

    public string GetUserProperty(string key)
    {
        Debugger.Log("AnalyticsFirebaseSender.GetUserProperty::the hosted analytics cannot read user properties");
        return "";
    }

    public void SetUserProperty(string key, string? value)
    {
        Debugger.Log($"AnalyticsFirebaseSender.SetUserProperty::key: {key}, value: {value}");
        FirebaseInitializer.SetUserPropertyWithInitSafety(key, value);
    }

    public void SendLog(string eventName, EventParameters eventParameters)
    {
        // The parameters are built before the wait, so a later change to the event does not alter
        // what is sent. The JSON in the log line is built only when the action runs.
        var parameters = CreateFirebaseLogData(eventName, eventParameters);
        FirebaseInitializer.InvokeWithInitSafety(() =>
        {
            Debugger.Log($"AnalyticsFirebaseSender.SendLog::eventName: {eventName}, data: {eventParameters.ToJson()}");
            HostedAnalytics.LogEvent(eventName, parameters);
        });
    }

    public void OnAppQuit() => FirebaseInitializer.SafeInvoke(FirebaseInitializer.Release);

    private static HostedAnalytics.Parameter[] CreateFirebaseLogData(string eventName, EventParameters eventParameters) =>
        [.. eventParameters.GetDict().Select(entry => ConvertEntryToParameter(eventName, entry.Key, entry.Value))];

    private static HostedAnalytics.Parameter ConvertEntryToParameter(string eventName, string key, object? value)
    {
        // Text of exactly 100 characters still passes whole. A double stays a number, and other
        // values go through EventParameters.TextOf.
        if (value is not string { Length: > LongestText } text)
            return new(key, value is double ? value : EventParameters.TextOf(value));

        // The slice of 10 letters cannot fail, because text that gets here has more than 100. The
        // event is still sent, with the text shortened.
        Debugger.Assert(
            false, $"String parameter values can be up to {LongestText} characters long.: ({eventName}, {key}, {text[..QuotedLetters]})");
        return new(key, AnalyticsUtils.TruncateText(text, LongestText));
    }
}
