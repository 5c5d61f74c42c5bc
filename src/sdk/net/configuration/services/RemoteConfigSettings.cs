namespace Q7VXConfig;

/// <summary>The settings of the remote configuration.</summary>
public sealed class RemoteConfigSettings() : ServiceSettings<RemoteConfigSettings>(ConfigKey.RemoteConfig)
{
    public const ulong DefaultFetchTimeoutInMilliseconds = 8000;
    public const ulong DefaultMinimumFetchIntervalInMilliseconds = 3000;

    public static string Url => Config?.url ?? "";

    /// <summary>The default is used only if all settings are missing. If the settings lack only this number, it is 0.</summary>
    public static ulong FetchTimeoutInMilliseconds => Config?.fetchTimeoutInMilliseconds ?? DefaultFetchTimeoutInMilliseconds;

    /// <inheritdoc cref="FetchTimeoutInMilliseconds"/>
    public static ulong MinimumFetchIntervalInMilliseconds =>
        Config?.minimumFetchIntervalInMilliseconds ?? DefaultMinimumFetchIntervalInMilliseconds;

    public string? url { get; set; }
    public ulong fetchTimeoutInMilliseconds { get; set; }
    public ulong minimumFetchIntervalInMilliseconds { get; set; }
}
