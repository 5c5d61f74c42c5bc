namespace Q7RModule.QuestBook;

/// <summary>Knows which quest of a line belongs to a moment.</summary>
public interface IMissionSelector
{
    Quest? GetTodayQuest(DateTime dateTime);
    Quest? GetQuestForTime(DateTime dateTime);
}
