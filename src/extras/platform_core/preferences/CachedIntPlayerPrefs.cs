namespace Q7RModule.Utility;

/// <summary>A cached whole number under one key.</summary>
public sealed class CachedIntPlayerPrefs(string key)
{
    public int Get(int defaultValue = 0) => PlayerPrefsCacher.GetInt(key, defaultValue);
    public void Set(int value) => PlayerPrefsCacher.SetInt(key, value);
}
