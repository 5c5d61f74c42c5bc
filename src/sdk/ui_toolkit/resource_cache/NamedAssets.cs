namespace Q7RModule.ResourceCacheSystem;

/// <summary>Stores assets of one kind by name. Logs an error if a name is not found.</summary>
/// <param name="kind">The word for the assets in that error.</param>
internal sealed class NamedAssets<T>(string kind, Func<T, string> nameOf) where T : class
{
    private readonly Dictionary<string, T> assets = [];

    /// <exception cref="ArgumentException">A name is taken. The assets before that one stay registered.</exception>
    public void Add(IEnumerable<T> added)
    {
        foreach (var asset in added)
            assets.Add(nameOf(asset), asset);
    }

    public void Remove(IEnumerable<T> removed)
    {
        foreach (var asset in removed)
            assets.Remove(nameOf(asset));
    }

    public T? Find(string name)
    {
        if (!assets.TryGetValue(name, out var asset))
            Debugger.Error($"<color=red>CANNOT FIND {kind}: {name}</color>");
        return asset;
    }
}
