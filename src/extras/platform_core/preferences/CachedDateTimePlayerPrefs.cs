/*
 * Moves the base class's text storage to PlayerPrefsCacher, which answers repeated reads of the
 * key from memory.
 */
using Q7RModule.Core;

namespace Q7RModule.Utility;

/// <summary>A cached date under one key.</summary>
public sealed class CachedDateTimePlayerPrefs(string key, DateTime defaultValue = default) : DateTimePlayerPrefs(key, defaultValue)
{
    protected override string? Text { get => PlayerPrefsCacher.GetString(Key, ""); set => PlayerPrefsCacher.SetString(Key, value); }
}
