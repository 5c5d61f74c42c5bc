namespace Lexiglade.Analytics;

/// <summary>Logs analytics events, from any thread. The methods throw nothing, and return false if an event was not sent.</summary>
public static class AnalyticsHelper
{
    public const int NoLevel = int.MaxValue;

    public static int SenderCount => Manager.SenderCount;

    private static AnalyticsManager Manager => Run.State<AnalyticsManager>();

    /// <summary>Returns false if there is a sender of this type already. That sender stays.</summary>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.BeforeFirstScene)]
    public static bool AddSender(IAnalyticsSender sender) => Manager.AddSender(sender);

    /// <summary>Removes the sender that has the same type.</summary>
    public static bool RemoveSender(IAnalyticsSender sender) => Manager.RemoveSender(sender);

    public static void SetLogInterval(int millisecond) => Manager.ForUploaders(sender => sender.Interval = millisecond);
    public static void SetLogCountAtOnce(int count) => Manager.ForUploaders(sender => sender.RequestCountAtOnce = count);

    public static string GetUserProperty(string key, ANALYTICS_TYPE analyticsType) => Manager.GetUserProperty(key, analyticsType);
    public static void SetUserProperty(string key, string? value) => Manager.SetUserProperty(key, value);

    public static bool LogEvent(string eventName, params object?[] values) => LogEvent(eventName, Constants.DEFAULT_ANALYTICS_TYPE, values);

    // Without this overload, a literal 0 would be converted to ANALYTICS_TYPE.NONE, and the event would reach no back end.
    public static bool LogEvent(string eventName, int first, params object?[] others) =>
        LogEvent(eventName, Constants.DEFAULT_ANALYTICS_TYPE, (object?[])[first, .. others]);

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, params object?[] values) =>
        LogEvent(eventName, analyticsType, new EventParameters().SetValues(values));

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, IEnumerable<KeyValuePair<string, string?>> parameters) =>
        LogEvent(eventName, analyticsType, EventParameters.CreateFromStringDict(parameters));

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters) =>
        Manager.LogEvent(eventName, analyticsType, eventParameters);

    public static bool StartStageEvent(string? stage, int level = NoLevel) => Manager.StartStageEvent(stage, level);

    /// <param name="state">True when the stage was cleared.</param>
    public static bool EndStageEvent(bool state, int starCount = -1, float narrowness = 0, int level = NoLevel) =>
        Manager.EndStageEvent(state, level);

    public static bool LogItemUse(string item, int count, int total, string where, float unitPrice) => AnalyticsManager.LogItem(
        Constants.IAP_Events.USE, Constants.FirRecommendEvents.SPEND_VIRTUAL_CURRENCY, item, count, total, where, unitPrice);

    public static bool LogItemBuy(string item, int count, int total, string where, float unitPrice) => AnalyticsManager.LogItem(
        Constants.IAP_Events.BUY, null, item, count, total, where, unitPrice);

    public static bool LogItemEarn(string item, int count, int total, string where, float unitPrice) => AnalyticsManager.LogItem(
        Constants.IAP_Events.EARN, Constants.FirRecommendEvents.EARN_VIRTUAL_CURRENCY, item, count, total, where, unitPrice);

    /// <summary>Leaves the token out of the event, because it is a secret.</summary>
    public static bool LogAccountDeleteSucceed(string? loginBridgeToken) => AnalyticsManager.LogAccountDeletion("success", "");

    public static bool LogAccountDeleteFailed(string? reason) => AnalyticsManager.LogAccountDeletion("fail", reason ?? "");

    /// <summary>Splits a text into parts of this length. The last part has the rest, and may be empty.</summary>
    public static string[] SplitStrByPartLen(string str, int partLen = 64) =>
        [.. Enumerable.Range(0, str.Length / partLen + 1).Select(i => str[(i * partLen)..Math.Min((i + 1) * partLen, str.Length)])];
}
