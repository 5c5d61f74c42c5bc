using Corvella.Promotion;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RModule.SceneBase;
using Q7RPlatform.Core;

namespace Lexiglade.UiFramework;

// Changes from scene to scene, and back. Code must not start a change during another one: the lock stops only the player.
public partial class Scene
{
    private const int HistoryLength = 10;

    private sealed partial class State
    {
        public readonly Q7RPlatform.Core.CircularQuene<string> History = new(HistoryLength);
        public float SceneChangeTime = 1;
        public bool IsSceneChanging, MoveBackward, AllowOverLap = true;
    }

    /// <summary>Separate from <see cref="State"/>, so that a game that uses only the lock does not create the transitions.</summary>
    private sealed class TransitionState
    {
        public readonly Dictionary<string, Transition> ByName = new Transition[]
        {
            new FadeTransition(), new DelayTransition(), new SpotlightTransition(), new StarSpotlightTransition(),
            new HexagonSpotlightTransition(), new CustomTransition(), new InterstitialTransition(),
        }.ToDictionary(each => each.Name);

        public Transition Current = new FadeTransition();
        public Transition? OfLastChange;
    }

    public static bool IsSceneChanging => Own.IsSceneChanging;

    /// <summary>Seconds for both halves of a change together.</summary>
    public static float SceneChangeTime { get => Own.SceneChangeTime; set => Own.SceneChangeTime = value > 0 ? value : 0; }

    /// <summary>Whether a change from a scene to itself enters the history.</summary>
    public static bool allowOverLap { get => Own.AllowOverLap; set => Own.AllowOverLap = value; }

    public static string TransitionName
    {
        get => Transitions.Current.Name;
        set
        {
            if (value == TransitionName)
                return;

            Debugger.Assert(Transitions.ByName.ContainsKey(value));
            Transitions.Current = Transitions.ByName[value];
            Debugger.Verbose($"New transition name - {value}");
        }
    }

    private static TransitionState Transitions => Run.State<TransitionState>();
    private static float HalfTime => SceneChangeTime * .5f;

    public static void ChangeTo(string sceneName, object? param = null)
    {
        Own.IsSceneChanging = true;
        if (CurrentScene() == null)
            Init();

        AssertKnown(Own.SceneCache, sceneName, "scene");
        Own.MoveBackward = false;
        TaskManager.StartCoroutine(CoChange(sceneName, param));
    }

    /// <summary>Returns to the scene that was left last. False if the history is empty.</summary>
    public static bool Back(object? param = null)
    {
        if (Own.History.Count == 0)
            return false;

        Own.MoveBackward = true;
        TaskManager.StartCoroutine(CoChange(Own.History.Pop(), param));
        return true;
    }

    public static void ClearHistory() => Own.History.Clear();
    public static void AddHistory(string name) => Own.History.Add(name);

    // The transition calls these four steps. Even if the scene is destroyed between them, the change must end and unlock the screen.
    public static void OnWillLeaveScene()
    {
        if (CurrentScene() is { } scene)
        {
            SetCurtain(scene, true);
            scene.Send(nameof(OnWillLeaveScene));
        }

        GameSceneEvent.PublishOnWillLeave();
    }

    public static void OnDidLeaveScene(SceneObject? nextScene)
    {
        if (CurrentScene() is { } scene)
        {
            scene.Send(nameof(IGameScene.OnLeaveScene), options: SendMessageOptions.RequireReceiver);
            scene.Active = false;
            if (!Own.MoveBackward && (allowOverLap || nextScene != scene))
                AddHistory(scene.Name);
        }

        GameSceneEvent.PublishOnDidLeave();
    }

    public static void OnWillEnterScene(object? param)
    {
        if (CurrentScene() is { } scene)
            Enter(scene, nameof(IGameScene.OnEnterScene), param);

        Preferences.Save();
        GameSceneEvent.PublishOnWillEnter();
    }

    public static void OnDidEnterScene()
    {
        CurrentScene()?.Send(nameof(OnDidEnterScene));
        if (CurrentPopup() == null && CurrentScene() is { } scene)
            SetCurtain(scene, false);

        Own.IsSceneChanging = false;
        GameSceneEvent.PublishOnDidEnter();
    }

    private static IEnumerator<Wait> CoChange(string sceneName, object? param)
    {
        Debugger.Verbose($"=============== [ {sceneName} ] ===============");
        var nextScene = Lookup(Own.SceneCache, sceneName, "scene");
        var transition = Transitions.OfLastChange = CreateTransition(sceneName, isEnter: true);
        if (CurrentScene() != null)
            yield return Wait.For(transition.TranslateOut(HalfTime, nextScene));

        // If the next scene has been destroyed meanwhile, the old one comes back. Otherwise no scene would be shown.
        if (nextScene.Exists())
            Own.CurrentScene = nextScene;

        yield return Wait.For(transition.TranslateIn(HalfTime, param));
    }

    /// <summary>
    /// Returns an ad if one is due on entering the new scene or on leaving the current one, and otherwise the chosen transition.
    /// </summary>
    private static Transition CreateTransition(string sceneName, bool isEnter)
    {
        if (IsAdDue(sceneName, isEnter: true) && isEnter)
            return Ad(sceneName, entering: true);

        return CurrentScene() is { } scene && IsAdDue(scene.Name, isEnter: false) ? Ad(scene.Name, entering: false) : Transitions.Current;

        static Transition Ad(string zone, bool entering)
        {
            var ad = (InterstitialTransition)Transitions.ByName["Interstitial"];
            ad.SetCond(zone, entering);
            return ad;
        }
    }

    private static bool IsAdDue(string zone, bool isEnter) =>
        !TillMaster.IsRich && AdManager.Instance.IsPossibleToShowInterstitial(zone, isEnter);
}
