using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>The daily missions' line in the quest book.</summary>
public static class DailyMissionQuestInstance
{
    public static QuestController Controller => Run.State<QuestController>();
}
