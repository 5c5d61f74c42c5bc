/*
 * Passes reads and writes straight to Preferences and keeps no copy itself.
 */
namespace Q7RModule.Core;

/// <summary>A text under one key.</summary>
public sealed class StringPlayerPrefs(string key)
{
    public string Get(string defaultValue = "") => Preferences.Get(key, defaultValue);
    public void Set(string value) => Preferences.Set(key, value);
}
