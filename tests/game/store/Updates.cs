using Lexiglade.Store;
using Suggestion = Lexiglade.Server.Settings.Suggestion;

namespace Lexiglade.Tests.Store;

/// <summary>Lets the server recommend versions and the game check for them.</summary>
internal static class Updates
{
    /// <summary>Above any version that the game will have.</summary>
    public const int Build = 990_000;

    public static void Recommend(this Game game, UpdatePriority priority) =>
        game.Check(Build, new Suggestion("99.0.0", Build, (int)priority));

    public static VersionSuggestion? Check(this Game game, int storeBuild, params Suggestion[] suggestions)
    {
        game.Server.Settings.StoreVersions["lexiglade"] = [.. suggestions];
        game.Play($"store build {storeBuild}");
        game.Until(() => StoreUpdateChecker.StoreVersionGetter != null);
        var check = StoreUpdateChecker.InitializeAsync();
        game.Until(() => check.IsCompleted);
        return StoreUpdateChecker.GetVersionSuggestion();
    }
}
