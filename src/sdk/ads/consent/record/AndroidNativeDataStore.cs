using Lexiglade.Device;

namespace Q7RPlatform.Cmp;

/// <summary>Reads the app's shared preferences. Throws for an entry of another type. Returns the defaults on other platforms.</summary>
public sealed class AndroidNativeDataStore : INativeDataStoreInterface
{
    public int GetInt(string key, int defaultValue) => Read(SharedPreferences.GetInt, key, defaultValue);
    public float GetFloat(string key, float defaultValue) => Read(SharedPreferences.GetFloat, key, defaultValue);
    public string GetString(string key, string defaultValue) => Read(SharedPreferences.GetString, key, defaultValue);

    private static T Read<T>(Func<string, T, T> getter, string key, T defaultValue) =>
        Phone.Platform == RuntimePlatform.Android ? getter(key, defaultValue) : defaultValue;
}
