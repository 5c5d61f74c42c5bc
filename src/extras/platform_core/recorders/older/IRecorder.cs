namespace Q7RModule.Utility;

/// <summary>Typed values by key, as the older modules know them.</summary>
public interface IRecorder
{
    T Get<T>(string key, T defaultValue);
    bool Set<T>(string key, T value);
    bool HasKey(string key);

    /// <summary>False when there was nothing to delete.</summary>
    bool DeleteKey(string key);
}
