/*
 * Checks the drawn pieces of a page, such as backdrops, veils, rows, badges and gift boxes, mostly
 * by comparing pixels or whole bitmaps. The usual path is to build a piece on a BarePage, let time
 * pass, take a shot, change the piece and compare a second shot with the first. Where whole
 * bitmaps are compared, both must come from the same window size with nothing else different on
 * the page. The last test runs the gallery app instead. Contrast serves the tests about legible
 * colours, and OwnBadges the one in which a game names its own badge sprites.
 */
using Lexiglade.Gallery;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Q7RModule.ResourceCacheSystem;
using Q7RPlatform.Covey;
using Q7RPlatform.GildmoreRush.Template.Rush;
using SkiaSharp;

namespace Lexiglade.Tests.Look;

public sealed class PieceTests
{
    [Theory]
    [InlineData("bg_home")]
    [InlineData("bg_play_2")]
    [InlineData("bg_daily_3")]
    public void A_wide_window_shows_the_same_stage_and_land_of_its_own_beside_it(string scene)
    {
        using var narrow = ShotOf(scene, 180);
        using var wide = ShotOf(scene, 540);

        // At a height of 320 the stage is 180 wide, so a window of 540 has it at columns 180 to
        // 359, with 180 columns of land on either side.
        Assert.InRange(Difference(x => 180 + x), 0, 1);
        // A margin that merely mirrored the stage would show column x again at 179 - x; a mean
        // difference of at least 4 rules that out.
        Assert.InRange(Difference(mirrored => 179 - mirrored), 4, 255);

        double Difference(Func<int, int> column) => Enumerable.Range(0, 180).Average(x =>
            Enumerable.Range(0, 320).Average(y => BarePage.Distance(narrow.GetPixel(x, y), wide.GetPixel(column(x), y))));

        static SKBitmap ShotOf(string scene, int width)
        {
            using var bare = new BarePage(window: (width, 320));
            bare.Page.Backdrop(scene);
            return bare.Shot();
        }
    }

    [Fact]
    public void A_found_letter_stands_out_from_its_edge_on_every_stroke()
    {
        using var bare = new BarePage();
        var letter = bare.Page.CellLetter("Letter", "W", pitch: 60);

        Assert.All(Palette.Swipes, stroke => Assert.InRange(Contrast(letter.OnStroke(stroke).Color, letter.Style.Outline!.Value), 4.5, 21));
    }

    [Fact]
    public void An_answer_can_be_read_on_its_tiles_in_every_chapter()
    {
        using var bare = new BarePage();
        Assert.All(Enumerable.Range(0, 20), chapter =>
        {
            var tile = bare.Page.AnswerTile("Tile", "W", scale: 1, RoreZururo.ColorOfChapter(chapter));
            tile.Look = TileLook.Found;
            Assert.InRange(Contrast(tile.Label.Color, Tone.Cream.Face), 4.5, 21);
        });
    }

    [Fact]
    public void A_scene_fades_over_the_last_one_and_never_through_the_bare_window()
    {
        using var bare = new BarePage(window: (90, 160));
        var backdrop = bare.Page.Backdrop("bg_home");
        // This is the red channel of the first sky. The second sky's is over 80 higher, so red
        // tells how far the fade has come.
        int blue = SkyRed();

        backdrop.FadeTo("bg_play_2", 1);
        bare.Game.Wait(.5);
        int halfway = SkyRed();
        bare.Game.Wait(.5);

        // Halfway must be the mean of both ends: with 100 and 200 it may be 144 to 156. A bare
        // window shining through would pull it away from there.
        Assert.InRange(halfway - (blue + SkyRed()) / 2, -6, 6);
        Assert.True(SkyRed() > blue + 80);

        int SkyRed()
        {
            using var shot = bare.Shot();
            return shot.GetPixel(85, 2).Red;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Veil_and_curtain_darken_the_whole_window_and_keep_taps_from_the_page(bool veil)
    {
        using var bare = new BarePage(window: (640, 320));
        // The Fill reads 255 in red where nothing covers it, so a dark corner can only come from
        // the veil or curtain. The window is wider than the stage, so pixel (1, 1) lies outside
        // the stage.
        bare.Page.Add(new Fill { CoversWindow = true });
        var button = bare.Page.RoundButton("Gear", "setting").OnClick(() => Assert.Fail("The tap went through."));
        _ = veil ? bare.Page.Veil() : bare.Page.Curtain();

        bare.Host.Tap(button);
        bare.Game.Wait(.3);

        using var shot = bare.Shot();
        Assert.InRange(shot.GetPixel(1, 1).Red, 0, 100);
    }

    [Theory]
    [InlineData(-1)] // the next popup opens before the last is gone
    [InlineData(0)]
    [InlineData(4)]
    public void Between_two_popups_the_page_does_not_flash_up(int framesApart)
    {
        using var bare = new BarePage();
        bare.Page.Add(new Fill { CoversWindow = true });
        Canvas.Create("Dusk", order: 1).Owner.Add<Dusk>();
        var (last, next) = (bare.Page.Veil("Last").Owner, bare.Page.Veil("Next").Owner.Hidden());
        bare.Game.Wait(.3);
        using var single = bare.Shot();

        // -1 opens the next veil before the last one goes, 0 opens it in the first round of the
        // loop, and 4 leaves four rounds with no veil active, which must stay dark too.
        next.Active = framesApart < 0;
        last.Active = false;
        for (int frame = 0; frame < 20; frame++)
        {
            next.Active |= frame >= framesApart;
            using var shot = bare.Shot();
            Assert.InRange(shot.GetPixel(1, 1).Red, 0, 120);
        }

        // The second veil is as light as any single one, also if it began over the first.
        using var left = bare.Shot();
        Assert.Equal(single.GetPixel(1, 1), left.GetPixel(1, 1));

        next.Active = false;
        bare.Game.Wait(.3);
        using var after = bare.Shot();
        Assert.Equal(255, after.GetPixel(1, 1).Red);
    }

    [Fact]
    public void A_popup_is_as_light_as_before_when_the_popup_above_it_has_closed()
    {
        using var bare = new BarePage();
        bare.Page.Add(new Fill { CoversWindow = true });
        var (_, above) = (bare.Page.Veil("Below"), bare.Page.Veil("Above").Owner.Hidden());
        bare.Game.Wait(.3);
        using var before = bare.Shot();

        above.Active = true;
        bare.Game.Wait(.3);
        above.Active = false;
        bare.Game.Wait(.3);
        using var after = bare.Shot();
        Assert.Equal(before.GetPixel(1, 1), after.GetPixel(1, 1));
    }

    [Fact]
    public void An_alert_with_an_endless_text_keeps_its_answers_on_the_stage()
    {
        using var bare = new BarePage();

        var alert = bare.Page.Alert("notice", string.Join(' ', Enumerable.Repeat("Very long news.", 200)), "ok", "later", "Terms");

        Assert.InRange(alert.Owner.Size.Y, 0, Placing.StageHeight);
        Assert.Equal(("OK", "Later"), (alert.Yes.Label.Value, alert.No!.Label.Value));
    }

    [Fact]
    public void A_row_that_is_used_again_looks_like_a_new_one_and_reads_no_tags_in_names()
    {
        const string Name = "<size=90>Mallory";
        using var bare = new BarePage();
        var (fresh, _, _) = MakeRow(mine: false, 7, Name, null);
        using var expected = bare.Shot();
        fresh.Owner.Destroy();

        var (row, place, who) = MakeRow(mine: true, 1, "Robin", "Owls");
        // The second row starts with everything different (own row, place 1, a team) and is drawn
        // once, so that anything kept from its first look would spoil the comparison below.
        bare.Shot().Dispose();
        (row.Mine, place.Value) = (false, 7);
        who.Show(Name);

        using var shot = bare.Shot();
        Assert.True(expected.Bytes.AsSpan().SequenceEqual(shot.Bytes));
        Assert.Equal(Name, who.Owner.GetBelow<Text>()!.PlainValue);

        (ListRow, RowPlace, RowWho) MakeRow(bool mine, int rank, string name, string? team)
        {
            var made = bare.Page.Row("Row", 600, 80, mine);
            made.RowScore("241", "star");
            return (made, made.Place(rank), made.Who(88, 300).Show(name, team));
        }
    }

    /// <summary>
    /// 0 means no place, a last of -1 sets no limit, and a place beyond the limit shows the limit
    /// with a plus: 1500 of 1000 gives "1000+".
    /// </summary>
    [Theory]
    [InlineData(0, 1000, true, "-")]
    [InlineData(2, 1000, true, "medal")]
    [InlineData(2, 1000, false, "2")]
    [InlineData(1500, 1000, true, "1000+")]
    [InlineData(1500, -1, true, "1500")]
    public void A_place_is_a_medal_or_a_number_up_to_the_last(int place, int last, bool medals, string shown)
    {
        using var bare = new BarePage();
        var row = SceneObject.Build("Row", bare.Page, RushItem.Layout).Get<RushItem>()!;
        row.SetRank(place, last, medals);
        Assert.Equal(shown, row.Owner.Find("Place/Medal")!.Active ? "medal" : row.Owner.Find("Place/Number")!.Get<Text>()!.Value);
    }

    [Fact]
    public void No_two_team_badges_look_alike()
    {
        using var bare = new BarePage(window: (180, 320));
        var badge = bare.Page.TeamBadge("Badge", 0, 128);

        // Select is lazy: the shots are taken while Distinct().Count() runs through it, and a
        // second pass would draw them all again.
        var looks = Enumerable.Range(0, TeamBadge.Count).Select(index =>
        {
            badge.Index = index;
            using var shot = bare.Shot();
            var hash = new HashCode();
            hash.AddBytes(shot.GetPixelSpan());
            return hash.ToHashCode();
        });

        Assert.Equal(TeamBadge.Count, looks.Distinct().Count());
    }

    [Fact]
    public void A_game_names_the_sprites_of_its_team_badges()
    {
        using var bare = new BarePage(window: (180, 320));
        SpriteCacheHelper.PrepareResources();
        var badge = bare.Page.TeamBadge("Badge", 5, 128);
        // Taken before OwnBadges is set, while 5 still gives the sixth badge; afterwards it would
        // give the coin. OwnBadges names that sixth badge for index 0, so both shots must match
        // byte for byte.
        using var sixth = bare.Shot();
        TeamDBController.Instance.Initialize(new OwnBadges());

        badge.Index = 0;
        using var first = bare.Shot();
        Assert.True(sixth.Bytes.AsSpan().SequenceEqual(first.Bytes));

        badge.Index = 1;
        using var second = bare.Shot();
        badge.Hidden();
        bare.Page.Picture("Coin", "icon_coin", 128, 128);
        using var coin = bare.Shot();
        Assert.True(coin.Bytes.AsSpan().SequenceEqual(second.Bytes));
    }

    [Fact]
    public void A_gift_box_that_is_shut_again_has_its_lid_in_front()
    {
        using var bare = new BarePage();
        var box = bare.Page.Present("Box", "red", 250);
        using var shut = bare.Shot();

        box.Open();
        bare.Game.Wait(.3);
        using var open = bare.Shot();
        box.Openness = 0;
        // The repeated 0 changes no value and must not disturb the order of lid and box.
        box.Openness = 0;

        using var shutAgain = bare.Shot();
        // Without this the equality below would also hold for a box that never opened.
        Assert.False(shut.Bytes.AsSpan().SequenceEqual(open.Bytes));
        Assert.True(shut.Bytes.AsSpan().SequenceEqual(shutAgain.Bytes));
    }

    [Fact]
    public void What_moves_paints_no_new_picture_and_allocates_nothing()
    {
        using var bare = new BarePage(window: (180, 320));
        bare.Page.Backdrop("bg_play_1");
        bare.Page.TabBar();
        bare.Page.Rays(200);
        bare.Page.LeafRing(54);
        bare.Page.TextButton("Play", "Play", Tone.Leaf, icon: "video", coins: "5").Swaying();
        bare.Page.ProgressBar("Bar", 400, 40, Tone.Sky, .1f).FillTo(1, seconds: 5);
        bare.Page.FlyingCoin().TweenX(300, 5);
        var stroke = bare.Page.Stroke("Swipe", 100, Palette.Swipes[0]);
        bare.Shot().Dispose();

        // The first round takes the one-time allocations, such as filled caches, so that the
        // second counts only what the frames themselves cost.
        Frames();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames();

        // The difference is worked out before Assert.Equal is entered, so the assert's own
        // allocations are not counted. The counter sees this thread only.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frames()
        {
            for (int i = 0; i < 60; i++)
            {
                stroke.Swipe(Vector2.Zero, new Vector2(i, 2 * i));
                bare.Host.Run.Frame(HeadlessHost.FrameSeconds);
                bare.Host.Draw();
            }
        }
    }

    [Theory]
    [InlineData("home", "tap Tabs/Shop")]
    [InlineData("popups", "tap popups/Gift")]
    public void What_sways_and_spins_comes_to_rest_with_its_page(string page, string move)
    {
        using var game = Game.Prepare(app: new GalleryApp(page));
        game.Host.WindowPixels = (180, 320);
        game.Play("start", move, "wait 4");
        // Movement has to last past 4 seconds and be over after about 10. Each call runs 30 frames
        // more and looks at the last five, where Draw tells whether it painted anything.
        Assert.True(StillMoves());

        game.Wait(6);
        Assert.False(StillMoves());

        // The first frames only make the pictures sharp.
        bool StillMoves() => Enumerable.Range(0, 30).Select(_ =>
        {
            game.Step();
            return game.Host.Draw();
        }).ToList().TakeLast(5).Any(drew => drew);
    }

    /// <summary>
    /// Contrast ratio as WCAG defines it: each light value has .05 added and the lighter is divided
    /// by the darker, so the order of a and b does not matter. Equal colours give 1, and white on
    /// black gives 1.05 / .05 = 21; the tests ask for 4.5 or more.
    /// </summary>
    private static double Contrast(Color a, Color b)
    {
        static double Linear(float part) => part <= .04045 ? part / 12.92 : Math.Pow((part + .055) / 1.055, 2.4);
        static double Light(Color color) => .2126 * Linear(color.R) + .7152 * Linear(color.G) + .0722 * Linear(color.B) + .05;
        return Math.Max(Light(a), Light(b)) / Math.Min(Light(a), Light(b));
    }

    private sealed class OwnBadges : Covey
    {
        public override string GetTeamBadgeSpriteKey(int badgeIndex) => badgeIndex == 0 ? "img_teamBadge_06" : "icon_coin";
    }
}
