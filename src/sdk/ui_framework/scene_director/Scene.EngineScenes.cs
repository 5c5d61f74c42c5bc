using Q7RModule.CXPool;
using Q7RPlatform.Core;

namespace Lexiglade.UiFramework;

// Changes the engine's scene, which contains the director's scenes, popups and overlays.
public partial class Scene
{
    /// <summary>The name to pass if there is no loading scene.</summary>
    public const string NoLoadingScene = "PASS";

    private const float ProgressStretch = 1.11111f;

    private sealed partial class State
    {
        public float LoadingProgress;
    }

    /// <summary>From 0 to 1, while an engine scene is loaded.</summary>
    public static float LoadingProgress => Own.LoadingProgress;

    /// <param name="uSceneName">The engine's scene.</param>
    /// <param name="sceneName">The director's scene to enter in it.</param>
    public static void ChangeEngineScene(string uSceneName, string sceneName, object? param = null, string loadingScene = NoLoadingScene)
    {
        ClearQueuePopup();
        ClearPopupStack();
        TaskManager.StartCoroutine(CoChangeEngineScene(uSceneName, sceneName, param, loadingScene));
    }

    private static IEnumerator<Wait> CoChangeEngineScene(string uSceneName, string sceneName, object? param, string loadingScene)
    {
        Own.IsSceneChanging = true;
        if (CurrentScene() != null)
            yield return Wait.For(CreateTransition("", isEnter: false).CoTransitionOut(0));

        Own.LoadingProgress = 0;
        if (loadingScene != NoLoadingScene)
            yield return Wait.For(LoadAdditiveScene(loadingScene, 0));

        yield return Wait.For(LoadAdditiveScene(uSceneName, 2 * SceneChangeTime));
        Debugger.Assert(CurrentScene() == null);
        ChangeTo(sceneName, param);

        // The old scene has faded to black. If an ad replaces the second half of the fade, the screen would stay black. So fade in here.
        if (Transitions is { OfLastChange: InterstitialTransition, Current: FadeTransition fade })
            TaskManager.StartCoroutine(fade.CoTransitionIn(HalfTime));
        if (CurrentScene() != null)
            yield return Wait.For(CreateTransition(sceneName, isEnter: true).CoTransitionOut(0));
    }

    /// <summary>Loads a scene, and holds it back until the old one has been left, because the engine swaps the two at once.</summary>
    private static IEnumerator<Wait> LoadAdditiveScene(string sname, float minTranstionSec)
    {
        var load = Scenes.LoadLater(sname, held: true);
        if (minTranstionSec > 0)
            yield return Wait.For(ShowProgress(load, minTranstionSec));

        yield return Wait.Until(() => load.Progress >= SceneLoad.Ready);
        if (load.Finished.IsCompleted)
        {
            Debugger.Error("nextScene IsValid false");
            yield break;
        }

        if (CurrentScene() != null)
        {
            yield return Wait.For(Transitions.Current.TranslateOut(HalfTime, null));
            Own.CurrentScene = null;
        }

        Pool.Clear();
        Tweens.CompleteAllSilently();
        load.Held = false;
        yield return load;
    }

    private static IEnumerator<Wait> ShowProgress(SceneLoad load, float leastSeconds)
    {
        for (float share = 0, elapsed = 0; share < SceneLoad.Ready; share = Math.Min(elapsed / leastSeconds, load.Progress))
        {
            Own.LoadingProgress = Math.Clamp(share * ProgressStretch, 0, 1);
            yield return Wait.NextFrame;
            elapsed += Run.Clock.Delta;
        }

        Own.LoadingProgress = 1;
    }
}
