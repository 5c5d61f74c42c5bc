using Lexiglade.Puzzle;

namespace Lexiglade.Accounts;

/// <summary>Carries the calendars of daily puzzles. A year that the cloud does not know stays as it is on the device.</summary>
public sealed class UserDailyQuestDataConverter() : GameDataConverter<UserDailyQuestData>(DataSync.DailyQuestKey)
{
    protected override UserDailyQuestData Read() => UserDailyQuestData.Current();

    protected override void Write(UserDailyQuestData data)
    {
        foreach (int year in (data.otherYears ?? []).Keys.TakeLast(YearlyProgress.YearsKept).Append(data.SyncYear))
        {
            if (year == RoreZururo.DailyYear)
                Restore(data.StatesOf(year));
            else
                RoreZururo.DailyYears.Keep(year, data.StatesOf(year));
        }
    }

    private static void Restore(int[]?[]? states)
    {
        foreach (var (month, pack) in Root.Data.daily.Index())
        {
            foreach (var (day, level) in pack.levels.Index())
                level.SaveState(KeptYear.StateIn(states, month, day));
        }
    }
}
