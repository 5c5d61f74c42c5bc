namespace Q7RModule.ResourceCacheSystem;

/// <summary>Feeds the caches of sprites, materials and styles from the resources that bear their assets' names.</summary>
public static class ResourcesCacheHelper
{
    /// <summary>With a reporter it takes a frame for each cache; without one it ends inside the call.</summary>
    public static async Task InitializeAsync(IProgress<float>? progress = null)
    {
        SpriteCacheHelper.InitializeManually([CacheAssets.Load<SpriteCacheScriptable>(nameof(SpriteCacheScriptable))]);
        await Report(.33f);
        MaterialCacheHelper.InitializeManually([CacheAssets.Load<MaterialCacheScriptable>(nameof(MaterialCacheScriptable))]);
        await Report(.66f);
        GUIStyleCacheHelper.InitializeManually([CacheAssets.Load<GUIStyleCacheScriptable>(nameof(GUIStyleCacheScriptable))]);
        progress?.Report(1);

        Task Report(float share)
        {
            progress?.Report(share);
            return progress == null ? Task.CompletedTask : Wait.NextFrame.AsTask();
        }
    }
}
