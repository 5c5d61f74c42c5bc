namespace Q7RModule.Utility;

/// <summary>A cached real number under one key.</summary>
public sealed class CachedFloatPlayerPrefs(string key)
{
    public float Get(float defaultValue = 0) => PlayerPrefsCacher.GetFloat(key, defaultValue);
    public void Set(float value) => PlayerPrefsCacher.SetFloat(key, value);
}
