namespace Q7RModule.QuestBook;

/// <summary>Reports that the player has collected a number of units. Only the quest knows what the object means.</summary>
public sealed record CollectInfo(object? collectObject, int count);
