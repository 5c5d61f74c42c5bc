using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Slurs and insults, in upper case: never an answer, never a bonus word, never spelled by chance.</summary>
internal sealed class BlockedWords(IEnumerable<string> list)
{
    private readonly SortedSet<string> words = new(list, StringComparer.Ordinal);

    public bool Contains(string word) => words.Contains(word) || (word is [.. var singular, 'S'] && words.Contains(singular));

    public IEnumerable<Point[]> RunsOn(BoardBuilder board) => board.FindAccidents(words);
}
