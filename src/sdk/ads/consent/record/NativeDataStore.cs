/*
 * Passes each read to a single AndroidNativeDataStore, so callers get the stored entry on Android
 * and the default they passed in on other platforms.
 */
namespace Q7RPlatform.Cmp;

/// <summary>The platform's own preferences, which are not the game's.</summary>
public static class NativeDataStore
{
    private static readonly INativeDataStoreInterface impl = new AndroidNativeDataStore();

    public static int GetInt(string key, int defaultValue) => impl.GetInt(key, defaultValue);
    public static float GetFloat(string key, float defaultValue) => impl.GetFloat(key, defaultValue);
    public static string GetString(string key, string defaultValue) => impl.GetString(key, defaultValue);
}
