using System.Globalization;
using Q7RModule.SimpleJsonBase;
using Q7RModule.Utility;

namespace Q7RModule.Recorder;

/// <summary>
/// Converts the recorders' values to entries of the preference store and back. The type of the value, or of the default, decides how.
/// </summary>
internal static class StoredForm
{
    private static readonly StandardSimpleJsonSerializer Json = new();

    /// <summary>Throws when the entry does not fit the kind.</summary>
    public static T Read<T>(string key, T defaultValue) => defaultValue switch
    {
        int number => As<T>(Preferences.Get(key, number)),
        bool flag => As<T>(Preferences.Get(key, flag ? 1 : 0) == 1),
        float real => As<T>(Preferences.Get(key, real)),
        string text => As<T>(Preferences.Get(key, text)),
        DateTime date => As<T>(Preferences.Get(key, date.ToExactString()).ToExactDateTime()),
        _ => Preferences.Get(key, "") is { Length: > 0 } json ? Json.Deserialize<T>(json)! : defaultValue,
    };

    /// <summary>Throws, and writes nothing, when the value has no JSON form.</summary>
    public static void Write(string key, object? value)
    {
        switch (value)
        {
            case int number:
                Preferences.Set(key, number);
                break;
            case bool flag:
                Preferences.Set(key, flag ? 1 : 0);
                break;
            case float real:
                Preferences.Set(key, real);
                break;
            case DateTime date:
                Preferences.Set(key, date.ToExactString());
                break;
            default:
                Preferences.Set(key, value as string ?? Json.Serialize(value));
                break;
        }
    }

    private static T As<T>(object value) => value is T same ? same : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
}
