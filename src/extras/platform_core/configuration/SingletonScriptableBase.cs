namespace Q7RModule.Utility;

/// <summary>The base of a record of which a run has one, read from a JSON resource at first use.</summary>
public abstract class SingletonScriptableBase<T> where T : SingletonScriptableBase<T>, new()
{
    private sealed class Slot
    {
        public T? Instance;
    }

    /// <summary>None while the resource cannot be read; every call then tries again.</summary>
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
