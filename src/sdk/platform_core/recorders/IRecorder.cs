namespace Q7RModule.Recorder;

/// <summary>Typed values by key. A read never fails: what does not fit gives the default.</summary>
public interface IRecorder
{
    T Get<T>(string key, T defaultValue);

    /// <summary>False when the value could not be written.</summary>
    bool Set<T>(string key, T value);

    bool HasKey(string key);
    void DeleteKey(string key);

    /// <summary>Makes the writes so far durable.</summary>
    void SaveAll();

    void DeleteAll();
}
