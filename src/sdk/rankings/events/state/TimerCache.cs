namespace Q7RPlatform.Gildmore;

/// <summary>A value that is fetched again when it has grown old. Readers who come during a fetch share it.</summary>
/// <param name="GetDataFallbackFunction">Asked when a fetch brings nothing.</param>
public sealed class TimerCache<T>(TimeSpan expireTime, Func<Task<T?>> GetDataFunctionAsync, Func<T?>? GetDataFallbackFunction = null)
    where T : class
{
    private DateTime updatedTime;

    public event Action<T>? OnUpdateCache;

    public T? CachedData { get; private set; }

    /// <summary>False while a value is on its way in.</summary>
    public bool IsReady { get; private set; } = true;

    public bool IsReservedUpdate { get; private set; }

    /// <summary>Also when the clock was set back, or the value would stay for as long.</summary>
    public bool IsNeedUpdate => CachedData == null || (Run.Clock.Now - updatedTime).Duration() > expireTime;

    public bool IsWillUpdate => IsNeedUpdate || IsReservedUpdate;

    /// <summary>The old value, or none, when the fetch brings nothing.</summary>
    public async Task<T?> GetDataAsync()
    {
        await UpdateCacheIfNeed();
        return CachedData;
    }

    public async Task UpdateCacheIfNeed()
    {
        if (IsWillUpdate)
        {
            IsReservedUpdate = false;
            Update().Forget();
        }

        await Wait.Until(() => IsReady);
    }

    public Task Update() => Take(async () => await GetDataFunctionAsync() ?? GetDataFallbackFunction?.Invoke());

    /// <summary>It is dropped while a fetch runs.</summary>
    public void ForceUpdate(T? value) => Take(() => Task.FromResult(value)).Forget();

    /// <summary>The next read fetches, however fresh the value is.</summary>
    public void ReserveUpdate() => IsReservedUpdate = true;

    private async Task Take(Func<Task<T?>> source)
    {
        if (!IsReady)
            return;

        IsReady = IsReservedUpdate = false;
        try
        {
            if (await source() is not { } value)
                return;

            CachedData = value;
            OnUpdateCache?.Invoke(value);
            updatedTime = Run.Clock.Now;
        }
        finally
        {
            IsReady = true;
        }
    }
}
