/*
 * Tests that pages, popups and the first lesson make room for the ad banner, and take the room
 * back when ads end. A test waits until the banner is visible, opens a screen, and measures
 * objects after converting their world rectangles to screen coordinates. These count upwards from
 * 0 to 1280 on a 720x1280 window; a taller window reaches beyond both ends. Layout changes show
 * only after a frame, so a step or a short wait comes before measuring.
 */
using Corvella.Promotion;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RModule.Quokka;

namespace Lexiglade.Tests.Shell;

public class BannerRoomTests
{
    /// <summary>
    /// The height the banner takes from the lower edge, in the same units as OnScreen.
    /// </summary>
    private const float Banner = 106;

    /// <summary>
    /// A popup that takes no account of the banner. Its layout counts downwards from the top, so
    /// the button at bottom - 60 lies inside the dialog, just above its lower edge.
    /// </summary>
    private sealed class TallPopup : BasePopupHandler
    {
        public static void Layout(SceneObject root, float bottom)
        {
            root.Add<TallPopup>().Dialog(200, bottom, "Tall").Owner.TextButton("Last", "Last", Tone.Leaf).Put(360, bottom - 60);
            root.CoinBar("0");
        }
    }

    private static Game WithBanner(int level = 50)
    {
        // The banner appears some time after the start; measuring sooner would find the layout
        // without it.
        var game = Game.StartReturning(level: level);
        game.Until(() => AdManager.Instance.IsBannerVisible);
        return game;
    }

    private static Rect OnScreen(SceneObject thing) =>
        Rect.Between(View.WorldToScreen(thing.WorldRect.Min), View.WorldToScreen(thing.WorldRect.Max));

    private static Rect OnScreen(string path) => OnScreen(SceneObject.FindAnywhere(path)!);

    /// <summary>Checks that all shown buttons and lists keep clear of the banner. The rows of a list may be cut off.</summary>
    private static void AssertAllClear(float top, float bottom)
    {
        // Takes lists and the buttons outside them. Whatever is as large as the screen or scaled
        // to nothing is left out, as it covers the banner by design or is not shown.
        var things = SceneObject.Everything().Where(thing => thing.Size != View.ScreenSize && thing.WorldScale.Y > 0
            && (thing.Get<ScrollView>() != null || (thing.Get<Control>() != null && thing.GetAbove<ScrollView>() == null))).ToList();
        // Without this, a screen on which nothing was found would pass the check below.
        Assert.NotEmpty(things);
        Assert.DoesNotContain(things, thing => OnScreen(thing).Bottom < bottom - .1f || OnScreen(thing).Top > 1280 - top + .1f);
    }

    [Fact]
    public void The_banner_fills_all_the_room_that_the_screens_leave_for_it()
    {
        using var game = WithBanner();
        Assert.Equal(ScreenRoom.Insets.Bottom, OnScreen("AdBanner").Top, .1);
    }

    [Theory]
    [InlineData("wait 0", "Tabs", "Setting")]
    [InlineData("open 5 3", "Foot/Answer", "Setting")]
    public void A_tall_window_has_the_banner_on_its_lower_edge_and_the_top_bar_at_its_upper(string moves, string foot, string head)
    {
        using var game = WithBanner();
        game.Play(moves, "wait 1");
        var (footBefore, headBefore) = (OnScreen(foot).Bottom, OnScreen(head).Top);

        // The 320 extra units are split evenly, so the window now reaches from -160 to 1440. The
        // banner and the foot move down by 160 and the head moves up by 160.
        game.Play("size 720x1600", "wait .1");
        Assert.Equal(-160, OnScreen("AdBanner").Bottom, .1);
        Assert.Equal(footBefore - 160, OnScreen(foot).Bottom, .1);
        Assert.Equal(headBefore + 160, OnScreen(head).Top, .1);
        // The limits move with the edges: nothing may lie below 106 - 160 = -54 or above 1280 +
        // 160 = 1440.
        AssertAllClear(top: -160, Banner - 160);
        // Tapping shows that the button also responds at its new place and is not merely drawn
        // there.
        game.Play($"tap {head}", "wait .5");
        Assert.NotNull(Tessel.TZLPopupManager.CurrentPopup);

        game.Play("size 720x1280", "wait .1");
        Assert.Equal(footBefore, OnScreen(foot).Bottom, .1);
    }

    [Theory]
    [InlineData("wait 0")]
    [InlineData("tap Tabs/Package")]
    [InlineData("tap Tabs/Shop")]
    [InlineData("popup CoveyTutorialPopup")]
    [InlineData("popup SettingPopup")]
    [InlineData("popup DailyPuzzlePopup")]
    [InlineData("open 5 3")]
    [InlineData("open 5 3\nsolve\nuntil Next 20")]
    public void No_button_or_list_lies_under_the_banner_or_a_notch(string moves)
    {
        using var game = WithBanner();
        game.Play(moves, "wait 1");
        AssertAllClear(top: 0, Banner);

        // The notch takes 65 at the top. At the bottom the banner's 106 already covers the notch's
        // 28, so the two are not added; the 28 counts only once the ads have stopped.
        View.SafeArea = new Rect(0, 40, 720, 1140);
        game.Step(2);
        AssertAllClear(top: 65, Banner);

        Director.StopAds();
        game.Step(2);
        AssertAllClear(top: 65, bottom: 28);
    }

    [Theory]
    [InlineData("wait 0", "MainTab/Play")]
    [InlineData("open 5 3", "Foot/Answer")]
    public void An_open_page_follows_when_ads_end_and_start(string moves, string lifted)
    {
        using var game = WithBanner();
        game.Play(moves, "wait 1");
        var with = OnScreen(lifted);

        Director.StopAds();
        game.Step();
        Assert.Equal(with.Bottom - Banner, OnScreen(lifted).Bottom, .01f);
        Assert.Null(SceneObject.FindAnywhere("RemoveAds"));

        // Bringing the banner back takes both the ad manager's mode and the anchor's flag.
        AdManager.Instance.Run(AdManagerMode.All);
        CanvasBannerAnchor.BannerActive = true;
        game.Step();
        Assert.Equal(with.Bottom, OnScreen(lifted).Bottom, .01f);
        Assert.NotNull(SceneObject.FindAnywhere("RemoveAds"));
    }

    /// <summary>
    /// A dialog ending at 1100 leaves 1280 - 1100 = 180 free, more than the banner's 106, and keeps
    /// its size. One ending at 1240 leaves only 40 and shrinks to .9, which makes the button 448 *
    /// .9 = 403.2 wide. The coin bar keeps its place at the edge either way.
    /// </summary>
    [Theory]
    [InlineData(1100, 1)]
    [InlineData(1240, .9f)]
    public void A_popup_that_knows_nothing_of_the_banner_shrinks_only_when_it_must(float bottom, float zoom)
    {
        using var game = WithBanner();
        PopupTemplates.Define(new Template(nameof(TallPopup), root => TallPopup.Layout(root, bottom)));
        PopupUtility.Show(nameof(TallPopup));
        game.Wait(1);

        Assert.Equal(448 * zoom, OnScreen("Last").Width, .01f);
        Assert.True(OnScreen("TallPopup/Form/Panel").Bottom > Banner);
        Assert.Equal(696, OnScreen("TallPopup/CoinBar").Right, .01f);
    }

    [Fact]
    public void The_hand_of_the_first_lesson_stays_on_its_word_when_the_banner_goes()
    {
        using var game = Game.StartNew();
        game.Play("until Tutorial/Trail", "wait 1");
        var trail = SceneObject.FindAnywhere("Tutorial/Trail")!.Get<Line>()!;
        var board = SceneObject.FindAnywhere("PlayBoard")!;
        // Measured in the board's own coordinates, the start of the trail stays the same when the
        // board grows from .9 to 1, provided the hand follows it.
        Vector2 OnBoard() => board.ToLocal(trail.Owner.ToWorld(trail.From));
        var with = OnBoard();
        Assert.Equal(.9f, board.Fitting.Zoom, .001f);
        Assert.Contains(board.GetAllBelow<LetterBlock>(), cell => Vector2.Distance(board.ToLocal(cell.Owner.Position.XY()), with) < 1);

        Director.StopAds();
        game.Step();
        Assert.Equal(1, board.Fitting.Zoom);
        Assert.True(Vector2.Distance(with, OnBoard()) < .1f);
    }
}
