namespace Lexiglade.Content.Levels;

/// <summary>One authored file: a chapter, a month or an event.</summary>
internal sealed class PackDraft(StepWork work, string file, string kind)
{
    public SourceLine Top { get; } = SourceLine.TopOf(work, file);

    /// <summary>From the file's name without its number, so that a chapter can move and keep its players' progress.</summary>
    public string Key { get; } = $"{kind}.{Path.GetFileNameWithoutExtension(file).Split('-', 2)[^1]}";

    public string Name { get; set; } = "";
    public int Reward { get; set; }
    public List<LevelDraft> Levels { get; } = [];
}
