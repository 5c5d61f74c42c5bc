namespace Q7RModule.AssetBundleManager;

/// <summary>A bundle's name as the server's keys and paths hold it.</summary>
public static class StringExtension
{
    public static string ChangeForbiddenChar(this string bundleName) => bundleName.Replace('/', '|');
}
