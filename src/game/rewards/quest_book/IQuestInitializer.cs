namespace Q7RModule.QuestBook;

/// <summary>Everything that a <see cref="QuestController"/> needs to know from the game.</summary>
public interface IQuestInitializer : IMissionSelector, ITimeGetter, IActiveChecker
{
    /// <summary>The name of the controller. The keys of its stored progress begin with this.</summary>
    string QuestControllerName { get; }
}
