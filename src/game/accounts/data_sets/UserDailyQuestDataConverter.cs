using Lexiglade.Puzzle;

namespace Lexiglade.Accounts;

/// <summary>Carries the calendar of daily puzzles. That of another year is of no use, since each year begins anew.</summary>
public sealed class UserDailyQuestDataConverter() : GameDataConverter<UserDailyQuestData>(DataSync.DailyQuestKey)
{
    protected override UserDailyQuestData Read() => UserDailyQuestData.Current();

    protected override void Write(UserDailyQuestData data)
    {
        if (data.SyncYear != Run.Clock.Now.Year)
            return;

        foreach (var (month, pack) in Root.Data.daily.Index())
        {
            foreach (var (day, level) in pack.levels.Index())
                level.SaveState(data.StateOf(month, day));
        }
    }
}
