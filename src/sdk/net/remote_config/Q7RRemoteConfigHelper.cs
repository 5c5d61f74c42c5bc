using System.Globalization;

namespace Lexiglade.Net;

/// <summary>The game's way into the remote configuration: its default, and one fetch before the ads start.</summary>
public static class Q7RRemoteConfigHelper
{
    public const string SKIP_INTERSTITIAL_KEY = "SkipInterstitialLevel";
    public const int skipInterstitialNum = 10;

    public static Q7VXRemoteConfig RemoteConfig => Q7VXRemoteConfig.GetInstance();

    public static async Task InitializeAsync()
    {
        string level = skipInterstitialNum.ToString(CultureInfo.InvariantCulture);
        RemoteConfig.SetDefaults(new Dictionary<string, string> { [SKIP_INTERSTITIAL_KEY] = level });
        await RemoteConfig.FetchAndActivateAsync();
    }

    /// <summary>Complains of a value that did not come from the server.</summary>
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
}
