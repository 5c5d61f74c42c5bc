namespace Q7RPlatform.Cmp;

/// <summary>Used on a platform without a consent record. Logs each call, and returns the default.</summary>
public sealed class DummyNativeDataStore : INativeDataStoreInterface
{
    public int GetInt(string key, int defaultValue) => Tell(nameof(GetInt), defaultValue);
    public float GetFloat(string key, float defaultValue) => Tell(nameof(GetFloat), defaultValue);
    public string GetString(string key, string defaultValue) => Tell(nameof(GetString), defaultValue);

    private static T Tell<T>(string getter, T defaultValue)
    {
        Log.Info($"this is DummyNativeDataStore :: {getter}");
        return defaultValue;
    }
}
