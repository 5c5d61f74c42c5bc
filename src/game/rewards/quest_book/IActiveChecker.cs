namespace Q7RModule.QuestBook;

/// <summary>Tells a <see cref="QuestController"/> whether its quests are open to the player.</summary>
public interface IActiveChecker
{
    bool IsCollectAble(object? param);
    bool IsUnLockQuest(object? param);
    bool IsInPeriod(DateTime dateTime);
}
