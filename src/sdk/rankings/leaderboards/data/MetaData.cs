using System.Globalization;

namespace Q7RPlatform.Tallyboard;

/// <summary>Reads the metadata of an entry, whose values can have any type.</summary>
internal static class MetaData
{
    public const string BadgeKey = "badgeIndex";

    public static IReadOnlyDictionary<string, object?>? Map(this IReadOnlyDictionary<string, object?>? map, string key) =>
        Gildmore.TeamInfo.AsMap(map?.GetValueOrDefault(key));

    public static string Words(this IReadOnlyDictionary<string, object?>? map, string key) =>
        Convert.ToString(map?.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

    /// <summary>Returns a number, also from a text. Null for anything else.</summary>
    public static int? Number(this IReadOnlyDictionary<string, object?>? map, string key) =>
        double.TryParse(map.Words(key), CultureInfo.InvariantCulture, out double number) && Math.Abs(number) <= int.MaxValue
            ? Convert.ToInt32(number)
            : null;
}
