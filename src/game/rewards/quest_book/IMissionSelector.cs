namespace Q7RModule.QuestBook;

/// <summary>Tells a <see cref="QuestController"/> which quest is on at a certain time.</summary>
public interface IMissionSelector
{
    Quest? GetTodayQuest(DateTime dateTime);
    Quest? GetQuestForTime(DateTime dateTime);
}
