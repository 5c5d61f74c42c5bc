using Newtonsoft.Json;

namespace Q7VXConfig;

/// <summary>The back end's configuration as it was read: for each environment, the settings of each service.</summary>
public sealed class Config
{
    public string? TargetEnv { get; set; }
    public Dictionary<string, object?> configs { get; } = [];

    /// <exception cref="JsonException">The environment's member is no object.</exception>
    public Dictionary<string, object?>? GetEnvironmentConfig(Environment environment)
    {
        string name = EnvironmentsString.From(environment);
        if (configs.TryGetValue(name, out object? services))
            return ReadAs<Dictionary<string, object?>>(services);

        Debugger.Error($"------- not contains env key : {name}");
        return null;
    }

    public string[]? GetConfigKeys(Environment environment)
    {
        string name = EnvironmentsString.From(environment);
        try
        {
            if (GetEnvironmentConfig(environment) is { } services)
                return [.. services.Keys];

            Debugger.Error($"------- envConfig is null {name}");
        }
        catch (JsonException)
        {
            Debugger.Error($"fail load config // env : {name}");
        }

        return null;
    }

    /// <summary>
    /// Reads a service's settings. Missing members keep the defaults of T. Returns null if the entry is missing or does not fit.
    /// </summary>
    public T? GetConfig<T>(Environment environment, string key) where T : class
    {
        string name = EnvironmentsString.From(environment);
        try
        {
            var services = GetEnvironmentConfig(environment);
            Debugger.Assert(services != null, $"------- envConfig is null {name}");
            if (services == null)
                return null;

            if (services.TryGetValue(key, out object? entry))
                return ReadAs<T>(entry);

            Debugger.Verbose($"------- not contains config key : {key}");
        }
        catch (JsonException error)
        {
            Debugger.Assert(false, $"fail load config // env : {name}, key : {key}\n{error.Message}");
        }

        return null;
    }

    private static T? ReadAs<T>(object? untyped) => JsonConverter.Deserialize<T>(JsonConverter.Serialize(untyped));
}
