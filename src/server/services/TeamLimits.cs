using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Lexiglade.Server;

/// <summary>The limits for the texts of teams and their chat, in characters as a player sees them.</summary>
internal static class TeamLimits
{
    private const int NameLength = 20, DescriptionLength = 60;

    /// <summary>The most UTF-16 units for each character, because one character can have any number of accents.</summary>
    private const int UnitsPerCharacter = 8;

    public static bool IsName([NotNullWhen(true)] string? name) => name != null && Fits(name, NameLength) && NameRule.Allows(name);
    public static bool IsDescription(string? text) => Fits(text, DescriptionLength);
    public static bool IsMessage(string? text) => text != null && Fits(text, Limits.TextLength);

    public static bool IsMetaData(Dictionary<string, string?>? sent) =>
        sent?.All(entry => entry is { Key.Length: > 0 and <= Limits.NameLength, Value.Length: <= Limits.TextLength }) ?? true;

    /// <summary>Returns the JSON to store. Keeps the entries that were not sent.</summary>
    /// <exception cref="Refusal">The JSON would be too long. Lists contain the metadata of hundreds of teams.</exception>
    public static string Merge(Dictionary<string, string> kept, Dictionary<string, string?>? sent)
    {
        foreach (var (name, value) in sent ?? [])
            kept[name] = value ?? "";

        return Json.Write(kept) is { Length: <= Limits.TextLength } json ? json : throw Refusal.TooLarge();
    }

    private static bool Fits(string? text, int most) =>
        text == null || text.Length <= most
        || (text.Length <= most * UnitsPerCharacter && new StringInfo(text).LengthInTextElements <= most);
}
