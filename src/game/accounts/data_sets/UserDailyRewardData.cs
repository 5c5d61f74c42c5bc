using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>When the daily reward was last taken, and how far its third-day check is. Each field has its preference's name.</summary>
public sealed class UserDailyRewardData : DataObjectBase
{
    public string DAILYREWARD_LastDay = "";
    public int DailyReward_Day3CheckCount;
    public string DailyReward_Day3CheckTime = "";
    public int DailyReward_Day3CheckPackIndex = -1;
    public int DailyReward_Day3CheckLevelIndex = -1;

    public override string ToJsonStr() => SimpleJsonConverter.Serialize(this);
}
