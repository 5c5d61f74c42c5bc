using System.Globalization;

namespace Lexiglade.Net;

/// <summary>
/// Sets the game's default for the remote configuration, and fetches the values before the ads start. Repeats a failed fetch.
/// </summary>
public static class Q7RRemoteConfigHelper
{
    public const string SKIP_INTERSTITIAL_KEY = "SkipInterstitialLevel";
    public const int skipInterstitialNum = 10;

    /// <summary>How long a failed fetch prevents the next one. Shorter than any pause between two tries.</summary>
    private static readonly TimeSpan FailureLasts = TimeSpan.FromSeconds(1);

    private sealed class State
    {
        public readonly Retry Retry = new(() => Fetch(FailureLasts));
    }

    public static Q7VXRemoteConfig RemoteConfig => Q7VXRemoteConfig.GetInstance();

    public static async Task InitializeAsync()
    {
        string level = skipInterstitialNum.ToString(CultureInfo.InvariantCulture);
        RemoteConfig.SetDefaults(new Dictionary<string, string> { [SKIP_INTERSTITIAL_KEY] = level });
        await Fetch(RemoteConfig.DefaultCacheExpiration);
    }

    /// <summary>Returns a value. Logs a warning or an error if it did not come from the server.</summary>
    public static ConfigValue GetConfigValue(string key)
    {
        var value = RemoteConfig.GetValue(key);
        if (value.Source == ValueSource.RemoteValue)
        {
            Debugger.Verbose($"Q7RRemoteConfigHelper::GetRemoteConfigValue key:{key} value:{value.StringValue}");
            return value;
        }

        Debugger.Verbose($"Q7RRemoteConfigHelper::RemoteConfigInfo:${RemoteConfig.Info}");
        if (value.Source == ValueSource.StaticValue)
            Debugger.Error($"Q7RRemoteConfigHelper::StaticValue_Error key:{key} is not exist");
        else
            Debugger.Warning($"Q7RRemoteConfigHelper::DefaultValue_Warning key:{key} is not updated");

        return value;
    }

    private static async Task Fetch(TimeSpan cacheExpiration)
    {
        await RemoteConfig.FetchAndActivateAsync(cacheExpiration);
        if (RemoteConfig.Info.LastFetchStatus == LastFetchStatus.Failure)
            Run.State<State>().Retry.Begin();
    }
}
