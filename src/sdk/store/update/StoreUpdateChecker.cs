namespace Lexiglade.Store;

/// <summary>Whether the store has a newer version of the game. No store is asked so far, so none has.</summary>
public static class StoreUpdateChecker
{
    private sealed class State
    {
        public VersionSuggestion? Suggestion;
    }

    public static bool IsNeedUpdate() => GetVersionSuggestion() != null;

    public static VersionSuggestion? GetVersionSuggestion() => Run.State<State>().Suggestion;

    internal static void Suggest(UpdatePriority priority) => Run.State<State>().Suggestion = new VersionSuggestion(priority);
}
