using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>The first scene. While its bar fills, the platform starts and the main scene is built.</summary>
public sealed partial class LoadingHandler : Component
{
    public const string SceneName = "Loading";

    /// <summary>The share of the bar for the platform's start. The rest is for the main scene.</summary>
    private const float PlatformShare = .3f;

    /// <summary>How long this scene fades to the colour from which the first page fades in, in seconds.</summary>
    private const float DuskSeconds = .15f;

    private const float LastBeat = 1 / 60f;

    private Backdrop backdrop = null!;
    private Fill dusk = null!;
    private ProgressBar progress = null!;

    protected override void OnFirstFrame() => StartRoutine(Begin());

    private IEnumerator<Wait> Begin()
    {
        // Show the first picture, and let the warm-up end. Otherwise a frame would have to do the rest of its work.
        yield return Wait.NextFrame;
        yield return Run.Current.WarmedUp;

        // Only now can the configuration be read without holding up a picture, and nothing has acted on a consent yet.
        Log.Guard(PublisherTransfer.Init);
        CXConsentHelper.Begin(() => StartFailure.Watch(Loading()));
    }

    private async Task Loading()
    {
        var content = Director.LoadContentAsync();

        // Go on in another frame, because the one with the consent has much else to do.
        Run.Hurry();
        await Wait.NextFrame;
        await Platform.InitAsync(new ProgressReporter(done =>
        {
            progress.Share = PlatformShare * done;
            Director.isPlatformInitialized = true;
        }));
        await content;
        RequireCatalogue();
        await StartRoutine(CoLoading());
    }

    /// <summary>Throws if the store's catalogue lacks one of these items, because the player would then see an empty wallet.</summary>
    private static void RequireCatalogue()
    {
        foreach (string id in (string[])[ItemId.Coin, ItemId.Wand, ItemId.Magnifier, ItemId.Bulb])
        {
            if (TillMasterInstance.Instance?.GetInventoryItemByID(id) is not { consumable: true })
                throw new InvalidDataException($"The catalogue has no item '{id}' to spend.");
        }
    }

    private async Task PrepareFirstPage()
    {
        // Workers draw the visible background first.
        await backdrop.Prepare();
        Audio.Preload(Director.Music);

        // Do not load the sounds earlier. They leave much garbage, whose collection would hold up the frames in which the platform starts.
        Audio.PreloadAll();
        await BgManager.Prepare(Root.Data.gameData.record.currPackIndex, "play");
    }

    /// <summary>Loads the main scene. The bar takes at least 0.9 seconds for this, so that it does not just flash by.</summary>
    private IEnumerator<Wait> CoLoading()
    {
        var atlasesLoaded = new TaskCompletionSource();
        AtlasManager.Instance.ResetAtlases(atlasesLoaded.SetResult);
        while (!atlasesLoaded.Task.IsCompleted)
        {
            // Do not wait for the next regular frame, because the sprites are loaded sooner.
            Run.Hurry();
            yield return Wait.NextFrame;
        }

        var load = Scenes.LoadLater(MainScene.SceneName, held: true);
        PrepareFirstPage().Forget();
        for (float seconds = 0, done = 0; done < SceneLoad.Ready; done = Math.Min(seconds, load.Progress))
        {
            progress.Share = float.Lerp(PlatformShare, 1, done / SceneLoad.Ready);
            dusk.Opacity = load.Progress < SceneLoad.Ready ? 0 : Math.Max(0, 1 - (SceneLoad.Ready - done) / DuskSeconds);

            // End when the time is over, and not a regular frame later.
            if (SceneLoad.Ready - seconds < LastBeat)
                Run.Hurry();

            yield return Wait.NextFrame;
            seconds += Run.Clock.Delta;
        }

        (progress.Share, dusk.Opacity) = (1, 1);
        load.Held = false;
    }
}
