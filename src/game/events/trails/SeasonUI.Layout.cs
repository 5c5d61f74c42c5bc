/*
 * Builds everything the trail shows, once, before the other half of the class fills in progress
 * and runs the animations. BuildOn lays out the title, note, progress bar with milestones, ground,
 * levels and play button, and then LayOutReward adds the pieces for winning things. Subclasses
 * supply only the ground and the level objects. The reward pieces get their resting state from
 * ResetReward, not here.
 */
using Lexiglade.Look;

namespace Lexiglade.Events;

public partial class SeasonUI
{
    /// <summary>
    /// BarLeft is the bar's middle, 360, less half of BarWidth; change them together or the
    /// milestones drift off the bar.
    /// </summary>
    private const float BarLeft = 56, BarWidth = 608, BarY = 454, LastGoalX = 634;
    /// <summary>
    /// The flying thing shrinks to its icon size divided by ItemSize: an ornament of 88 ends at a
    /// scale of .6875.
    /// </summary>
    private const float ItemSize = 128, OpenBoxY = 760, OpenBoxScale = .93f, PrizeHeight = 200, LightTurnsIn = 5;

    /// <summary>
    /// In the order of the season's eventValues, so boxIndex points into this list and into
    /// eventCoins alike.
    /// </summary>
    private readonly List<MilestoneMark> goals = [];

    private Text contentText = null!, itemCount = null!;
    private ProgressBar progress = null!;
    private TextButton playButton = null!;
    private Image itemSprite = null!;
    private Particles sparkles = null!;
    private Veil black = null!;
    private CanvasGroup giftBoxEffect = null!;
    private Figure itemBg = null!;
    private SceneObject openBoxRoot = null!, itemObj = null!, claimButton = null!;

    /// <summary>The places of the levels, in the levels' order.</summary>
    public IReadOnlyList<SeasonObject> Objects { get; private set; } = [];

    /// <param name="layer">A layer as large as the stage.</param>
    public void BuildOn(SceneObject layer)
    {
        layer.Add(this);
        layer.Ribbon("Title", season.eventName, season.Tone, mostWidth: 520).Put(360, 160);
        var note = layer.Flat("Note", 536, 134, corner: 30, Tone.Cream.Top.WithAlpha(.9f)).Put(360, 283).Owner;
        contentText = note.Lines("Content", "", 24);

        layer.Shadow(BarWidth, 36, Kit.Round, .3f).Put(360, BarY);
        progress = layer.ProgressBar("Progress", BarWidth, 36, season.Tone, steps: Levels.Length).Put(360, BarY);
        foreach (var (i, levels) in season.eventValues.Index())
        {
            // With 15 levels, a milestone at 5 stands at about 259, while one at 15 would reach
            // 664 and is held at 634.
            float x = Math.Min(BarLeft + BarWidth * levels / Levels.Length, LastGoalX);
            goals.Add(MilestoneMark.Make(layer, $"Goal{i}", season.eventCoins[i]).Put(x, BarY));
        }

        var ground = layer.Layer("Ground");
        LayOutGround(ground);
        Objects = [.. Levels.Select((_, i) => MakeObject(ground, i))];
        // OnButton tells buttons apart by object name, so "Play" must stay even when the label
        // reads "CLOSE".
        playButton = layer.TextButton("Play", "PLAY", Tone.Marigold, 448, 100).Put(360, 1188).OnClick(OnButton);
        sparkles = layer.Sparkles();
        // Comes last so that the curtain lies over the trail, with the reward pieces added after
        // it and thus above it.
        LayOutReward(layer);
    }

    protected abstract void LayOutGround(SceneObject ground);

    /// <summary>Makes the thing of a level, in its place.</summary>
    protected abstract SeasonObject MakeObject(SceneObject ground, int index);

    private void LayOutReward(SceneObject layer)
    {
        black = layer.Curtain(opacity: CurtainOpacity).Hidden();
        var item = layer.Child("Item").Sized(ItemSize, ItemSize);
        itemSprite = item.Add<Image>();

        giftBoxEffect = layer.Layer("GiftLight").Hidden().Add<CanvasGroup>();
        giftBoxEffect.Owner.Glow(190, Palette.Sunlight, .5f).Put(360, OpenBoxY - 30);
        giftBoxEffect.Owner.Leaves(360, 360, count: 36, seed: 3).Put(360, 520);

        itemObj = layer.Child("Prize");
        itemBg = itemObj.Figure("Light", 760, 760, size => Arts.Rays(size, Color.Hex("#FFE9A0").WithAlpha(.5f))).Spinning(LightTurnsIn);
        itemBg.BeyondStage = true;
        itemObj.Glow(120, Color.Hex("#FFF8D8"), .5f);
        itemObj.Icon("Icon", "coin", 150);
        itemCount = itemObj.Headline("Count", "", 48).At(0, -100);

        // An opening gift box is moved under this object and glides to its origin, so this place
        // is where the box opens.
        openBoxRoot = layer.Child("OpenBox").Put(360, OpenBoxY);
        claimButton = layer.TextButton("Claim", "CLAIM", Tone.Marigold).Put(360, 1040).OnClick(OnButton).PressedByEnter().Owner;
    }
}
