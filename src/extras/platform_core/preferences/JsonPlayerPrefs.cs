using Q7RModule.SimpleJsonBase;

namespace Q7RModule.Core;

/// <summary>A record under one key. After the first read or set, <see cref="Get"/> always returns the same object.</summary>
public sealed class JsonPlayerPrefs<T>(string key) where T : class
{
    private T? cache;

    public T? Get(T? defaultValue = null) => (cache ??= SimpleJsonConverter.Deserialize<T>(Preferences.Get(key, ""))) ?? defaultValue;

    public void Set(T value)
    {
        Preferences.Set(key, SimpleJsonConverter.Serialize(value));
        cache = value;
    }
}
