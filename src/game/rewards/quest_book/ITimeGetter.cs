namespace Q7RModule.QuestBook;

/// <summary>The clock of a quest line.</summary>
public interface ITimeGetter
{
    DateTime GetCurrentTime();
}
