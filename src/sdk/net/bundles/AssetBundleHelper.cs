namespace Q7RModule.AssetBundleManager;

/// <summary>Replaces the bundles that ship with the game by newer ones from the server, and opens whichever is the newer.</summary>
public static partial class AssetBundleHelper
{
    private const double StorageStartSeconds = 3;

    private sealed class State
    {
        public readonly Dictionary<string, AssetBundle?> AssetBundles = [];
        public readonly Dictionary<string, int> AssetBundleVersions = [];
        public IStorage Storage = new DummyStorage();
        public IDatabase Database = new DummyDatabase();
        public AssetBundleVersionCatalog? LocalVersionCatalog;
    }

    /// <summary>The file storage that a caller can pass to <see cref="InitializeAsync"/>.</summary>
    [ReceiveInterface(ReceiveInterfaceLoadType.EditorLoad, ReceiveInterfaceLoadType.AfterFirstScene)]
    public static IStorage Storage { get => Own.Storage; set => Own.Storage = value; }

    [ReceiveInterface(ReceiveInterfaceLoadType.EditorLoad, ReceiveInterfaceLoadType.AfterFirstScene)]
    public static IDatabase Database { get => Own.Database; set => Own.Database = value; }

    private static State Own => Run.State<State>();
    private static string PlatformString => GetCurrentRuntimePlatformString();

    private static AssetBundleVersionCatalog Shipped =>
        Own.LocalVersionCatalog ??= AssetBundleVersionHelper.LoadLocalVersionData(PlatformString);

    /// <summary>
    /// Downloads, one by one, each shipped bundle of which the server has a newer version. Returns the names of these bundles.
    /// </summary>
    /// <param name="isTest">Whether to include the versions for testers.</param>
    /// <param name="timeout">In seconds: for the catalog, and for each standstill of a download.</param>
    public static async Task<List<string>> InitializeAsync(
        IStorage storage, bool isTest, IProgress<DownloadInfo>? progressHandler, float timeout)
    {
        List<string> downloaded = [];
        if (!Run.Outside.IsReachable || !await Start(storage)
            || await AssetBundleVersionHelper.DownloadVersionAsync(PlatformString, timeout) is not { } remote)
        {
            InitializeOffline();
            return downloaded;
        }

        var shipped = Own.LocalVersionCatalog = AssetBundleVersionHelper.LoadLocalVersionData(PlatformString);
        try
        {
            foreach (string name in shipped.GetBundleNames())
                await Renew(name, remote.GetHighestAvailableVersion(name, isTest));
        }
        catch (Exception error) when (!Run.Ending.IsCancellationRequested)
        {
            Log.Error(error.ToString());
        }

        return downloaded;

        async Task Renew(string name, int offered)
        {
            if (offered <= Math.Max(AssetBundleVersionHelper.GetUserVersion(name), shipped.GetHighestAvailableVersion(name, true)))
                return;

            if (!await DownloadAssetBundleAsync(storage, name, offered, timeout, progressHandler))
            {
                Log.Info($"Download Failed...: {name}");
                return;
            }

            AssetBundleVersionHelper.SetUserVersion(name, offered);
            downloaded.Add(name);
            Log.Info($"Download Success!!: {name}");
        }
    }

    public static void InitializeOffline()
    {
        Log.Info("Initialize Offline");
        _ = Shipped;
    }

    public static async Task<bool> DownloadAssetBundleAsync(
        IStorage storage, string bundleName, int version, float timeout, IProgress<DownloadInfo>? progressHandler) =>
        await storage.DownloadFileAsync(
            GetRemotePath(bundleName, PlatformString, version), GetCachePath(bundleName), timeout, progressHandler);

    /// <summary>Deletes the downloads. Bundles that are open stay so.</summary>
    public static void RemoveCache()
    {
        // Reset the versions before deleting the files. A version without its file would hide the shipped bundle.
        var names = Shipped.GetBundleNames();
        names.ForEach(name => AssetBundleVersionHelper.SetUserVersion(name, 0));
        foreach (string? folder in names.Select(name => Path.GetDirectoryName(GetCachePath(name))).Where(Directory.Exists))
            Directory.Delete(folder!, recursive: true);
    }

    private static async Task<bool> Start(IStorage storage)
    {
        using var limit = Wait.TimeOut(StorageStartSeconds);
        try
        {
            return await storage.InitializeAsync(limit.Token);
        }
        catch (OperationCanceledException) when (!Run.Ending.IsCancellationRequested)
        {
            Log.Error("FirebaseStorage init timeout!!");
            return false;
        }
    }
}
