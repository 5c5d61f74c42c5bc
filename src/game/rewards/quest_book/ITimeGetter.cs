namespace Q7RModule.QuestBook;

/// <summary>The clock of a <see cref="QuestController"/>.</summary>
public interface ITimeGetter
{
    DateTime GetCurrentTime();
}
