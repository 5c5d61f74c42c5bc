/*
 * Turns the lines of one file into a PackDraft, with the levels in the order of their lines. Read
 * tries each line as a level, then as the name, then as the reward, and refuses what is none of
 * these. ReadLevel and ReadAnswer take a level line apart but check only its form; the limits on
 * size, directions and words are left to LevelRules.
 */
using System.Text.RegularExpressions;
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Reads the file of a chapter or an event: its name, its reward, and a line for each level.</summary>
internal static partial class ChapterReader
{
    /// <summary>
    /// For example, "cats 5/4! | PETS | CAT DOG=2O3" gives the key cats, size 5, 4 directions,
    /// hard, and two words. Size and directions are so few digits that int.Parse cannot fail on
    /// them.
    /// </summary>
    [GeneratedRegex(@"^(?<key>\S+)\s+(?<size>[0-9]{1,2})/(?<directions>[0-9])\s*(?<hard>!?)\s*\|\s*(?<clue>[^|]+?)\s*\|(?<words>[^|]+)$")]
    private static partial Regex LevelLine { get; }

    [GeneratedRegex("^[a-z0-9]+(-[a-z0-9]+)*$")]
    private static partial Regex Slug { get; }

    [GeneratedRegex("^(?<axis>[0-3])(?<order>[OR])(?<start>[0-9]{1,2})$")]
    private static partial Regex HandLaidPlace { get; }

    /// <param name="kind">The word before the name: "chapter" or "event".</param>
    public static PackDraft Read(StepWork work, string file, string kind)
    {
        var pack = new PackDraft(work, file, kind);
        foreach (var line in SourceLine.Read(work, file))
        {
            // Only the first space splits, so a name may contain spaces. A reward must fit a
            // ushort: 65535 is read, 65536 is refused.
            string[] parts = line.Text.Split(' ', 2, StringSplitOptions.TrimEntries);
            if (LevelLine.Match(line.Text) is { Success: true } level)
                pack.Levels.Add(ReadLevel(line, level.Groups));
            else if (parts is [var word, var name] && word == kind)
                pack.Name = name;
            else if (parts is ["reward", var amount] && ushort.TryParse(amount, out ushort reward))
                pack.Reward = reward;
            else
                line.Refuse("not a level: key size/directions | CLUE | WORDS");
        }

        pack.Top.Require(pack.Name != "", $"the line \"{kind} NAME\" is missing");
        return pack;
    }

    private static LevelDraft ReadLevel(SourceLine line, GroupCollection parts)
    {
        string key = parts["key"].Value;
        line.Require(Slug.IsMatch(key), $"the key {key} must be small letters and digits, joined by hyphens");
        string[] words = parts["words"].Value.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
        // BoardMaker seeds its dice with this key, so renaming a level can change its board.
        return new LevelDraft
        {
            Line = line,
            Key = "level." + key,
            Size = int.Parse(parts["size"].Value),
            Directions = int.Parse(parts["directions"].Value),
            IsHard = parts["hard"].Length > 0,
            Clue = parts["clue"].Value,
            Answers = [.. words.Select(word => ReadAnswer(line, word.ToUpperInvariant()))],
        };
    }

    private static AnswerDraft ReadAnswer(SourceLine line, string text)
    {
        if (text.Split('=', 2) is not [var word, var place])
            return new AnswerDraft(text);

        if (HandLaidPlace.Match(place) is { Success: true, Groups: var parts })
            return new AnswerDraft(word, Placement.Parse($"{parts["axis"]},{parts["order"]}"), int.Parse(parts["start"].Value));

        line.Refuse($"{text}: a place is an axis from 0 to 3, O or R, and the start cell");
        // The word is kept without its place, so that reading goes on and can report later errors
        // too.
        return new AnswerDraft(word);
    }
}
