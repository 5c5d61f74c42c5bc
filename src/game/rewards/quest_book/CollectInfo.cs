namespace Q7RModule.QuestBook;

/// <summary>A report of so many units, of a kind that only the quest understands.</summary>
public sealed record CollectInfo(object? collectObject, int count);
