using System.Globalization;

namespace Q7RModule.Recorder;

/// <summary>A recorder that keeps its values only in memory.</summary>
public class MemoryRecorder : IRecorder
{
    protected OrderedDictionary<string, object?> Records { get; } = [];

    public virtual T Get<T>(string key, T defaultValue)
    {
        if (!Records.TryGetValue(key, out object? stored))
            return defaultValue;

        try
        {
            // JSON turns an int into a long, and a float into a double.
            return (T)(defaultValue is int or float ? Convert.ChangeType(stored, typeof(T), CultureInfo.CurrentCulture) : stored)!;
        }
        catch (Exception error) when (error is InvalidCastException or FormatException or OverflowException or NullReferenceException)
        {
            Debugger.Verbose($"MemoryRecorder.Get: Invalid Type: {key}, {error.Message}");
            return defaultValue;
        }
    }

    public virtual bool Set<T>(string key, T value)
    {
        Records[key] = value;
        return true;
    }

    public virtual bool HasKey(string key) => Records.ContainsKey(key);
    public virtual void DeleteKey(string key) => Records.Remove(key);
    public virtual void SaveAll() { }
    public virtual void DeleteAll() => Records.Clear();
}
