namespace Q7VXConfig;

/// <summary>The settings of one service of the back end. A service's own type derives from this and adds its members.</summary>
public abstract class ServiceSettings<T> where T : ServiceSettings<T>
{
    private sealed class State
    {
        public T? Cached;

        public State() => ConfigManager.OnChangeTargetEnvironment += _ => Cached = null;
    }

    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;

    /// <summary>The entry of the target environment. One that is missing is looked for again at the next use.</summary>
    public static T? Of(string key) => Run.State<State>().Cached ??= ConfigManager.GetConfig<T>(key);
}
