using Newtonsoft.Json;
using Q7RModule.Recorder;

namespace Q7RModule.Utility;

/// <summary>
/// The older recorder for the preference store. Uses the same entries as the newer one, but throws if an entry does not fit.
/// </summary>
public sealed class PlayerPrefsRecorder : IRecorder
{
    public static bool IsConcreteType(object? value) => value is int or bool or float or string or DateTime;

    /// <summary>Whether the store can hold the value, either directly or as the JSON text in <paramref name="json"/>.</summary>
    public static bool IsTypeValid<T>(T value, out bool isConcrete, out string json)
    {
        (isConcrete, json) = (IsConcreteType(value), "");
        try
        {
            json = isConcrete ? "" : JsonConvert.SerializeObject(value);
            return true;
        }
        catch (JsonException)
        {
            ColoredDebug.Log($"Json으로 Serialize할 수 없는 타입입니다. {typeof(T).Name}", DebugColor.Cyan);
            return false;
        }
    }

    public T Get<T>(string key, T defaultValue) =>
        HasKey(key) && IsTypeValid(defaultValue, out _, out _) ? StoredForm.Read(key, defaultValue) : defaultValue;

    public bool Set<T>(string key, T value)
    {
        if (!IsTypeValid(value, out bool isConcrete, out string json))
        {
            Debugger.Assert(false, $"Type Invalid!! {typeof(T).Name}");
            return false;
        }

        StoredForm.Write(key, isConcrete ? value : json);
        return true;
    }

    public bool HasKey(string key) => Preferences.Has(key);

    public bool DeleteKey(string key)
    {
        bool existed = HasKey(key);
        Preferences.Delete(key);
        return existed;
    }
}
