namespace Q7RModule.CommonLog;

/// <summary>What the event of one chance tells.</summary>
public sealed record ChanceInfo(
    string classification = "",
    string status = "",
    string how = "",
    string where = "",
    string detailLocation = "",
    string chanceTime = "",
    string userCondition = "",
    string holdingTime = "");
