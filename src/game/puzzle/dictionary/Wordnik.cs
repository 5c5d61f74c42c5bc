using Lexiglade.Net;

namespace Lexiglade.Puzzle;

/// <summary>Looks up what words mean, at the definitions host or else in the game's own content, and remembers the answers.</summary>
public sealed class Wordnik : Tessel.Singleton<Wordnik>
{
    private const float TimeOutSeconds = 10;

    private readonly Dictionary<string, WordInfo[]> dictionary = [];

    /// <summary>The base address of the definitions host; none when the game has no such peer.</summary>
    public string? wordnikUrl { get; set; } = ServiceAddresses.Definitions;

    /// <summary>Always answers once, with none when the look-up failed. Only what has to be fetched comes later than the call.</summary>
    public void LoadWordInfo(string word, Action<WordInfo[]?> action)
    {
        if (dictionary.TryGetValue(word, out var known))
            action(known);
        else if (wordnikUrl == null)
            action(Learn(word, BuiltInDefinitions.Find(word)));
        else
            Fetch(word, $"{wordnikUrl.TrimEnd('/')}/{Uri.EscapeDataString(word)}", action).Forget();
    }

    private async Task Fetch(string word, string address, Action<WordInfo[]?> action)
    {
        var (error, reply) = await WebRequestHelper.Get(address, TimeOutSeconds);
        var definitions = string.IsNullOrEmpty(error.text) ? Learn(word, reply) : null;
        await Wait.NextFrame;
        action(definitions);
    }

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
