namespace Q7RModule.CXPool;

/// <summary>Hands out reusable objects by the names of their templates, in any letter case, and takes them back.</summary>
/// <remarks>
/// A template is a resource (<c>Resources.Define</c>) or one of <see cref="Templates"/>, with a <see cref="Recycler"/> on its root.
/// Return each object exactly once, and never destroy it. <see cref="PoolManager"/> describes the operations.
/// </remarks>
public static class Pool
{
    public const string RecordModeToDeviceKey = "CXPoolRecordModeToDevice";
    public const string RecordSimpleModeKey = "CXPoolRecordSimpleMode";

    public enum ClearFlag { None, DontClear }

    private sealed class State
    {
        public ClearFlag ClearFlag;
        public Func<Template[]> Templates = static () => [];
    }

    /// <summary>With <see cref="ClearFlag.DontClear"/> only a forced clear does anything.</summary>
    public static ClearFlag clearFlag { get => Run.State<State>().ClearFlag; set => Run.State<State>().ClearFlag = value; }

    /// <summary>Lists the templates that are not resources. Called only for a name that no resource has.</summary>
    public static Func<Template[]> Templates { get => Run.State<State>().Templates; set => Run.State<State>().Templates = value; }

    /// <summary>The parent of the free objects. Outlives scenes.</summary>
    public static SceneObject Root => Manager.Owner;

    private static PoolManager Manager => PoolManager.MadeOnDemand;

    public static bool Contains(string itemName) => Manager.Contains(itemName);
    public static bool RegisterPool(string itemName) => Manager.RegisterPool(itemName);
    public static bool RegisterPool(string itemName, Template? mold) => Manager.RegisterPool(itemName, mold);
    public static bool UnregisterPool(string itemName) => Manager.UnregisterPool(itemName, withoutWarmUpInfo: false);

    /// <inheritdoc cref="PoolManager.GetItem"/>
    public static SceneObject? GetItem(string itemName, SceneObject? parent = null) => Manager.GetItem(itemName, parent);

    public static T? GetItem<T>(string itemName, SceneObject? parent = null) where T : class => GetItem(itemName, parent)?.Get<T>();
    public static T? GetItem<T>(SceneObject? parent = null) where T : class => GetItem<T>(typeof(T).Name, parent);

    /// <summary>Gets an object of a template that is not a resource. The first call makes the template's pool.</summary>
    public static T GetItem<T>(Template template, SceneObject? parent = null) where T : class
    {
        if (!Contains(template.Name))
            RegisterPool(template.Name, template);
        return GetItem<T>(template.Name, parent)!;
    }

    public static Task<SceneObject?> GetItemAsync(string itemName, SceneObject? parent = null) => Manager.GetItemAsync(itemName, parent);

    public static async Task<T?> GetItemAsync<T>(string itemName, SceneObject? parent = null) where T : class =>
        (await GetItemAsync(itemName, parent))?.Get<T>();

    public static List<SceneObject> GetUsingItems(string? itemName = null) => Manager.GetUsingItems(itemName);

    public static List<SceneObject> GetUsingItems<T>(string? itemName = null) where T : class =>
        GetUsingItems(itemName).FindAll(item => item.Get<T>() != null);

    public static bool IsOccupied(SceneObject item)
    {
        var recycler = item.Get<Recycler>();
        Debugger.Assert(recycler != null, $"Can't manage SceneObject - {item.Name}");
        return recycler?.State == RECYCLE_STATE.OCCUPIED;
    }

    /// <inheritdoc cref="PoolManager.Abandon"/>
    public static void Abandon(SceneObject item)
    {
        if (RecyclerOf(item) is { } recycler)
            Manager.Abandon(recycler);
    }

    /// <inheritdoc cref="PoolManager.AbandonImmediate"/>
    public static void AbandonImmediate(SceneObject item)
    {
        if (RecyclerOf(item) is { } recycler)
            Manager.AbandonImmediate(recycler);
    }

    /// <inheritdoc cref="PoolManager.Clear"/>
    public static void Clear(bool force = false, bool withoutWarmUpInfo = false)
    {
        if (force || clearFlag != ClearFlag.DontClear)
            Manager.Clear(withoutWarmUpInfo);
    }

    /// <inheritdoc cref="PoolManager.ClearPool"/>
    public static void ClearPool(bool force = false, bool withoutWarmUpInfo = false)
    {
        if (force || clearFlag != ClearFlag.DontClear)
            Manager.ClearPool(withoutWarmUpInfo);
    }

    public static void WarmUpItem(string itemName, int count) => Manager.WarmUpItem(itemName, count);

    public static Task WarmUpItemAsync(string itemName, int count, int targetFrameRate = -1, int delayFrame = 1) =>
        Manager.WarmUpItemAsync(itemName, count, targetFrameRate, delayFrame);

    /// <inheritdoc cref="PoolManager.WarmUpByRecordAsync"/>
    public static Task WarmUpByRecordAsync(
        List<PoolSetting.WarmUpInfo> warmUpInfos, IProgress<(int Made, int Total)>? progress = null, int targetFrameRate = -1,
        int delayFrame = 1) => Manager.WarmUpByRecordAsync(warmUpInfos, progress, targetFrameRate, delayFrame);

    public static int GetPreparedItemCount(string itemName) => Manager.GetPreparedItemCount(itemName);
    public static List<PoolSetting.WarmUpInfo> GetWarmUpInfosFromSetting() => Manager.PoolSetting.warmUpInfos;

    /// <summary>Changes nothing: resources are made by the build.</summary>
    public static void SetWarmUpInfosEditorOnly(List<PoolSetting.WarmUpInfo> warmUpInfos) { }

    public static void Subscribe(IPoolEvent listener) => Manager.SubjectManager.SubscribeSubjects(listener);
    public static void Unsubscribe(IPoolEvent listener) => Manager.SubjectManager.UnsubscribeSubjects(listener);
    public static IPoolRecorder? GetRecorder() => Manager.Recorder;

    private static Recycler? RecyclerOf(SceneObject item)
    {
        var recycler = item.Get<Recycler>();
        if (recycler == null)
            Debugger.Assert(false, $"{item.Name} is not 'CXRecycler' item");
        return recycler;
    }
}
