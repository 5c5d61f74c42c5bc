using Lexiglade.Device;
using Lexiglade.Store;
using Q7RModule.Utility;

namespace Lexiglade.Gallery;

/// <summary>Runs the check for a newer version, which the game never does, with a store and a server that know of the next build.</summary>
internal sealed class UpdateCheck : IStoreVersionGetter, IVersionSuggestionsGetter
{
    private static int NextBuild => Phone.BuildCode + 1;

    public static async Task Run(Action<string> tell)
    {
        var sources = new UpdateCheck();
        (StoreUpdateChecker.StoreVersionGetter, StoreUpdateChecker.VersionSuggestionsGetter) = (sources, sources);
        await AppUpdateHelper.InitializeAsync(CancellationToken.None);
        await StoreUpdateChecker.InitializeAsync();
        tell($"suggested: {StoreUpdateChecker.VersionSuggestion?.TargetVersion}");
        await new GoogleSystemUpdatePopupHandler().Show();
    }

    Task<Q7RVersion> IStoreVersionGetter.Get(CancellationToken cancellationToken) => Task.FromResult(new Q7RVersion(NextBuild));

    Task<List<VersionSuggestion>> IVersionSuggestionsGetter.Get(CancellationToken cancellationToken) =>
        Task.FromResult<List<VersionSuggestion>>([new() { versionCode = NextBuild, priority = (int)UpdatePriority.Recommended }]);
}
