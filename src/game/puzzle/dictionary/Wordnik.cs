using Lexiglade.Net;

namespace Lexiglade.Puzzle;

/// <summary>Looks up what words mean, at a server if one is set and else in the game's own content. Remembers the results.</summary>
public sealed class Wordnik : Tessel.Singleton<Wordnik>
{
    private const float TimeOutSeconds = 3;

    private readonly Dictionary<string, WordInfo[]> dictionary = [];

    /// <summary>The base address of the definitions server. Null if only the game's own content is used.</summary>
    public string? wordnikUrl { get; set; } = ServiceAddresses.Definitions;

    /// <summary>Calls the action once, with null for an unknown word. The call comes at once, unless a server must be asked.</summary>
    public void LoadWordInfo(string word, Action<WordInfo[]?> action)
    {
        if (dictionary.TryGetValue(word, out var known))
            action(known);
        else if (wordnikUrl == null || !Run.Outside.IsReachable)
            action(LearnBuiltIn(word));
        else
            Fetch(word, $"{wordnikUrl.TrimEnd('/')}/{Uri.EscapeDataString(word)}", action).Forget();
    }

    private async Task Fetch(string word, string address, Action<WordInfo[]?> action)
    {
        var (error, reply) = await WebRequestHelper.Get(address, TimeOutSeconds);

        // Otherwise the player would wait for a server that is down at every word.
        if (error.IsOutage)
            wordnikUrl = null;

        var definitions = (string.IsNullOrEmpty(error.text) ? Learn(word, reply) : null) ?? LearnBuiltIn(word);
        await Wait.NextFrame;
        action(definitions);
    }

    private WordInfo[]? LearnBuiltIn(string word) => Learn(word, BuiltInDefinitions.Find(word));

    private WordInfo[]? Learn(string word, string? reply)
    {
        if (reply == null)
            return null;

        try
        {
            if (JsonReader.Deserialize<WordInfo?[]>(reply) is { } read)
                return dictionary[word] = [.. read.OfType<WordInfo>().Where(info => !string.IsNullOrWhiteSpace(info.txt))];
        }
        catch (JsonDeserializationException failure)
        {
            Log.Warning($"The definitions of '{word}' are unreadable: {failure.Message}");
        }

        return null;
    }
}
