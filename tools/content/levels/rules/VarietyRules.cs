namespace Lexiglade.Content.Levels;

/// <summary>Checks for repetitions across all files. Keys must be unique, and clues and answers may repeat only a few times.</summary>
internal static class VarietyRules
{
    private const int MostLevelsPerAnswer = 3;

    /// <summary>At most one clue in this many begins with the same word.</summary>
    private const int CluesPerOpening = 20;

    public static void Check(GameDraft draft)
    {
        var levels = draft.ChapterLevels;
        var days = draft.Months.SelectMany(month => month.Levels);
        var dailyHeadings = days.SelectMany(day => new[] { (day.Title!.ToUpperInvariant(), day.Line), (day.Clue, day.Line) }.Distinct());

        Limit(1, "the key", draft.Packs.Select(pack => (pack.Key, pack.Top)));
        Limit(1, "the key", draft.Levels.Select(level => (level.Key, level.Line)));
        Limit(1, "the clue", levels.Select(level => (string.Join(' ', Wording.WordsOf(level.Clue)), level.Line)));
        Limit(1, "the title or clue", dailyHeadings);
        Limit(MostLevelsPerAnswer, "the answer", levels.SelectMany(level => level.Words.Distinct(), (level, word) => (word, level.Line)));
        Limit(
            Math.Max(3, levels.Count / CluesPerOpening),
            "a clue that begins with",
            levels.Select(level => (Wording.WordsOf(level.Clue).FirstOrDefault(""), level.Line)));
    }

    private static void Limit(int most, string what, IEnumerable<(string Text, SourceLine Line)> uses)
    {
        foreach (var same in uses.GroupBy(use => use.Text, use => use.Line).Where(same => same.Count() > most))
            same.Last().Refuse($"{what} {same.Key} also stands at {string.Join(", ", same.SkipLast(1).Select(line => line.Place))}");
    }
}
