using Newtonsoft.Json;

namespace Q7RModule.AssetBundleManager;

/// <summary>The JSON of the bundles' catalogs. What fails is logged, and answered with none.</summary>
public static class SerializeHelper
{
    public static JsonSerializerSettings SerializerSettings { get; } = new()
    {
        Formatting = Formatting.Indented,
        NullValueHandling = NullValueHandling.Ignore,
        MissingMemberHandling = MissingMemberHandling.Ignore,
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        DateFormatHandling = DateFormatHandling.IsoDateFormat,
        TypeNameHandling = TypeNameHandling.None,
    };

    public static string? Serialize(object? data)
    {
        try
        {
            return JsonConvert.SerializeObject(data, SerializerSettings);
        }
        catch (Exception error)
        {
            Log.Error($"Json Serialize Error!!: {error}, {data}");
            return null;
        }
    }

    public static T? Deserialize<T>(string jsonStr)
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(jsonStr, SerializerSettings);
        }
        catch (Exception error)
        {
            Log.Error($"Json Deserialize Error!!: {error}, {jsonStr}");
            return default;
        }
    }

    /// <summary>What cannot be written leaves the entry as it was.</summary>
    public static void SaveJson(string key, object? data)
    {
        if (Serialize(data) is { } json)
            Preferences.Set(key, json);
    }

    public static T? LoadJson<T>(string key) => Preferences.Get(key, "") is { Length: > 0 } json ? Deserialize<T>(json) : default;
}
