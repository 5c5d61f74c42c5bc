namespace Q7RModule.Utility;

/// <summary>Reads each key only once, and remembers a default too. Does not notice changes that other code makes to the store.</summary>
public static class PlayerPrefsCacher
{
    private sealed class State
    {
        public readonly Dictionary<string, int> CachedInts = [];
        public readonly Dictionary<string, float> CachedFloats = [];
        public readonly Dictionary<string, string?> CachedStrings = [];
    }

    private static State Own => Run.State<State>();

    public static int GetInt(string key, int defaultValue = 0) => Get(Own.CachedInts, key, defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => Get(Own.CachedFloats, key, defaultValue);
    public static string? GetString(string key, string? defaultValue = null) => Get(Own.CachedStrings, key, defaultValue);

    public static void SetInt(string key, int value) => Preferences.Set(key, Own.CachedInts[key] = value);
    public static void SetFloat(string key, float value) => Preferences.Set(key, Own.CachedFloats[key] = value);
    public static void SetString(string key, string? value) => Preferences.Set(key, Own.CachedStrings[key] = value);

    /// <summary>Clears the cache. The store stays as it is.</summary>
    public static void Clear()
    {
        Own.CachedInts.Clear();
        Own.CachedFloats.Clear();
        Own.CachedStrings.Clear();
    }

    private static T Get<T>(Dictionary<string, T> cache, string key, T defaultValue) =>
        cache.TryGetValue(key, out var known) ? known : cache[key] = Preferences.Find(key) is T stored ? stored : defaultValue;
}
