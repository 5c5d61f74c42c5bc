namespace Q7RModule.Utility;

/// <summary>Base class of a record that exists once per run. Read from a JSON resource at the first use.</summary>
public abstract class SingletonScriptableBase<T> where T : SingletonScriptableBase<T>, new()
{
    private sealed class Slot
    {
        public T? Instance;
    }

    /// <summary>Null while the resource cannot be read. Every call then tries again.</summary>
    public static T? Instance => Run.State<Slot>().Instance ?? Load();

    protected virtual void OnInitialize() { }
    protected abstract string GetPathUnderResourcesFolder();

    private static T? Load()
    {
        new JsonTextAssetLoader<T?>(new T().GetPathUnderResourcesFolder(), null).TryLoad(out var loaded);
        Run.State<Slot>().Instance = loaded;
        loaded?.OnInitialize();
        return loaded;
    }
}
