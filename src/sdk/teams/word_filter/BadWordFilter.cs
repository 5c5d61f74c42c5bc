using System.Text.RegularExpressions;

namespace Q7RPlatform.Covey.UI;

/// <summary>Finds offensive words in names, descriptions and chat messages. Only whole words count.</summary>
public static partial class BadWordFilter
{
    private sealed class State
    {
        public bool IsInitialized;
        public List<string> CensoredWords = [], OKWords = [];
    }

    public static bool isInitialized => Own.IsInitialized;
    public static IReadOnlyList<string> CensoredWords => Own.CensoredWords;

    /// <summary>Harmless words that contain a censored one. Nothing needs this list, because only whole words count.</summary>
    public static IReadOnlyList<string> OKWords => Own.OKWords;

    private static State Own => Run.State<State>();

    public static void Initialize() =>
        (Own.CensoredWords, Own.OKWords, Own.IsInitialized) = (Read("profanity-blacklist"), Read("profanity-whitelist"), true);

    public static bool IsContainBadWord(string? text)
    {
        if (!isInitialized)
            Initialize();

        foreach (Match word in Words().Matches(text ?? ""))
        {
            bool isCensored = Own.CensoredWords.Contains(word.Value.ToLowerInvariant());
            Debugger.Log($"{word.Value} {isCensored}");
            if (isCensored)
                return true;
        }

        return false;
    }

    // Remove empty entries. An empty one would match between any two words, so every text would be refused.
    private static List<string> Read(string list) =>
        [.. (Resources.Text($"{list}.txt") ?? "").Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)];

    [GeneratedRegex("([a-zA-Z0-9]*)")]
    private static partial Regex Words();
}
