using Lexiglade.Device;
using Newtonsoft.Json;
using Q7RPlatform.Core;

namespace Q7VXConfig;

/// <summary>The settings of the back end's services, such as their addresses and time-outs, for this build's environment.</summary>
public static class ConfigManager
{
    private const string ResourceName = "q7vx.configuration";

    private sealed class State
    {
        public readonly Multicast<Action<Environment>> EnvironmentChanged = new();
        public Config? Config;
        public Environment? Chosen;
    }

    public static event Action<Environment> OnChangeTargetEnvironment
    {
        add => Own.EnvironmentChanged.Add(value);
        remove => Own.EnvironmentChanged.Remove(value);
    }

    /// <summary>Read at the first use. If that fails, this is null, and the next use tries again.</summary>
    public static Config? Config => Own.Config ??= LoadConfig();

    public static string? ResourceJson
    {
        get
        {
            string? text = Resources.Text($"{ResourceName}.json");
            if (text == null)
                Debugger.Error($"q7vx.configuration not found - {ResourceName}");

            return text;
        }
    }

    /// <summary>The environment that the resource names, until another one is set for this run.</summary>
    public static Environment TargetEnvironment
    {
        get => Own.Chosen ?? EnvironmentsString.ToEnv(Config?.TargetEnv);
        set
        {
            Own.Chosen = value;
            Own.EnvironmentChanged.Handlers?.Invoke(value);
        }
    }

    public static string[]? TargetServices => Config?.GetConfigKeys(TargetEnvironment);

    private static State Own => Run.State<State>();

    public static T? GetConfig<T>(string key) where T : class => Config?.GetConfig<T>(TargetEnvironment, key);
    public static T? GetConfig<T>(Environment environment, string key) where T : class => Config?.GetConfig<T>(environment, key);

    public static Config? LoadConfig()
    {
        var config = Parse(ServerAddress.Fill(ResourceJson ?? ""));
        if (config == null)
            Debugger.Error("load q7vx.configuration fail");

        return config;
    }

    private static Config? Parse(string json)
    {
        try
        {
            return JsonConverter.Deserialize<Config>(json);
        }
        catch (JsonException error)
        {
            Debugger.Info($"{ResourceName}: {error.Message}");
            return null;
        }
    }
}
