using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>What the reports for the daily missions are addressed to.</summary>
public static class DailyMissionQuestIndex
{
    public static readonly QuestIndex DailyMissionKeyDownIndex = new(777);
}
