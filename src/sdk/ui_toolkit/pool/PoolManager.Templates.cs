namespace Q7RModule.CXPool;

// Which pools there are, and how a name finds its template.
public partial class PoolManager
{
    private readonly HashSet<string> resourceAsyncLoadTasks = [];

    /// <summary>Looks for no template.</summary>
    public bool Contains(string itemName) => GetPool(itemName) != null;

    /// <summary>Finds the template of this name. True when it has a pool afterwards.</summary>
    public bool RegisterPool(string itemName) => CheckPrefab(itemName) != null;

    /// <summary>Makes a pool of any template, whose copies get a <see cref="Recycler"/> if they lack one. False when it had one.</summary>
    public bool RegisterPool(string poolName, Template? mold)
    {
        if (Contains(poolName))
        {
            Debugger.Verbose($"The object {poolName} is Already registered.");
            return false;
        }

        Debugger.Assert(mold != null, "Error : Registered prefab must NOT be null!!");
        return mold != null && poolInfos.TryAdd(KeyOf(poolName), new PoolInfo(poolName, mold));
    }

    /// <summary>Clears the pool, and drops it if that left it empty. True when it was dropped.</summary>
    public bool UnregisterPool(string poolName, bool withoutWarmUpInfo)
    {
        if (GetPool(poolName) is { } pool)
            return ClearPooledObjects(pool, withoutWarmUpInfo) && poolInfos.Remove(KeyOf(poolName));

        Debugger.Verbose($"The object {poolName} is Already unregistered.");
        return false;
    }

    private static string KeyOf(string itemName) => itemName.ToLowerInvariant();

    private static Template? Find(string path) =>
        Resources.Template(path) ?? Array.Find(Pool.Templates(), template => KeyOf(template.Name) == KeyOf(path));

    private PoolInfo? GetPool(string itemName) => poolInfos.GetValueOrDefault(KeyOf(itemName));

    private string PathOf(string itemName) =>
        string.IsNullOrEmpty(PoolSetting.prefabPath) ? itemName : $"{PoolSetting.prefabPath}/{itemName}";

    private PoolInfo? CheckPrefab(string itemName) =>
        GetPool(itemName) ?? CheckLocated(Find(PathOf(itemName)) ?? Find(itemName), itemName);

    private PoolInfo? CheckLocated(Template? template, string path)
    {
        Debugger.Assert(template != null, $"{path} is not located");
        return CheckPrefab(template);
    }

    private PoolInfo? CheckPrefab(Template? template)
    {
        if (template == null)
            return null;
        if (GetPool(template.Name) is { } known)
            return known;

        // Only a copy tells what a template holds. The pool keeps it as the first that it will need.
        var sample = PoolInfo.MakeAsleep(template);
        if (sample.Get<Recycler>() == null)
        {
            sample.Destroy();
            Debugger.Assert(false, $"{template.Name} has not 'CXRecycler'");
            return null;
        }

        sample.SetParent(Owner);
        return poolInfos[KeyOf(template.Name)] = new PoolInfo(template.Name, template, sample);
    }

    private async Task<PoolInfo?> CheckPrefabAsync(string itemName)
    {
        if (GetPool(itemName) is { } known)
            return known;

        string path = PathOf(itemName);
        return await (IsRequestedAsyncLoad(path) ? WaitPrevAsyncRequest(path, itemName) : RequestAsyncLoad(path));
    }

    private bool IsRequestedAsyncLoad(string path) => resourceAsyncLoadTasks.Contains(path);

    private async Task<PoolInfo?> WaitPrevAsyncRequest(string path, string itemName)
    {
        await Wait.Until(() => !IsRequestedAsyncLoad(path));
        return CheckPrefab(itemName);
    }

    /// <summary>A template is code, so there is nothing to read: what is kept out of the caller's frame is its first copy.</summary>
    private async Task<PoolInfo?> RequestAsyncLoad(string path)
    {
        resourceAsyncLoadTasks.Add(path);
        try
        {
            await Wait.NextFrame;
            return CheckLocated(Find(path), path);
        }
        finally
        {
            resourceAsyncLoadTasks.Remove(path);
        }
    }
}
