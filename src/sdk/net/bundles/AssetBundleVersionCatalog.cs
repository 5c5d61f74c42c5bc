namespace Q7RModule.AssetBundleManager;

/// <summary>Every bundle with its versions: those that ship with the game, or those that the server offers.</summary>
/// <remarks>Two catalogs are equal only when they share their map.</remarks>
public sealed record AssetBundleVersionCatalog
{
    public Dictionary<string, List<AssetBundleVersion>?> versionDict = [];

    public List<string> GetBundleNames() => [.. versionDict.Keys];

    /// <summary>0 when the bundle has nothing to offer. Otherwise never below its first entry, whomever that is for.</summary>
    /// <remarks>A version text that cannot be read, the game's own or an entry's, is the caller's error.</remarks>
    public int GetHighestAvailableVersion(string bundleName, bool includeTestVersion)
    {
        var listed = versionDict.GetValueOrDefault(bundleName) ?? [];
        var admitted = listed.FindAll(entry => includeTestVersion || !entry.isTestVersion);
        if (admitted.Count == 0)
            return 0;

        var running = Version.Parse(Run.Outside.Facts.Version);
        return admitted.Where(entry => Version.Parse(entry.minAppVersion!) <= running).Prepend(listed[0]).Max(entry => entry.version);
    }

    public void OnBeforeSerialize() { }

    /// <summary>Gives the names back the slashes that the server's keys cannot hold.</summary>
    public void OnAfterDeserialize()
    {
        foreach (string key in GetBundleNames().Where(key => key.Contains('|')))
        {
            string name = key.Replace('|', '/');
            versionDict.Remove(key, out var versions);
            versionDict[name] = versions;
            Log.Info($"Deserialized Key converted: {key} -> {name}");
        }
    }
}
