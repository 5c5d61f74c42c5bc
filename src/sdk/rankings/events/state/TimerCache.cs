namespace Q7RPlatform.Gildmore;

/// <summary>A value that is fetched again when it is too old. Callers that need it during a fetch wait for the same one.</summary>
/// <param name="GetDataFallbackFunction">Called if a fetch returns null.</param>
public sealed class TimerCache<T>(TimeSpan expireTime, Func<Task<T?>> GetDataFunctionAsync, Func<T?>? GetDataFallbackFunction = null)
    where T : class
{
    private DateTime updatedTime;

    public event Action<T>? OnUpdateCache;

    public T? CachedData { get; private set; }

    /// <summary>False while a value is being fetched.</summary>
    public bool IsReady { get; private set; } = true;

    public bool IsReservedUpdate { get; private set; }

    /// <summary>Whether the value is too old. Also true if the clock was set back, or the value would be kept for too long.</summary>
    public bool IsNeedUpdate => CachedData == null || (Run.Clock.Now - updatedTime).Duration() > expireTime;

    public bool IsWillUpdate => IsNeedUpdate || IsReservedUpdate;

    /// <summary>Returns the value, fetched again if necessary. If the fetch returns null, returns the old value or null.</summary>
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

    /// <summary>Sets a value without a fetch. Does nothing while a fetch is running.</summary>
    public void ForceUpdate(T? value) => Take(() => Task.FromResult(value)).Forget();

    /// <summary>Makes the next read fetch the value again, even if it is new.</summary>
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
