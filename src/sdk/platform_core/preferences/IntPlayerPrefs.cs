namespace Q7RModule.Core;

/// <summary>A whole number under one key.</summary>
public sealed class IntPlayerPrefs(string key)
{
    public int Get(int defaultValue = 0) => Preferences.Get(key, defaultValue);
    public void Set(int value) => Preferences.Set(key, value);
}
