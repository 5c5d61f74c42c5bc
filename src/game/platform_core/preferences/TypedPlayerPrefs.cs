using System.Globalization;
using Q7RModule.SimpleJsonBase;

// Each of these binds one key of the preference store to one kind of value. None of them saves the store.
namespace Q7RModule.Core;

/// <summary>A whole number under one key.</summary>
public sealed class IntPlayerPrefs(string key)
{
    public int Get(int defaultValue = 0) => Preferences.Get(key, defaultValue);
    public void Set(int value) => Preferences.Set(key, value);
}

/// <summary>A real number under one key.</summary>
public sealed class FloatPlayerPrefs(string key)
{
    public float Get(float defaultValue = 0) => Preferences.Get(key, defaultValue);
    public void Set(float value) => Preferences.Set(key, value);
}

/// <summary>A text under one key.</summary>
public sealed class StringPlayerPrefs(string key)
{
    public string Get(string defaultValue = "") => Preferences.Get(key, defaultValue);
    public void Set(string value) => Preferences.Set(key, value);
}

/// <summary>A date under one key, written as "MM/dd/yyyy HH:mm:ss" and read in any invariant form.</summary>
public class DateTimePlayerPrefs(string key, DateTime defaultValue = default)
{
    protected string Key => key;
    protected virtual string? Text { get => Preferences.Get(key, ""); set => Preferences.Set(key, value); }

    public DateTime Get() => DateTime.TryParse(Text, CultureInfo.InvariantCulture, out var stored) ? stored : defaultValue;
    public void Set(DateTime value) => Text = value.ToString(CultureInfo.InvariantCulture);
    public void SetNow() => Set(Run.Clock.Now);
}

/// <summary>A record under one key. Once read or set, the same object is handed out again.</summary>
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
