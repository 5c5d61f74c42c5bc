namespace Q7RModule.QuestBook;

/// <summary>Connects reports with quests. A quest counts only reports that have its own index.</summary>
public sealed record QuestIndex(int value)
{
    public static readonly QuestIndex CollectEntity = new(900), CollectSPECIAL = new(901);
    public static readonly QuestIndex CollectClear = new(902), CollectLetters = new(903);
}
