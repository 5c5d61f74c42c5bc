namespace Q7RModule.CommonLog;

/// <summary>The values of the event that reports one chance, which is an offer to the player.</summary>
public sealed record ChanceInfo(
    string classification = "",
    string status = "",
    string how = "",
    string where = "",
    string detailLocation = "",
    string chanceTime = "",
    string userCondition = "",
    string holdingTime = "");
