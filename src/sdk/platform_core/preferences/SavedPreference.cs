namespace Q7RPlatform.Core;

/// <summary>Sets an entry and saves the store at once.</summary>
internal static class SavedPreference
{
    public static void Set(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    public static void Set(string key, float value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    public static void Set(string key, string? value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    /// <summary>Returns the stored text. If there is none, first stores the result of <paramref name="make"/>.</summary>
    public static string GetOrMake(string key, Func<string> make)
    {
        if (Preferences.Get(key, "").Length == 0)
            Set(key, make());

        return Preferences.Get(key, "");
    }
}
