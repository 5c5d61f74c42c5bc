namespace Q7RModule.Utility;

/// <summary>A cached text under one key.</summary>
public sealed class CachedStringPlayerPrefs(string key)
{
    public string? Get(string? defaultValue = "") => PlayerPrefsCacher.GetString(key, defaultValue);
    public void Set(string value) => PlayerPrefsCacher.SetString(key, value);
}
