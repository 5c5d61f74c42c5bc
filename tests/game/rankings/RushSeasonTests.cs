/*
 * Plays the weekend rush from joining through scoring to the prize, by sending step strings to a
 * scripted game and comparing wallet and season state afterwards. Apart from the newcomer's, the
 * tests begin with Start or StartJoined; those about prizes end the season by the clock or by
 * "server season" and go through Claim, which handles the result popup. Owned and Mine name no
 * device, so a test with a tablet has to Enter or drive the right game before reading them. Kills,
 * network trouble and second devices interrupt the way from payment to saving, reporting and
 * confirmation.
 */
using Lexiglade.Events;
using Lexiglade.Play;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.GildmoreRush.Template;
using Tessel;
using static Lexiglade.Tests.Rush;

namespace Lexiglade.Tests;

/// <summary>The way into a season, and out of it with its prize.</summary>
public sealed class RushSeasonTests
{
    private const string Panel = "RushPopup/Form/Panel", Result = "WeekendResultPopup";

    /// <summary>
    /// Read afresh from the wallet at every use, so a test has to store it before the step that may
    /// pay. As a tuple it lets one assertion compare coins and bulbs together.
    /// </summary>
    private static (int Coins, int Bulbs) Owned => (Wallet.GetItemCount("coin"), Wallet.GetItemCount("answer"));

    [Fact]
    public void A_newcomer_is_introduced_and_asked_for_a_name_once_and_begins_at_nothing()
    {
        using var game = Game.StartReturning(Level).AtHome();
        // A leftover score that joining has to clear; without it, the zero asserted below would
        // prove nothing.
        RushSeason.BestScore = 55;
        game.Play("tap RushPlate/Rush", "until WeekendIntroducePopup", "wait 0.4", "key escape", "wait 0.5");
        // Escaping the introduction neither joins nor marks the tutorial as seen, which is why the
        // next tap on the plate brings the introduction again.
        Assert.Equal((null, false), (Mine, Manager.HaveEverSeenTutorial));

        game.Play("tap RushPlate/Rush", "wait 0.4", "tap WeekendIntroducePopup/Form/Panel/Play", "until InputNamePopup", "wait 0.5");
        game.Play("key escape", "until RushPopup", "wait 0.6");
        // Escaping the name popup does not undo the join: the player is listed under a made-up
        // name, "User" and six digits.
        Assert.Matches(@"User\d{6}", game.Play("text Table/List"));
        Assert.Equal((0, true, true), (RushSeason.BestScore, Manager.HaveEverSeenTutorial, Manager.HaveEverSeenInputNamePopup));

        game.Play($"tap {Panel}/Help", "until WeekendTutorialPopup", "wait 0.4", "key escape", "until RushPopup", "wait 0.6", "key escape");
        game.Play("gone RushPopup", "tap Setting", "wait 0.4", "tap ChangeName", "until InputNamePopup", "wait 0.5");
        // An escape does not use up the change of name, so the same button opens the input again.
        // Once a name is entered, it leads to the notice instead.
        game.Play("key escape", "gone InputNamePopup", "wait 0.3", "tap ChangeName", "until InputNamePopup", "wait 0.5");
        game.Play("type |Robin|", "key enter", "gone InputNamePopup", "wait 0.3");
        game.Play("tap ChangeName", "until WeekendNoticePopup", "text WeekendNoticePopup", "expect only once");
        game.Play("wait 0.3", "key escape", "gone WeekendNoticePopup", "wait 0.3", "key escape", "gone SettingPopup");
        game.OpenStandings();
        Assert.Contains("¦Robin¦", game.Play("text Table/List"));
    }

    [Fact]
    public void The_server_promises_the_prizes_that_the_game_pays()
    {
        using var game = Start();
        game.AtHome().Play("until RushPlate/Rush 20");
        var promised = Manager.TargetRanking!.rewardInfo!;
        // Goes one place beyond the last paid one. A place missing from the server's table counts
        // as an empty set there, so an unpaid place must be unpaid on both sides.
        for (int place = 1; place <= PlacePrizes.LastPaid + 1; place++)
        {
            var paid = PlacePrizes.Of(place).ToDictionary(prize => prize.Item, prize => prize.Count);
            Assert.Equal(paid, promised.GetValueOrDefault($"{place}") ?? []);
        }
    }

    [Theory]
    [InlineData("offline")]
    [InlineData("net fail 500 /GetRankings")]
    [InlineData("net fail 500 /UpdateDeviceId")]
    public void The_way_in_appears_once_the_server_answers_and_changes_with_the_season(string trouble)
    {
        using var game = Start();
        game.Play(trouble);
        game.Restart();
        // The plate has to be absent while the trouble lasts. Both "net ok" and "online" are sent
        // because the cases break the connection in different ways.
        game.AtHome().Play("gone RushPlate/Rush 0", "net ok", "online", "until RushPlate/Rush 20", "text Rush/Face", "expect Join");

        game.SetClock(End);
        game.Play("gone RushPlate/Rush 5");
        game.SetClock("2026-03-16T08:02");
        // The plate returns by itself, without a restart, and already counts down the second
        // season, with six days left, instead of showing the finished one.
        game.Play("until RushPlate/Rush 5", "text Rush/Face", "expect not Finished", "expect 6d");
        Assert.Equal(2, Manager.TargetRanking!.seasonNumber);
    }

    [Fact]
    public void A_second_device_is_offered_the_next_season_too()
    {
        using var game = StartJoined();
        game.SignInAndGoOn();
        game.Score(4);
        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.SignInFromHome().Choose("Server");
        // The clock passes the season's end only after the tablet has taken over the server's
        // copy, so the tablet claims a prize for a score made on the other device.
        tablet.Play("until SyncResultPopup", "wait .3", "tap OK", "wait 1", $"now {AfterEnd}", "claimed", "wait 1", "tap RushPlate/Rush");
        Claim(tablet, rank: 1);
        tablet.Play($"until {Panel}/Continue", "wait 0.6", $"tap {Panel}/Continue", "until RushJoinPopup");
    }

    [Fact]
    public void A_score_whose_count_is_cut_short_by_a_kill_arrives_at_the_next_start()
    {
        using var game = StartJoined();
        Home.Page.StartRoutine(WeekendScore.Record(30));
        game.Wait(.5);
        game.Kill();
        // The kill falls somewhere inside the count, so a range is all that can be asked here. If
        // 12 had arrived, the remaining 18 would have to follow without another call to Record.
        Assert.InRange(game.AtHome().Counted(), 1, 30);
        game.Until(() => game.Counted() == 30, 10);
    }

    [Fact]
    public void A_join_that_does_not_arrive_is_told_and_works_at_the_next_tap()
    {
        using var game = Start();
        // The same steps run twice. Their wait for the introduction also shows that a failed join
        // does not count as having seen it.
        string[] join = ["tap RushPlate/Rush", "until WeekendIntroducePopup", "wait 0.4", "tap WeekendIntroducePopup/Form/Panel/Play"];

        game.Play(["net fail 502 /rankings/Register", .. join, "until Covey_MessageBoxAnim", "wait 0.3"]);
        Assert.Equal((null, "Network is unstable.\nPlease try again in a while."), (Mine, Teams.Screens.Notice));

        game.Play(["net ok", "wait 3", .. join, "until RushPopup"]);
    }

    /// <summary>
    /// "opening" taps the plate with the popup closed, "claim" presses the button in the open
    /// popup, and "closing" escapes from it. Third place gives 50 coins and 2 bulbs, tenth a bulb
    /// without coins, eleventh nothing.
    /// </summary>
    [Theory]
    [InlineData(2, "opening", 100, 1)]
    [InlineData(3, "claim", 50, 2)]
    [InlineData(3, "closing", 50, 2)]
    [InlineData(10, "opening", 0, 1)]
    [InlineData(10, "closing", 0, 1)]
    [InlineData(11, "opening", 0, 0)]
    [InlineData(11, "closing", 0, 0)]
    public void An_ended_season_pays_once_by_the_final_rank_whichever_way_is_first(int rank, string way, int coins, int bulbs)
    {
        using var game = StartJoined();
        game.Score(3);
        // The standings are loaded before the rivals score, so the device holds an outdated first
        // place. For rank 3, two rivals with 50 then pass the player's 3, and the prize must
        // follow the server's order.
        game.OpenStandings();
        if (way == "opening")
            game.Play("key escape", "gone RushPopup");

        // As far as the device knows, the player is still first.
        for (int ahead = 1; ahead < rank; ahead++)
            game.Rival("Rival", 50);

        var before = Owned;
        game.SetClock(AfterEnd);
        game.Play("claimed", "wait 0.1", way switch { "opening" => "tap RushPlate/Rush", "claim" => $"tap {Panel}/Claim", _ => "key escape" });
        // A bulb count above zero serves as the sign of a prize, since the paid ranks among the
        // cases all include a bulb. Rank 11 has no result to claim.
        if (bulbs > 0)
            Claim(game, rank);

        if (way == "opening")
            game.Play($"until {Panel}/Continue", "wait 0.6", $"tap {Panel}/Continue");
        else if (bulbs > 0)
        {
            // The boosters still fly, and the next season's offer is about to come.
            game.Play("wait 0.2", "tap RushPlate/Rush", "wait 0.1");
            // A tap on the plate while the prize is still flying must open nothing, or it would
            // collide with the offer that follows.
            Assert.True(PopupUtility.IsNoPopup);
        }

        game.Play("until RushJoinPopup", "wait 0.5");
        Assert.Equal((before.Coins + coins, before.Bulbs + bulbs), Owned);
        // The rank remembered for season 1 is the final one, not the first place the device had
        // believed in.
        Assert.Equal((null, rank), (Mine, RushPopupCore.GetSeasonRank(1)));

        game.Play("tap RushJoinPopup/Form/Panel/Help", "until WeekendTutorialPopup", "wait 0.4", "key escape", "until RushJoinPopup");
        game.Play("wait 0.5", "tap RushJoinPopup/Form/Panel/Continue", $"until {Panel}/Play", "wait 0.6");
        // The new entry starts at zero, and so does the best score, which was 3 in the season
        // before.
        Assert.Equal(("rush-2", 0, 0), (Mine!.rankingUniqueId, Mine.score, RushSeason.BestScore));
    }

    [Fact]
    public void A_kill_before_the_claim_keeps_the_prize_and_one_after_it_does_not_pay_again()
    {
        using var game = StartJoined();
        var before = Owned;
        game.Play("server season", "tap RushPlate/Rush", $"until {Result}", "wait 0.5");
        // The result is on screen but unclaimed, so it has to come up again after the restart.
        game.Kill();
        game.AtHome().Play("tap RushPlate/Rush", $"until {Result}", "wait 0.5", "tap Claim");
        // Killed straight after the tap, before the boosters are collected. The 150 coins must be
        // stored by then, and the next opening may show neither a place nor a prize.
        game.Kill();
        game.AtHome().OpenStandings();
        game.Play("text Table/Alone", "expect This season is over.", "expect not First place", "expect not Score to beat");
        game.Play($"tap {Panel}/Continue", "wait 1");

        Assert.Equal((before.Coins + 150, null), (Owned.Coins, Mine));
        Assert.Null(TZLPopupManager.CurrentPopup);
    }

    [Fact]
    public void A_prize_that_cannot_be_saved_is_still_owed_after_a_kill()
    {
        using var game = StartJoined();
        int before = Owned.Coins;
        game.Play("server season", "disk full", "requests", "tap RushPlate/Rush");
        Claim(game, 1);
        game.Play($"until {Panel}/Continue", "wait 9", "alert ok", $"tap {Panel}/Continue", "wait 20", "requests");
        // Checks the requests listed at the end of the previous call. The server must not hear of
        // a prize that is not on disk, because a kill would then lose it for good.
        game.Play("expect not ReceiveReward", "expect not Confirm");
        Assert.Equal(before + 150, Owned.Coins);
        Assert.NotNull(Mine);

        game.TakeErrors();
        game.Play("disk ok", "kill");
        game.AtHome();
        // The 150 coins existed in memory alone and are gone after the kill, so the season has to
        // offer them again.
        Assert.Equal(before, Owned.Coins);
        game.Play("tap RushPlate/Rush");
        Claim(game, 1);
        game.Play($"until {Panel}/Continue", "wait 0.6", $"tap {Panel}/Continue");
        game.Until(() => Mine == null, 20);
        game.Kill();
        game.AtHome();
        Assert.Equal(before + 150, Owned.Coins);
    }

    [Fact]
    public void A_prize_whose_season_the_server_has_closed_survives_a_power_cut()
    {
        using var game = StartJoined();
        int before = Owned.Coins;
        game.Play("server season", "tap RushPlate/Rush");
        Claim(game, 1);
        game.Play($"until {Panel}/Continue", "wait 0.6", $"tap {Panel}/Continue");
        // Mine becomes null once the season is closed. The power is cut right after that, when the
        // server no longer owes the prize and the saved wallet is its last record.
        game.Until(() => Mine == null, 20);

        game.Play("blackout");
        game.AtHome();
        Assert.Equal((before + 150, null), (Owned.Coins, Mine));
    }

    [Theory]
    [InlineData("net delay 8 /Register", "#1")]
    [InlineData("net stall /Register", "Join")]
    public void A_join_that_takes_long_goes_on_behind_the_screen_and_only_its_button_waits(string trouble, string end)
    {
        // Marks the name popup as seen, so that it cannot come up over the home page once the join
        // succeeds.
        using var game = Start(() => Preferences.Set("GILDMORE_RUSH_HAVE_EVER_SEEN_INPUT_NAME_POPUP", 1));
        game.Play(trouble, "tap RushPlate/Rush", "until WeekendIntroducePopup", "wait .4", "tap WeekendIntroducePopup/Form/Panel/Play");
        // Six seconds in, even the join with a delay of 8 is still unanswered. The plate shows
        // dots and is no button, while Play stays usable.
        game.Play("wait 6", "text Rush/Face/Rank", "expect ...", "buttons", "expect not RushPlate", "expect MainTab/Play");

        // 21 seconds after the tap the delayed join has arrived and shows first place, while the
        // stalled one has been given up and offers Join again.
        game.Play("wait 15", "text Rush/Face/Rank", $"expect {end}", "buttons", "expect RushPlate");
        Assert.True(PopupUtility.IsNoPopup);
    }

    [Fact]
    public void A_very_high_score_counts_up_whole_without_locking_the_player_out()
    {
        using var game = StartJoined();
        game.Play("locked 9");
        game.Score(300);
        game.Play("locked 6");
        Assert.Equal((300, 300), (RushSeason.BestScore, game.Counted()));
    }

    [Fact]
    public void A_season_whose_end_the_server_does_not_confirm_is_confirmed_later()
    {
        using var game = StartJoined();
        game.Play("server season", "tap RushPlate/Rush");
        Claim(game, 1);
        game.Play($"until {Panel}/Continue", "wait .6", "net stall /Confirm", "locked 9", $"tap {Panel}/Continue", "wait 30", "locked 6");
        Assert.NotNull(Mine);

        // No tap follows the return of the network: the open confirmation has to be repeated by
        // the game itself.
        game.Play("net ok", "wait 30");
        Assert.Null(Mine);
        game.UntilBare();
    }

    /// <summary>
    /// In the first case the prize is claimed but the season not continued. In the second the
    /// server refuses the report and hears it after a restart. In the third the season is confirmed
    /// as well.
    /// </summary>
    [Theory]
    [InlineData("paid")]
    [InlineData("paid, and heard only at the next opening")]
    [InlineData("confirmed")]
    public void A_prize_that_one_device_has_had_is_not_paid_on_another(string how)
    {
        using var game = StartJoined();
        game.SignInAndGoOn();
        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.SignInFromHome().Choose("Server");
        tablet.Play("server season");
        tablet.Restart();
        tablet.AtHome();
        // Taken while the tablet is the device in play, since the final comparison is about the
        // tablet's wallet.
        var before = Owned;

        if (how.Contains("heard"))
            game.Enter().Net.Set(NetTrouble.Fail, "/rankings/ReceiveReward", 500);

        game.Enter().Play("tap RushPlate/Rush");
        Claim(game, 1);
        game.Play($"until {Panel}/Continue", "wait 0.6");
        game.Net.Set(NetTrouble.Ok);
        if (how == "confirmed")
            game.Play($"tap {Panel}/Continue", "wait 1");
        else if (how.Contains("heard"))
        {
            game.Restart();
            game.AtHome().OpenStandings();
        }

        // The tablet holds the final standings from its start, and is closed before it hears more.
        tablet.Enter().Net.Set(NetTrouble.Delay, "/rankings", 1);
        tablet.OpenStandings();
        tablet.Play("key escape");
        // Stops at a popup too, so a second result on the tablet fails the assertion below at once
        // instead of running into the time limit.
        tablet.Until(() => Mine == null || TZLPopupManager.CurrentPopup != null, 30);
        Assert.Equal((null, before), (Mine, Owned));
    }

    [Fact]
    public void Two_accounts_on_one_device_each_get_their_own_prize_of_a_season()
    {
        using var game = StartJoined();
        game.SignInAndGoOn();
        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        // Joins under the tablet's own entry, which becomes the second account's and ends in
        // second place behind the first device's player.
        tablet.Await(GildmoreRushHelper.Join());
        tablet.SignInFromHome("wren").Play("until SyncResultPopup", "server season");

        game.Enter().Play("tap RushPlate/Rush");
        Claim(game, 1);
        game.Play($"until {Panel}/Continue", "wait .6", "key escape", "gone RushPopup");
        game.Play("wait 1", "tap Setting", "wait .3", "tap SignOut", "wait .3", "tap LogOut", "wait 2.5", "tap OK", "wait 1", "claimed");
        game.SignInFromHome("wren").Choose("Server");
        game.Play("until SyncResultPopup", "wait .3", "tap OK", "wait 1");
        // Read after the change of account, because choosing the server's copy replaces the
        // wallet. The device has already paid first prize for this season and still owes the
        // second account its 100 coins.
        int before = Owned.Coins;

        game.Play("tap RushPlate/Rush");
        Claim(game, 2);
        Assert.Equal(before + 100, Owned.Coins);
    }

    [Fact]
    public void A_join_that_is_answered_after_a_change_of_account_does_not_count_for_the_new_one()
    {
        using var game = Start(() => Preferences.Set("GILDMORE_RUSH_HAVE_EVER_SEEN_INPUT_NAME_POPUP", 1));
        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.SignInFromHome("wren").Play("until SyncResultPopup");

        game.Enter().Play("net delay 14 /Register", "tap RushPlate/Rush", "until WeekendIntroducePopup", "wait .4");
        game.Play("tap WeekendIntroducePopup/Form/Panel/Play", "wait 6");
        game.SignInFromHome("wren").Choose("Server");
        // The answer is due 14 seconds after the tap, and 6 and 15 are waited here, so it has
        // arrived by the time the plate is read.
        game.Play("until SyncResultPopup", "wait .3", "tap OK", "wait 15", "text Rush/Face/Rank", "expect Join");
        Assert.Null(Mine);
    }

    [Fact]
    public void A_prize_stays_with_either_copy_and_is_paid_once_though_the_server_never_heard_of_it()
    {
        using var game = StartJoined();
        game.SignInAndGoOn();
        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.SignInFromHome().Choose("Server");
        tablet.Earn(40);
        // Taken on the tablet after its earnings, so the sums expected below start from the copy
        // that the first device will choose.
        var before = Owned;

        game.Enter().Play("server season", "net fail 500 /rankings/ReceiveReward", "tap RushPlate/Rush");
        Claim(game, 1);
        game.Kill();
        // Choosing the server's copy drops the local one in which the prize was paid, so the prize
        // has to be carried over: 150 coins and one bulb.
        game.Choose("Server");
        Assert.Equal((before.Coins + 150, before.Bulbs + 1), Owned);

        tablet.Kill();
        tablet.Choose("Server");
        tablet.AtHome().OpenStandings();
        tablet.Play($"tap {Panel}/Continue", "wait 2");
        Assert.Equal(((before.Coins + 150, before.Bulbs + 1), null), (Owned, Mine));
    }

    [Fact]
    public void No_prize_is_paid_by_a_rank_that_is_not_final_and_none_is_lost()
    {
        using var game = StartJoined();
        game.OpenStandings();
        game.Rival("Hazel", 9);
        game.Net.Set(NetTrouble.Fail, "/rankings/GetMyGroup", 500);
        game.SetClock(AfterEnd);
        // The popup still shows standings from before the rival's 9, and the final group cannot be
        // fetched. The claim must then do nothing and keep the entry, instead of paying by the old
        // rank.
        game.Play("claimed", "wait 0.1", $"tap {Panel}/Claim");
        Assert.Empty(game.PopupsWithin(2));
        Assert.NotNull(Mine);

        game.Net.Set(NetTrouble.Ok);
        game.Play("tap RushPlate/Rush");
        Claim(game, 2);
    }

    [Fact]
    public void A_season_whose_confirmation_was_not_answered_is_finished_all_the_same()
    {
        using var game = StartJoined();
        game.Play("server season", "tap RushPlate/Rush");
        Claim(game, 1);
        game.Net.Set(NetTrouble.Lose, "/rankings/Confirm");
        game.Play($"until {Panel}/Continue", "wait 0.6", $"tap {Panel}/Continue");
        game.Until(() => Mine == null, 20);
    }

    [Fact]
    public void A_game_that_ends_after_the_season_is_neither_counted_nor_shown()
    {
        using var game = StartJoined();
        game.Rival("Hazel", 5);
        game.Score(3);
        game.Play("server season");
        // Counting this game would lift the player above the rival's 5 and turn rank 2 into rank
        // 1, so the assertion on the rank would catch it too.
        game.Score(8);
        game.Play("tap RushPlate/Rush", $"until {Result}");

        Assert.Equal((3, 3, 2), (game.Counted(), RushSeason.BestScore, RushPopupCore.GetSeasonRank(1)));
        Assert.DoesNotContain("bugfix", game.Play("events"));
    }

    /// <summary>
    /// Takes the result popup from its appearance to its end; the caller must already have done
    /// what brings it up. Ranks up to 3 have a second popup to collect from, lower ones do not.
    /// </summary>
    private static void Claim(Game game, int rank)
    {
        game.Play($"until {Result}", "wait 0.6");
        // The word boundary keeps rank 1 from matching "#10", and the optional size tag allows for
        // a number set in its own type size.
        Assert.Matches($@"#(<size=\d+>)?{rank}\b", game.Play($"text {Result}"));
        game.Play("tap Claim");
        if (rank <= 3)
            game.Play("until Collect/Claim", "wait 0.4", "tap Collect/Claim");

        game.Play($"gone {Result}");
    }
}
