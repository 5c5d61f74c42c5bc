namespace Q7RModule.AssetBundleManager;

/// <summary>One published version of a bundle, and whom it is for.</summary>
public sealed record AssetBundleVersion()
{
    public int version;
    public string? minAppVersion;
    public bool isTestVersion;

    /// <summary>A new version is only for testers at first.</summary>
    public AssetBundleVersion(int version, string minAppVersion) : this() =>
        (this.version, this.minAppVersion, isTestVersion) = (version, minAppVersion, true);

    public static bool operator <(AssetBundleVersion a, AssetBundleVersion b) => a.version < b.version;
    public static bool operator >(AssetBundleVersion a, AssetBundleVersion b) => a.version > b.version;
    public static bool operator <=(AssetBundleVersion a, AssetBundleVersion b) => a.version <= b.version;
    public static bool operator >=(AssetBundleVersion a, AssetBundleVersion b) => a.version >= b.version;

    public override string ToString() =>
        FormattableString.Invariant($"Version: {version}, MinAppVer: {minAppVersion}, isTestVer: {isTestVersion}");
}
