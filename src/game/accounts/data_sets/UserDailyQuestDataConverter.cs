using Lexiglade.Puzzle;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Uploads and restores the progress of the daily puzzles. A year that the cloud lacks stays as it is on the device.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserDailyQuestDataConverter() : GameDataConverter<UserDailyQuestData>(DataSync.DailyQuestKey)
{
    protected override UserDailyQuestData Read() => UserDailyQuestData.Current();

    /// <summary>Adds the solved days of other years to those on the device. No screen shows them, so the player is not asked.</summary>
    public static void AddOtherYears(UserDailyQuestData data)
    {
        foreach (int year in YearsOf(data).Where(year => year != RoreZururo.DailyYear))
            RoreZururo.DailyYears.Add(year, data.StatesOf(year));
    }

    protected override void Write(UserDailyQuestData data)
    {
        AddOtherYears(data);
        if (YearsOf(data).Contains(RoreZururo.DailyYear))
            Restore(data.StatesOf(RoreZururo.DailyYear));
    }

    private static IEnumerable<int> YearsOf(UserDailyQuestData data) =>
        (data.otherYears ?? []).Keys.TakeLast(YearlyProgress.YearsKept).Append(data.SyncYear);

    private static void Restore(int[]?[]? states)
    {
        foreach (var (month, pack) in Root.Data.daily.Index())
        {
            foreach (var (day, level) in pack.levels.Index())
                level.SaveState(KeptYear.StateIn(states, month, day));
        }
    }
}
