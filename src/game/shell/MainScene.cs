/*
 * Assembles the main scene from the Screens records of eight folders. Define registers the SDK
 * popups at once and lines up the build steps: Frame, then the page layouts, then Services and the
 * sounds. Frame goes first because each page step looks up the "Pages" object that Frame creates.
 */
using Lexiglade.Look;
using Q7RModule.CXSound;
using Q7RModule.Quokka;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The scene that the game is played in: its background, every page and every popup.</summary>
public static class MainScene
{
    public const string SceneName = "Main";

    /// <summary>The pages and popups of each folder.</summary>
    private static Screens[] Folders =>
    [
        Puzzle.PuzzleScreens.All,
        ShellScreens.All,
        Rewards.RewardScreens.All,
        Events.EventScreens.All,
        Rankings.RankingScreens.All,
        Accounts.AccountScreens.All,
        Store.StoreScreens.All,
        Devtools.DevtoolScreens.All,
    ];

    public static void Define()
    {
        PopupTemplates.Define(Folders.SelectMany(folder => folder.SdkPopups));
        // Flattens folders to pages to layouts, keeping their order. A page with two layouts gives
        // two steps: the first creates its object under "Pages", the second finds it there and
        // adds to it.
        var pages = Folders.SelectMany(folder => folder.Pages).SelectMany(page => page.Steps);
        Scenes.Define(SceneName, [Frame, .. pages, Services, LoadSounds]);
    }

    private static void Frame(SceneObject scene)
    {
        // Maps each of the four tab names to MainPage, for example ShopPage to MainPage.
        // ToDictionary throws if a name is listed twice.
        scene.Child("Pages").Add(new TZLPageManager
        {
            Tabs = new[] { nameof(LevelPage), nameof(Store.ShopPage), nameof(CoveyPage), nameof(TallyboardPage) }
                .ToDictionary(tab => tab, _ => nameof(MainPage)),
            RarePages = [.. Folders.SelectMany(folder => folder.RarePages)],
        });
        Canvas.Create(nameof(Dusk), scene, order: 1).Owner.Add<Dusk>();
        scene.Child("Popups").Add(new TZLPopupManager([.. Folders.SelectMany(folder => folder.Popups)]));
        scene.Add<BackKey>();
        scene.Add<EnterKey>();
        scene.Add<SwipeManager>();
    }

    private static void Services(SceneObject scene)
    {
        scene.Child("Background").Add<BgManager>();
        scene.Child("Sprites").Add<SpriteManager>();
        scene.Child("Pool").Add<Puzzle.ObjectPoolManager>();
        scene.Child("BannerStrip").Add<BannerBG>();
        scene.Child("BannerRoom").Add<BannerRoom>();
        scene.Child("Messages").Add<MessageSystem>();
        scene.Child("CustomerCare").Add<CCCustom>();
        // Added last, so that the components above already exist when the Director is added.
        scene.Child("Director").Add<Director>();
    }

    /// <summary>Loads the sounds of the first click and the first swipe, which must not wait for the disk.</summary>
    private static void LoadSounds(SceneObject scene) => CXSound.Instance.Preload("btn", "play_select");
}
