namespace Lexiglade.Store;

/// <summary>Whether the store has a newer version of the game. No store is asked so far, so none has.</summary>
public static class StoreUpdateChecker
{
    public static bool IsNeedUpdate() => false;

    public static VersionSuggestion? GetVersionSuggestion() => null;
}
