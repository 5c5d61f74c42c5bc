namespace Q7RModule.AssetBundleManager;

/// <summary>Used until a real database is set. It contains nothing, and stores nothing.</summary>
public sealed class DummyDatabase : IDatabase
{
    public Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken) => Task.FromResult<T?>(default);
    public Task<bool> SetValueAsyncEditorOnly<T>(string key, T data) => Task.FromResult(false);
}
