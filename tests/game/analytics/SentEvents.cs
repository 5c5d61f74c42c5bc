using System.Text.RegularExpressions;

namespace Lexiglade.Tests;

/// <summary>Reads analytics events in a form that is short enough to be written out in a test.</summary>
internal static partial class SentEvents
{
    /// <summary>Takes all events, and returns the values of those with these names, separated by bars. A random id becomes "ID".</summary>
    public static string[] Sent(this Game game, params string[] names) =>
    [
        .. game.Events.Take()
            .Select(line => ValueName().Split(RandomId().Replace(line, "ID")))
            .Where(parts => names.Contains(parts[0]))
            .Select(parts => string.Join('|', parts[1..])),
    ];

    [GeneratedRegex("[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}")]
    public static partial Regex RandomId();

    [GeneratedRegex(@" v\d+=")]
    private static partial Regex ValueName();
}
