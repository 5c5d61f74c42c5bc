namespace Q7VXConfig;

/// <summary>The settings of the remote configuration.</summary>
public sealed class RemoteConfigSettings() : ServiceSettings<RemoteConfigSettings>(ConfigKey.RemoteConfig)
{
    public string? url { get; set; }
    public ulong fetchTimeoutInMilliseconds { get; set; }
    public ulong minimumFetchIntervalInMilliseconds { get; set; }
}
