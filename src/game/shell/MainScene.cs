using Q7RModule.CXSound;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The scene that the game is played in: its background, every page and every popup.</summary>
public static class MainScene
{
    public const string SceneName = "Main";

    /// <summary>They are built behind the loading bar, one layout a frame: a large page names several.</summary>
    private static PageLayout[] Pages =>
    [
        // The puzzle
        new("PlayPage", Puzzle.PlayPage.Layout),

        // Home
        new("MainPage", MainPage.Layout),
    ];

    /// <summary>Each is built when it is first shown or prepared. Its layout fills a canvas as large as the stage.</summary>
    private static Template[] Popups =>
    [
        // Over a level
        new("ClearPopup", Rewards.ClearPopup.Layout),
        new("BonusWordPopup", Rewards.BonusWordPopup.Layout),
        new("AllClearPopup", Rewards.AllClearPopup.Layout),
        new("DictionaryPopup", Puzzle.DictionaryPopup.Layout),
        new("PlaySettingPopup", PlaySettingPopup.Layout),

        // Settings and notices
        new("SettingPopup", SettingPopup.Layout),
        new("QuitPopup", QuitPopup.Layout),
        new("DisconnectedPopup", DisconnectedPopup.Layout),
        new("SyncNetworkPopup", SyncNetworkPopup.Layout),
        new("RatePopup", RatePopup.Layout),
        new("RateActionPopup", RateActionPopup.Layout),
        new("StoreUpdatePopup", StoreUpdatePopup.Layout),
        new("CoveyTutorialPopup", CoveyTutorialPopup.Layout),

        // The daily puzzle
        new("DailyPuzzlePopup", Rewards.DailyPuzzlePopup.Layout),
    ];

    /// <summary>For tests of what leads to a stand-in: the popups that count as built all the same.</summary>
    internal static Func<string, bool> PassesForBuilt { set => Run.State<State>().PassesForBuilt = value; }

    /// <summary>
    /// False while only a stand-in has this name. A button that could lead nowhere else is not shown then,
    /// and an offer that comes only once keeps its turn.
    /// </summary>
    public static bool CanOpen(string popup) => !NotBuiltPopup.IsListed(popup) || Run.State<State>().PassesForBuilt(popup);

    public static void Define() => Scenes.Define(SceneName, [Frame, .. Pages.SelectMany(page => page.Steps), Services, LoadSounds]);

    private static void Frame(SceneObject scene)
    {
        scene.Child("Pages").Add(new TZLPageManager { Tabs = new Dictionary<string, string> { ["LevelPage"] = "MainPage" } });
        scene.Child("Popups").Add(new TZLPopupManager([.. Popups, .. NotBuiltPopup.All]));
        scene.Add<BackKey>();
        scene.Add<SwipeManager>();
    }

    private static void Services(SceneObject scene)
    {
        scene.Child("Background").Add<BgManager>();
        scene.Child("Sprites").Add<SpriteManager>();
        scene.Child("Pool").Add<Puzzle.ObjectPoolManager>();
        scene.Child("BannerStrip").Add<BannerBG>();
        scene.Child("Messages").Add<MessageSystem>();
        scene.Child("Director").Add<Director>();
    }

    /// <summary>Ahead of the first click and the first swipe, which must not wait for the disk.</summary>
    private static void LoadSounds(SceneObject scene) => CXSound.Instance.Preload("btn", "play_select");

    private sealed class State
    {
        public Func<string, bool> PassesForBuilt = _ => false;
    }

    /// <summary>Every layout gets the page's own object, which is measured in world units; the first adds the page's handler.</summary>
    private sealed record PageLayout(string Name, params Action<SceneObject>[] Layouts)
    {
        public IEnumerable<Action<SceneObject>> Steps => Layouts.Select(layout => (Action<SceneObject>)(scene => layout(PageIn(scene))));

        private SceneObject PageIn(SceneObject scene) => scene.Find($"Pages/{Name}") ?? scene.Find("Pages")!.Child(Name);
    }
}
