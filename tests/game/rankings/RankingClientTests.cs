/*
 * Checks the client side of the weekly rush against the test server: joining, standings and tiers,
 * and above all that points are neither lost nor counted twice nor given to the wrong account or
 * server. A typical test starts with Start or StartJoined from Rush, sets a network trouble,
 * records scores, and then compares three values: the score on the server (Counted), the season
 * data on the device (Mine) and RushSeason.BestScore. Scores do not add up; a season keeps the
 * highest. Mine and RushSeason are static and speak for one device at a time, so tests with a
 * second device call Enter before they return to the first.
 */
using Lexiglade.Accounts;
using Lexiglade.Play;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Tests.Accounts;
using Q7RPlatform.Covey;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;
using Q7RPlatform.GildmoreRush.Template.Rush;
using Q7RPlatform.Tallyboard.Template;
using static Lexiglade.Tests.Rush;

namespace Lexiglade.Tests;

public sealed class RankingClientTests
{
    private const string Stored = "GildmoreMyDataStorage_production";

    [Fact]
    public void A_cache_shares_a_fetch_keeps_its_value_through_a_failure_and_drops_a_push_during_a_fetch()
    {
        using var game = Game.Start(at: "2026-03-10T12:00");
        // The answer is held back so that the test decides when the fetch ends. The lambda below
        // reads the variable anew at each call, so assigning a new source later changes what the
        // next fetch returns.
        var (fetches, answer) = (0, new TaskCompletionSource<string?>());
        var cache = new TimerCache<string>(TimeSpan.FromSeconds(30), () =>
        {
            fetches++;
            return answer.Task;
        });

        var (first, second) = (cache.GetDataAsync(), cache.GetDataAsync());
        cache.ForceUpdate("pushed");
        answer.SetResult("fetched");
        // The clock now stands at exactly the cache's lifetime of thirty seconds. No update is
        // called for yet, but one is by the time both reads have been awaited.
        game.SetClock("2026-03-10T12:00:30");
        Assert.False(cache.IsNeedUpdate);
        Assert.Equal(("fetched", "fetched", 1), (game.Await(first), game.Await(second), fetches));
        Assert.True(cache.IsNeedUpdate);

        answer = new TaskCompletionSource<string?>();
        // A null answer stands for a failed fetch. The old value is returned, and the cache still
        // asks for an update so that a later read tries again.
        answer.SetResult(null);
        Assert.Equal("fetched", game.Await(cache.GetDataAsync()));
        Assert.True(cache.IsNeedUpdate);

        cache.ForceUpdate("pushed");
        cache.ReserveUpdate();
        // Two fetches were made above, so a total of 3 allows these two reads one more between
        // them. The reserved fetch yields null again, and the pushed value, still within its
        // thirty seconds, serves both.
        Assert.Equal(("pushed", "pushed", 3), (game.Await(cache.GetDataAsync()), game.Await(cache.GetDataAsync()), fetches));
    }

    /// <summary>
    /// An empty reason and a missing one are told apart, as are an unknown result and a reply
    /// without a body. Whatever the cause, there must be no season data and the best score must
    /// stay at -1, its value outside a season.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"failure","reason":"No Ranking Available"}""", JoinResultType.FailNoRankingAvailable)]
    [InlineData("""{"result":"failure","reason":""}""", JoinResultType.FailServerException)]
    [InlineData("""{"result":"failure"}""", JoinResultType.FailUnknownReasonCase)]
    [InlineData("""{"result":"maybe","unheardOf":1}""", JoinResultType.FailUnknownResultCase)]
    [InlineData("", JoinResultType.FailRegisterIsNull)]
    public void A_join_that_is_refused_stores_nothing(string reply, JoinResultType expected)
    {
        using var game = Start();
        game.Fake("/rankings/Register", reply);
        Assert.Equal(expected, game.Await(GildmoreRushHelper.Join()));
        Assert.Equal((null, -1), (Mine, RushSeason.BestScore));
    }

    [Fact]
    public void Standings_keep_the_servers_order_and_bring_the_teams()
    {
        using var game = StartJoined();
        // Two traps for the reader of the reply: the part of a name from the bar on is not shown,
        // and a team name that looks like a date must stay text, though Json.NET turns such
        // strings into dates by default. Rival derives the badge from the score, so Hazel's is 12.
        game.Rival("Hazel|77", 12, "2026-03-10T12:00:00Z");
        game.Rival("Odette", 40);
        GildmoreRushHelper.ReserveUpdateCache();

        var standings = game.Await(GildmoreRushHelper.GetLeaderboardData())!;
        var rows = standings.itemDatas.Cast<RushItemData>();
        Assert.Equal(["1 Odette 40  0", "2 Hazel 12 2026-03-10T12:00:00Z 12", "3 Robin 0  0"],
            rows.Select(row => $"{row.Rank} {row.Name} {row.Score} {row.TeamName} {row.TeamBadgeIndex}"));
        Assert.Equal(3, Mine!.rank);
        // Badge indexes start at 0 and sprite names at 01, so index 4 is badge 05. An index of -1
        // has no sprite.
        Assert.Equal(("img_teamBadge_05", null), (TeamDelegate.GetTeamBadgeSprite(4)?.Name, TeamDelegate.GetTeamBadgeSprite(-1)));
        Assert.Equal(new DateTime(2026, 3, 16, 8, 0, 0), Mine.localEndTime, TimeSpan.FromSeconds(2));

        // Writing with one instance and reading with another sends the standings through storage,
        // so the team's badge must survive being saved.
        new LeaderboardPrefs(Q7VXConfig.Environment.Production).Set("kept", standings);
        Assert.Equal(12, new LeaderboardPrefs(Q7VXConfig.Environment.Production).Get("kept")!.itemDatas[1].TeamInfo!.teamBadge);
    }

    /// <summary>
    /// The player has reached level 30. A bound includes its own level: 30 falls under a first
    /// bound of 30 (tier 1) but is past 29 (tier 2), and being past both bounds gives tier 3.
    /// Without bounds there is a single tier.
    /// </summary>
    [Theory]
    [InlineData(new[] { 30, 50 }, 1)]
    [InlineData(new[] { 29, 50 }, 2)]
    [InlineData(new[] { 10, 20 }, 3)]
    [InlineData(new int[0], 1)]
    public void The_furthest_level_decides_the_tier(int[] bounds, int tier)
    {
        using var game = Start();
        (Root.Data.gameData.record.currPackIndex, Root.Data.gameData.record.currLevelIndex) = (0, 4);
        game.Server.Settings.Tiers = [.. bounds];
        game.Wait(1.1);
        game.Await(GildmoreRushHelper.Join());
        Assert.Equal(tier, game.Await(GildmoreRushHelper.GetLeaderboardData())!.tier);
    }

    [Theory]
    [InlineData(NetTrouble.Fail)]
    [InlineData(NetTrouble.Lose)]
    [InlineData(NetTrouble.Stall)]
    public void Points_that_did_not_arrive_are_sent_at_the_next_start_and_count_once(NetTrouble trouble)
    {
        using var game = StartJoined();
        game.Score(3);
        game.Net.Set(trouble, "/rankings", 500);
        game.Score(7);
        game.Wait(32);
        // Progress shown to the player stays at the 3 points the server has confirmed, even after
        // the failed request has had 32 seconds to give up.
        Assert.Equal(3, Manager.CurrentProgressInGame);

        game.Net.Set(NetTrouble.Ok);
        // The run ends without an orderly exit, so the 7 must already have been stored when it was
        // scored. The server then holds 7 whatever became of the first request, not 10 or 14.
        game.Kill();
        game.AtHome();
        Assert.Equal((7, 7, 7), (game.Counted(), Mine!.score, RushSeason.BestScore));
    }

    [Fact]
    public void Points_that_did_not_arrive_outlive_a_sign_in_that_keeps_the_account()
    {
        using var game = StartJoined();
        game.Score(3);
        game.Net.Set(NetTrouble.Fail, "/rankings", 500);
        game.Score(14);
        // The network recovers just before the sign-in, so the 14 points are still waiting on the
        // device when the account is linked.
        game.Net.Set(NetTrouble.Ok);
        game.SignInAndGoOn();
        game.Wait(1);
        Assert.Equal((14, 14, 14), (game.Counted(), Mine!.score, RushSeason.BestScore));
    }

    /// <summary>
    /// In the first case the 14 points belong to an account known to this device alone. Signing in
    /// and choosing the server's side moves the player to the account with the tablet's 4, and the
    /// 14 stay behind. In the second case the 14 already belong to the games account, and the
    /// tablet's 4 must not replace them even though its player chooses the local side.
    /// </summary>
    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 14)]
    public void Points_stay_with_their_account(bool isGamesAccount, int points)
    {
        using var game = StartJoined();
        if (isGamesAccount)
            game.SignInAndGoOn();

        game.Score(14);
        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.Await(GildmoreRushHelper.Join());
        tablet.Score(4);
        tablet.SignInFromHome();
        if (isGamesAccount)
        {
            tablet.Choose("Local");
            game.Enter().Restart();
            game.UntilFirstPage();
        }
        else
            game.Enter().SignInFromHome();

        game.Choose("Server");
        game.Wait(2);
        Assert.Equal((points, points, points), (game.Counted(), Mine!.score, RushSeason.BestScore));
    }

    [Theory]
    [InlineData("{\"myDatas\":")]
    [InlineData("{\"myDatas\":{\"GildmoreRush\":null},\"rankingUniqueIdTable\":null}")]
    [InlineData("")]
    public void A_season_that_the_device_has_lost_is_restored_and_sets_the_best_score(string stored)
    {
        using var game = StartJoined();
        game.Score(5);
        // A best score that is plainly wrong is planted here. The restored season has to set it
        // back to the server's 5 rather than keep the higher of the two.
        RushSeason.BestScore = 80;
        // Guards the test itself: if the data were kept under another key, the damage below would
        // hit nothing and the test would pass without a loss.
        Assert.True(Preferences.Has(Stored));
        Preferences.Set(Stored, stored);

        game.Restart();
        game.AtHome();
        Assert.Equal(("rush-1", 5, 5), (Mine!.rankingUniqueId, Mine.score, RushSeason.BestScore));
    }

    [Fact]
    public void A_second_device_takes_the_season_over_and_the_first_never_counts_beyond_the_best()
    {
        using var game = StartJoined();
        game.SignInAndGoOn();
        game.Score(4);

        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.SignInFromHome().Choose("Server");
        Assert.Equal((4, 4, "#1"), (Mine?.score, RushSeason.BestScore, tablet.Play("text Rush/Face/Rank")));
        tablet.Score(20);

        // The 9 is more than this device knew of, which was 4, but less than the tablet's 20. It
        // neither lowers the score nor is added to it, and the first device learns the 20.
        game.Enter().Score(9);
        Assert.Equal((20, 20, 20), (game.Counted(), Mine!.score, RushSeason.BestScore));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_second_device_leaves_the_player_their_name(bool isInSeason)
    {
        using var game = isInSeason ? StartJoined() : Start();
        game.Await(LeaderboardDataHelper.UploadPlayerData(5, 5));
        game.SignInAndGoOn();

        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.SignInFromHome().Choose("Server");
        if (isInSeason)
            tablet.Score(3);
        else
            tablet.Await(LeaderboardDataHelper.UploadPlayerData(6, 6));

        // A table name cannot be an SQL parameter, so it is put into the text, chosen from two
        // constants. Both tables are checked because a score and a leaderboard upload each carry a
        // name that could overwrite Robin.
        string table = isInSeason ? "ranking_entries" : "board_players";
        Assert.Equal("Robin", game.Server.Data.Text($"SELECT name FROM {table} WHERE account = $1", OrrinHelper.UserId));
    }

    [Fact]
    public void A_second_device_keeps_the_bars_of_the_players_name()
    {
        // Start runs this after its own setting of the name, so "|Tom|" wins over "Robin". Names
        // from the server are otherwise cut at a bar, and this one has to come back whole.
        using var game = Start(() => Preferences.Set(Covey.DefaultUserNameKey, "|Tom|"));
        game.Await(GildmoreRushHelper.Join());
        game.SignInAndGoOn();

        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.SignInFromHome().Choose("Server");
        tablet.Score(3);
        Assert.Equal("|Tom|", PlayerName.Current);
    }

    /// <summary>
    /// With the flag set, the game also restarts during the trouble, so it has to work from what
    /// the device has stored. Without it the trouble meets a running game.
    /// </summary>
    [Theory]
    [InlineData("net fail 500 /rankings", true)]
    [InlineData("net fail 500 /account", true)]
    [InlineData("offline", true)]
    [InlineData("net fail 500 /rankings", false)]
    public void Points_that_did_not_arrive_are_sent_as_soon_as_the_server_answers(string trouble, bool fromTheStart)
    {
        using var game = StartJoined();
        game.Score(2);
        game.Play(trouble);
        if (fromTheStart)
            game.Restart();

        game.AtHome();
        if (fromTheStart)
        {
            // Joining is refused while nothing could be initialized, yet the season joined earlier
            // is still read from the device.
            Assert.Equal(JoinResultType.FailInitialize, game.Await(GildmoreRushHelper.Join()));
            Assert.Equal("rush-1", game.Await(GildmoreRushHelper.GetMyDataAsync())!.rankingUniqueId);
        }

        game.Score(7);
        Assert.Equal((2, 7), (game.Counted(), Mine!.score));

        game.Play("net ok", "online");
        // No step of the player prompts this: the game must notice within thirty seconds that the
        // server answers again.
        game.Until(() => game.Counted() == 7, 30);
        Assert.Equal("#1", game.Play("until RushPlate/Rush 3", "text Rush/Face/Rank"));
    }

    [Fact]
    public void A_game_in_a_season_that_was_offered_joins_it_once()
    {
        using var game = Start();
        Manager.HaveEverSeenThisSeasonOpenPopup = true;
        // The delay keeps the join pending while the points are recorded, which gives a second
        // join or a separate Submit the chance to slip in. The log may show a single Register, so
        // that request has to carry the 7 points too.
        game.Net.Set(NetTrouble.Delay, "/rankings", .5);
        game.Score(7);
        game.Wait(4);

        Assert.Single(game.Asked("rankings"), "Register");
        Assert.Equal((7, 7, true), (game.Counted(), RushSeason.BestScore, Manager.FirstJoin));
    }

    [Fact]
    public void A_join_that_fails_is_not_tried_again_for_each_point()
    {
        using var game = Start();
        Manager.HaveEverSeenThisSeasonOpenPopup = true;
        game.Net.Set(NetTrouble.Fail, "/rankings/Register", 500);
        game.Score(20);
        // At least one attempt shows that the points do lead to a join. The upper limit of three
        // is far below the 20 points scored.
        Assert.InRange(game.Asked("rankings").Count(request => request == "Register"), 1, 3);
    }

    [Fact]
    public void A_lost_join_is_made_up_for_with_a_score_that_has_grown_meanwhile()
    {
        using var game = Start();
        Manager.HaveEverSeenThisSeasonOpenPopup = true;
        game.Net.Set(NetTrouble.Lose, "/rankings/Register");
        game.Score(7);
        // The join that makes up for the lost one now takes two seconds, during which the score
        // grows from 7 to 9. A client that sent just the score from the beginning of the join
        // would end at 7.
        game.Net.Set(NetTrouble.Delay, "/rankings/Register", 2);
        game.Score(9);
        game.Wait(5);
        Assert.Equal((9, 9, 9), (game.Counted(), Mine!.score, RushSeason.BestScore));
    }

    /// <summary>
    /// Points that come while a request is under way are gathered for the next one, so a slower
    /// server means fewer requests: at most 8 with a delay of .4 seconds against 50 without one.
    /// The lower bound of 2 shows that the gathered rest follows the first.
    /// </summary>
    [Theory]
    [InlineData(0, 50)]
    [InlineData(.4, 8)]
    public void Hundreds_of_points_share_a_few_requests_and_each_of_them_counts(double delay, int most)
    {
        using var game = StartJoined();
        game.Net.Set(NetTrouble.Delay, "/rankings/Submit", delay);
        // The log is read and dropped so that requests from before do not count below.
        game.Asked();
        game.Score(600);
        game.Wait(2);
        Assert.InRange(game.Asked("rankings").Count(request => request == "Submit"), 2, most);
        Assert.Equal((600, 600, 600), (game.Counted(), Mine!.score, Manager.CurrentProgressInGame));
    }

    [Theory]
    [InlineData("Submit")]
    [InlineData("Register")]
    public void Points_that_wait_for_an_earlier_request_do_not_go_to_another_account(string request)
    {
        using var game = request == "Submit" ? StartJoined() : Start();
        Manager.HaveEverSeenThisSeasonOpenPopup = true;
        var tablet = game.JoinReturning("tablet", Level + 1).AtHome();
        tablet.Await(GildmoreRushHelper.Join());
        tablet.Score(4);
        tablet.SignInFromHome();

        // At 14 seconds the request outlasts the change of account, so later points are still
        // queued behind it when the player becomes somebody else. The wait of 20 seconds then lets
        // it finish, and a queue that forgot its account would raise the 4.
        game.Enter().Net.Set(NetTrouble.Delay, $"/rankings/{request}", 14);
        game.Score(20);
        game.SignInFromHome().Choose("Server");
        game.Wait(20);
        Assert.Equal((4, 4, 4), (game.Counted(), Mine!.score, RushSeason.BestScore));
    }

    [Fact]
    public void Points_count_only_on_the_server_on_which_they_were_played()
    {
        const string Friends = "http://127.0.0.1:7421";
        using var game = StartJoined();
        game.Score(20);

        MoveTo("--server", Friends);
        // The other server has no season of this player yet, so the 20 from the first server must
        // not show through.
        Assert.Equal(-1, RushSeason.BestScore);
        game.Await(GildmoreRushHelper.Join());
        game.Score(14);
        game.Restart();
        Assert.Equal((14, 14), (game.AtHome().Counted(), RushSeason.BestScore));

        MoveTo();
        Assert.Equal(20, RushSeason.BestScore);
        game.Net.Set(NetTrouble.Fail, "/rankings", 500);
        // These 50 points stay unsent. The next move checks that they are not delivered to the
        // other server, the one after it that they reach their own.
        game.Score(50);

        game.Net.Set(NetTrouble.Ok);
        MoveTo("--server", Friends);
        Assert.Equal((14, 14, 14), (game.Counted(), Mine!.score, RushSeason.BestScore));
        MoveTo();
        Assert.Equal((50, 50, 50), (game.Counted(), Mine!.score, RushSeason.BestScore));

        void MoveTo(params string[] arguments)
        {
            // The arguments take effect at the next start, hence the kill. Without arguments the
            // game returns to its usual server. The second after AtHome leaves time for points
            // from an earlier run to be sent.
            game.Outside.Arguments = arguments;
            game.Kill();
            game.AtHome().Wait(1);
        }
    }

    [Fact]
    public void Another_server_has_seasons_of_its_own()
    {
        using var game = StartJoined();
        // Marks the reward as paid here, which shows as 1 in GetReceiveReward. The other server
        // must report 0, and the mark must be there again on return.
        RushSeason.MarkPaid();
        game.Outside.Arguments = ["--server", "http://127.0.0.1:7421"];
        game.Restart();
        game.AtHome();
        Assert.Equal((null, 0), (Mine, RushPopupCore.GetReceiveReward(1)));

        game.Outside.Arguments = [];
        game.Restart();
        Assert.Equal(("rush-1", 1), (Mine?.rankingUniqueId, RushPopupCore.GetReceiveReward(1)));
    }
}
