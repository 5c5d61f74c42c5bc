namespace Q7RModule.QuestBook;

/// <summary>What a report is addressed to: only a quest of the same index counts it.</summary>
public sealed record QuestIndex(int value)
{
    public static readonly QuestIndex CollectEntity = new(900), CollectSPECIAL = new(901);
    public static readonly QuestIndex CollectClear = new(902), CollectLetters = new(903);
}
