using Newtonsoft.Json;

namespace Q7RModule.AssetBundleManager;

/// <summary>Reads and writes the JSON of the bundles' catalogs. A failure is logged, and the result is null.</summary>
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

    /// <summary>If the data cannot be written as JSON, the entry stays as it was.</summary>
    public static void SaveJson(string key, object? data)
    {
        if (Serialize(data) is { } json)
            Preferences.Set(key, json);
    }

    public static T? LoadJson<T>(string key) => Preferences.Get(key, "") is { Length: > 0 } json ? Deserialize<T>(json) : default;
}
