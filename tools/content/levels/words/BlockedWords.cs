using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Slurs and insults, in upper case: never an answer, never a bonus word, never spelled by chance.</summary>
internal sealed class BlockedWords(IEnumerable<string> list)
{
    private readonly SortedSet<string> words = new(list, StringComparer.Ordinal);

    public bool Contains(string word) => words.Contains(word) || (word is [.. var singular, 'S'] && words.Contains(singular));

    /// <summary>The runs of cells that spell one, except inside a single answer: no placing would change those.</summary>
    public IEnumerable<Point[]> RunsOn(BoardBuilder board) => words
        .SelectMany(board.FindRuns)
        .Where(run => !board[run[0]].Words.Intersect(board[run[^1]].Words).Any());
}
