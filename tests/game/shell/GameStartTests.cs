/*
 * Follows the app from its first frame through the loading scene to the first page, for new
 * players, returning ones and those who leave halfway. The tests that look into the loading itself
 * use Game.Start and move the clock on their own; the others go on to the first page and compare
 * its name and the coins. Those two values tell a new player, PlayPage with 150 coins, from a
 * known one, who arrives at MainPage. Logs are checked too, so that a start with warnings does not
 * pass as a good one.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Tests.Shell;

public class GameStartTests
{
    private static string? Page => TZLPageManager.CurrentPage?.Name;
    private static int Coins => Wallet.GetItemCount("coin");

    [Fact]
    public void The_picture_comes_first_and_the_bar_fills_evenly_before_the_main_scene()
    {
        using var game = Game.Start();
        game.Until(() => SceneObject.FindAll<ProgressBar>().Any());
        var bar = SceneObject.FindAll<ProgressBar>().Single();
        // The bar must be on the screen before the platform has even begun, or the player would
        // look at a still picture.
        Assert.Equal((false, 0), (Director.isPlatformInitialized, bar.Share));

        game.Until(() => bar.Share >= .3f);
        game.Wait(.45);
        // From .3 the bar gains .35 in .45 seconds, about .78 a second. The next .4 seconds add
        // some .31 and bring it to about .96, so the loading scene must still be there, and the
        // end must follow within .2 seconds.
        Assert.Equal(.65, bar.Share, tolerance: .04);

        game.Wait(.4);
        Assert.Equal(LoadingHandler.SceneName, Scenes.Current?.Name);

        game.Until(() => Director.InitEnd, seconds: .2);
        Assert.Equal(1, bar.Share);
    }

    [Theory]
    [InlineData(null, "bg_loading")]
    [InlineData(25, "bg_play_6")]
    [InlineData(-3, "bg_play_1")]
    public void The_loading_scene_shows_the_place_last_played_in(int? stored, string picture)
    {
        // The index has to be stored before the game starts, because the loading scene reads it at
        // once; without a stored index there is nothing to prepare.
        using var game = Game.Start(before: stored is { } index ? () => Preferences.Set("BG_Index", index) : null);
        game.Wait(.2);

        Assert.Equal(picture, SceneObject.FindAll<Backdrop>().Single().Scene);
    }

    [Fact]
    public void A_new_player_goes_straight_into_level_1_with_the_starting_coins()
    {
        using var game = Game.StartNew();

        Assert.Equal(("PlayPage", 150), (Page, Coins));
        Assert.Equal(ProgressState.Open, Root.Data.packs[0].levels[0].record.state);
        Assert.Equal(("MASTER", "DONE"), (Preferences.Get(Director.UX_TEST_DATASET_KEY, ""), Preferences.Get("SORRYREWARD_STATE", "")));
        Assert.True(Director.Instance.isServerTimeValid && Director.isYuleReceived && TZLSound.IsPlaying("bgm"));
        // A single warning or error in the log fails the test, even when the page and the coins
        // are right.
        Assert.All(game.TakeLog(), line => Assert.Equal(LogKind.Plain, line.Kind));
    }

    [Theory]
    [InlineData("restart")]
    [InlineData("kill")]
    public void The_second_start_opens_the_home_page_and_sets_nothing_up_again(string ending)
    {
        using var game = Game.StartNew();
        RoreZururo.AdvanceTo(3);
        // Spending half of the 150 coins makes a second set-up visible: it would change the 75
        // that are left.
        Wallet.Use("coin", 75, "test");
        game.Play(ending);
        game.UntilFirstPage();

        Assert.Equal(("MainPage", 2, 75), (Page, Director.GetClearCount(), Coins));
        Assert.All(game.TakeLog(), line => Assert.Equal(LogKind.Plain, line.Kind));
    }

    [Fact]
    public void A_kill_in_the_very_frame_of_the_set_up_pays_the_coins_once()
    {
        using var game = Game.Start();
        // InitEnd turns true in the frame of the set-up, and the kill follows without another
        // step. MainPage with 150 coins then shows that the payment and the mark of a known player
        // were saved together.
        game.Until(() => Director.InitEnd);
        game.Kill();
        game.UntilFirstPage();

        Assert.Equal(("MainPage", 150), (Page, Coins));
    }

    [Theory]
    [InlineData("restart")]
    [InlineData("pause", "kill")]
    public void A_player_who_left_during_the_first_loading_is_still_new(params string[] leaving)
    {
        using var game = Game.Start();
        // The platform is ready here but the set-up has not been made, so the next run must treat
        // the player as new and still pay the 150 coins.
        game.Until(() => Platform.IsInitialized);
        game.Play(leaving);
        game.UntilFirstPage();

        Assert.Equal(("PlayPage", 150), (Page, Coins));
    }

    [Fact]
    public void The_main_scene_opened_directly_starts_the_platform_and_waits_for_its_end()
    {
        // The added handler holds up the platform's completion for half a second, which leaves a
        // gap at .3 seconds in which it has begun but not ended.
        using var game = Game.Start(before: () => Platform.OnCompleteInitialize += async _ => await Wait.Seconds(.5));
        Scenes.Load(MainScene.SceneName);
        game.Wait(.3);
        Assert.Equal((true, false), (Director.isPlatformInitialized, Director.InitEnd));

        game.UntilFirstPage();
        Assert.Equal(("PlayPage", 150), (Page, Coins));
    }

    /// <summary>
    /// The later of the two conditions decides: a platform that begins at 0 still leaves the splash
    /// at 1 second, one that begins at 2 leaves it at 2.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 2)]
    public void A_splash_lasts_a_second_and_until_the_platform_has_begun(double begunAfter, double leftAfter)
    {
        using var game = Game.Start(app: new App());
        Scenes.Define("Splash", scene => scene.Add<SplashHandler>());
        // An empty loading scene is enough, as the test only asks when it becomes the current one.
        Scenes.Define(LoadingHandler.SceneName, _ => { });
        Scenes.Load("Splash");
        game.Wait(begunAfter);
        Director.isPlatformInitialized = true;
        game.Until(() => Scenes.Current?.Name == LoadingHandler.SceneName);

        Assert.Equal(leftAfter, Run.Clock.RealTime, tolerance: .1);
    }

    [Fact]
    public void The_sound_switches_of_an_older_version_are_taken_over_once()
    {
        using var game = Game.StartReturning(before: () => Preferences.Set("TESSEL_SOUND_BGM", 0));
        Assert.Equal((false, true, false), (TZLSound.EnableBGM, TZLSound.EnableSFX, TZLSound.IsPlaying("bgm")));

        TZLSound.EnableBGM = true;
        // The old preference still says 0, so music after the restart proves that it is not read a
        // second time over the player's new choice.
        game.Restart();
        game.UntilFirstPage();
        Assert.True(TZLSound.IsPlaying("bgm"));
    }
}
