namespace Q7VXConfig;

/// <summary>
/// Base class for the settings of one back-end service. The deriving class passes the service's key, and adds the members.
/// </summary>
public abstract class ServiceSettings<T>(string key) where T : ServiceSettings<T>, new()
{
    private sealed class State
    {
        public T? Cached;

        public State() => ConfigManager.OnChangeTargetEnvironment += _ => Cached = null;
    }

    private readonly string key = key;

    /// <summary>The settings for the target environment. If they are missing, the next use looks for them again.</summary>
    public static T? Config => Run.State<State>().Cached ?? UpdateConfig();

    /// <summary>Reads the settings for the target environment again.</summary>
    public static T? UpdateConfig() => Run.State<State>().Cached = ConfigManager.GetConfig<T>(new T().key);
}

/// <summary>The settings of a service that lives at one address.</summary>
public abstract class AddressSettings<T>(string key) : ServiceSettings<T>(key) where T : AddressSettings<T>, new()
{
    public static string? Url => Config?.url;
    public static int TimeOutSec => (Config ?? new()).timeOutSec;

    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;
}
