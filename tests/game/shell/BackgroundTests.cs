/*
 * Tests the picture and the drifting particles behind the pages, and how anchors and the safe area
 * make room for banners and notches. The first tests drive the shared BgManager on a small stage,
 * wait for its fades and then look at the particles below its owner. The others set the static
 * View values or pass sizes in, and check the resulting positions.
 */
using Lexiglade.Shell;

namespace Lexiglade.Tests;

public sealed class BackgroundTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance of the class for every case, so each case gets a stage of its own,
    /// which Dispose ends.
    /// </summary>
    private readonly Game game = FrameStage.Start();

    private static BgManager Background => BgManager.Instance;
    private static Particles[] Flocks => [.. Background.Owner.GetAllBelow<Particles>()];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Numbers count from 0 and names from 1, so daily 7 shows picture 8. Chapters wrap after 20:
    /// 23 becomes 3 and shows bg_play_4. Home ignores the number.
    /// </summary>
    [Theory]
    [InlineData(23, "play", "bg_play_4", true)]
    [InlineData(5, "home", "bg_home", true)]
    [InlineData(7, "daily", "bg_daily_8", false)]
    [InlineData(0, "weekend", "bg_weekend_1", false)]
    [InlineData(3, "", "", false)]
    public void A_scene_is_chosen_by_kind_and_number(int index, string type, string picture, bool alive)
    {
        Background.SetBg(index, type);
        Background.SetEffect(index);
        game.Wait(1);
        Assert.Equal((picture, alive), (Background.Picture, Flocks.Length > 0));
    }

    [Fact]
    public void Every_chapter_fades_in_with_something_in_its_air()
    {
        for (int chapter = 0; chapter < 20; chapter++)
        {
            // The old flock may still be fading out, so only one that was not there before the
            // change counts.
            var before = Flocks;
            Background.ChangeBg(chapter);
            game.Wait(1.1);
            Assert.Equal($"bg_play_{chapter + 1}", Background.Picture);
            Assert.Contains(Flocks.Except(before), flock => flock is { Count: > 0, Opacity: 1 });
        }
    }

    [Fact]
    public void The_air_goes_on_between_levels_stands_still_under_a_finger_and_lets_the_page_rest()
    {
        Background.SetBg(7, "play");
        game.Wait(1);
        var snow = Assert.Single(Flocks);
        // Between two levels of a chapter the effect is reset and the same scene set again. The
        // same flock must carry on at full opacity; the finger only stops its speed.
        Background.InitEffect();
        Background.SetBg(7, "play");
        game.Play("press 0 0", "wait 0.5");
        Assert.Equal((1f, 0f), (snow.Opacity, snow.Speed));

        game.Play("release", "wait 11");
        Assert.True(game.Host.Run.IdleFor > 1);

        // Without a SetBg after it, the reset really ends the flock.
        Background.InitEffect();
        game.Wait(1);
        Assert.Empty(Flocks);
    }

    /// <summary>
    /// On a tall screen the height is replaced, not added to: starting from 3, both directions end
    /// equally far from 0.
    /// </summary>
    [Theory]
    [InlineData(2400, true, 50.236f)]
    [InlineData(2400, false, -50.236f)]
    [InlineData(1920, true, 3)]
    public void Without_a_banner_an_anchor_only_gives_way_on_a_tall_screen(float height, bool isUp, float y)
    {
        View.ScreenSize = new Vector2(1080, height);
        var thing = SceneObject.Create("Anchored").At(0, 3);
        thing.Add(new CanvasBannerAnchor { IsUp = isUp });
        Assert.Equal(y, thing.LocalPosition.Y, .001f);
    }

    /// <summary>
    /// A phone scales by width, 150 * 720 / 1080 = 100, and a tablet by height, 150 * 1280 / 2400 =
    /// 80.
    /// </summary>
    [Theory]
    [InlineData(1920, false, 100)]
    [InlineData(2400, false, 100)]
    [InlineData(2400, true, 80)]
    public void A_banner_lifts_by_its_height_on_the_stage(float height, bool isTablet, float shift) =>
        Assert.Equal(shift, CanvasBannerAnchor.ShiftFor(150, new Vector2(1080, height), isTablet), .001f);

    /// <summary>
    /// At the top the banner is added to the notch, 65 + 150 = 215. At the bottom it takes the
    /// place of the 28.
    /// </summary>
    [Theory]
    [InlineData(null, 65, 28)]
    [InlineData(150f, 215, 150)]
    public void The_safe_area_leaves_notches_and_banners_free(float? banner, float top, float bottom)
    {
        View.SafeArea = new Rect(0, 40, 720, 1140);
        var area = Canvas.Create("Canvas").Owner.Child("Area").Add(new LXGsafearea { TopBanner = true, BottomBanner = true });
        area.Fit(banner);
        Assert.Equal(top, 1280 * (1 - area.Owner.AnchorMax.Y), .01f);
        Assert.Equal(bottom, 1280 * area.Owner.AnchorMin.Y, .01f);
    }
}
