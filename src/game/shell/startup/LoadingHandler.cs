using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>The first scene: behind its bar the platform starts and the main scene is built.</summary>
public sealed partial class LoadingHandler : Component
{
    public const string SceneName = "Loading";

    /// <summary>So much of the bar belongs to the platform's start, the rest to the main scene.</summary>
    private const float PlatformShare = .3f;

    /// <summary>The first page fades in from the colour between pages, so the bar's last moments lead there.</summary>
    private const float DuskSeconds = .15f;

    private const float LastBeat = 1 / 60f;

    private Backdrop backdrop = null!;
    private Fill dusk = null!;
    private ProgressBar progress = null!;

    protected override void OnFirstFrame() => StartRoutine(Begin());

    private IEnumerator<Wait> Begin()
    {
        // The first picture comes first. And what the warm-up has not reached would be done in a frame.
        yield return Wait.NextFrame;
        yield return Run.Current.WarmedUp;

        // Only now can the configuration be read without holding up a picture, and nothing has acted on a consent yet.
        Log.Guard(PublisherTransfer.Init);
        CXConsentHelper.Begin(() => StartFailure.Watch(Loading()));
    }

    private async Task Loading()
    {
        var content = Director.LoadContentAsync();

        // The consent comes in a frame that has much else to do.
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

    /// <summary>Without it the player would see an empty wallet.</summary>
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
        // What is looked at now has the workers first.
        await backdrop.Prepare();
        Audio.Preload(Director.Music);

        // Any earlier, and what it leaves to be collected would hold up the frames in which the platform starts.
        Audio.PreloadAll();
        await BgManager.Prepare(Root.Data.gameData.record.currPackIndex, "play");
    }

    /// <summary>The bar takes a second for each unit of progress at the least, so that it never just flashes by.</summary>
    private IEnumerator<Wait> CoLoading()
    {
        var atlasesLoaded = new TaskCompletionSource();
        AtlasManager.Instance.ResetAtlases(atlasesLoaded.SetResult);
        while (!atlasesLoaded.Task.IsCompleted)
        {
            // They come sooner than the beat of the frames.
            Run.Hurry();
            yield return Wait.NextFrame;
        }

        var load = Scenes.LoadLater(MainScene.SceneName, held: true);
        PrepareFirstPage().Forget();
        for (float seconds = 0, done = 0; done < SceneLoad.Ready; done = Math.Min(seconds, load.Progress))
        {
            progress.Share = float.Lerp(PlatformShare, 1, done / SceneLoad.Ready);
            dusk.Opacity = load.Progress < SceneLoad.Ready ? 0 : Math.Max(0, 1 - (SceneLoad.Ready - done) / DuskSeconds);

            // It ends when its time is over, and not at the beat that follows.
            if (SceneLoad.Ready - seconds < LastBeat)
                Run.Hurry();

            yield return Wait.NextFrame;
            seconds += Run.Clock.Delta;
        }

        (progress.Share, dusk.Opacity) = (1, 1);
        load.Held = false;
    }
}
