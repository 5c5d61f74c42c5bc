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
    public static T? Current => Run.State<State>().Cached ??= ConfigManager.GetConfig<T>(new T().key);
}
