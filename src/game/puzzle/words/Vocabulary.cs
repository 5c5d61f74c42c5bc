namespace Lexiglade.Puzzle;

/// <summary>Knows which swipes are real words, from word lists split by their first two letters.</summary>
public static class Vocabulary
{
    private const int PrefixLength = 2;
    private const int ShortestBonusWord = 4;

    /// <summary>The prefixes loaded so far, in lower case.</summary>
    internal static IEnumerable<string> Prefixes => Lists.Keys;

    private static Dictionary<string, HashSet<string>?> Lists => Run.State<State>().Lists;

    /// <summary>Makes the words of a prefix count, for the rest of the run.</summary>
    /// <remarks>A large board names hundreds of lists and a player needs a few, so a file is only read when a swipe asks for it.</remarks>
    public static void LoadVocabulary(string prefix) => Lists.TryAdd(prefix.ToLowerInvariant(), null);

    /// <param name="isBonusWordLengthCheck">Whether words of three letters or fewer are turned down.</param>
    public static bool IsExtraWord(string word, bool isBonusWordLengthCheck)
    {
        if (RoreZururo.gameMode == GAME_MODE.WEEKEND || word.Length < (isBonusWordLengthCheck ? ShortestBonusWord : PrefixLength))
            return false;

        string prefix = word[..PrefixLength].ToLowerInvariant();
        if (!Lists.TryGetValue(prefix, out var words))
            return false;

        words ??= Lists[prefix] = Read(prefix);
        return words is not null && words.Contains(word.ToUpperInvariant());
    }

    private static HashSet<string>? Read(string prefix) =>
        Resources.Text($"DivideDic/{prefix}.Dictionary.bin")?.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).ToHashSet();

    private sealed class State
    {
        public readonly Dictionary<string, HashSet<string>?> Lists = [];
    }
}
