namespace Q7RModule.CXPool;

// Making objects ahead of their use.
public partial class PoolManager
{
    private const int TargetFrameRate = 60;

    /// <summary>
    /// Makes objects until <paramref name="count"/> are free. Does nothing if the pool has that many already, free or in use.
    /// </summary>
    public void WarmUpItem(string itemName, int count)
    {
        var pool = CheckPrefab(itemName);
        if (!IsFound(pool, itemName) || pool.pooledObjects.Count >= count)
            return;

        for (int left = count - pool.PreparedCount; left > 0; left--)
            WarmUpPoolInfo(pool, itemName);
    }

    /// <summary>
    /// Makes objects until <paramref name="count"/> are free. Pauses for some frames whenever the work has taken as long as one frame.
    /// </summary>
    public async Task WarmUpItemAsync(string itemName, int count, int frameRate = -1, int delayFrame = 1)
    {
        var pool = await CheckPrefabAsync(itemName);
        if (IsFound(pool, itemName))
            await WarmUpOverFrames(Enumerable.Repeat(itemName, Math.Max(0, count - pool.PreparedCount)), frameRate, delayFrame);
    }

    /// <summary>
    /// Makes the objects that the list asks for, whatever the pools hold already. Pauses like <see cref="WarmUpItemAsync"/>.
    /// </summary>
    public Task WarmUpByRecordAsync(
        List<PoolSetting.WarmUpInfo> warmUpInfos, IProgress<(int Made, int Total)>? progress, int frameRate = -1, int delayFrame = 1)
    {
        List<string> itemNames = [.. warmUpInfos.SelectMany(info => Enumerable.Repeat(info.itemName, Math.Max(0, info.count)))];
        int made = 0;
        progress?.Report((made, itemNames.Count));
        return WarmUpOverFrames(itemNames, frameRate, delayFrame, () => progress?.Report((++made, itemNames.Count)));
    }

    /// <summary>Makes one object for each name, and calls <paramref name="made"/> after each.</summary>
    private async Task WarmUpOverFrames(IEnumerable<string> itemNames, int frameRate, int delayFrame, Action? made = null)
    {
        int budgetMilliseconds = frameRate == 0 ? 0 : 1000 / (frameRate < 0 ? TargetFrameRate : frameRate);
        double since = Run.Clock.RealTime;
        foreach (string itemName in itemNames)
        {
            await WarmUpItemAsyncIndividually(itemName);
            made?.Invoke();
            if ((Run.Clock.RealTime - since) * 1000 <= budgetMilliseconds)
                continue;

            for (int i = 0; i < delayFrame; i++)
                await Wait.NextFrame;
            since = Run.Clock.RealTime;
        }
    }

    private async Task WarmUpItemAsyncIndividually(string itemName)
    {
        var pool = await CheckPrefabAsync(itemName);
        if (IsFound(pool, itemName))
            WarmUpPoolInfo(pool, itemName);
    }

    private void WarmUpPoolInfo(PoolInfo pool, string itemName)
    {
        var item = pool.Make(itemName, Owner);
        item.Owner.Name = itemName;
        item.Release();
        foreach (var observer in Observers)
            observer.OnInstantiate(itemName, InstantiateReason.WarmUp);
    }
}
