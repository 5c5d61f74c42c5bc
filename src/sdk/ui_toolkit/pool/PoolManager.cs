using Q7RModule.ConfigurationSystem;
using Q7RModule.SimpleJsonBase;
using Q7RModule.Swiftpost;
using Q7RPlatform.Core;

namespace Q7RModule.CXPool;

/// <summary>Owns all pools and pooled objects. The free objects are inactive children of this component's object.</summary>
public sealed partial class PoolManager : SingletonSceneComponent<PoolManager>
{
    private readonly Dictionary<string, PoolInfo> poolInfos = [];
    private readonly Queue<(Recycler Item, int Frame)> prepareQueue = new();

    public ISubjectManager SubjectManager { get; } = new SubjectManager();
    public IPoolRecorder? Recorder { get; set; }
    public PoolSetting PoolSetting => field ??= LoadSetting();

    /// <summary>By item name in lower case.</summary>
    public IReadOnlyDictionary<string, PoolInfo> PoolInfos => poolInfos;

    private IEnumerable<IPoolEvent> Observers => SubjectManager.GetSubject<IPoolEvent>();

    public override void Init()
    {
        foreach (string path in PoolSetting.prefabs.OfType<string>())
            CheckPrefab(Resources.Template(path));
        Run.EarlyStep += CoRecycle;
        if (Configuration.Get(Pool.RecordModeToDeviceKey, false))
            ApplyRecordMode();
    }

    /// <summary>
    /// Returns a free object, or else a new one, and activates it. A parent does not change its place and size on the screen.
    /// </summary>
    /// <remarks>Without a parent, a reused object stays a child of the pool. Returns null if there is no template of this name.</remarks>
    public SceneObject? GetItem(string itemName, SceneObject? parent = null) => HandOut(CheckPrefab(itemName), itemName, parent);

    public async Task<SceneObject?> GetItemAsync(string itemName, SceneObject? parent = null) =>
        HandOut(await CheckPrefabAsync(itemName), itemName, parent);

    /// <summary>The objects that are not free, of one pool or, without a name, of all.</summary>
    public List<SceneObject> GetUsingItems(string? itemName) =>
        [.. GetTargets(itemName).Where(item => item.Exists() && !item.IsPrepared).Select(item => item.Owner)];

    public int GetPreparedItemCount(string itemName) => GetPool(itemName)?.PreparedCount ?? 0;

    /// <summary>Takes an object back and deactivates it. It stays under its parent until the next frame, and is free then.</summary>
    public void Abandon(Recycler item)
    {
        if (IsReturned(item))
            return;

        item.State = RECYCLE_STATE.ABANDONED;
        prepareQueue.Enqueue((item, Run.Clock.Frame));
        item.Release();
        AnnounceReturn(item);
    }

    /// <summary>Takes an object back and deactivates it. It is free at once.</summary>
    public void AbandonImmediate(Recycler item)
    {
        if (IsReturned(item))
            return;

        item.State = RECYCLE_STATE.ABANDONED;
        item.Release();
        Prepare(item);
        AnnounceReturn(item);
    }

    /// <summary>Destroys the free objects, and removes the pools that are empty then.</summary>
    /// <param name="withoutWarmUpInfo">Whether to keep, in each pool, the number of objects that the settings would warm up.</param>
    public void Clear(bool withoutWarmUpInfo) => ClearEach(key => UnregisterPool(key, withoutWarmUpInfo));

    /// <summary>Like <see cref="Clear"/>, but keeps every pool.</summary>
    public void ClearPool(bool withoutWarmUpInfo) => ClearEach(key => ClearPooledObjects(poolInfos[key], withoutWarmUpInfo));

    protected override void OnDestroyed() => Run.EarlyStep -= CoRecycle;

    private void ApplyRecordMode()
    {
        Recorder = Configuration.Get(Pool.RecordSimpleModeKey, false) ? new PoolSimpleRecorder() : new PoolRecorder();
        SubjectManager.SubscribeSubjects((IPoolEvent)Recorder);
    }

    private static PoolSetting LoadSetting()
    {
        var setting = Resources.Data($"{PoolSetting.AssetName}.json", SimpleJsonConverter.Deserialize<PoolSetting>);
        Debugger.Assert(setting != null, "Pool 스크립터블오브젝트가 없습니다. 메뉴의 Q7RModule/CXPool/ObjectPool Settings 을 눌러 생성해주세요.");
        return setting ?? new PoolSetting();
    }

    private static bool IsFound([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] PoolInfo? pool, string itemName)
    {
        if (pool == null)
            Debugger.Assert(false, $"Can't find item - {itemName}");
        return pool != null;
    }

    private static void Place(Recycler item, SceneObject parent)
    {
        // An object that was never inside a canvas has no place on the screen to keep. It keeps its local position and scale.
        bool hasPlace = item.WasHandedOut || item.Owner.Get<Canvas>() != null || parent.GetAbove<Canvas>() == null;
        item.Owner.SetParent(parent, keepPlace: hasPlace);
    }

    private SceneObject? HandOut(PoolInfo? pool, string itemName, SceneObject? parent)
    {
        if (!IsFound(pool, itemName))
            return null;

        var item = pool.FirstPrepared() ?? Instantiate(pool, itemName);

        // Mark the object as taken before its hooks run, because a hook may get another object of this pool.
        item.State = RECYCLE_STATE.OCCUPIED;
        if (parent != null)
            Place(item, parent);
        item.WasHandedOut = true;
        item.Reset();
        foreach (var observer in Observers)
            observer.OnGetItem(itemName);
        return item.Owner;
    }

    private Recycler Instantiate(PoolInfo pool, string itemName)
    {
        Debugger.Debug($"<color=orange>GetObject:Instantiate: {pool.prefab.Name}, {pool.pooledObjects.Count}</color>");
        var item = pool.Make(itemName, parent: null);
        foreach (var observer in Observers)
            observer.OnInstantiate(itemName, InstantiateReason.GetItem);
        return item;
    }

    private IEnumerable<Recycler> GetTargets(string? itemName) =>
        itemName == null ? poolInfos.Values.SelectMany(pool => pool.pooledObjects) : GetPool(itemName)?.pooledObjects ?? [];

    // Without this check, an object that is returned twice would be freed again while its next user has it.
    private bool IsReturned(Recycler item) => item.State == RECYCLE_STATE.ABANDONED || (item.IsPrepared && item.Owner.Parent == Owner);

    private void AnnounceReturn(Recycler item)
    {
        if (item.itemName == "")
            item.itemName = item.Name.Replace("(Clone)", "");
        foreach (var observer in Observers)
            observer.OnAbandon(item.itemName);
    }

    private void Prepare(Recycler item)
    {
        item.Owner.SetParent(Owner, keepPlace: true);
        item.State = RECYCLE_STATE.PREPARED;
    }

    /// <summary>Frees the objects that were returned in earlier frames. Runs before this frame's clicks.</summary>
    private void CoRecycle()
    {
        while (prepareQueue.TryPeek(out var next) && next.Frame < Run.Clock.Frame)
        {
            prepareQueue.Dequeue();
            if (next.Item.Exists())
                Prepare(next.Item);
            else
                Debugger.Warning("There is a null in prepareQueue ! Please check the life cycle of Pool !");
        }
    }

    private void ClearEach(Action<string> clear)
    {
        foreach (var observer in Observers)
            observer.OnBeforeClearPool();
        foreach (string key in poolInfos.Keys.ToArray())
            clear(key);
        foreach (var observer in Observers)
            observer.OnClearPool();
    }

    private bool ClearPooledObjects(PoolInfo pool, bool withoutWarmUpInfo) =>
        withoutWarmUpInfo ? pool.ClearWithoutWarmUpInfo(PoolSetting) : pool.Clear();
}
