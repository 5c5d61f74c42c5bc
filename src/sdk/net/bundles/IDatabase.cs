namespace Q7RModule.AssetBundleManager;

/// <summary>Where the catalogs of bundles are published.</summary>
public interface IDatabase
{
    /// <summary>The default of the type when nothing is stored.</summary>
    Task<T?> GetValueAsync<T>(string key, CancellationToken cancellationToken);

    /// <summary>For whoever publishes; the game never writes.</summary>
    Task<bool> SetValueAsyncEditorOnly<T>(string key, T data);
}
