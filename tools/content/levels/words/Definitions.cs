using System.Text;
using System.Text.Json.Nodes;

namespace Lexiglade.Content.Levels;

/// <summary>The meanings of the answers and the bonus words, in the format in which an online dictionary would reply.</summary>
internal sealed class Definitions
{
    private const string Source = "Lexiglade";
    private const int MostMeanings = 3;

    private readonly SortedDictionary<string, JsonArray> meanings = new(StringComparer.Ordinal);

    public Definitions(StepWork work)
    {
        foreach (var line in work.Files("content/definitions", "*.txt").SelectMany(file => SourceLine.Read(work, file)))
            Add(line);
    }

    public bool Contains(string word) => meanings.ContainsKey(word.ToLowerInvariant());

    /// <summary>Writes a file for each first letter, with a line for each word: the word, a tab, its meanings as JSON.</summary>
    public void Write(StepWork work)
    {
        foreach (var file in meanings.GroupBy(entry => entry.Key[0], entry => $"{entry.Key}\t{entry.Value.ToJsonString()}\n"))
            work.Write($"Definitions/{file.Key}.txt", Encoding.UTF8.GetBytes(string.Concat(file)));
    }

    private void Add(SourceLine line)
    {
        string[] parts = line.Text.Split('|', StringSplitOptions.TrimEntries);
        if (parts is not [var word, var partOfSpeech, var text] || parts.Contains("") || !word.All(char.IsAsciiLetterLower))
        {
            line.Refuse("not a definition: word | part of speech | meaning");
            return;
        }

        meanings.TryAdd(word, []);
        meanings[word].Add(new JsonObject { ["src"] = Source, ["txt"] = text, ["pos"] = new JsonObject { ["name"] = partOfSpeech } });
        line.Require(meanings[word].Count <= MostMeanings, $"{word} has more than {MostMeanings} meanings");
    }
}
