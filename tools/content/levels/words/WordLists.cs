using System.Text;
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>The words that the game knows, in upper case: the bonus words, and the blocked ones that it never shows.</summary>
internal sealed class WordLists
{
    private const string Folder = "content/words";
    private const int PrefixLength = 2;

    private readonly HashSet<string> words;

    public WordLists(StepWork work)
    {
        Blocked = new BlockedWords(Read(work, "blocked.txt"));
        words = [.. Read(work, "common.txt").Concat(Read(work, "extra.txt")).Where(word => !Blocked.Contains(word))];
    }

    public BlockedWords Blocked { get; }

    public bool Contains(string word) => words.Contains(word);

    /// <summary>The words that can be read in a straight line on a board, in any direction.</summary>
    public IEnumerable<string> On(BoardBuilder board) => words.Where(word => board.FindRuns(word).Count > 0);

    /// <summary>Writes a plain list for each pair of first letters.</summary>
    public void Write(StepWork work)
    {
        foreach (var list in words.GroupBy(word => word[..PrefixLength]))
        {
            string text = string.Join('\n', list.Order(StringComparer.Ordinal)) + '\n';
            work.Write($"DivideDic/{list.Key.ToLowerInvariant()}.Dictionary.bin", Encoding.ASCII.GetBytes(text));
        }

        // The list's licence asks that its notice goes wherever the list goes.
        work.Write("DivideDic/LICENSE.txt", File.ReadAllBytes(work.PathOf($"{Folder}/LICENSE.txt")));
    }

    private static IEnumerable<string> Read(StepWork work, string name)
    {
        foreach (var line in SourceLine.Read(work, $"{Folder}/{name}"))
        {
            if (line.Text.Length >= PrefixLength && line.Text.All(char.IsAsciiLetter))
                yield return line.Text.ToUpperInvariant();
            else
                line.Refuse("one word a line, of two letters or more from a to z");
        }
    }
}
