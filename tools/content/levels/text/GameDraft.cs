namespace Lexiglade.Content.Levels;

/// <summary>All levels as they were written; the files of a folder stand in name order.</summary>
internal sealed record GameDraft(StepWork Work, List<PackDraft> Chapters, List<PackDraft> Months, List<PackDraft> Events)
{
    public const string ChapterFolder = "content/levels";
    public const string MonthFolder = "content/daily";
    public const string EventFolder = "content/events";

    public IEnumerable<PackDraft> Packs => Chapters.Concat(Months).Concat(Events);
    public IEnumerable<LevelDraft> Levels => Packs.SelectMany(pack => pack.Levels);

    /// <summary>The levels of the chapters, in play order.</summary>
    public List<LevelDraft> ChapterLevels => [.. Chapters.SelectMany(chapter => chapter.Levels)];

    public static GameDraft Read(StepWork work) => new(
        work,
        [.. work.Files(ChapterFolder, "*.txt").Select(file => ChapterReader.Read(work, file, "chapter"))],
        [.. work.Files(MonthFolder, "*.txt").Select((file, i) => MonthReader.Read(work, file, month: i + 1))],
        [.. work.Files(EventFolder, "*.txt").Select(file => ChapterReader.Read(work, file, "event"))]);
}
