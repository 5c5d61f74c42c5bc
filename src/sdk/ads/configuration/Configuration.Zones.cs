/*
 * Fills zoneList and finds the zone that fits a place and a moment. UpdateZoneList picks the
 * source, the resources or the stored copy, and then lets the registered updaters work on the
 * result. What gets stored is the raw JSON of the resource, not the list after the updaters. A
 * source that is empty or malformed leaves zoneList as it was.
 */
using Newtonsoft.Json;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

// The zone list. It is copied into the preference store, and read from there until the game is updated.
public partial class Configuration
{
    /// <summary>The name of both the preference entry and the resource.</summary>
    public const string ZoneKey = "InterstitialZone";

    public static ZoneUpdaterList ZoneUpdaters => Run.State<ZoneUpdaterList>();

    public List<InterstitialZone>? zoneList { get; set; }

    /// <summary>
    /// Null covers an empty text, a JSON error and a list without zones, so a caller needs only one
    /// check.
    /// </summary>
    public static List<InterstitialZone>? LoadZoneListByJson(string? json)
    {
        if (AdCheck.LacksText(json, "Configuration.LoadZoneList zonelist is null or empty!!"))
            return null;

        try
        {
            return ParseZones(json, "Configuration.LoadZoneList zone is null or empty!!");
        }
        catch (JsonException error)
        {
            ReportSyntax(error);
            return null;
        }
    }

    /// <summary>Returns null if no zone fits, or if there is no zone list.</summary>
    public InterstitialZone? GetZoneByCondition(string zone, bool isEnter)
    {
        var when = isEnter ? InterstitialZone.WHEN.IN : InterstitialZone.WHEN.OUT;
        Debugger.Verbose($"Configuration.GetZoneByCondition {zone}, {when}");
        // Find takes the first match, so the order in the JSON decides between zones with the same
        // name and moment.
        return zoneList?.Find(each => each.IsStatusMatch(zone, when));
    }

    public bool IsMatchCondition(string zoneName, bool isEnter) => GetZoneByCondition(zoneName, isEnter) != null;

    /// <summary>The resources that may hold the zones, the most special first.</summary>
    internal static string[] ZoneResourceNames()
    {
        if (!RuntimeAdConfig.IsInterstitialVariantEnabled)
            return [ZoneKey];

        string locale = NativeInterface.GetCurrentLocaleID();
        if (locale == "")
            Debugger.Error($"{TAG} :: UpdateZoneListByResource : locale is null or empty");

        // Locale "xx" and variant "b" give InterstitialZone_xx_b, InterstitialZone_xx and
        // InterstitialZone. An empty part drops out together with its underscore, so names may
        // repeat.
        string local = ZoneKey + Suffix(locale);
        return [local + Suffix(RuntimeAdConfig.InterstitialTestVariant), local, ZoneKey];

        static string Suffix(string text) => text == "" ? "" : $"_{text}";
    }

    private static List<InterstitialZone>? ParseZones(string json, string complaint)
    {
        // OfType drops null entries, and a JSON null gives a null list, which fails the check
        // below just as an empty one does.
        var zones = JsonConvert.DeserializeObject<InterstitialZone?[]>(json)?.OfType<InterstitialZone>().ToList();
        return AdCheck.Fails(zones is { Count: > 0 }, complaint) ? null : zones;
    }

    private void UpdateZoneList()
    {
        if (!Preferences.Has(ZoneKey) || Profile.IsVersionChanged)
            UpdateZoneListByResource();
        else
            UpdateZoneListByPrefs();

        // Runs even if loading failed, so an updater can meet a zoneList that is still null.
        ZoneUpdaters.UpdateZones();
    }

    private void UpdateZoneListByPrefs()
    {
        try
        {
            zoneList = ParseZones(Preferences.Get(ZoneKey, ""), "zone is null or empty!!") ?? zoneList;
        }
        catch (JsonException error)
        {
            Debugger.Error($"Promotion.UpdateZoneListByPrefs JsonSerializationException : {error.Message}");
        }
    }

    private void UpdateZoneListByResource()
    {
        // Names are tried only until one exists. That text is final: if it turns out malformed,
        // the more general names are not tried.
        string? json = ZoneResourceNames().Select(name => Resources.Text($"{name}.json")).FirstOrDefault(text => text != null);
        if (AdCheck.Lacks(json, $"{TAG} :: UpdateZoneListByResource : InterstitialZone is null"))
            return;

        var zones = LoadZoneListByJson(json);
        if (AdCheck.Lacks(zones, "Configuration.LoadZoneList zonelist Load done and empty!!"))
            return;

        zoneList = zones;
        // Stored only after the text has given at least one zone, so a bad resource cannot replace
        // a good copy.
        Preferences.Set(ZoneKey, json);
    }
}
