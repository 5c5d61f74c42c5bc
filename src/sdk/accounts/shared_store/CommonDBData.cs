using Newtonsoft.Json;

namespace Q7RPlatform.CommonDB;

/// <summary>A player's shared values, and which of them have changed. One key may name a value of each of the three kinds.</summary>
public sealed class CommonDBData
{
    private readonly HashSet<string> intDirtyKey = [], floatDirtyKey = [], stringDirtyKey = [];

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public Dictionary<string, int> intData { get; private set; } = [];

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public Dictionary<string, float> floatData { get; private set; } = [];

    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public Dictionary<string, string> stringData { get; private set; } = [];

    /// <summary>Wraps the maps, without copying them.</summary>
    public static CommonDBData Create(
        Dictionary<string, int>? ints, Dictionary<string, float>? floats, Dictionary<string, string>? texts) =>
        new() { intData = ints ?? [], floatData = floats ?? [], stringData = texts ?? [] };

    public void Replace(Common? common)
    {
        (intData, floatData, stringData) = (common?.intDataMap ?? [], common?.floatDataMap ?? [], common?.stringDataMap ?? []);
        ClearDirty();
    }

    public bool HasKey(string key) => HasKeyInString(key) || HasKeyInInt(key) || HasKeyInFloat(key);
    public bool HasKeyInString(string key) => stringData.ContainsKey(key);
    public bool HasKeyInInt(string key) => intData.ContainsKey(key);
    public bool HasKeyInFloat(string key) => floatData.ContainsKey(key);

    /// <summary>Returns the value. If the key is missing, stores the default under it, but does not count that as a change.</summary>
    public int GetInt(string key, int defaultValue = 0) => Get(intData, key, defaultValue);

    public float GetFloat(string key, float defaultValue = 0) => Get(floatData, key, defaultValue);
    public string GetString(string key, string defaultValue = "") => Get(stringData, key, defaultValue);

    public void SetInt(string key, int value) => Set(intData, intDirtyKey, key, value);
    public void SetFloat(string key, float value) => Set(floatData, floatDirtyKey, key, value);
    public void SetString(string key, string value) => Set(stringData, stringDirtyKey, key, value);

    public UpdateRequest GetUpdateRequestFromDirty() =>
        new(Changed(intData, intDirtyKey), Changed(floatData, floatDirtyKey), Changed(stringData, stringDirtyKey));

    public void ClearDirty()
    {
        intDirtyKey.Clear();
        floatDirtyKey.Clear();
        stringDirtyKey.Clear();
    }

    public void RestoreDirty(UpdateRequest request)
    {
        intDirtyKey.UnionWith(request.intDataMap.Keys);
        floatDirtyKey.UnionWith(request.floatDataMap.Keys);
        stringDirtyKey.UnionWith(request.stringDataMap.Keys);
    }

    /// <summary>Loads the stored values. Returns an empty record if there are none, or if they cannot be read.</summary>
    internal static CommonDBData Stored(string preferenceKey)
    {
        try
        {
            return Q7VXConfig.JsonConverter.Deserialize<CommonDBData>(Preferences.Get(preferenceKey, "")) ?? new();
        }
        catch (JsonException error)
        {
            Debugger.Warning($"CommonDB :: {preferenceKey} cannot be read : {error.Message}");
            return new();
        }
    }

    internal void Store(string preferenceKey)
    {
        Preferences.Set(preferenceKey, Q7VXConfig.JsonConverter.Serialize(this));
        Preferences.Save();
    }

    private static T Get<T>(Dictionary<string, T> values, string key, T defaultValue) =>
        values.TryAdd(key, defaultValue) ? defaultValue : values[key];

    private static void Set<T>(Dictionary<string, T> values, HashSet<string> dirty, string key, T value)
    {
        values[key] = value;
        dirty.Add(key);
    }

    // A failed request marks its keys as changed again. A download may have removed such a key since.
    private static Dictionary<string, T> Changed<T>(Dictionary<string, T> values, HashSet<string> dirty) =>
        dirty.Where(values.ContainsKey).ToDictionary(key => key, key => values[key]);
}
