namespace Q7RModule.ResourceCacheSystem;

/// <summary>Fills the caches of sprites, materials and styles from the resources that are named after their types.</summary>
public static class ResourcesCacheHelper
{
    /// <summary>Waits for a frame after each cache if there is a progress reporter. Otherwise completes inside the call.</summary>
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
