/*
 * Checks how the game gives things away: the daily gift's odds and timing, the welcome, the
 * apology, and the rewards for watching a video. Some tests call DailyGift.Take or a popup's
 * OnVideoClosed directly to reach the rule behind the screen, while others play through the
 * popups. Preferences written in the before callback put the player into the wanted state ahead of
 * the first page. Many tests end with a kill and a restart, because a gift has to be paid exactly
 * once and stay paid.
 */
using Corvella.Promotion;
using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Store;
using Lexiglade.Tests.Puzzle;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests;

/// <summary>The daily gift, the welcome, the apology, and what a video pays.</summary>
public sealed class GiftTests
{
    /// <summary>
    /// Holds the count of days without progress. At 3 the next draw comes from the richer table for
    /// stuck players.
    /// </summary>
    private const string StuckKey = "DailyReward_Day3CheckCount";

    private static (int Coins, int Hints, int Magnifiers) Goods => (Coins, Wallet.GetItemCount("answer"), Wallet.GetItemCount("board"));

    /// <summary>
    /// Rows sit on both sides of each limit: 74 and 75 coins, 750 and 751 coins, levels 14 and 15,
    /// and no wand against one. Each entry reads item, count and percentage, so "coin 10:40" is 10
    /// coins in 40 % of the draws.
    /// </summary>
    [Theory]
    [InlineData(74, 1, false, 2, "coin 10:40", "coin 25:30", "coin 30:30")]
    [InlineData(74, 0, false, 2, "coin 25:25", "coin 30:40", "coin 45:35")]
    [InlineData(74, 0, true, 3, "coin 75:45", "coin 100:40", "coin 200:15")]
    [InlineData(74, 0, true, 14, "answer 1:45", "board 1:40", "coin 200:15")]
    [InlineData(74, 0, true, 15, "answer 1:45", "board 1:40", "magic 1:15")]
    [InlineData(75, 0, true, 2, "coin 10:20", "coin 25:45", "coin 30:30", "coin 45:5")]
    [InlineData(150, 0, false, 2, "coin 10:35", "coin 25:50", "coin 30:15")]
    [InlineData(750, 0, false, 2, "coin 10:35", "coin 25:50", "coin 30:15")]
    [InlineData(751, 0, false, 2, "coin 10:55", "coin 25:40", "coin 30:5")]
    public void The_daily_gift_is_drawn_by_what_the_player_has(int coins, int wands, bool isStuck, int level, params string[] percents)
    {
        const int Draws = 1500;
        using var game = Game.StartReturning(level, coins);
        Wallet.Gain("magic", wands);
        var drawn = Enumerable.Range(0, Draws).Select(_ =>
        {
            // Set anew for each draw, because a draw itself changes the count.
            Preferences.Set(StuckKey, isStuck ? 3 : 0);
            var prize = DailyGift.Take();
            // The prize is spent at once so that the next draw sees the same player. Keeping 25
            // coins at 74 would make 99 and move the player past the 75 limit.
            Assert.True(Wallet.Use(prize.Item, prize.Count));
            return $"{prize.Item} {prize.Count}";
        }).CountBy(prize => prize).ToDictionary();

        // Equal counts rule out a prize that the row does not name.
        Assert.Equal(percents.Length, drawn.Count);
        foreach (string[] row in percents.Select(row => row.Split(':')))
            Assert.Equal(Convert.ToDouble(row[1], null), 100.0 * drawn[row[0]] / Draws, tolerance: 4);
    }

    /// <summary>
    /// Without progress the booster falls on day 5. Moving up a level on day 3 restarts the count,
    /// and days 3 to 7 are again five days at one level.
    /// </summary>
    [Theory]
    [InlineData(null, 5)]
    [InlineData(3, 7)]
    public void The_fifth_day_at_one_level_brings_a_booster(int? dayOfProgress, int dayOfBooster)
    {
        using var game = Game.StartReturning(level: 15, coins: 0);
        for (int day = 1; day <= dayOfBooster; day++)
        {
            game.SetClock($"2026-04-0{day}T12:00");
            if (day == dayOfProgress)
                RoreZururo.AdvanceTo(16);

            var prize = DailyGift.Take();
            // Spending the prize keeps the player at 0 coins, so only the days at the level change
            // from one gift to the next.
            Wallet.Use(prize.Item, prize.Count);
            Assert.Equal(day == dayOfBooster, !prize.IsCoins);

            // A second gift on the device's same day counts no further day.
            if (day == 2)
                Wallet.Use("coin", DailyGift.Take().Count);
        }

        // The booster sets the count back to a stored 0; the default of -1 would reveal a key that
        // is missing.
        Assert.Equal(0, Preferences.Get(StuckKey, -1));
    }

    [Fact]
    public void The_daily_gift_waits_until_it_is_picked_and_is_then_paid_for_good()
    {
        using var game = Game.StartReturning(coins: 200, dailies: true);
        // Neither escape nor a kill may lose the gift or pay it: it is offered again with the 200
        // coins unchanged.
        game.Play("until DailyRewardPopup", "key escape", "kill", "until DailyRewardPopup", "wait 1");
        Assert.Equal(200, Coins);

        game.Play("tap Stage/03");
        int paid = Coins;
        ((DailyRewardPopup)TZLPopupManager.CurrentPopup!).ButtonAction("01");
        game.Kill();

        Assert.Empty(game.UntilFirstPage().PopupsWithin(1));
        Assert.Equal((true, paid), (paid > 200, Coins));
    }

    [Fact]
    public void The_daily_gift_and_its_day_go_to_the_cloud_in_one_request()
    {
        using var game = Game.StartReturning(before: Cloud.AllowSync, dailies: true);
        game.Play("until DailyRewardPopup", "wait 1");
        var uploads = game.WatchUploads();
        game.Play("tap Stage/02", "wait 1");
        // One entry in the list means one request, and the names joined by "+" are what it
        // carried. Wallet and gift day travel together, so the cloud cannot hold one without the
        // other.
        Assert.Equal(["userwalletdata+usergamedata+userledgerdata+userdailyrewarddata"], uploads);
    }

    /// <summary>
    /// The new day begins at 08:00, so 07:59 brings nothing. The first move covers or leaves the
    /// home page before the clock is set, and the last one uncovers it again.
    /// </summary>
    [Theory]
    [InlineData("2026-03-11T07:59", false, "pause", "resume")]
    [InlineData("2026-03-11T08:00", true, "pause", "resume")] // a computer that has slept with the game in front
    [InlineData("2026-03-11T08:00", true, "tap Setting", "wait 3", "key escape")]
    [InlineData("2026-03-11T08:00", true, "tap Tabs/Shop", "wait 3", "tap Tabs/Main")]
    [InlineData("2026-03-11T08:00", true, "offline", "wait 3", "online")]
    public void The_gift_of_a_new_day_comes_once_the_open_home_page_is_bare(string now, bool isDue, params string[] moves)
    {
        using var game = Game.StartReturning();
        game.Play("until MainTab/Play", "wait 2", moves[0]);
        game.SetClock(now);
        foreach (string move in moves[1..])
        {
            game.Play(move);
            // Checked after each move, the last included: the gift may come only once the page has
            // been bare for a moment.
            Assert.IsNotType<DailyRewardPopup>(TZLPopupManager.CurrentPopup);
        }

        game.Wait(1.5);
        Assert.Equal(isDue, TZLPopupManager.CurrentPopup is DailyRewardPopup);
    }

    [Fact]
    public void The_gift_of_a_new_day_still_comes_when_the_network_fails_just_before()
    {
        using var game = Game.StartReturning();
        game.Play("until MainTab/Play", "wait 2");
        game.SetClock("2026-03-11T08:00");
        // Waits until the home page has begun its chain of popups, so that the network fails in
        // the middle of it.
        game.Until(() => !Home.Page.IsChainDone);
        game.Play("offline", "wait 3");
        Assert.Null(TZLPopupManager.CurrentPopup);

        game.Play("online", "until DailyRewardPopup");
    }

    [Fact]
    public void A_booster_from_the_daily_gift_flies_into_the_play_button()
    {
        // A count of 3 at level 15 with no coins selects the table that holds boosters only, so
        // whichever card is picked gives one.
        using var game = Game.StartReturning(15, coins: 0, before: () => Preferences.Set(StuckKey, 3), dailies: true);
        game.Play("until DailyRewardPopup", "wait 1", "tap Stage/01", "until Claim", "text Prize", "expect x1");
        // Read before the popup closes, because the flight has to start where the prize was last
        // seen.
        var shownAt = SceneObject.FindAnywhere("Prize/Icon")!.Position;
        game.Play("key escape", "gone DailyRewardPopup .1", "until Canvas/Item .1");
        Assert.InRange(System.Numerics.Vector3.Distance(shownAt, Home.Part("Item").Position), 0, .1);
        Assert.Matches("^icon_(bulb|magnifier|wand)$", Home.Part("Item").Get<Image>()!.Sprite);
        Assert.Matches("=(answer|board|magic)", game.Happened("Get_Coin"));
    }

    /// <summary>
    /// Two tables with different level limits. With 75 coins the gift changes between levels 3 and
    /// 4, from 110 coins to 35 and a hint; with 74 it changes between 5 and 6, from 210 coins to 50
    /// and one of each booster. Owning a shuffle with 0 coins is paid like having 75.
    /// </summary>
    [Theory]
    [InlineData(3, 75, "magic", 185, 0, 0)]
    [InlineData(4, 75, "magic", 110, 1, 0)]
    [InlineData(4, 0, "shuffle", 35, 1, 0)]
    [InlineData(5, 74, "magic", 284, 0, 0)]
    [InlineData(6, 74, "magic", 124, 1, 1)]
    public void The_welcome_depends_on_how_rich_and_how_far_the_player_is(
        int level, int coins, string owned, int coinsAfter, int hints, int magnifiers)
    {
        using var game = Game.StartReturning(level, coins, before: () => Preferences.Set("WELCOMEBACK_DAY", "02/01/2026 00:00:00"));
        Wallet.Gain(owned, 1);
        // The restart before the claim shows that an unclaimed welcome returns.
        game.Play("until WelcomeBackPopup", "restart", "until WelcomeBackPopup", "wait 1", "tap Claim", "key escape", "wait 1.3", "kill");

        Assert.Empty(game.UntilFirstPage().PopupsWithin(1));
        Assert.Equal((coinsAfter, hints, magnifiers), Goods);
    }

    [Fact]
    public void The_apology_opens_once_and_pays_only_when_it_is_claimed()
    {
        // Without its stored state the apology is due again.
        using var game = Game.StartReturning(coins: 5, before: () => Preferences.Delete(SendRewardPopup.StateKey));
        game.Play("until SendRewardPopup", "wait 1", "sounds", "key escape", "wait .5", "key escape", "wait 2");
        // Repeated escapes may open the box only once, and opening alone must leave the goods as
        // they were.
        Assert.Single(game.Play("sounds").Split('\n'), sound => sound.Contains("box_open"));
        Assert.Equal((5, 0, 0), Goods);

        game.Play("key escape", "gone SendRewardPopup .1", "kill");
        Assert.Empty(game.UntilFirstPage().PopupsWithin(1));
        Assert.Equal((5, 1, 1), Goods);
    }

    [Theory]
    [InlineData(0, "popup DailyRewardPopup")]
    [InlineData(0, "popup DailyRewardPopup", "wait 1", "tap Stage/02")]
    [InlineData(0, "popup WelcomeBackPopup")]
    [InlineData(0, "popup SendRewardPopup", "wait 1", "tap Panel/Open")]
    [InlineData(0, "popup RewardPopup")]
    [InlineData(0, "popup FreeBoosterPopup")]
    [InlineData(0, "open 0 1", "solve", "until Next")]
    [InlineData(7, "popup DailyMissionPopup")] // its clock
    public void A_reward_that_waits_for_the_player_comes_to_rest(int mostPictures, params string[] moves)
    {
        using var game = Game.StartReturning(before: SkipLessons, dailies: true);
        // Clears the popups of the start first, so that the one under test is alone on the page.
        game.PopupsDismissedWithin(2);
        game.Play(moves);
        Assert.InRange(game.PicturesAtRest(), 0, mostPictures);
    }

    /// <summary>
    /// The counter starts at 1. A completed video pays 25 coins and brings it to 0, while a
    /// cancelled one leaves both alone and gives the caller no true answer.
    /// </summary>
    [Theory]
    [InlineData("store", Video.Result.COMPLETE_SHOW, "Reward_Ads_Coinshop")]
    [InlineData("play", Video.Result.COMPLETE_SHOW, "Reward_Ads_Playscene")]
    [InlineData("store", Video.Result.USER_CANCELED, null)]
    public void Only_a_whole_video_pays_and_uses_up_a_turn(string place, Video.Result result, string? reason)
    {
        using var game = Game.StartReturning(coins: 0, before: () => Preferences.Set($"{place}_ad_reward_count", 1));
        object? answer = null;
        TZLPopupManager.Show(nameof(RewardPopup), Home.Page, place, closed => answer = closed);

        ((RewardPopup)TZLPopupManager.CurrentPopup!).OnVideoClosed(result);
        game.Play("wait .3", "key escape", "gone RewardPopup");

        bool pays = reason != null;
        Assert.Equal((pays, pays ? 25 : 0, pays ? 0 : 1), (answer is true, Coins, Preferences.Get($"{place}_ad_reward_count", -1)));
        Assert.Contains(reason ?? "", game.Happened("Get_Coin"));
    }

    [Theory]
    [InlineData("RewardPopup", "Watch", 0)]
    [InlineData("FreeBoosterPopup", "Reward", 1)]
    public void Without_a_video_the_player_is_told_so_and_can_still_leave(string popup, string button, int refusals)
    {
        using var game = Game.StartReturning(before: () => Run.Outside.Mode<HouseAdsMode>().Trouble = AdTrouble.NoFill);
        game.Play($"popup {popup}", "wait .3", $"tap Panel/{button}", "until SyncNetworkPopup", "wait .3", "key escape", "wait .3");
        // The first escape closed the network notice, and this one leaves the offer itself. Only
        // the booster offer counts that as a refusal.
        game.Play("key escape", $"gone {popup}");
        Assert.Equal((refusals, false), (Director.Instance.nothanksCount, Director.Instance.isBooster));
    }

    [Theory]
    [InlineData(Video.Result.COMPLETE_SHOW, true)]
    [InlineData(Video.Result.SHOW_FAILED, false)]
    public void The_offer_of_a_booster_closes_with_its_video(Video.Result result, bool isEarned)
    {
        using var game = Game.StartReturning();
        game.Play("popup FreeBoosterPopup");
        ((FreeBoosterPopup)TZLPopupManager.CurrentPopup!).OnVideoClosed(result);
        game.Play("gone FreeBoosterPopup .1");
        Assert.Equal(isEarned, Director.Instance.isBooster);
    }
}
