using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>
/// The day of the last daily gift, and for how many days the player has been stuck at a level. Each field has the name of its entry in the
/// preferences.
/// </summary>
public sealed class UserDailyRewardData : DataObjectBase
{
    public string DAILYREWARD_LastDay = "";
    public int DailyReward_Day3CheckCount;
    public string DailyReward_Day3CheckTime = "";
    public int DailyReward_Day3CheckPackIndex = -1;
    public int DailyReward_Day3CheckLevelIndex = -1;

    public override string ToJsonStr() => SimpleJsonConverter.Serialize(this);
}
