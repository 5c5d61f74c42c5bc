namespace Q7RModule.AssetBundleManager;

/// <summary>Where the catalogs of bundles are published.</summary>
public interface IDatabase
{
    /// <summary>Returns the type's default value if nothing is stored.</summary>
    Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken);

    /// <summary>For publishing tools. The game never calls this.</summary>
    Task<bool> SetValueAsyncEditorOnly<T>(string key, T data);
}
