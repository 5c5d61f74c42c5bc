namespace Q7RModule.QuestBook;

/// <summary>All that the game tells the quest book about one line.</summary>
public interface IQuestInitializer : IMissionSelector, ITimeGetter, IActiveChecker
{
    /// <summary>The keys of the line's progress begin with it.</summary>
    string QuestControllerName { get; }
}
