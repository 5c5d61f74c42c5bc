/*
 * Opens bundles and reads assets from them, with the open ones held by name in a dictionary that
 * all callers share. A load by name goes through ChooseFile, which picks the downloaded or the
 * shipped file, then Take reads the entry and HandOver reports a missing asset and may close the
 * bundle. Failures to open or read are logged and become null, but a bundle name that the path
 * methods reject still throws.
 */
namespace Q7RModule.AssetBundleManager;

// Opening bundles, and taking assets from them.
public static partial class AssetBundleHelper
{
    /// <summary>
    /// The open bundles by name. The value is null if a bundle could not be opened. It is not tried again until it is unloaded.
    /// </summary>
    public static IReadOnlyDictionary<string, AssetBundle?> AssetBundles => Own.AssetBundles;

    /// <summary>The version that was chosen when the bundle was last opened, or 0.</summary>
    public static int GetAssetBundleVersion(string bundleName) => Own.AssetBundleVersions.GetValueOrDefault(bundleName);

    /// <summary>
    /// The dictionary keeps the bundle, so close it with UnloadAssetBundleIfLoaded. After a direct
    /// Unload, the closed bundle would still be found here and every read from it would fail.
    /// </summary>
    public static AssetBundle? GetOrLoadAssetBundle(string bundleName) => AssetBundles.TryGetValue(bundleName, out var held)
        ? held
        : Own.AssetBundles[bundleName] = LoadAssetBundleFromFile(ChooseFile(bundleName));

    /// <summary>Opens a bundle that the caller must unload. It is not added to <see cref="AssetBundles"/>.</summary>
    public static Task<AssetBundle?> LoadAssetBundleAsync(string bundleName) => LoadAssetBundleFromFileAsync(ChooseFile(bundleName));

    public static AssetBundle? LoadLocalAssetBundle(string bundleName) => LoadAssetBundleFromFile(GetLocalPath(PlatformString, bundleName));
    public static AssetBundle? LoadCachedAssetBundle(string bundleName) => LoadAssetBundleFromFile(GetCachePath(bundleName));

    public static Task<AssetBundle?> LoadLocalAssetBundleAsync(string bundleName) =>
        LoadAssetBundleFromFileAsync(GetLocalPath(PlatformString, bundleName));

    public static Task<AssetBundle?> LoadCachedAssetBundleAsync(string bundleName) =>
        LoadAssetBundleFromFileAsync(GetCachePath(bundleName));

    /// <summary>
    /// A missing file or one that is not a zip gives null, which is thrown here only to reach the
    /// same log and null result as a read error.
    /// </summary>
    public static AssetBundle? LoadAssetBundleFromFile(string path)
    {
        Log.Info($"Load asset bundle from file: {path}");
        try
        {
            return AssetBundle.LoadFromFile(path) ?? throw new IOException($"AssetBundle.LoadFromFile({path}) return null!!");
        }
        catch (Exception error)
        {
            Log.Error($"Asset bundle load error: {path}, {error}");
            return null;
        }
    }

    /// <summary>
    /// Unlike the synchronous method, this logs only exceptions: a missing or unreadable zip
    /// returns null without an error line.
    /// </summary>
    public static async Task<AssetBundle?> LoadAssetBundleFromFileAsync(string path)
    {
        Log.Info($"Load asset bundle from file async: {path}");
        try
        {
            return await Workers.Run(() => AssetBundle.LoadFromFile(path));
        }
        catch (Exception error)
        {
            Log.Error($"LoadLocalAssetBundleAsync({path}) error: {error}");
            return null;
        }
    }

    /// <param name="autoUnload">Closes the bundle afterwards, whether the asset was found or not.</param>
    public static T? LoadAsset<T>(string bundleName, string path, bool autoUnload = false) where T : class
    {
        var bundle = GetOrLoadAssetBundle(bundleName);
        return HandOver(Take<T>(bundle, bundleName, path), bundleName, path, autoUnload);
    }

    /// <exception cref="InvalidOperationException">The bundle cannot be opened.</exception>
    public static async Task<T?> LoadAssetAsync<T>(string bundleName, string path, bool autoUnload = false) where T : class
    {
        // Another call may have stored this bundle during the await. TryAdd then keeps the stored
        // one, so both calls read from the same bundle.
        if (!AssetBundles.ContainsKey(bundleName))
            Own.AssetBundles.TryAdd(bundleName, await LoadAssetBundleAsync(bundleName));

        var bundle = AssetBundles[bundleName] ?? throw new InvalidOperationException($"로드된 에셋 번들이 null임!!: {bundleName}");
        return HandOver(await Workers.Run(() => Take<T>(bundle, bundleName, path)), bundleName, path, autoUnload);
    }

    /// <summary>
    /// Also forgets a failed opening, so the next load chooses a file and tries again.
    /// </summary>
    public static void UnloadAssetBundleIfLoaded(string bundleName, bool unloadAllLoadedObjets)
    {
        if (Own.AssetBundles.Remove(bundleName, out var bundle))
            bundle?.Unload(unloadAllLoadedObjets);
    }

    private static string ChooseFile(string bundleName)
    {
        int downloaded = AssetBundleVersionHelper.GetUserVersion(bundleName);
        int shipped = Shipped.GetHighestAvailableVersion(bundleName, includeTestVersion: true);
        Own.AssetBundleVersions[bundleName] = Math.Max(downloaded, shipped);
        // On a tie the shipped file wins: downloaded 5 and shipped 3 open the cache, but 4 and 4
        // open the game's own file.
        return shipped < downloaded ? GetCachePath(bundleName) : GetLocalPath(PlatformString, bundleName);
    }

    /// <summary>
    /// A bundle that is null, or was unloaded before the read, ends as a logged error and null.
    /// </summary>
    private static T? Take<T>(AssetBundle? bundle, string bundleName, string path) where T : class
    {
        try
        {
            return (bundle ?? throw new InvalidOperationException("The bundle could not be opened.")).LoadAsset<T>(path);
        }
        catch (Exception error)
        {
            Log.Error($"AssetBundle.LoadAsset<{typeof(T).Name}> exception!! 에셋번들 이름: {bundleName}, 경로: {path}, e.Message={error.Message}");
            return null;
        }
    }

    private static T? HandOver<T>(T? asset, string bundleName, string path, bool autoUnload) where T : class
    {
        if (asset == null)
            Log.Error($"loaded asset is null!!: 에셋번들 이름: {bundleName}, 경로: {path}");

        // Pictures must stay alive here, because the asset about to be returned may be one of
        // them. The bundle closes even if it was open before this load.
        if (autoUnload)
            UnloadAssetBundleIfLoaded(bundleName, unloadAllLoadedObjets: false);

        return asset;
    }
}
