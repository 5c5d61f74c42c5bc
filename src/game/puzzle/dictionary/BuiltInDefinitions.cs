namespace Lexiglade.Puzzle;

/// <summary>The meanings of the answers and the bonus words, shipped with the game so that its dictionary needs no host.</summary>
public static class BuiltInDefinitions
{
    /// <summary>Returns a JSON array of { src, txt, pos: { name } }, as a definitions host does, or null for an unknown word.</summary>
    public static string? Find(string word)
    {
        if (word.Length == 0 || !word.All(char.IsAsciiLetter))
            return null;

        // A file for each first letter; in it a line for each word: the word, a tab, the reply.
        string head = word.ToLowerInvariant() + '\t';
        foreach (var line in Resources.Text($"Definitions/{head[0]}.txt").AsSpan().EnumerateLines())
        {
            if (line.StartsWith(head))
                return line[head.Length..].ToString();
        }

        return null;
    }
}
