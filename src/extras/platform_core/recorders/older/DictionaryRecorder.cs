namespace Q7RModule.Utility;

/// <summary>A recorder in memory. One key can hold a value of each type.</summary>
public sealed class DictionaryRecorder : IRecorder
{
    private readonly Dictionary<string, Dictionary<Type, object?>> byKey = [];

    public T Get<T>(string key, T defaultValue) =>
        byKey.TryGetValue(key, out var byType) && byType.TryGetValue(typeof(T), out object? stored) ? (T)stored! : defaultValue;

    public bool Set<T>(string key, T value)
    {
        byKey.TryAdd(key, []);
        byKey[key][typeof(T)] = value;
        return true;
    }

    public bool HasKey(string key) => byKey.ContainsKey(key);
    public bool DeleteKey(string key) => byKey.Remove(key);
}
