/*
 * Checks each level without looking at the others. Check tests the shape, then each different
 * answer by its form and against the word lists and definitions, and last the clue or, for a level
 * with a title, the daily passage. Board making can count on these limits, since LevelStep starts
 * it only if no check has failed.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Checks each level by itself.</summary>
internal static class LevelRules
{
    private const int LongestHeading = 30;
    private const int LongestPassageLine = 42;
    private const int MostLetters = 60;
    private const int MostDailyLetters = 40;

    public static void Check(GameDraft draft, WordLists words, Definitions definitions)
    {
        foreach (var level in draft.Levels)
        {
            CheckShape(level);
            // Distinct keeps a repeated word from being reported once per copy. CheckAnswer still
            // counts the copies in the full list.
            foreach (string word in level.Words.Distinct())
            {
                CheckAnswer(level, word);
                CheckKnown(level.Line, word, words, definitions);
            }

            // A title marks a daily puzzle. It also selects the lower letter limit in CheckShape.
            if (level.Title is null)
                CheckClue(level);
            else
                CheckDaily(level, level.Title);
        }
    }

    private static void CheckShape(LevelDraft level)
    {
        var line = level.Line;
        int most = level.Title is null ? MostLetters : MostDailyLetters;
        line.Require(level.Size is >= 3 and <= 10, "the size is 3 to 10");
        line.Require(level.Directions is 2 or 4 or 8, "the directions are 2, 4 or 8");
        line.Require(level.Letters <= most, $"{level.Letters} letters, at most {most}");
        line.Require(!string.IsNullOrWhiteSpace(level.Clue), "the clue is missing");
        line.Require(level.Clue == level.Clue.ToUpperInvariant(), "the clue is written in capitals");
        line.Require(level.Clue.Length <= LongestHeading, $"the clue has {level.Clue.Length} characters, at most {LongestHeading}");
    }

    private static void CheckAnswer(LevelDraft level, string word)
    {
        var line = level.Line;
        string backwards = RoreZururo.Reverse(word);
        line.Require(word.Length is >= 3 and <= 10 && word.All(char.IsAsciiLetter), $"{word}: an answer has 3 to 10 letters from A to Z");
        line.Require(word.Length <= level.Size, $"{word} is longer than the board");
        line.Require(word != backwards, $"{word} reads the same backwards");
        line.Require(level.Words.Count(word.Equals) == 1, $"{word} stands twice");
        // Words may run backwards on a board, so both readings are looked for. TEN is refused
        // beside NETS, because its reverse NET is part of that word. TEN and NET together are both
        // refused, each in its own turn. Equal words are left to the line above.
        foreach (string other in level.Words.Where(other => other != word && (other.Contains(word) || other.Contains(backwards))))
            line.Refuse($"{word} can be read inside {other}");
    }

    private static void CheckKnown(SourceLine line, string word, WordLists words, Definitions definitions)
    {
        // Only the first reason is reported, so a blocked word does not also get the advice to add
        // it to the word list.
        if (words.Blocked.Contains(word))
            line.Refuse($"{word} is a blocked word");
        else if (!words.Contains(word))
            line.Refuse($"{word} is not in the word list (a real, common word? add it to words/extra.txt)");
        else if (!definitions.Contains(word))
            line.Refuse($"{word} has no definition");
    }

    private static void CheckClue(LevelDraft level)
    {
        // Whole words are compared: CAT is refused with the clue CATS AND DOGS, but not with
        // CATTLE. The endings are added to the answer only, so the answer CATS passes with the
        // clue word CAT.
        string[] said = Wording.WordsOf(level.Clue);
        foreach (string word in level.Words.Where(word => said.ContainsAny(word, word + "S", word + "ES")))
            level.Line.Refuse($"{word} stands in its clue");
    }

    private static void CheckDaily(LevelDraft day, string title)
    {
        day.Line.Require(title.Length <= LongestHeading, $"the title has {title.Length} characters, at most {LongestHeading}");
        day.Line.Require(day.Passage.Count is >= 1 and <= 4, $"{day.Passage.Count} lines, not 1 to 4");
        day.Line.Require(day.Answers.Count is >= 3 and <= 7, $"{day.Answers.Count} answers, not 3 to 7");
        foreach (var line in day.Passage)
        {
            // Asterisks do not count towards the length. ScreenRules drops them too before it
            // measures the line.
            int length = line.Text.Count(letter => letter != '*');
            line.Require(length <= LongestPassageLine, $"{length} characters, at most {LongestPassageLine}");
            line.Require(line.Text.All(letter => letter is >= ' ' and <= '~'), "only plain ASCII characters");
        }
    }
}
