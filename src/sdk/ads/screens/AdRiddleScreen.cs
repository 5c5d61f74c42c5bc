/*
 * Shows an AdRiddle, which keeps the clock and the state, and passes presses back to it. Layout
 * adds the component and builds its pieces. After that, Changed leads to Follow, which drops
 * letters and swaps the asking pieces for the solved ones, while OnUpdate moves the ring and the
 * seconds. Both crosses and the reward button call riddle.Cancel, so the screen itself decides
 * nothing about the reward.
 */
using System.Globalization;
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Ads;

/// <summary>The look of the rewarded video: a riddle over blank tiles, under a ring that counts down to its answer.</summary>
public sealed class AdRiddleScreen(AdRiddle riddle) : Component
{
    private const double TilesApart = .1, PopsIn = .25;

    private SceneObject asking = null!, solved = null!, askingFox = null!, happyFox = null!, check = null!, collect = null!;
    private SceneObject[] tiles = [];
    private CountdownRing ring = null!;
    private Text heading = null!, seconds = null!;
    private int shownLetters, shownSeconds;

    public static void Layout(SceneObject page, AdRiddle riddle) => page.Add(new AdRiddleScreen(riddle)).Build(page);

    protected override void OnEnabled()
    {
        // Changes raised while the screen was disabled went unheard, so the two calls below bring
        // it up to the riddle's present state at once.
        riddle.Changed += Follow;
        Follow();
        OnUpdate();
    }

    /// <summary>Draws the answer's pieces ahead, while the ring runs down.</summary>
    protected override void OnFirstFrame() => Owner.PrepareArt(includeInactive: true);

    protected override void OnDisabled() => riddle.Changed -= Follow;

    protected override void OnUpdate()
    {
        if (riddle.IsSolved || !riddle.IsOpen)
            return;

        ring.Share = (float)(riddle.SecondsLeft / AdRiddle.Seconds);
        // Rounds up, so 4.2 shows 5. Taking off .001 keeps a hair over a whole second, such as
        // 5.0005, from showing 6, and the floor of 1 means 0 never appears before the answer.
        int whole = Math.Max(1, (int)Math.Ceiling(riddle.SecondsLeft - .001));
        if (whole != shownSeconds)
            (shownSeconds, seconds.Value) = (whole, whole.ToString(CultureInfo.InvariantCulture));
    }

    private void Build(SceneObject page)
    {
        page.AdGround();
        askingFox = page.Fox("point", 400).Put(372, 600).Owner;
        happyFox = page.Layer("Cheer").Hidden();
        happyFox.Leaves(340, 340, 30, 4).Put(360, 540).IsUnscaled = true;
        happyFox.Fox("happy", 400).Put(372, 600);
        heading = page.AdPaper("A riddle");
        page.Lines("Text", riddle.Text.Text, 30).Fit(560).Put(360, 738);
        tiles = page.AdTiles(riddle.Text.Answer, 902, 100, Tone.Leaf, overWells: true);

        var dusk = AdLook.Night.WithAlpha(.45f);
        page.Flat("Dial", 128, 128, Kit.Round, dusk).Put(360, 104);
        asking = page.Layer("Asking");
        ring = asking.Child("Ring").Sized(102, 102).Put(360, 104).Add<CountdownRing>();
        seconds = asking.Text("Seconds", "", 48, Color.White).Put(360, 104);
        asking.Note("Note", "Stay to the end for your reward.", 26, Color.White).Put(360, 1090);
        asking.PlainCross(ground: dusk, color: AdLook.Mint).Put(656, 60).OnClick(riddle.Cancel);

        solved = page.Layer("Solved").Hidden();
        check = solved.Icon("Check", "check", 112).Put(360, 103).Owner;
        collect = solved.PlainButton("Collect", "Take my reward", width: 448, height: 84).Put(360, 1090).OnClick(riddle.Cancel).Owner;
        solved.PlainCross(ground: AdLook.Cream).Put(656, 60).OnClick(riddle.Cancel);
    }

    private void Follow()
    {
        // Letters may grow by several at once: from 2 to 5, tiles 2, 3 and 4 drop after 0, .1 and
        // .2 seconds. The count only rises, so no tile drops twice, and it must not pass the
        // answer's length.
        for (int first = shownLetters; shownLetters < riddle.Letters; shownLetters++)
            tiles[shownLetters].DropIn((shownLetters - first) * TilesApart);

        // The solved layer's own visibility records that the swap is done, so a later Changed does
        // not replay the pops.
        if (!riddle.IsSolved || solved.Active)
            return;

        heading.Value = "The answer";
        asking.Active = askingFox.Active = false;
        solved.Active = happyFox.Active = true;
        check.Scaled(.4f).TweenScale(1, PopsIn).Ease(Ease.OutBack).Unscaled();
        collect.Scaled(.8f).TweenScale(1, PopsIn).Ease(Ease.OutBack).Unscaled();
    }
}
