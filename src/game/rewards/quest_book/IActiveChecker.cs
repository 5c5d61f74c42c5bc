namespace Q7RModule.QuestBook;

/// <summary>Knows whether a quest line is open to the player.</summary>
public interface IActiveChecker
{
    bool IsCollectAble(object? param);
    bool IsUnLockQuest(object? param);
    bool IsInPeriod(DateTime dateTime);
}
