namespace Lexiglade.Accounts;

/// <summary>The help desk. The game has none so far, so nothing opens.</summary>
public static class Help
{
    public static void SetCustomMetaData(string key, string value) { }
    public static void ShowHelp() { }
}
