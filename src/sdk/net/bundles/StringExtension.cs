namespace Q7RModule.AssetBundleManager;

/// <summary>Converts a bundle's name to its form in the server's keys and paths.</summary>
public static class StringExtension
{
    public static string ChangeForbiddenChar(this string bundleName) => bundleName.Replace('/', '|');
}
