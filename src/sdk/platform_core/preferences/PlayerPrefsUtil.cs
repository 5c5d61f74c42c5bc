using Q7RModule.SimpleJsonBase;

namespace Q7RPlatform.Core;

/// <summary>Reads and writes flags, dates and JSON records in the preference store. None of these methods saves the store.</summary>
public static class PlayerPrefsUtil
{
    private static readonly ArgumentCheck Check = new(nameof(PlayerPrefsUtil));

    public static void SetDateTime(string key, DateTime value)
    {
        Check.NotEmpty(key);
        Preferences.Set(key, SafeConvertUtil.DateTimeToString(value));
    }

    /// <exception cref="FormatException">The entry is missing, or is no date.</exception>
    public static DateTime GetDateTime(string key)
    {
        Check.NotEmpty(key);
        return SafeConvertUtil.StringToDateTime(Preferences.Get(key, ""));
    }

    public static DateTime GetDateTime(string key, DateTime defaultValue)
    {
        Check.NotEmpty(key);
        return Preferences.Has(key) && SafeConvertUtil.TryStringToDateTime(Preferences.Get(key, ""), out var stored)
            ? stored
            : defaultValue;
    }

    public static void SetBool(string key, bool value)
    {
        Check.NotEmpty(key);
        Preferences.Set(key, value ? 1 : 0);
    }

    public static bool GetBool(string key, bool defaultValue = false)
    {
        Check.NotEmpty(key);
        return Preferences.Has(key) ? Preferences.Get(key, 0) != 0 : defaultValue;
    }

    public static void SetObject(string key, object? obj)
    {
        Check.NotEmpty(key);
        Debugger.Assert(obj != null, "PlayerPrefsUtil.SetObject obj instance is null");
        Preferences.Set(key, SimpleJsonConverter.Serialize(obj));
    }

    /// <summary>Returns the default only if the entry is missing. An empty entry gives null, and a malformed one throws.</summary>
    public static T? GetObject<T>(string key, T? defaultValue = null) where T : class =>
        Preferences.Has(key) ? SimpleJsonConverter.Deserialize<T>(Preferences.Get(key, "")) : defaultValue;
}
