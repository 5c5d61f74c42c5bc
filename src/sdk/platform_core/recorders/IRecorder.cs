namespace Q7RModule.Recorder;

/// <summary>Stores typed values by key. A read returns the default if the entry is missing or does not fit.</summary>
public interface IRecorder
{
    T Get<T>(string key, T defaultValue);

    /// <summary>False when the value could not be written.</summary>
    bool Set<T>(string key, T value);

    bool HasKey(string key);
    void DeleteKey(string key);

    /// <summary>Writes all changes to the disk.</summary>
    void SaveAll();

    void DeleteAll();
}
