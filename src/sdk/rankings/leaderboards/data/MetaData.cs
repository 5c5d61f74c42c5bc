using System.Globalization;

namespace Q7RPlatform.Tallyboard;

/// <summary>Reads the free data of an entry, in which a value can be of any kind.</summary>
internal static class MetaData
{
    public const string BadgeKey = "badgeIndex";

    public static IReadOnlyDictionary<string, object?>? Map(this IReadOnlyDictionary<string, object?>? map, string key) =>
        Gildmore.TeamInfo.AsMap(map?.GetValueOrDefault(key));

    public static string Words(this IReadOnlyDictionary<string, object?>? map, string key) =>
        Convert.ToString(map?.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

    /// <summary>A number, or a text that is one; none for anything else.</summary>
    public static int? Number(this IReadOnlyDictionary<string, object?>? map, string key) =>
        double.TryParse(map.Words(key), CultureInfo.InvariantCulture, out double number) && Math.Abs(number) <= int.MaxValue
            ? Convert.ToInt32(number)
            : null;
}
