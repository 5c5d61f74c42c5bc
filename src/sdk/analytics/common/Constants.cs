namespace Q7RModule.CommonLog;

/// <summary>The events that all of our games send alike, so that their figures can be compared.</summary>
internal static class Constants
{
    public const string ChanceInfoEventName = "Chanceinfo";
    public const string ClearInfoEventName = "Clearinfo";
    public const string ClearInfoNarrownessEventName = "Clearinfo_Narrowness";
    public const string TillMasterInfoEventName = "Tillmaster";
    public const string PerformanceInfoEventName = "Performanceinfo";
    public const string LoadingTimeEventName = "Loadingtime";
    public const string BootTimeEventName = "BootTime";

    /// <summary>The text that an event contains for a missing value.</summary>
    public const string NoValue = "NULL";
}
