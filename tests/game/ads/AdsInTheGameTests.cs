/*
 * Plays through the ads of a running game: the riddle that pays coins, the card after a level, the
 * banner, and what purchases, server settings and restarts do to them. A test starts a game,
 * drives it by script lines, and then compares coins, locks and ad state. Tests that go through
 * AdStage.Start have the extra zone Bare, while the others start the game directly with a level
 * and coins of their own. OpenLevel and ClearAndGoOn share the steps of playing a level, and the
 * second tells whether a card came.
 */
using Corvella.Promotion;
using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RModule.Quokka;
using Q7RPlatform.Core;
using static Lexiglade.Tests.Ads.AdStage;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Ads;

/// <summary>The ads as a player meets them, with the configuration that ships.</summary>
public sealed class AdsInTheGameTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_video_button_of_a_level_leads_to_a_riddle_that_pays(bool isPayer)
    {
        // Adding a null delegate leaves SkipLessons as it is, so a player who has not paid starts
        // with that step alone.
        using var game = Game.StartReturning(level: 47, coins: 0, before: SkipLessons + (isPayer ? BePayer : (Action?)null));
        OpenLevel(game, 47);
        Assert.Equal(!isPayer, HouseAds.ShownBanner != null);
        // Both rows expect the same centres, so the banner, which a payer lacks, must not move
        // these buttons.
        Assert.Equal((70, 190), (XOf("BounsWord"), XOf("Reward")));

        game.Play("tap Reward", "wait .4", "tap Watch", "until AdRiddle");
        Assert.True(Audio.Hold);
        game.WatchRiddle();
        game.Play("gone RewardPopup");
        Assert.Equal((25, false, false), (Coins, Audio.Hold, ScreenLock.IsLock));
        // The start had no coins, so 25 is the whole reward. Coins and the day's count must both
        // be stored by now, since the kill gives no later chance, and the new run must not pay
        // again.
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal((25, 1), (Coins, Manager.VideoInst!.videoLimitManager.TodayVideoExposureCount));

        static int XOf(string button) => (int)MathF.Round(SceneObject.FindAnywhere(button)!.CentreOnStage().X);
    }

    [Theory]
    [InlineData(9.7, "tap Asking/Close", 1)]
    [InlineData(9.7, "key escape", 1)]
    [InlineData(10.4, "tap Solved/Close", 3)]
    [InlineData(10.4, "key escape", 3)]
    public void The_riddle_at_a_chapters_end_triples_its_reward_only_once_it_is_solved(double stays, string leaves, int rewards)
    {
        // The stays of 9.7 and 10.4 seconds lie on both sides of the moment when the riddle is
        // solved. Before it, leaving brings the plain reward once; after it, three times, whether
        // by the button or by escape.
        using var game = In("0 3", coins: 0);
        game.FindAll();
        game.Play("until ClearPopup/Level/Reward", "wait .6", "tap ClearPopup/Level/Reward", "until AdRiddle");
        game.Wait(stays);
        game.Play(leaves, "wait .5");
        Assert.Equal(rewards * Root.Data.packs[0].reward, Coins);
        // After an unsolved riddle the popup is still open and needs its Next. After a solved one
        // the game reaches play without a tap.
        if (rewards == 1)
            game.Play("tap Next");

        game.Until(() => State == GAME_STATE.PLAY);
    }

    [Fact]
    public void Ten_riddles_a_day_pay_and_the_next_day_brings_more()
    {
        // Midnight is 53 minutes away at the start. The ten riddles use up some of that, which is
        // why the alert below speaks of 51 minutes.
        using var game = Start(at: "2026-03-10T23:07");
        for (int i = 0; i < 10; i++)
        {
            var heard = AskVideo();
            game.WatchRiddle();
            Assert.Equal([Video.Result.COMPLETE_SHOW], heard);
        }

        Assert.Equal(10, HouseAds.Units.Single(unit => unit.Id == "house-riddle").Shown.Distinct().Count());
        // Taken after the ten rewards, so the check below shows that the refused eleventh try
        // neither pays nor costs anything.
        int coins = Coins;
        game.Play("popup RewardPopup", "wait .4", "tap Watch", "wait .3", "alert", "expect Reward Ad Limit Reached Today");
        game.Play("expect You have watched 10 out of 10", "expect 0 hours and 51 minutes", "alert OK", "wait .3", "key escape");
        game.Play("gone RewardPopup");
        Assert.Equal((coins, false), (Coins, ScreenLock.IsLock));

        // An hour is longer than the 51 minutes that were left, so the date changes and the count
        // begins at 0 again.
        game.Idle(3600);
        Assert.True(Manager.IsPossibleToShowVideo(out var cap));
        Assert.Equal((0, 10, Video.AdShowStatus.SHOWABLE), (cap.todayAdExposureCount, cap.maxAdExposureCount, cap.adShowStatus));
    }

    [Theory]
    [InlineData(9, 300, false)]
    [InlineData(10, 300, true)]
    [InlineData(10, 100, false)] // the run is too young
    public void A_card_follows_a_level_from_the_tenth_on_and_none_the_next(int level, double played, bool comes)
    {
        // Level 9 gets no card even after 300 seconds, and level 10 gets none after 100. Level and
        // playing time must both be reached.
        using var game = Game.StartReturning(level, before: SkipLessons);
        Manager.SkipInterstitial(30); // as a sign-in does
        game.Idle(played);
        OpenLevel(game, level);
        Assert.Equal(comes, ClearAndGoOn(game));
        if (!comes)
            return;

        game.CloseCard();
        game.Until(() => State == GAME_STATE.PLAY);
        Assert.Null(Platform.RecoverPoint);
        // A long pause rules out that the time since the last card is the reason why the next
        // level brings none.
        game.Idle(1100);
        Assert.False(ClearAndGoOn(game));
    }

    [Fact]
    public void A_purchase_ends_banner_and_cards_at_once_and_for_good_but_not_the_riddles()
    {
        using var game = Game.StartReturning(level: 15, before: SkipLessons);
        game.Play("until AdBanner");
        CommonFunc.Purchase("200coins", "shop");
        game.Play("until StoreSheet", "wait .4", "tap StoreSheet/Buy", "gone AdBanner 3", "wait 1");
        Assert.False(CanvasBannerAnchor.BannerActive);
        // Level 15 and 2000 seconds would be enough for a card, so its absence comes from the
        // purchase. The restart then shows that this was stored, while videos stay possible.
        game.Idle(2000);
        OpenLevel(game, 15);
        Assert.False(ClearAndGoOn(game));

        game.Restart();
        game.UntilFirstPage().Wait(2);
        Assert.Equal((false, null, true), (Manager.Running, HouseAds.ShownBanner, Manager.IsPossibleToShowVideo()));
    }

    [Theory]
    [InlineData("200coins")]
    [InlineData("newadsfree")]
    public void A_late_purchase_ends_the_banner_and_a_card_that_is_on_its_way(string id)
    {
        using var game = Start();
        game.Play("until AdBanner", "store pending");
        CommonFunc.Purchase(id, "shop");
        game.Play("until StoreSheet", "wait .4", "tap StoreSheet/Buy", "wait 1", "until AdBanner 0");
        // The zone is due after 60 seconds, so 100 make sure that the request below is accepted
        // and takes the screen lock.
        game.Idle(100);

        var heard = AskCard();
        Assert.True(ScreenLock.IsLock);
        // The purchase is completed while the card is still on its way. The asker must hear one
        // refusal, and the lock must go, or the player could not go on.
        game.Play("store ok", "gone AdBanner .2", "wait 1.5");
        Assert.Equal([Interstitial.Result.NOT_POSSIBLE_TO_SHOW], heard);
        Assert.Equal((null, false, false), (Sheets.Top, ScreenLock.IsLock, BannerRoom.IsTaken));
    }

    [Fact]
    public void At_rest_the_banner_draws_no_frame_between_its_cards()
    {
        using var game = Start();
        game.Wait(15);
        string first = game.Play("text AdBanner/Card/Line");
        // These frames are drawn without a check, so that changes still pending do not count
        // against the loop below.
        for (int frame = 0; frame < 10; frame++, game.Step())
            game.Host.Draw();

        // 500 steps of 0.2 seconds are 100 seconds at rest. Within 7 more the banner has to show
        // another line, which proves that it was resting and not stopped.
        for (int i = 0; i < 500; i++)
        {
            game.Host.Step(1, .2);
            Assert.False(game.Host.Draw(), $"Drawn after {i * .2} seconds.");
        }

        game.Wait(7);
        Assert.NotEqual(first, game.Play("text AdBanner/Card/Line"));
    }

    [Fact]
    public void A_popup_of_the_sdk_has_its_card_after_it_and_a_click_clears_a_flag_that_was_left()
    {
        using var game = Start();
        // The popup bears the name of the zone, and the zone is set to OUT, so closing the popup
        // is what brings the card.
        PopupTemplates.Define([new(Zone, root => root.Add<Bare>().Owner.Add(new HitArea { CoversWindow = true }))]);
        PopupUtility.Show(Zone);
        game.Wait(.3);
        PopupUtility.Close();
        game.Play("until AdCard");
        Assert.True(BasePopupHandler.IsOnInterstitial);
        game.CloseCard();
        Assert.False(BasePopupHandler.IsOnInterstitial);

        PopupUtility.Show(Zone);
        // Sets the flag by hand, as if a card had gone without clearing it. The next click must
        // complain and clear it.
        BasePopupHandler.IsInterstitialShowing = true;
        game.Play("wait .3", "tap 0 0");
        Assert.Equal(["Pointer Clicked On Interstitial Showing!"], game.TakeComplaints());
        // Only seconds have passed since the last card and the zone needs 60, so this close brings
        // none.
        PopupUtility.Close();
        game.Wait(2);
        Assert.Equal((false, null), (BasePopupHandler.IsOnInterstitial, Sheets.Top));
    }

    [Fact]
    public void The_servers_numbers_count_once_they_arrive_and_outlive_it()
    {
        using var game = Start();
        game.Server.Settings.RemoteConfig["promotion"] = """{"interstitialTriggerLevel":0,"rewardDailyLimit":7}""";
        // The delay lets the game reach its first page before the answer. Until then the limit is
        // 10; afterwards it is 7, while the 0 sent as trigger level is not taken over.
        game.Play("net delay 4 getConfig", "restart");
        game.UntilFirstPage();
        Assert.Equal((true, 10), (Manager.Running, Manager.RewardDailyLimit));
        game.Wait(4);
        Assert.Equal((10, 7), (Manager.InterstitialTriggerLevel, Manager.RewardDailyLimit));

        // Now the server fails, so a limit of 7 can only come from what was stored earlier.
        game.Play("net fail 500 getConfig", "restart", "until AdBanner 30");
        Manager.GetRemotePromotion("""{"interstitialTriggerLevel":20}""");
        game.TakeLog();
        // Unreadable text is reported once and changes nothing: level 20 from the call before
        // still holds. The limit, which that call did not mention, also stays.
        Manager.GetRemotePromotion("{oops");
        Assert.Contains("Promotion Setting", Assert.Single(game.TakeComplaints()));
        Assert.Equal((false, true, 7), (Manager.IsReached(19), Manager.IsReached(20), Manager.RewardDailyLimit));
    }

    [Fact]
    public void Cards_and_riddles_fit_their_paper_and_go_on_in_order_after_a_restart()
    {
        using var game = Start();
        var texts = AdTexts.Instance;
        Assert.Equal(60, texts.Cards.Count);
        Assert.All(texts.Cards, card => Assert.True(
            card.Word.Length <= 10 && Fits(card.Line, 1, 48) && Fits(card.Text, 3, 32) && Sprites.Find($"hero_fox_{card.Pose}") != null));
        Assert.All(texts.Riddles, riddle => Assert.True(riddle.Answer.Length <= 8 && Fits(riddle.Text, 3, 32)));
        // Asks for as many riddles as there are and expects the order of the list. The call after
        // that starts over with the first, so after the restart the second one is due.
        Assert.Equal(texts.Riddles, texts.Riddles.Select(_ => texts.NextRiddle()));
        Assert.Equal(texts.Riddles[0], texts.NextRiddle());

        game.Restart();
        Assert.Equal(texts.Riddles[1], AdTexts.Instance.NextRiddle());

        // The number of lines must match exactly, while letters are an upper limit for a line.
        // Braces are not counted, so "{AB}" has two letters.
        static bool Fits(string text, int lines, int letters) =>
            text.Split('\n') is var all && all.Length == lines && all.All(line => line.Count(c => c is not ('{' or '}')) <= letters);
    }

    /// <summary>
    /// Opens the level that the progress points to, not one chosen by number. The number only
    /// checks the start: level 47 needs 46 cleared levels.
    /// </summary>
    private static void OpenLevel(Game game, int number)
    {
        game.Play($"open {Progress.currPackIndex} {Progress.currLevelIndex}", "wait .5");
        Assert.Equal(number - 1, Director.GetClearCount());
    }

    /// <summary>Clears the level and goes on. Returns whether an ad card has come.</summary>
    private static bool ClearAndGoOn(Game game)
    {
        game.FindAll();
        game.Play("until Next", "wait .5", "tap Next", "gone ClearPopup", "wait 1.5");
        // The wait above gives the card time to come. Another sheet on top of it would make this
        // false.
        return Sheets.Top is AdCard;
    }

    /// <summary>
    /// Adds nothing to the base handler, so the test sees the behaviour that popups share.
    /// </summary>
    private sealed class Bare : BasePopupHandler;
}
