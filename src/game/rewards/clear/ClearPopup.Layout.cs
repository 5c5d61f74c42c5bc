/*
 * Builds the scene of the popup that follows a level. It has three blocks, for a normal level, the
 * daily puzzle and an event, which share the confetti, the coin bar and the chance logger. Layout
 * adds the component first and then lets one LayOut method fill the fields of each block.
 * Positions and looks that never change are set here, while ResetLevelBlock sets what depends on
 * the level, and ShowBlock activates the block that is wanted.
 */
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

public partial class ClearPopup
{
    // The sheet begins short, and grows downwards for one button or for two.
    private const float SheetTop = 540, ShortSheetBottom = 1004, SheetBottom = 1140, LongSheetBottom = 1226;
    /// <summary>
    /// RowY is the middle line of the chapter row. The gift moves from BoxX to OpenBoxX, 18 units
    /// to the left, as it opens, and the prize starts at OpenBoxX to appear out of the open box.
    /// </summary>
    private const float RowY = 912, BoxX = 536, OpenBoxX = 518, NextY = 1052, RewardY = 1030, ContinueY = 1146;
    private const float PrizeSize = 88, PrizeY = 880, CountBelowPrize = 62, EventItemSize = 180, LightTurnsIn = 7;

    // If there is news, everything between the ribbon and the buttons is smaller, to make room for it.
    private const float NewsY = 950, NewsOverRewardY = 934, SmallAward = .8f, SmallAwardRises = 7;

    private SceneObject levelBlock = null!, dailyBlock = null!, eventBlock = null!, award = null!;
    private SceneObject sheet = null!, medal = null!, halo = null!, hardSigns = null!, gift = null!, light = null!, prize = null!;
    private TextButton levelNext = null!, dailyNext = null!, eventNext = null!, rewardButton = null!;
    private Text prizeCount = null!, dailyClueText = null!, dailyAuthorText = null!, newsText = null!;
    private Particles confetti = null!, sparkles = null!, giftSparkles = null!;
    private Image goldenGlade = null!, eventItem = null!;
    private Pill score = null!;
    private CanvasGroup everything = null!, progress = null!;
    private ProgressBar bar = null!;
    private GiftBox giftBox = null!;
    private CoinBar coinBar = null!;
    private ChanceInfoLogger chanceLogger = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<ClearPopup>();

        // Always make room for the banner. The sheet grows later, and the answers above the sheet move for the banner too.
        root.Get<ScreenRoom>()!.OnlyWhenInTheWay = false;
        // Sits on the root, so that one tween fades all blocks together when the popup closes or
        // gives way to an offer.
        popup.everything = root.Add<CanvasGroup>();
        popup.confetti = root.Confetti().Put(360, 600);
        popup.LayOutLevel(popup.levelBlock = root.Layer("Level"));
        popup.LayOutDaily(popup.dailyBlock = root.Layer("Daily"));
        popup.LayOutEvent(popup.eventBlock = root.Layer("Event"));
        popup.coinBar = CoinBar.AddTo(root);
        // The strings must equal the names given to the buttons: "Next" in NextButton and "Reward"
        // in LayOutLevel.
        popup.chanceLogger = root.Add(new ChanceInfoLogger { failList = ["Next"], rewardList = ["Reward"] });
    }

    private void LayOutLevel(SceneObject block)
    {
        block.Leaves(wide: 350, high: 150, count: 26).Put(360, SheetTop);
        block.FoxBehind("happy", SheetTop - 29, scale: .66f);
        // Anchored at its top edge, so that a change of height moves only the bottom edge, as
        // GrowSheet needs.
        var paper = block.Sheet("Sheet", 552, corner: 44, lip: 10, shadow: .4f).Anchored(Anchors.Center, Anchors.Top);
        (sheet, paper.TakesPointer) = (paper.Owner, true);

        // Groups what ShowNews makes smaller to gain room for the news. The ribbon, the news and
        // the buttons belong to the block instead, and keep their size.
        award = block.Layer("Award");
        halo = award.Rays(144, Tone.Marigold.Top, opacity: .9f).Put(360, 706).Owner;
        block.Ribbon("Title", "Level clear!", Tone.Leaf).Put(360, SheetTop + 14);
        block.Paws(.66f).Put(360, SheetTop - 31);

        hardSigns = award.Child("HardLevel").Put(360, 710);
        hardSigns.Icon("Icon", "hard", 104).At(-166, 0);
        hardSigns.Text("Label", "HARD\nLEVEL", 34, Tone.Coral.Shade).Lead(1.18f).At(166, 0);

        // The golden picture has the size of the grey one and fills upwards, so CountScore can
        // show the medal turning to gold. The score is a child too, and therefore pops in with the
        // medal.
        medal = award.Child("Medal").Put(360, 706);
        medal.Picture("Grey", "obj_glade_empty", 184, 184);
        goldenGlade = medal.Picture("Golden", "obj_glade_full", 184, 184);
        goldenGlade.FillWay = FillWay.Upwards;
        score = medal.Pill("Score", "0", 46, height: 58).Put(360, 796);

        // Spans 862 to 970, a little more below RowY than above it.
        var row = award.Well("Chapter", corner: 30).Span(112, RowY - 50, 608, RowY + 58).Owner;
        // Fades the row with everything in it, including the gift box and its light.
        progress = row.Add<CanvasGroup>();
        bar = row.ProgressBar("Progress", 310, 44, Tone.Marigold).Put(291, RowY + 4);
        gift = row.Child("Gift");
        light = gift.Figure("Light", 240, 240, size => Arts.Rays(size, Tone.Marigold.Top)).Spinning(LightTurnsIn).Owner;
        giftBox = GiftBox.Make(gift, "GiftBox");

        // Count and prize are children of the award and not of the row, so they stay visible when
        // OpenGift fades the row out.
        prizeCount = award.Text("PrizeCount", "", 44);
        prize = award.Icon("Prize", "coin", PrizeSize).Owner;
        sparkles = block.Sparkles().Put(360, 706);
        giftSparkles = award.Sparkles("GiftSparkles").Put(OpenBoxX, RowY - 20);

        newsText = block.Lines("News", "", 23);
        // Stands above the other button, which ResetLevelBlock moves down to ContinueY and labels
        // "CONTINUE" if there is a reward.
        rewardButton = block.TextButton("Reward", "x3 REWARD", Tone.Marigold, icon: "video").Put(360, RewardY).OnClick(OnButton);
        levelNext = NextButton(block, "NEXT", NextY);
    }

    /// <summary>
    /// Passage and author start empty, with limits on their size, because their length differs from
    /// puzzle to puzzle.
    /// </summary>
    private void LayOutDaily(SceneObject block)
    {
        block.Leaves().Put(360, 460);
        var panel = block.Popup(428, 960, "Daily puzzle", close: false, margin: 56, fox: "happy").Owner;
        dailyClueText = panel.Lines("Passage", "", 25).Lead(1.7f).Wrapped(580, 220).Put(360, 626);
        dailyAuthorText = panel.Note("Author", "", 24).Fit(540).Put(360, 766);
        dailyNext = NextButton(panel, "NEXT", 870);
    }

    private void LayOutEvent(SceneObject block)
    {
        block.Leaves(wide: 350, high: 150, count: 26).Put(360, SheetTop);
        var panel = block.Popup(SheetTop, SheetBottom, "Level clear!", close: false).Owner;
        panel.Rays(200, Tone.Marigold.Top, opacity: .9f).Put(360, 800);
        panel.Sprigs(170, 96).Put(360, 850);
        // Gets its size and place here but no sprite, since the item depends on the event.
        eventItem = panel.Child("Item").Sized(EventItemSize, EventItemSize).Put(360, 800).Add<Image>();
        eventNext = NextButton(panel, "CLAIM", NextY);
    }

    /// <summary>
    /// Makes the main button of each block. All three have the same name, which the chance logger
    /// relies on, and the same handler, so OnButton has to serve every mode.
    /// </summary>
    private TextButton NextButton(SceneObject parent, string label, float y) =>
        parent.TextButton("Next", label, Tone.Leaf).Put(360, y).OnClick(OnButton).PressedByEnter();
}
