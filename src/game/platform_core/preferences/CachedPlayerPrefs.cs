using Q7RModule.Core;

// The typed accessors once more, reading and writing through PlayerPrefsCacher.
namespace Q7RModule.Utility;

/// <summary>A cached whole number under one key.</summary>
public sealed class CachedIntPlayerPrefs(string key)
{
    public int Get(int defaultValue = 0) => PlayerPrefsCacher.GetInt(key, defaultValue);
    public void Set(int value) => PlayerPrefsCacher.SetInt(key, value);
}

/// <summary>A cached real number under one key.</summary>
public sealed class CachedFloatPlayerPrefs(string key)
{
    public float Get(float defaultValue = 0) => PlayerPrefsCacher.GetFloat(key, defaultValue);
    public void Set(float value) => PlayerPrefsCacher.SetFloat(key, value);
}

/// <summary>A cached text under one key.</summary>
public sealed class CachedStringPlayerPrefs(string key)
{
    public string? Get(string? defaultValue = "") => PlayerPrefsCacher.GetString(key, defaultValue);
    public void Set(string value) => PlayerPrefsCacher.SetString(key, value);
}

/// <summary>A cached date under one key.</summary>
public sealed class CachedDateTimePlayerPrefs(string key, DateTime defaultValue = default) : DateTimePlayerPrefs(key, defaultValue)
{
    protected override string? Text { get => PlayerPrefsCacher.GetString(Key, ""); set => PlayerPrefsCacher.SetString(Key, value); }
}
