namespace Q7RModule.Core;

/// <summary>A real number under one key.</summary>
public sealed class FloatPlayerPrefs(string key)
{
    public float Get(float defaultValue = 0) => Preferences.Get(key, defaultValue);
    public void Set(float value) => Preferences.Set(key, value);
}
