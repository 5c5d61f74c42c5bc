/*
 * Builds the scene of the home page and stores its parts in the fields that the rest of MainPage
 * uses. Layout is the entry: it lays the five tabs in one strip, calls the Build methods for the
 * main tab, the banners and the bars, and hands the parts to the swipe manager. The order of calls
 * matters, because later steps read fields that earlier ones have set. Wired sends clicks to
 * OnButton, which mostly goes by name, so names given here must match the cases in ButtonAction.
 */
using Lexiglade.Look;
using Lexiglade.Rankings;
using Lexiglade.Rewards;
using Lexiglade.Store;

namespace Lexiglade.Shell;

public partial class MainPage
{
    /// <summary>
    /// Shared by the daily button and the hint's glow, which must lie at the same place.
    /// </summary>
    private const float DailyButtonY = 1070;

    /// <summary>In the order of the tab bar, from the left.</summary>
    private static readonly string[] TabButtons = ["Shop", "Package", "Main", "Covey", "Tallyboard"];

    /// <summary>
    /// Each tile has its position, its turn and the index of its colour in Palette.Chapters.
    /// </summary>
    private static readonly (string Letter, float X, float Y, float Turn, int Chapter)[] Tiles =
        [("W", 240, 474, -15, 8), ("O", 326, 418, -6, 3), ("R", 420, 418, 7, 1), ("D", 506, 474, 15, 4)];

    public static void Layout(SceneObject root)
    {
        var page = root.Add<MainPage>();
        var ui = page.PageCanvas.Owner;
        page.missionObj = DailyMissionPlay.AddTo(root);

        var glade = ui.Layer("Glade");
        page.gladeScene = glade.Backdrop("bg_home");
        glade.Haze();

        var sides = ui.Layer("Sides");
        var strip = sides.Layer("Strip");
        page.shopPage = ShopPage.Build(strip.Layer("ShopTab"));
        var levelPage = LevelPage.Build(strip.Layer("ChapterTab"));
        var home = strip.Layer("MainTab");
        page.coveyPage = strip.Layer("CoveyTab").Add<CoveyPage>();
        page.tallyboardPage = strip.Layer("TallyboardTab").Add<TallyboardPage>();
        page.pageObjs = [levelPage, page.shopPage];
        page.BuildMainTab(home);
        page.BuildBanners(home);
        // Needs shopPage, whose list receives the coin bar. The next line can pass the bar on to
        // the teams' tab only after this call.
        page.BuildTopBar(ui);
        page.coveyPage.coinBar = page.coinBar;

        Text[] titles = [ui.PageTitle("Chapters"), ui.PageTitle("Shop"), ui.PageTitle("Teams"), ui.PageTitle("Leaders")];
        page.coinBar.pill.Titles = titles;
        // Sheets and sceneTitles both run main, chapters, shop, teams, leaders, so an index means
        // the same page in both. This is not the order of the tab bar, so change the two lists
        // together.
        page.swipemanager = root.Add(new PageSwipeManager
        {
            mainPage = page,
            shopPage = page.shopPage,
            coveyPage = page.coveyPage,
            tallyboardPage = page.tallyboardPage,
            coinBar = page.coinBar,
            pageObj = strip,
            Sides = sides.Add(new Mask { FadeSides = 40 }),
            pageRects = [levelPage.scrollRect, page.shopPage.scrollRect],
            Glade = glade.Add<CanvasGroup>(),
            Sheets = [home, .. SheetsOf(levelPage, page.shopPage, page.coveyPage, page.tallyboardPage)],
            sceneTitles = [ui.Child("Title"), .. titles.Select(title => title.Owner)],
            Tabs = page.BuildTabBar(ui),
        });

        // Comes after BuildMainTab, which creates the play button and the glow behind it.
        page.itemFlight = new ItemFlight(ui, page.playButton.Owner, page.buttonEffectObj);
        page.BuildTutorial(ui);
        // Must start hidden, because an active curtain keeps the popup chain waiting.
        page.popupCurtain = ui.Curtain("ShopCurtain", opacity: 1, fadeSeconds: .5f).Hidden();
        root.Add(new EverySecond(page.KeepBannersCurrent, needsFrames: () => page.ShowsClock));
    }

    private static IEnumerable<SceneObject> SheetsOf(params Tessel.TZLPageHandler[] tabs) => tabs.Select(tab => tab.PageCanvas.Owner);

    /// <summary>
    /// A negative way leads left and a positive one right. With a bottom inset of 100, the mushroom
    /// moves by (-68, -44) and the flowers by (55, -44). A negative inset uses the foot's fitting
    /// instead.
    /// </summary>
    private static Fitting MushroomAside(Insets insets) => StepAside(insets, -.68f);
    private static Fitting FlowersAside(Insets insets) => StepAside(insets, .55f);

    /// <summary>Moves a plant down beside the play button for an ad banner, because the side cards then need its place.</summary>
    private static Fitting StepAside(Insets insets, float way) =>
        insets.Bottom < 0 ? insets.Foot : new(new Vector2(way, -.44f) * insets.Bottom);

    /// <summary>Shrinks the fox for an ad banner, so that it fits between the grass, which rises, and the ranking button.</summary>
    private static Fitting FitFox(Insets insets) =>
        Fitting.Around(new Vector2(18, -235), insets.Body.Shrink * 1.2f, insets.Foot.Shift);

    /// <summary>
    /// Later children lie over earlier ones. The turf therefore comes before the knoll, and the
    /// plants, the fox and the play button come after it.
    /// </summary>
    private void BuildMainTab(SceneObject home)
    {
        home.Logo(108).Put(360, 204).AtHead();
        home.Glow(300, Color.Hex("#FFFDE6"), .5f).Put(370, 640).AtFoot();

        // Each plant takes a patch of grass along. The patch lies behind the knoll, so it only shows where the plant has left the knoll.
        home.Figure("MushroomTurf", 156, 30, HomeArts.Turf).Put(156, 858).GivingWay(MushroomAside);
        home.Figure("FlowersTurf", 146, 30, HomeArts.Turf).Put(582, 860).GivingWay(FlowersAside);
        home.Figure("Knoll", 600, 124, HomeArts.Knoll).Put(360, 862).AtFoot();
        // Has the play button's position and is built before it, so it shines from behind. It
        // stays hidden until it is needed, and ItemFlight receives it in Layout.
        buttonEffectObj = home.Glow(280, Palette.Sunlight, .9f).Put(360, 938).AtFoot().Hidden().Owner;
        // Uses the same fitting as its turf, so that plant and grass move together.
        home.Picture("Mushroom", "deco_mushroom", 140, 98).Put(156, 818).GivingWay(MushroomAside);
        home.Picture("Flowers", "deco_flowers", 130, 91).Put(582, 824).GivingWay(FlowersAside);
        home.Picture("Fox", "hero_fox", 334, 367).Put(378, 692).GivingWay(FitFox);

        // One layer holds the four letters, so a single fitting moves the whole word.
        letterTiles = home.Layer("Letters").GivingWay(insets => insets.Between(.58f));
        // The phase grows by .2 per tile, from 0 for W to .6 for D, so the letters do not sway in
        // step.
        foreach (var (i, (letter, x, y, turn, chapter)) in Tiles.Index())
            letterTiles.LetterTile(letter, letter, 74, Palette.Chapters[chapter]).Put(x, y).Turned(turn).Swaying(phase: i * .2f);

        playButton = Wired(home.TextButton("Play", "", Tone.Marigold, 400, 118).Put(360, 938).AtFoot());

        var daily = Wired(home.Button("Daily", 290, 74).Put(360, DailyButtonY).AtFoot().Hidden());
        // The owner is kept because the hint moves the whole button to another parent and back.
        dailyButton = daily.Owner;
        dailyPuzzleIcon = daily.Face.Icon("Icon", "calendar", 60).At(-86, 2).Owner;
        daily.Face.Text("Label", "Daily puzzle", 24, align: TextAlign.Left).At(-43, 13);
        dateText = daily.Face.Note("Date", "", 20, align: TextAlign.Left).At(-43, -15);

        editorButton = Wired(home.RoundButton("Editor", "wrench").Put(64, DailyButtonY).AtFoot().Hidden()).Owner;
        versionSelectButton = home.Pill("VersionSelect", "", 20, 44).Put(620, DailyButtonY).AtFoot().Hidden();
        dataSetText = home.Headline("DataSet", "", 20).Put(360, 1130).AtFoot().Hidden();
    }

    private void BuildBanners(SceneObject home)
    {
        var plate = Wired(home.Button("Weekend", 400, 76).Put(360, 368).AtHead().Hidden());
        weekendButtonObjs = plate.Owner;
        plate.Face.Icon("Icon", "crown", 62).At(-148, 2);
        // The rank and the name below start at the same point, so showing both at once would make
        // them overlap.
        weekendBannerObj = plate.Face.Child("Rank").At(-108, 0);
        weekendRankText = weekendBannerObj.Text("Place", "", 38, align: TextAlign.Left);
        weekendNameObj = plate.Face.Text("Name", "Weekend", 27, align: TextAlign.Left).At(-108, 0).Owner;
        weekendTimeText = plate.Face.Badge("Time", "", Tone.Sky).Anchored(Anchors.Right, Anchors.Right).At(-16, 0);

        // itemFlight is still null at this point. The lambda reads the field when it is called, so
        // it finds the object that Layout sets later.
        rushButton = RushButton.AddTo(home, isPageBusy: () => itemFlight.IsUnderWay);
        // The banners are placed anew whenever this button appears or disappears.
        rushButton.ShownChanged += PlaceBanners;

        bannerObjs = home.Child("Side").Put(360, 226).AtHead().Child("Banners");
        // The second argument names the card, and ButtonAction has a case for each of these names.
        starterObj = Wired(SideCard.Build(bannerObjs, "Starter", "gift_closed", Tone.Coral, "Starter"));
        weeklyObj = Wired(SideCard.Build(bannerObjs, "Weekly", "gift_open", Tone.Sky));
        wordMasterObj = Wired(SideCard.Build(bannerObjs, "WordMaster", "bundle", Tone.Sky));
        dailyMissionBanner = Wired(SideCard.Build(bannerObjs, "DailyMission", "mission", Tone.Sky));
        dataSyncObj = Wired(SideCard.Build(bannerObjs, "DataSync", "cloud_save", Tone.Leaf, "Save")).Owner;
        eventButtonObj = Wired(SideCard.Build(bannerObjs, "Event", "ornament", Tone.Sky));

        eventLabel = eventButtonObj.Face.Badge("Label", "EVENT", Tone.Coral, size: 18).At(0, 58);
        eventButtonObj.Picture.Sized(72, 72).At(0, 1);
        dailyMissionBanner.Picture.Sized(68, 68).At(0, 14);
        dailyMissionProgress = dailyMissionBanner.Face.ProgressBar("Progress", 80, 15, Tone.Marigold).At(0, -29);
        dailyMissionProgress_max = dailyMissionBanner.Face.Icon("Complete", "check", 36).At(44, 44).Owner;
    }

    private void BuildTopBar(SceneObject ui)
    {
        Wired(ui.CornerButton("Setting"));
        removeAdsObj = Wired(ui.RoundButton("RemoveAds", "no_ads").Put(152, 60).AtHead().Hidden()).Owner;
        // One coin bar serves the page and the shop's list, so both show and change the same
        // object.
        coinBar = shopPage.List.coinBar = CoinBar.AddTo(ui, shop: true);
        Wired(coinBar.pill.Button);
    }

    private Choices BuildTabBar(SceneObject ui)
    {
        var tabs = ui.TabBar();
        // A click goes only to OnButton, which asks the swipe manager for the page. The bar does
        // not select a tab by itself.
        tabs.FollowsClicks = false;
        // Pairs buttons and names by position, so the third button becomes "Main". The name is set
        // on the owner, because that is the object OnButton receives.
        foreach (var (button, name) in tabs.Buttons.Zip(TabButtons))
            Wired(button).Owner.Name = name;

        return tabs;
    }

    private void BuildTutorial(SceneObject ui)
    {
        uiTutorialObj = ui.Layer("DailyHint").Hidden();
        // The curtain is built first, so that the glow and the bubble, and later the daily button,
        // lie above it.
        uiTutorialObj.Curtain();
        uiTutorialObj.Glow(260, Palette.Sunlight, .35f).Put(360, DailyButtonY).AtFoot();

        uiTutorialPopupObj = uiTutorialObj.Bubble("Bubble").Span(110, 716, 610, 982).AtFoot().Owner;
        uiTutorialPopupObj.Text("Title", "Daily puzzle", 36).Put(360, 768);
        uiTutorialPopupObj.Lines("Text", "A new one waits for you\nevery day.", 25, Palette.Soft).Put(360, 828);
        Wired(uiTutorialPopupObj.TextButton("Tutorial_Ok", "OK", Tone.Leaf, 300, 74).Put(360, 914)).PressedByEnter();
    }

    /// <summary>
    /// Returns the button in its own type, so a call can wrap the construction and the result can
    /// still be stored or chained.
    /// </summary>
    private T Wired<T>(T button) where T : Button => button.OnClick(OnButton);
}
