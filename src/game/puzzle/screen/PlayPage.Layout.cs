/*
 * Builds the page's objects in code: Layout adds the component and Build creates the top row, the
 * boards, the foot and the layers above them. The fields have no value until Build has run, so
 * nothing may use them earlier. Wired connects buttons to OnButton, which tells them apart by the
 * name strings passed here; changing such a name also means changing the switch in ButtonAction.
 */
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Store;

namespace Lexiglade.Puzzle;

public partial class PlayPage
{
    /// <summary>
    /// StarX is where CentreFoot puts the bonus word button when the row is full.
    /// </summary>
    private const float FootY = 1188, StarX = -290;

    private PaperButton settingButton = null!, dictionaryButton = null!, rewardButton = null!;
    private Text levelText = null!;
    private EventTitle eventTitle = null!;
    private CoinBar coinBar = null!;
    private BonusWordButton bonusWordButton = null!;
    private ItemButton wandButton = null!, magnifierButton = null!, bulbButton = null!;
    private ItemButton[] itemButtons = [];
    private SceneObject buttonRoot = null!, lightObj = null!, adsfreeBannerObj = null!, cheatButton = null!;
    private LetterFlights flights = null!;
    private LevelBanners banners = null!;
    private TutorialStage tutorial = null!;
    private ChanceInfoLogger chanceLogger = null!;

    public PlayBoard playBoard { get; private set; } = null!;
    public AnswerBoard answerBoard { get; private set; } = null!;
    public WeekendGame weekend { get; private set; } = null!;
    public DailyMissionPlay dailyMissionObj { get; private set; } = null!;

    public static void Layout(SceneObject page) => page.Add<PlayPage>().Build();

    private void Build()
    {
        var page = PageCanvas.Owner;
        settingButton = Wired(page.CornerButton("Setting"));
        levelText = page.PageTitle("");
        eventTitle = new EventTitle(levelText);
        coinBar = CoinBar.AddTo(page, shop: true);
        coinBar.pill.Titles = [levelText];
        Wired(coinBar.pill.Button);

        answerBoard = AnswerBoard.Build(page);
        // A tapped word goes straight to OpenDictionary and skips OnButton's check of gameState;
        // only isDictionaryOpen can turn it away.
        answerBoard.WordTapped += OpenDictionary;
        dictionaryButton = Wired(page.RoundButton("Dictionary", "book", 68).At(286, DictionaryY));
        // Keeps only the scene object, since the rest of the page just switches it on and off.
        cheatButton = Wired(page.TextButton("Cheat", "Clear", Tone.Coral, 112, 44).Put(360, 418)).Owner;

        playBoard = PlayBoard.Build(page);
        BuildFoot(page);
        banners = page.Layer("Banners").AtHead().Add<LevelBanners>();
        weekend = WeekendGame.AddTo(this);
        // Lessons get the same foot height and the same click handler as the page itself.
        tutorial = TutorialStage.Build(Owner, FootY, OnButton);

        // Letters and praise fly over everything, also over a lesson's curtain.
        var air = Canvas.Create("Air", Owner).Owner;
        air.Depth = Stacking.Depth.Finger;
        flights = LetterFlights.Build(air);

        chanceLogger = Owner.Add<ChanceInfoLogger>();
        dailyMissionObj = DailyMissionPlay.AddTo(Owner);
    }

    private void BuildFoot(SceneObject page)
    {
        // CentreFoot shifts this root sideways to centre the row, so the children's x values are
        // relative to it and not to the page.
        buttonRoot = page.Child("Foot").Put(360, FootY).AtFoot();
        // Being a child of the foot, the light moves along when the row is centred.
        // ArrangeBoosters places it again when the lit button moves.
        lightObj = buttonRoot.Child("Light").Hidden();
        lightObj.Glow(120, Palette.Sunlight, 1);
        lightObj.Rays(128, opacity: 1);

        bonusWordButton = BonusWordButton.Build(buttonRoot, "BounsWord");
        Wired(bonusWordButton.Button);
        rewardButton = Wired(buttonRoot.RoundButton("Reward", "film", 84).At(-170, 0));
        // Only the wand gets a help text; the "Magic" case opens it while the wand is locked.
        wandButton = BoosterButton(Booster.Wand, help: "No useless letters left!");
        magnifierButton = BoosterButton(Booster.Magnifier);
        bulbButton = BoosterButton(Booster.Bulb);
        // The order counts. ArrangeBoosters puts index i at the wand's place plus i * 120, so
        // beside the ad-free button they stand at -50, 70 and 190. AtHand takes the last usable
        // one as the cheapest.
        itemButtons = [wandButton, magnifierButton, bulbButton];
        adsfreeBannerObj = Wired(buttonRoot.RoundButton("RemoveAds", "no_ads", 84).At(300, 0)).Owner;
    }

    private ItemButton BoosterButton(Booster booster, string? help = null)
    {
        var button = Wired(buttonRoot.Booster(booster.Button, booster.Icon));
        return button.Owner.Add(new ItemButton(booster, button) { Help = help == null ? null : HelpBubble(button.Owner, help) });
    }

    /// <summary>Makes a speech bubble that grows out of the button's upper edge.</summary>
    private static SceneObject HelpBubble(SceneObject button, string words)
    {
        // The root marks the point on the button from which the bubble grows; the bubble itself
        // sits 66 above it.
        var root = button.Child("Help").At(0, 56);
        root.Bubble("Bubble", 400, 80).At(0, 66).Owner.Text("Text", words, 27);
        return root;
    }

    /// <summary>
    /// Returns the button in its own type, so the result can go straight into a PaperButton field.
    /// </summary>
    private T Wired<T>(T button) where T : Button => button.OnClick(OnButton);
}
