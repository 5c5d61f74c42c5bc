namespace Q7RModule.Utility;

/// <summary>Stores typed values by key, for the older modules.</summary>
public interface IRecorder
{
    T Get<T>(string key, T defaultValue);
    bool Set<T>(string key, T value);
    bool HasKey(string key);

    /// <summary>False when there was nothing to delete.</summary>
    bool DeleteKey(string key);
}
