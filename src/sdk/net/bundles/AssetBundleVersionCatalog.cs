namespace Q7RModule.AssetBundleManager;

/// <summary>Every bundle with its versions: those that ship with the game, or those that the server offers.</summary>
/// <remarks>Two catalogs are equal only if they share the same dictionary object.</remarks>
public sealed record AssetBundleVersionCatalog
{
    public Dictionary<string, List<AssetBundleVersion>?> versionDict = [];

    public List<string> GetBundleNames() => [.. versionDict.Keys];

    /// <summary>
    /// Returns 0 if no version is allowed. Otherwise returns at least the version of the first entry, whomever that is for.
    /// </summary>
    /// <remarks>Throws if the version of the game or of an entry cannot be read.</remarks>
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

    /// <summary>Restores the slashes in the names, which the server's keys cannot contain.</summary>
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
