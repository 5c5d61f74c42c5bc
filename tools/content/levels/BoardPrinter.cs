using Data;
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>
/// Shows an author the finished boards, answers in capitals, as the last build made them. Below each board stand the other words on it
/// that are as long as an answer: one that fits the clue would be unfair, because the game does not count it.
/// </summary>
public static class BoardPrinter
{
    /// <summary>Prints the levels whose key, or whose pack's key, contains the text.</summary>
    public static int Print(string part)
    {
        string file = Path.Combine(Repository.Root, "artifacts", "resources", LevelStep.ContentFile);
        var content = new DataBuilder().FromBytes<Root>(File.ReadAllBytes(file));
        var levels = content.packs.Concat(content.daily).Concat(content.events)
            .SelectMany(pack => pack.levels.Where(level => pack.key.Contains(part) || level.key.Contains(part)))
            .ToList();
        if (levels.Count == 0)
        {
            Console.Error.WriteLine($"No level or chapter has \"{part}\" in its key.");
            return 1;
        }

        var words = new WordLists(new StepWork(Repository.Root, "", Console.Error));
        levels.ForEach(level => Print(level, words));
        return 0;
    }

    private static void Print(Level level, WordLists words)
    {
        var board = new BoardBuilder();
        board.LoadLevel(level);
        Console.WriteLine($"{level.index}. {level.clue}: {string.Join(' ', level.answers)}");
        foreach (var row in board.Points.Select(point => board[point]).Chunk(level.size).Reverse())
            Console.WriteLine("  " + string.Join(' ', row.Select(Shown)));

        string[] answers = [.. level.answers.Select(answer => answer.ToUpperInvariant())];
        var others = words.On(board).Where(word => answers.Any(answer => answer.Length == word.Length)).Except(answers);
        Console.WriteLine($"  Also: {string.Join(' ', others.Order(StringComparer.Ordinal))}\n");
    }

    private static char Shown(BuilderCell cell) => cell.IsFiller ? char.ToLowerInvariant(cell.Letter) : cell.Letter;
}
