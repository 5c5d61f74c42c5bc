namespace Q7RModule.QuestBook;

/// <summary>A line of quests in the quest book. The book is empty so far, so nothing is reached or claimed.</summary>
public sealed class QuestController
{
    public bool IsCompleted => false;
    public bool IsAllClaimed => false;

    /// <summary>How far the running quest is, from 0 to 1.</summary>
    public float CurrentRatio => 0;
}
