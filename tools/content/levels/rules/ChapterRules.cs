/*
 * Holds the rules that need a level's position, not just its own line. Check compares the number
 * of files and the levels per pack with fixed lengths, then looks at the coin levels, and last
 * passes each chapter level to CheckAt with its running number. Inserting or moving one level can
 * therefore raise errors at others.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Checks what depends on a level's place in the game: chapter lengths, tutorials, coin words.</summary>
internal static class ChapterRules
{
    /// <summary>
    /// This counts the chapters to skip, so the coin rule begins with the fourth chapter.
    /// </summary>
    private const int FirstCoinChapter = 3;
    private const int WandTutorial = 14;
    private const int WandSpareLetters = 5;
    private const int LevelWithoutShortAnswers = 300;

    private static readonly int[] EventLengths = [16, 14, 1, 1, 1, 15];

    /// <summary>On these levels a tutorial or a question appears. The offer of a hard level would cover it.</summary>
    private static readonly int[] NeverHard = [14, 26, 35, 69];

    /// <summary>The two swipes that the tutorial's hand makes on the first level.</summary>
    private static readonly (Placement?, int Start)[] TutorialSwipes = [(Placement.Parse("2,O"), 3), (Placement.Parse("3,R"), 0)];

    public static void Check(GameDraft draft)
    {
        CheckFileCount(draft, GameDraft.MonthFolder, draft.Months.Count, 12);
        CheckFileCount(draft, GameDraft.EventFolder, draft.Events.Count, EventLengths.Length);
        // Zip stops at the shorter list; a missing or surplus event is caught by the count above.
        foreach (var (pack, length) in draft.Events.Zip(EventLengths))
            CheckLength(pack, length);

        foreach (var (i, chapter) in draft.Chapters.Index())
        {
            CheckLength(chapter, i switch { 0 => 4, 1 or 2 => 8, _ => 12 });
            chapter.Top.Require(chapter.Reward > 0, "the line \"reward COINS\" is missing");
        }

        // Indexes start at 0, so these are a chapter's sixth and twelfth levels. With 4 + 8 + 8
        // levels in the chapters before, the first one is level 26.
        foreach (var level in draft.Chapters.Skip(FirstCoinChapter).SelectMany(chapter => chapter.Levels.Where((_, i) => i is 5 or 11)))
            level.Line.Require(level.Answers.Count >= 3, "a coin level has three answers or more");

        foreach (var (i, level) in draft.ChapterLevels.Index())
            CheckAt(i + 1, level);
    }

    private static void CheckFileCount(GameDraft draft, string folder, int count, int expected) =>
        SourceLine.TopOf(draft.Work, folder).Require(count == expected, $"{count} files, not {expected}");

    private static void CheckLength(PackDraft pack, int length) =>
        pack.Top.Require(pack.Levels.Count == length, $"{pack.Levels.Count} levels, not {length}");

    private static void CheckAt(int number, LevelDraft level)
    {
        var line = level.Line;
        if (level.IsHard && NeverHard.Contains(number))
            line.Refuse($"level {number} cannot be hard: its offer would cover a tutorial or a question");
        if (number == 1 && !FollowsTheHand(level))
            line.Refuse("level 1 follows the tutorial's hand: size 3, and two answers at =2O3 and =3R0");
        // On a board of side 5, 20 letters leave 25 - 20 = 5 to spare and pass, while 21 are
        // refused.
        if (number == WandTutorial && level.Size * level.Size - level.Letters < WandSpareLetters)
            line.Refuse($"level {number} teaches the wand, which needs {WandSpareLetters} spare letters");
        if (number == LevelWithoutShortAnswers && level.Words.Any(word => word.Length < 4))
            line.Refuse($"level {number} has no answer under four letters");
    }

    /// <summary>
    /// The order of the answers counts too: the one at =2O3 must stand first on the line. An answer
    /// without a place has no placement and cannot match.
    /// </summary>
    private static bool FollowsTheHand(LevelDraft level) =>
        level.Size == 3 && level.Answers.Select(answer => (answer.Placement, answer.Start)).SequenceEqual(TutorialSwipes);
}
