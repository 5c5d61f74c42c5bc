namespace Q7RModule.AssetBundleManager;

/// <summary>The platforms for which bundles are published.</summary>
public static class Literals
{
    public const string Android = "Android";
    public const string IPhonePlayer = "IPhonePlayer";
    public const string OSXPlayer = "OSXPlayer";
    public const string WindowsPlayer = "WindowsPlayer";
    public const string LinuxPlayer = "LinuxPlayer";
    public const string WSAPlayer = "WSAPlayer";

    /// <summary>The folder of a platform's bundles, in the game and on the server. Null for an unknown platform.</summary>
    internal static string? FolderOf(string platformString) => platformString switch
    {
        Android => "AssetBundle/Android",
        IPhonePlayer => "AssetBundle/iOS",
        OSXPlayer => "AssetBundle/StandaloneOSX",
        WindowsPlayer => "AssetBundle/StandaloneWindows64",
        LinuxPlayer => "AssetBundle/StandaloneLinux64",
        WSAPlayer => "AssetBundle/WSAPlayer",
        _ => null,
    };
}
