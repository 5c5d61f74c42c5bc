using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>The index that a report needs to count for the daily missions.</summary>
public static class DailyMissionQuestIndex
{
    public static readonly QuestIndex DailyMissionKeyDownIndex = new(777);
}
