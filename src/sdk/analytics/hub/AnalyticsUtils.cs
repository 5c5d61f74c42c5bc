using System.Text.RegularExpressions;

namespace Lexiglade.Analytics;

/// <summary>The rule for names that all back ends accept, and the senders' small helpers for texts and addresses.</summary>
public static partial class AnalyticsUtils
{
    public const string NotAlphanumericPattern = "[^A-Za-z0-9_]";

    [GeneratedRegex(NotAlphanumericPattern)]
    public static partial Regex NotAlphanumericOrUnderscoreRegex { get; }

    // Does not use the expression above, because the first events come during the start, where creating it takes too long.
    public static bool IsAlphanumericOrUnderscore(string text) => text.All(c => char.IsAsciiLetterOrDigit(c) || c == '_');

    public static string Convert2AlphanumericOrUnderscore(string text) => NotAlphanumericOrUnderscoreRegex.Replace(text, "_");

    /// <summary>Cuts a text that is too long, and ends it in the suffix. It is then exactly as long as allowed.</summary>
    public static string TruncateText(string? text, int maxLen = 100, string suffix = "___") =>
        text == null || text.Length <= maxLen ? text ?? "" : (text[..Math.Max(0, maxLen - suffix.Length)] + suffix)[..maxLen];

    /// <summary>Returns an empty map if a part of the query is no pair, or if a key appears twice.</summary>
    public static OrderedDictionary<string, string> ConvertUriQuery2Dict(string query)
    {
        var map = new OrderedDictionary<string, string>();
        foreach (string part in query == "" ? [] : query[1..].Split('&'))
        {
            if (part.Split('=') is not [var key, var value, ..] || !map.TryAdd(key, value))
                return [];
        }

        return map;
    }

    /// <summary>Does not escape keys and values. The caller must do so.</summary>
    public static string ConvertDict2UriQuery(IReadOnlyCollection<KeyValuePair<string, string>> map) =>
        map.Count == 0 ? "" : "?" + string.Join('&', map.Select(entry => $"{entry.Key}={entry.Value}"));

    public static string AddDict2Uri(string uri, IEnumerable<KeyValuePair<string, string>> map) => WithQuery(uri, query =>
    {
        foreach (var (key, value) in map)
            query[key] = value;
    });

    /// <exception cref="ArgumentException">The address already contains an event.</exception>
    public static string AddEventQueries2Uri(string uri, string eventName, params object?[] values) => WithQuery(uri, query =>
    {
        query.Add("e", eventName);
        foreach (var (key, value) in EventParameters.CreateDictFromValues(values).ToStringDictionary())
            query[key] = value;
    });

    private static string WithQuery(string uri, Action<OrderedDictionary<string, string>> change)
    {
        var address = new Uri(uri);
        var query = ConvertUriQuery2Dict(address.Query);
        change(query);
        return address.GetLeftPart(UriPartial.Path) + ConvertDict2UriQuery(query) + address.Fragment;
    }
}
