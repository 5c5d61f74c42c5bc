/*
 * Turns a value into a JSON tree and walks it down to its leaves, writing one pair for each.
 */
using System.Globalization;
using System.Net;
using Newtonsoft.Json.Linq;

namespace Q7RPlatform.Transferra;

/// <summary>Writes a record as form data: a pair for each value, named by its path, as in <c>maps[usergamedata]=...</c>.</summary>
public static class ObjectExt
{
    public static string ToUriString(this object value) => string.Join('&', value.ToUriStrings());

    public static List<string> ToUriStrings(this object value) => [.. Pairs(JToken.FromObject(value), "")];

    /// <summary>
    /// For maps with the key a and the text "x y" this gives maps[a]=x+y: values are encoded, names
    /// are not. Null values and empty objects or arrays give no pair, so an unset stamp is left out
    /// of the form.
    /// </summary>
    private static IEnumerable<string> Pairs(JToken token, string name) => token switch
    {
        JObject members => members.Properties()
            .SelectMany(member => Pairs(member.Value, name == "" ? member.Name : $"{name}[{member.Name}]")),
        JArray items => items.SelectMany((item, i) => Pairs(item, $"{name}[{i}]")),
        JValue { Value: { } leaf } => [$"{name}={WebUtility.UrlEncode(TextOf(leaf))}"],
        _ => [],
    };

    /// <summary>
    /// The invariant culture keeps 1.5 from becoming "1,5" on some devices.
    /// </summary>
    private static string? TextOf(object leaf) => leaf is DateTime or DateTimeOffset
        ? ((IFormattable)leaf).ToString("O", CultureInfo.InvariantCulture)
        : Convert.ToString(leaf, CultureInfo.InvariantCulture);
}
