namespace Q7RPlatform.DeepLink;

/// <summary>The addresses by which the studio's apps open each other.</summary>
public static class DeepLinkConstant
{
    private const string Suffix = "-cxedu://";

    /// <summary>This app's address. It begins with the last part of the app's identifier.</summary>
    public static string CurrentAppUrl => GetAppUrl((Core.PlatformContext.ConfigurationTable.bundle ?? "").Split('.')[^1]);

    public static string GetAppUrl(string appname) => appname + Suffix;
}
