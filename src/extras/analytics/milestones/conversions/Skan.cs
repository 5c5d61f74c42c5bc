namespace Lexiglade.Analytics;

/// <summary>
/// Reports the play time of the first day, for a game without milestone counters. With both, each session would count twice.
/// </summary>
public static class Skan
{
    private const string NextValueKey = "ConversionValue";

    public static void Begin()
    {
        Debugger.Log("ConversionValue: Begin");
        if (!Preferences.Has(NextValueKey))
            Send(0);

        new FirstDayMeasure(() => Preferences.Get(NextValueKey, 1), value =>
        {
            Send(value);
            Preferences.Set(NextValueKey, value + 1);
        }).Start();
    }

    private static void Send(int value)
    {
        string name = $"{Constants.AEO_Events.FIRSTDAY_PLAY_TIME}_{value}";
        Debugger.Log($"ConversionValue: {name}");
        AnalyticsHelper.LogEvent(name, ANALYTICS_TYPE.JAVELIN | ANALYTICS_TYPE.FIREBASE | ANALYTICS_TYPE.APPSFLYER, 1);
    }
}
