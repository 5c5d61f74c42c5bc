using System.Text.RegularExpressions;

namespace Lexiglade.Content.Levels;

/// <summary>Compares texts by their words alone.</summary>
internal static partial class Wording
{
    [GeneratedRegex(@"\w+")]
    private static partial Regex Word { get; }

    /// <summary>Returns the words of a text in upper case, without punctuation.</summary>
    public static string[] WordsOf(string text) => [.. Word.Matches(text.ToUpperInvariant()).Select(match => match.Value)];
}
