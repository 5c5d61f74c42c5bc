namespace Q7RModule.AssetBundleManager;

/// <summary>The catalog store until a real one is installed: it holds nothing and takes nothing.</summary>
public sealed class DummyDatabase : IDatabase
{
    public Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken) => Task.FromResult<T?>(default);
    public Task<bool> SetValueAsyncEditorOnly<T>(string key, T data) => Task.FromResult(false);
}
