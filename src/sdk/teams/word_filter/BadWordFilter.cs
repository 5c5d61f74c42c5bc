using System.Text.RegularExpressions;
using Q7RPlatform.Diagnostics;

namespace Q7RPlatform.Covey.UI;

/// <summary>Keeps slurs and obscenities out of names, descriptions and the chat. Only whole words count.</summary>
public static partial class BadWordFilter
{
    private sealed class State
    {
        public bool IsInitialized;
        public List<string> CensoredWords = [], OKWords = [];
    }

    public static bool isInitialized => Own.IsInitialized;
    public static IReadOnlyList<string> CensoredWords => Own.CensoredWords;

    /// <summary>Harmless words that hold a censored one. As only whole words count, nothing has to ask for them.</summary>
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

    // An empty entry would match between any two words, and so refuse every text.
    private static List<string> Read(string list) =>
        [.. (Resources.Text($"{list}.txt") ?? "").Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)];

    [GeneratedRegex("([a-zA-Z0-9]*)")]
    private static partial Regex Words();
}
