/*
 * Builds the scene objects of the daily calendar once and keeps them in fields that the popup's
 * other methods move, fill and hide. Layout adds the popup to a scene object and runs Build, which
 * makes the panel, the curtain, the three overlays and the coin bar. Build must have run before
 * OnWillEnter, which uses fields that are null until then. Buttons reach the logic by name: Wired
 * sends clicks to OnButton, and ButtonAction switches on the names given here.
 */
using System.Globalization;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

public partial class DailyPuzzlePopup
{
    /// <summary>
    /// ShowProgress places the markers by BarWidth too, so the bar and its markers stay aligned.
    /// The bar's middle is at x 356, so it begins at 356 - 220 = 136, just right of the paw.
    /// </summary>
    private const float BarWidth = 440, BarY = 342, MarkerHeight = 56.5f;

    /// <summary>The x of the paw at the beginning of the bar. The paw of a cleared day flies there.</summary>
    private const float PawX = 126;

    private ChanceInfoLogger chanceLogger = null!;
    private CoinBar coinBar = null!;
    private Veil curtain = null!;

    private ProgressBar progress = null!;
    /// <summary>
    /// In the order of DailyPrize.Milestones, since Celebrate uses a prize's number as the index
    /// here.
    /// </summary>
    private SceneObject[] rewardObjs = [];
    private SceneObject boxPlace = null!;
    private GiftBox giftBox = null!;
    private Particles pawSparkles = null!;

    private Text monthText = null!;
    private SceneObject prevButton = null!, nextButton = null!, sheetOfDays = null!, weekRoot = null!, dayRoot = null!;
    private SceneObject closeButton = null!, reviewButton = null!, cheatButton = null!;
    private TextButton playButton = null!;

    private CanvasGroup reviewPopup = null!;
    private Text reviewDateText = null!, clueText = null!, authorText = null!;
    private SceneObject reviewSprigs = null!;
    private Button reviewCloseButton = null!;

    private SceneObject clearPopup = null!, clearIconObj = null!;
    private CanvasGroup clearRibbonObj = null!;
    private Text clearDateText = null!;

    private CanvasGroup rewardPopup = null!, rewardEffect = null!, rewardWords = null!;
    private SceneObject rewardRoot = null!, rewardGoods = null!;
    private Vector3[] goodPlaces = [];
    private Text rewardNote = null!;
    private Button rewardPopupButton = null!;

    public static void Layout(SceneObject root) => root.Add<DailyPuzzlePopup>().Build();

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void Build()
    {
        chanceLogger = Owner.Add(new ChanceInfoLogger { failList = ["Close"] });
        var panel = Dialog(176, 1080, "Daily puzzle");
        // Not wired here: OnClose passes this button to OnButton, which lets the name Close
        // through even while isLock is set.
        closeButton = panel.Close!.Owner;
        BuildProgress(panel.Owner);
        BuildMonth(panel.Owner);

        var foot = panel.Owner.Child("Foot").Put(360, 996);
        playButton = Wired(foot.TextButton("Play", "Play", Tone.Marigold, coins: ""));
        reviewButton = Wired(foot.TextButton("Review", "Review", Tone.Leaf, icon: "book")).Owner;
        cheatButton = Wired(foot.RoundButton("Cheat", "bug", 60)).At(262, 0).Owner;

        curtain = Owner.Curtain(opacity: .86f, fadeSeconds: FadeSeconds).Hidden();
        BuildReview(Owner.Layer("ReviewCard").Hidden());
        BuildCleared(Owner.Layer("Cleared").Hidden());
        BuildMonthPrize(Owner.Layer("MonthPrize").Hidden());
        coinBar = CoinBar.AddTo(Owner, shop: true);
        Wired(coinBar.pill.Button);
    }

    private void BuildProgress(SceneObject panel)
    {
        progress = panel.ProgressBar("Progress", BarWidth, 34, Tone.Marigold).Put(356, BarY);
        rewardObjs = [.. DailyPrize.Milestones.Select(milestone => BuildMarker(milestone.Days, milestone.Coins))];
        panel.Icon("Paw", "stamp", 62).Put(PawX, BarY);
        pawSparkles = panel.Sparkles().Put(PawX, BarY).Scaled(.6f);
        boxPlace = panel.Child("BoxPlace").Put(594, BarY - 10).Scaled(.78f);
        // There is a single box. OpenMonthPrize moves it from here to rewardRoot, and PutBoxBack
        // returns it.
        giftBox = GiftBox.Make(boxPlace, "GiftBox", marked: true);
    }

    private SceneObject BuildMarker(int days, int coins)
    {
        var marker = progress.Owner.Child($"Milestone{days}");
        // The marker stands MarkerHeight above the bar's middle line, so the notch at
        // -MarkerHeight falls back onto that line: 56.5 - 56.5 = 0.
        marker.Flat("Notch", 6, 26, 3, Color.Hex("#B99C63").WithAlpha(.8f)).At(0, -MarkerHeight);
        marker.Flat("Stem", 4, 22, 2, Tone.Marigold.Face).At(0, -28);
        marker.Badge("Coins", Digits(coins), Tone.Marigold, "coin", size: 20);
        return marker;
    }

    private void BuildMonth(SceneObject panel)
    {
        prevButton = Wired(panel.RoundButton("Prev", "arrow_left", 60)).Put(142, 414).Owner;
        monthText = panel.Text("Month", "", 40).Put(360, 416);
        nextButton = Wired(panel.RoundButton("Next", "arrow_right", 60)).Put(578, 414).Owner;

        var calendar = panel.Child("Calendar").Put(360, 652);
        weekRoot = calendar.Child("Week");
        // DayOfWeek runs from Sunday, 0, to Saturday, 6. Counted from Wednesday, 3, the letters
        // stand at -3 to 3 pitches, above the columns that ShowDays fills.
        foreach (var weekday in Enum.GetValues<DayOfWeek>())
        {
            var color = weekday is DayOfWeek.Saturday or DayOfWeek.Sunday ? Color.Hex("#C7694F") : Palette.Soft;
            weekRoot.Text($"{weekday}", $"{weekday}"[..1], 21, color).At((weekday - DayOfWeek.Wednesday) * DayObject.Pitch, 0);
        }

        // Two nested objects, because TurnTo slides the outer one to x 0, while ShowDays places
        // the inner one by the number of weeks.
        sheetOfDays = calendar.Child("Slide");
        dayRoot = sheetOfDays.Child("Days");
    }

    private void BuildReview(SceneObject layer)
    {
        reviewPopup = layer.Add<CanvasGroup>();
        layer.Sheet("Card", corner: 44, lip: 10, shadow: .45f).Span(48, 420, 672, 840);
        layer.Text("Quote", "“", 150, Color.Hex("#F3B24C")).Put(120, 516);
        reviewDateText = layer.Text("Date", "", 26, Palette.Soft).Put(360, 476);
        clueText = layer.Lines("Passage", "", 28).Fit(560).Lead(1.45f).Put(360, 626);
        reviewSprigs = layer.Sprigs(120, 64).Put(360, 780);
        authorText = layer.Note("Author", "", 25).Put(360, 776);
        reviewCloseButton = Wired(layer.CloseButton("ReviewClose")).Put(664, 424);
    }

    private void BuildCleared(SceneObject layer)
    {
        clearPopup = layer;
        var around = layer.Layer("Around");
        // This group covers the rays, leaves, ribbon and date but not the stamp, which is a child
        // of the layer itself. So StampDay can fade these out while the stamp flies to the bar.
        clearRibbonObj = around.Add<CanvasGroup>();
        around.Rays(360).Put(360, 485);
        around.Leaves(350, 360, count: 40).Put(360, 500);
        around.Shadow(250, 250, Kit.Round, .5f).Put(360, 485);
        around.Ribbon("Ribbon", "Cleared!", Tone.Leaf, height: 96).Put(360, 706);
        clearDateText = around.Headline("Date", "", 34).Put(360, 806);
        clearIconObj = layer.Icon("Stamp", "stamp", 320).Owner;
    }

    private void BuildMonthPrize(SceneObject layer)
    {
        rewardPopup = layer.Add<CanvasGroup>();
        rewardEffect = layer.Layer("Light").Add<CanvasGroup>();
        rewardEffect.Owner.Rays(430).Put(360, 500);
        rewardEffect.Owner.Leaves(360, 360, count: 36, seed: 3).Put(360, 520);
        rewardRoot = layer.Child("BoxPlace").Put(360, 774).Scaled(1.4f);

        // These only picture the prize. DailyPrize.PayWholeMonth pays it, so a change to the goods
        // or their counts belongs in both places. Claim looks up the one called coin.
        Good[] goods = [Good.Prize("magnifier", 1), Good.Prize("coin", DailyPrize.WholeMonthCoins), Good.Prize("bulb", 1)];
        rewardGoods = layer.FloatingGoods("Goods", goods).Put(360, 440);
        // Remembered now, while the goods are in their final places: OpenMonthPrize puts them into
        // the box and then sends each to its place by index.
        goodPlaces = [.. rewardGoods.Children.Select(good => good.LocalPosition)];

        rewardWords = layer.Layer("Words").Add<CanvasGroup>();
        rewardNote = rewardWords.Owner.Headline("Note", "", 30).Fit(640).Put(360, 912);
        rewardPopupButton = Wired(layer.TextButton("Claim", "Claim", Tone.Marigold)).Put(360, 1010).PressedByEnter();
    }

    private T Wired<T>(T button) where T : Button => button.OnClick(OnButton);
}
