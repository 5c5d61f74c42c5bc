namespace Q7RModule.CXPool;

// Which pools there are, and how a name finds its template.
public partial class PoolManager
{
    private readonly HashSet<string> resourceAsyncLoadTasks = [];

    /// <summary>Whether a pool of this name exists already.</summary>
    public bool Contains(string itemName) => GetPool(itemName) != null;

    /// <summary>Makes a pool of the template with this name, if there is none yet. Returns false if there is no such template.</summary>
    public bool RegisterPool(string itemName) => CheckPrefab(itemName) != null;

    /// <summary>
    /// Makes a pool of any template. A copy without a <see cref="Recycler"/> gets one. Returns false if the name has a pool already.
    /// </summary>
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

    /// <summary>Clears the pool, and removes it if it is empty then. Returns true if it was removed.</summary>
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

        // Only a copy shows whether the template has a Recycler. The pool uses this copy as its first object.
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

    /// <summary>Waits for the next frame, so that the caller's frame does not have to make the template's first copy.</summary>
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
