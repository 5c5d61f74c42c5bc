namespace Lexiglade.Content.Levels;

/// <summary>One authored file: a chapter, a month or an event.</summary>
internal sealed class PackDraft(StepWork work, string file, string kind)
{
    public SourceLine Top { get; } = SourceLine.TopOf(work, file);

    /// <summary>The file's name without its number, so that players keep their progress when a chapter moves.</summary>
    public string Key { get; } = $"{kind}.{Path.GetFileNameWithoutExtension(file).Split('-', 2)[^1]}";

    public string Name { get; set; } = "";
    public int Reward { get; set; }
    public List<LevelDraft> Levels { get; } = [];
}
