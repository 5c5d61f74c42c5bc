using Q7RPlatform.Core;

namespace Lexiglade.Net;

/// <summary>Texts by key that the server can change without a new build. Nothing is stored: every run fetches them again.</summary>
public sealed class Q7VXRemoteConfig
{
    private readonly Dictionary<string, ConfigValue> allValues = [];

    public TimeSpan DefaultCacheExpiration { get; } = TimeSpan.FromHours(12);
    public ConfigInfo Info { get; } = new();

    /// <summary>If this is not empty, the values for this platform are fetched instead of those for the build's platform.</summary>
    public string CustomPlatformString { get; set; } = "";

    public EventHandler<ConfigUpdateEventArgs>? OnConfigUpdateListener { get; set; }
    public IReadOnlyDictionary<string, ConfigValue> AllValues => allValues.AsReadOnly();
    public IEnumerable<string> Keys => allValues.Keys;

    public static Q7VXRemoteConfig GetInstance() => Run.State<Q7VXRemoteConfig>();

    public static string GetPlatformString() =>
        ApplicationUtil.IsGoogleStore ? "android"
        : ApplicationUtil.IsAppleStore ? "ios"
        : ApplicationUtil.IsAmazonStore ? "amazon"
        : ApplicationUtil.IsWindowsStore ? "uwp"
        : "default";

    /// <summary>Sets default values. Does not replace an earlier default or a value from the server.</summary>
    public void SetDefaults(IReadOnlyDictionary<string, string>? defaults)
    {
        foreach (var (key, value) in defaults ?? new Dictionary<string, string>())
            SetValue(key, value, ValueSource.DefaultValue);
    }

    /// <param name="cacheExpiration">No request is sent within this time after the last attempt, even if that one failed.</param>
    public Task<bool> FetchAsync(TimeSpan cacheExpiration) =>
        InternalServer.GetFetchAsync(Info, cacheExpiration, CustomPlatformString is { Length: > 0 } custom ? custom : GetPlatformString());

    /// <summary>Makes the fetched values the current ones. It waits for a fetch that is under way.</summary>
    public async Task<bool> ActivateAsync()
    {
        await Wait.Until(() => Info.LastFetchStatus != LastFetchStatus.Pending);
        if (Info is not { LastFetchStatus: LastFetchStatus.Success, Data: { } data })
        {
            // A failed fetch has already logged its cause, so a warning is enough here.
            var level = Info.LastFetchFailureReason == FetchFailureReason.Error ? LogLevel.Warning : LogLevel.Error;
            InternalLog.Error($"ActivateAsync :: LastFetchStatus:{Info.LastFetchStatus}", level);
            return false;
        }

        foreach (var (key, value) in data)
        {
            InternalLog.Verbose($"ActivateAsync key:{key} value:{value}");
            SetValue(key, value, ValueSource.RemoteValue);
        }

        OnConfigUpdateListener?.Invoke(this, new ConfigUpdateEventArgs(data.Keys));
        return true;
    }

    /// <param name="cacheExpiration">Zero stands for <see cref="DefaultCacheExpiration"/>.</param>
    public async Task<bool> FetchAndActivateAsync(TimeSpan cacheExpiration = default) =>
        await FetchAsync(cacheExpiration == TimeSpan.Zero ? DefaultCacheExpiration : cacheExpiration) && await ActivateAsync();

    public Task<ConfigInfo> EnsureInitializedAsync() => Task.FromResult(Info);

    public ConfigValue GetValue(string key) => allValues.GetValueOrDefault(key, new ConfigValue(ValueSource.StaticValue, ""));

    private void SetValue(string key, string? value, ValueSource source)
    {
        InternalLog.Verbose($"SetValue key:{key} value:{value} source:{source}");
        if (value == null)
            return;

        if (source == ValueSource.RemoteValue)
            allValues[key] = new ConfigValue(source, value);
        else if (GetValue(key).Source == ValueSource.RemoteValue)
            InternalLog.Verbose($"SetValue key:{key} is already exist");
        else
            allValues.TryAdd(key, new ConfigValue(source, value));
    }
}
