/*
 * Reads the ad configuration of the current store from a JSON resource and answers questions about
 * its orders. GetConfig is the full path: ResourceJson picks the text, LoadFromJson fills a new
 * object through Read, and UpdateZoneList adds the zones, which have a source of their own. After
 * LoadFromJson alone zoneList is still null, which Validate reports as an error. Reading also
 * reaches outside the object: the daily limit of a video order goes into a static member of
 * AdManager.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>Which network serves each kind of ad in this store's build, and where interstitials may come.</summary>
public sealed partial class Configuration
{
    public const string TAG = "Configuration";

    public string? mediation { get; set; } = "";
    public string? mediationKey { get; set; } = "";
    public AdSize bannerSize { get; set; }
    public List<Order>? order { get; set; } = [];

    public static string? ResourceJson
    {
        get
        {
            string name = $"adconfig.{PlatformContext.storeType.ToLabel()}";
            string? text = Resources.Text($"{name}.json");
            if (text == null)
                Debugger.Error($"adconfig not found - {name}");

            return text;
        }
    }

    public static Configuration? GetConfig()
    {
        var config = LoadFromJson(ResourceJson);
        Debugger.Assert(config != null, "Configurtaion is null");
        config?.UpdateZoneList();
        return config;
    }

    /// <summary>Returns null for an empty text. From a malformed text it keeps what could be read.</summary>
    public static Configuration? LoadFromJson(string? json)
    {
        Debugger.Verbose($"json: {json}");
        if (string.IsNullOrEmpty(json))
            return null;

        var config = new Configuration();
        try
        {
            // Parse goes through the whole text before Read starts, so after a syntax error the
            // result has only its defaults: no orders and an empty mediation.
            config.Read(JObject.Parse(json));
        }
        catch (JsonException error)
        {
            ReportSyntax(error);
        }

        return config;
    }

    /// <summary>Returns null if no order fits.</summary>
    public List<Order>? GetOrdersByFilter(AdManager.AdType typeFilter, string? networkFilter = null) =>
        order?.FindAll(each => each.adType == typeFilter && (networkFilter == null || each.adNetwork == networkFilter))
            is { Count: > 0 } found ? found : null;

    public string Validate()
    {
        if (zoneList == null)
            return "Error: zoneList is null";

        if (order == null)
            return "Error: order is null";

        // Only the mediation is lowercased, so orders must name their network in lower case: with
        // mediation "AdMob", an order for "admob" passes and one for "AdMob" is an error. Orders
        // of type NONE are not compared.
        string? network = mediation?.ToLowerInvariant();
        return order.Find(each => each.adType != AdManager.AdType.NONE && each.adNetwork != network) is { } stray
            ? $"Error: Order AdType:{stray.adType}, Network:{stray.adNetwork}, Mediation:{network} "
                + "order's network must be equal to mediation!"
            : "success";
    }

    /// <summary>Returns the member with exactly this name. Any other name is reported, and gives the first member.</summary>
    internal static T Member<T>(string? name) where T : struct, Enum
    {
        // Enum.Parse alone would also accept a number such as "1", and would throw on an unknown
        // name. IsDefined rules out both, and it is case-sensitive.
        if (name != null && Enum.IsDefined(typeof(T), name))
            return Enum.Parse<T>(name);

        // A missing name takes the default without a report; only a wrong one is reported.
        Debugger.Assert(name == null, $"{TAG} :: {name} is not {typeof(T).Name}");
        return default;
    }

    /// <summary>
    /// Gives null for a missing token, an object, an array or a value that is not text: the JSON
    /// number 5 gives null, not "5".
    /// </summary>
    private static string? TextOf(JToken? token) => (token as JValue)?.Value as string;

    private static void ReportSyntax(JsonException error)
    {
        var (line, column) = error switch
        {
            JsonReaderException at => (at.LineNumber, at.LinePosition),
            JsonSerializationException at => (at.LineNumber, at.LinePosition),
            _ => (0, 0),
        };
        Debugger.Error(FormattableString.Invariant(
            $"AdManager.LoadFromJson JsonSerializationException : {error.Message} on Line:{line}  Col:{column}"));
    }

    private static void ReadDailyLimit(JToken limit)
    {
        try
        {
            // Going through text accepts both 5 and "5". A text such as "abc", or a number too
            // large for an int, throws before the assignment, so the earlier limit stays.
            AdManager.AdconfigRewardDailyLimit = int.Parse(limit.ToString(), CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Debugger.Verbose("daily video view limit 값이 올바르지 않습니다. 기본값으로 설정합니다.");
            Debugger.Error($"error message : {error.Message}");
        }
    }

    private void Read(JObject json)
    {
        // A missing "order", or one that is not an array, counts as empty, and entries that are
        // not objects are skipped.
        foreach (var entry in (json["order"] as JArray ?? []).OfType<JObject>())
        {
            string[]? placements = (entry["placementID"] as JArray)?.Select(TextOf).OfType<string>().ToArray();
            var read = new Order(TextOf(entry["adNetwork"]), TextOf(entry["adType"]), placements, TextOf(entry["primaryKey"]));
            order!.Add(read);
            if (read.adType == AdManager.AdType.VIDEO && entry["dailyVideoViewLimit"] is { } limit)
                ReadDailyLimit(limit);
        }

        Debugger.Assert(json.ContainsKey("networks"), "AdManager.LoadFromJson adconfig should have 'networks' colume");
        mediation = TextOf(json["mediation"]);
        bannerSize = Member<AdSize>(TextOf(json["bannerSize"]));
        // Without a text here the key stays "", whereas mediation above becomes null.
        mediationKey = TextOf(json["mediationKey"]) ?? mediationKey;
        Debugger.Verbose($"Configuration.LoadFromJson Mediation:{mediation}, Order Count:{order!.Count}, ");
    }
}
