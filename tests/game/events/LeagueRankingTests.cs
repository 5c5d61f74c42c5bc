/*
 * Checks how a player gets into a ranking group, how scores and names travel through the server,
 * and what survives failures. FirebaseRanking is reached through static members, so with two
 * players the test must Enter the right game before it calls or reads them. Outcomes are read both
 * from that local state and from the server's leaves through the League helpers.
 */
using Lexiglade.Events;
using Lexiglade.Play;
using Lexiglade.Puzzle;
using static Lexiglade.Tests.Events.League;

namespace Lexiglade.Tests.Events;

public class LeagueRankingTests
{
    /// <summary>
    /// A group number is the league times a million plus a count. A best score of 50 stays in the
    /// first league, 51 enters the second and 101 the third; with 39 rivals the player takes the
    /// fortieth seat, and with 40 a new group, 1,000,001, is opened.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 1_000_000)]
    [InlineData(51, 0, 2_000_000)]
    [InlineData(101, 0, 3_000_000)]
    [InlineData(0, 39, 1_000_000)]
    [InlineData(0, 40, 1_000_001)]
    public void The_best_score_chooses_the_league_and_a_full_group_opens_the_next(int best, int rivals, int group)
    {
        using var game = Start();
        BestScore = best;
        for (int i = 0; i < rivals; i++)
            game.AddRival($"Rival{i}", i);

        game.Joined();

        Assert.Equal((Week, group), (FirebaseRanking.GetRankingIndex(), FirebaseRanking.GetGroupIndex()));
        // Integer division brings the group back to its league: 1,000,001 gives 1.
        Assert.Equal($"{group}", game.Leaf($"new_rankings/{Week}/info/current_group/{group / 1_000_000}"));
        Assert.Matches("^\"Player[0-9]{4}\"$", game.MyLeaf("name"));
        // The player is counted too: 39 rivals make 40 rows, while 40 rivals fill the first group
        // and leave the player alone in the next.
        Assert.Equal(rivals % 40 + 1, FirebaseRanking.rankingInfos.Count);
    }

    [Fact]
    public void Players_of_a_group_see_each_others_name_and_best_score()
    {
        using var ada = Start().Joined();
        // Read while Ada's game is the current one; after Ben has joined, the same property would
        // speak of him.
        string id = FirebaseRanking.RankingId;
        var ben = ada.JoinReturning("ben", level: 30, before: DeclineInvitation).Joined();

        ada.Enter();
        FirebaseRanking.SetUserName("Ada");
        FirebaseRanking.WriteScore(40);
        ada.Wait(.5);
        // The lower score of 39 comes after 40 and must not replace it in the row that Ben sees.
        FirebaseRanking.WriteScore(39);
        ada.Wait(.5);

        ben.Enter();
        Assert.Equal(new RankingInfo(id, 40, "Ada"), FirebaseRanking.rankingInfos[id]);
    }

    [Fact]
    public void Without_a_connection_the_week_is_kept_and_a_score_goes_up_later()
    {
        using var game = Start().Joined();
        game.Play("offline");
        // The score is set locally and sent while offline; the two saves below are what carry it
        // over the kill.
        FirebaseRanking.WriteScore(BestScore = 33);
        Root.Data.gameData.SaveContext();
        Preferences.Save();
        game.Kill();
        game.UntilFirstPage();
        FirebaseRanking.CheckRanking();
        game.Wait(20);
        // Twenty seconds without a connection leave the ranking uninitialized, yet the group and
        // the best score are still known.
        Assert.Equal((false, FirstGroup, 33), (FirebaseRanking.Initialized, FirebaseRanking.GetGroupIndex(), BestScore));

        game.Play("online");
        // No second CheckRanking is made here, so the pending one has to finish by itself within
        // 60 seconds.
        game.Until(() => FirebaseRanking.Initialized, 60);
        Assert.Equal(33, FirebaseRanking.rankingInfos[FirebaseRanking.RankingId].score);
    }

    [Fact]
    public void A_refused_group_can_be_asked_for_again()
    {
        using var game = Start();
        game.Play("net fail 403 /groups/");
        FirebaseRanking.CheckRanking();
        // The end of GroupInitializing shows that the refused attempt is over; only then can
        // Joined, below, ask again.
        game.Until(() => !FirebaseRanking.GroupInitializing);
        Assert.False(FirebaseRanking.Initialized);

        game.Play("net ok");
        game.Joined();
    }

    [Fact]
    public void A_score_of_the_old_layout_is_carried_into_the_new_row()
    {
        using var game = Start();
        // The old layout lies under rankings, not new_rankings, with the player's row named by
        // DeviceUniqueId. Joining copies the 64 but not group 7, and then removes the old id.
        Preferences.Set("RANKING_INDEX", Week);
        Preferences.Set("RANKING_GROUP", 7);
        Preferences.Set("DeviceUniqueId", "old");
        game.StoreLeaf($"rankings/{Week}/groups/7/old/score", "64");

        game.Joined();

        Assert.Equal(("64", FirstGroup, false), (game.MyLeaf("score"), FirebaseRanking.GetGroupIndex(), Preferences.Has("DeviceUniqueId")));
    }

    [Fact]
    public void A_deletion_fails_after_fifteen_seconds_and_forgets_nothing_until_it_works()
    {
        using var game = Start().Joined();
        Preferences.Set("DeviceUniqueId", "old");
        // Only the old layout's path stalls; the old id set above makes the deletion go there as
        // well.
        game.Net.Set(NetTrouble.Stall, "/hosted/db/rankings");
        var deletion = FirebaseRanking.DeleteRanking();
        game.Wait(14.5);
        Assert.False(deletion.IsCompleted);
        // After 14.5 seconds the deletion is still open, and one more second must bring its
        // failure, with the old id kept for another try.
        Assert.Equal((false, true), (game.Await(deletion, 1).isOk, Preferences.Has("DeviceUniqueId")));

        game.Play("net ok", "wait 40");
        Assert.True(game.Await(FirebaseRanking.DeleteRanking()).isOk);
        Assert.Equal((null, false), (game.MyLeaf("score"), Preferences.Has("DeviceUniqueId")));
    }

    /// <summary>
    /// In 2024 a reset clears the best score of 80 to -1 and joins the ranking; in 2026 it keeps
    /// the 80, marks the weekend as cleared and joins nothing.
    /// </summary>
    [Theory]
    [InlineData("2024-06-05T12:00", -1, false, true)]
    [InlineData("2026-03-10T12:00", 80, true, false)]
    public void Since_the_changeover_a_reset_leaves_the_game_alone_and_joins_nothing(string at, int best, bool isClear, bool joins)
    {
        using var game = Start(at);
        Preferences.Delete("PLAYER_TUTORIAL_CLEAR");
        BestScore = 80;
        FirebaseRanking.ResetRankingIndex();
        game.Wait(1);

        Assert.Equal((best, isClear, joins), (BestScore, Root.Data.gameData.record.isClearWeekend, FirebaseRanking.Initialized));
    }
}
