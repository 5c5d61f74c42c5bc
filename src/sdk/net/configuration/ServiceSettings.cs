namespace Q7VXConfig;

/// <summary>The settings of one service of the back end, whose own type names its key and adds its members.</summary>
public abstract class ServiceSettings<T>(string key) where T : ServiceSettings<T>, new()
{
    private sealed class State
    {
        public T? Cached;

        public State() => ConfigManager.OnChangeTargetEnvironment += _ => Cached = null;
    }

    private readonly string key = key;

    /// <summary>The entry of the target environment. One that is missing is looked for again at the next use.</summary>
    public static T? Config => Run.State<State>().Cached ?? UpdateConfig();

    /// <summary>Reads the entry of the target environment again.</summary>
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
