namespace Q7RModule.QuestBook;

/// <summary>A line of quests in the quest book. The book is empty so far, so nothing is reached or claimed.</summary>
public sealed class QuestController
{
    public bool IsCompleted { get; internal set; }
    public bool IsAllClaimed { get; internal set; }

    /// <summary>How far the running quest is, from 0 to 1.</summary>
    public float CurrentRatio { get; internal set; }
}
