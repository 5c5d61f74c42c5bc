namespace Q7RModule.AssetBundleManager;

/// <summary>Finds the versions of bundles: shipped, offered by the server, and downloaded to this device.</summary>
public static class AssetBundleVersionHelper
{
    public static string GetUserVersionKey(string bundleName) => $"user_asset_bundle_version_key_{bundleName}";
    public static int GetUserVersion(string bundleName) => Preferences.Get(GetUserVersionKey(bundleName), 0);

    public static void SetUserVersion(string bundleName, int version)
    {
        Preferences.Set(GetUserVersionKey(bundleName), version);
        Preferences.Save();
    }

    public static string GetRemoteVersionPath(string platformString) => $"version_data/{platformString}";

    public static string GetRemoteVersionPath(string platformString, string bundleName) =>
        $"{GetRemoteVersionPath(platformString)}/versionDict/{bundleName.ChangeForbiddenChar()}";

    /// <summary>The path of the shipped catalog, without the ending ".json".</summary>
    public static string GetResourcePath(string platformString) =>
        $"{Literals.FolderOf(platformString) ?? throw new ArgumentException(platformString)}/version";

    /// <summary>Returns an empty catalog if the resource is missing or damaged.</summary>
    public static AssetBundleVersionCatalog LoadLocalVersionData(string platformString)
    {
        string path = GetResourcePath(platformString);
        if (Resources.Text($"{path}.json") is { } text)
            return SerializeHelper.Deserialize<AssetBundleVersionCatalog>(text) ?? new();

        Log.Info($"리소스폴더에 버전 데이터 파일이 없음: {path}");
        return new();
    }

    /// <summary>Returns an empty catalog if the server has none, or null if it did not reply in time.</summary>
    /// <param name="timeout">In seconds, rounded to a whole number.</param>
    public static async Task<AssetBundleVersionCatalog?> DownloadVersionAsync(string platformString, float timeout)
    {
        float seconds = MathF.Round(timeout, MidpointRounding.ToEven);
        using var limit = Wait.TimeOut(seconds);
        if (seconds <= 0)
            limit.Cancel();

        try
        {
            string key = GetRemoteVersionPath(platformString);
            var catalog = await AssetBundleHelper.Database.GetValueAsync<AssetBundleVersionCatalog>(key, limit.Token);
            if (catalog == null)
                Log.Info($"DB에 저장된 버전데이터가 없음.: {platformString}");

            catalog?.OnAfterDeserialize();
            return catalog ?? new();
        }
        catch (OperationCanceledException) when (!Run.Ending.IsCancellationRequested)
        {
            Log.Error("Get version data timeout!!");
            return null;
        }
    }
}
