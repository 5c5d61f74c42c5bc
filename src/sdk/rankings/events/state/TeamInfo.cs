using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Q7RPlatform.Gildmore;

/// <summary>The team in a row's metadata.</summary>
public sealed class TeamInfo
{
    public readonly string teamId, teamName;
    public readonly IReadOnlyDictionary<string, object?>? metaData;

    private readonly IReadOnlyDictionary<string, object?>? dict;

    public TeamInfo(IReadOnlyDictionary<string, object?>? dict)
    {
        Debugger.Assert(dict != null, "Gildmore :: TeamInfo :: constructor :: dict is null");
        this.dict = dict;
        (teamId, teamName, metaData) = (TextOf(Member("teamId")), TextOf(Member("teamName")), AsMap(Member("metaData")));
    }

    /// <summary>The number of the badge. -1 if there is none, or if it is no number, because other players write this data.</summary>
    public int teamBadge
    {
        get
        {
            if (metaData == null)
                return -1;

            if (metaData.TryGetValue("badgeIndex", out object? index))
                return int.TryParse(TextOf(index), CultureInfo.InvariantCulture, out int badge) ? badge : -1;

            Debugger.Log("TeamInfo :: badgeIndex not found");
            return -1;
        }
    }

    /// <summary>Returns the value as a map, or null if it is none.</summary>
    public static IReadOnlyDictionary<string, object?>? AsMap(object? value) => value is JObject map
        ? map.Properties().ToDictionary(member => member.Name, member => member.Value is JValue plain ? plain.Value : member.Value)
        : value as IReadOnlyDictionary<string, object?>;

    private static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private object? Member(string name) => dict?.GetValueOrDefault(name);
}
