namespace Q7RModule.ResourceCacheSystem;

/// <summary>What a cache's manager holds under the names of things. A miss is an error line.</summary>
/// <param name="kind">What the line calls them.</param>
internal sealed class NamedAssets<T>(string kind, Func<T, string> nameOf) where T : class
{
    private readonly Dictionary<string, T> assets = [];

    /// <exception cref="ArgumentException">A name comes twice; what came before it stays.</exception>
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
