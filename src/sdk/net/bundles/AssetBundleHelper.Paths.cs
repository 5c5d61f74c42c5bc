using Lexiglade.Device;

namespace Q7RModule.AssetBundleManager;

// Where a bundle lies: in the game, on the server, and among the downloads.
public static partial class AssetBundleHelper
{
    public static char sep => Path.DirectorySeparatorChar;

    public static string GetCurrentRuntimePlatformString() => Phone.Platform switch
    {
        RuntimePlatform.IOS => Literals.IPhonePlayer,
        RuntimePlatform.OSX => Literals.OSXPlayer,
        RuntimePlatform.Windows => Literals.WindowsPlayer,
        RuntimePlatform.Linux => Literals.LinuxPlayer,
        _ => Literals.Android,
    };

    public static string GetLocalPath(string platformString, string bundleName) => Literals.FolderOf(platformString) is { } folder
        ? $"{Run.Current.Setup.ResourceFolder}/{folder}/{Confined(bundleName)}"
        : throw new ArgumentException($"platformString={platformString}", nameof(platformString));

    public static string GetRemotePath(string bundleName, string platformString, int version) =>
        Literals.FolderOf(platformString) is { } folder
            ? FormattableString.Invariant($"Assets/{folder}/{Confined(bundleName).ChangeForbiddenChar()}/ver_{version}")
            : throw new ArgumentException(platformString);

    public static string GetCachePath(string bundleName) => $"{Run.DataFolder}{sep}AssetBundleCaches{sep}{Confined(bundleName)}";

    // A download writes to its folder, and <see cref="RemoveCache"/> deletes it. So no bundle's name may lead to another folder.
    private static string Confined(string bundleName) =>
        bundleName.AsSpan().ContainsAny('\\', ':', '\0') || bundleName.Split('/').Any(part => part.Trim('.', ' ') == "")
            ? throw new ArgumentException($"'{bundleName}' is no name for a bundle.", nameof(bundleName))
            : bundleName;
}
