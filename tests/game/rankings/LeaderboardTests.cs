/*
 * Plays the game against its test server to check the leaderboard page: how stored player records
 * become rows, when the cached lists are fetched again, and what the page shows while the server
 * fails, stalls or comes back. Most tests begin with AtHome, then drive the game by Play scripts
 * and by direct calls to TallyboardHelper and LeaderboardDataHelper. Requests are counted with
 * Asked, and the expected numbers hold because reading the request log also empties it. A count
 * therefore covers the time since the previous reading, and an extra reading in between would
 * change the next result.
 */
using Lexiglade.Puzzle;
using Q7RModule.Core;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Covey;
using Q7RPlatform.Tallyboard;
using Q7RPlatform.Tallyboard.Template;

namespace Lexiglade.Tests.Rankings;

public class LeaderboardTests
{
    /// <summary>
    /// The two seconds let the fetches of the start go out, so a test can count or discard them
    /// before its own steps. The caller disposes of the game.
    /// </summary>
    private static Game AtHome(int level = 5)
    {
        var game = Game.StartReturning(level);
        game.Wait(2);
        return game;
    }

    /// <summary>
    /// Splitting on the route yields one piece more than there are matches, hence the minus one.
    /// The match is on a prefix, so a longer route that begins the same way counts too.
    /// </summary>
    private static int Asked(Game game, string route) => game.Play("requests").Split($"/boards/{route}").Length - 1;

    /// <summary>
    /// The badge may come as a number or as digits in a string, and one too large for an int, such
    /// as 1e99, reads as -1. A blank team id is kept as it is but does not count as a team. If
    /// teamInfo is no object, or the metadata is null, the id is null and the badge 0. The record
    /// names no rank and has an empty name, so rank 1 comes from its place in the collection and
    /// the name from the fallback.
    /// </summary>
    [Theory]
    [InlineData("""{"teamInfo":{"teamId":42,"teamName":"Owls","metaData":{"badgeIndex":3}}}""", "42", 3, true)]
    [InlineData("""{"teamInfo":{"teamId":"a","metaData":{"badgeIndex":"7"}}}""", "a", 7, true)]
    [InlineData("""{"teamInfo":{"teamId":"a","metaData":{"badgeIndex":1e99}}}""", "a", -1, true)]
    [InlineData("""{"teamInfo":{"teamId":"  "}}""", "  ", -1, false)]
    [InlineData("""{"teamInfo":[1]}""", null, 0, false)]
    [InlineData("null", null, 0, false)]
    public void A_players_team_is_read_from_metadata_of_any_shape(string metaData, string? teamId, int badge, bool hasTeam)
    {
        using var game = Game.Start();
        var record = SimpleJsonConverter.Deserialize<PlayerItemData>($$"""{"userId":"x","name":"","metaData":{{metaData}}}""");
        var entry = Assert.Single(new TallyboardPlayerItemDataCollection([record]));

        Assert.Equal((1, "AnonymousPlayer", teamId, badge, hasTeam),
            (entry.Rank, entry.Name, entry.TeamId, entry.TeamBadgeIndex, entry.HasTeam));
    }

    [Fact]
    public void Lists_are_fetched_once_an_hour_and_after_an_upload_or_a_new_name()
    {
        using var game = AtHome();
        Assert.Equal(1, Asked(game, "players/list"));
        // This count is thrown away: the call brings both lists up to date and empties the log, so
        // that the next reading can be 0.
        Read();

        Assert.Equal(0, Read());
        game.Play("now 2026-03-10T13:01");
        Assert.Equal(1, Read());
        Assert.True(TallyboardHelper.IsFirstUpload);
        game.Await(LeaderboardDataHelper.UploadPlayerData(5, 5));
        Assert.Equal((1, false), (Read(), TallyboardHelper.IsFirstUpload));
        game.Await(TeamDBController.Instance.ChangeNameAsync("Robin"));
        Assert.Equal(1, Read());
        // Refreshing the player's info without a new name must leave the caches alone, unlike
        // ChangeNameAsync above.
        TeamDBController.Instance.UpdateMyInfoAsync().Forget();
        game.Wait(1);
        Assert.Equal(0, Read());

        int Read()
        {
            game.Await(Task.WhenAll(
                TallyboardHelper.GetLocalPlayerItemDataCollection(), TallyboardHelper.GetGlobalPlayerItemDataCollection()));
            return Asked(game, "players/list");
        }
    }

    [Fact]
    public void A_failed_fetch_keeps_the_players_and_empties_the_friends()
    {
        using var game = AtHome();
        game.Await(LeaderboardDataHelper.UploadPlayerData(5, 5));
        Assert.Equal((true, true), Ranked());

        // Without this the cached lists would answer and the 500 would never be met.
        TallyboardHelper.ReserveUpdateAllCaches();
        game.Play("net fail 500 /boards");
        Assert.Equal((true, false), Ranked());

        (bool, bool) Ranked() => (
            game.Await(TallyboardHelper.GetGlobalPlayerItemDataCollection())!.HasRank,
            game.Await(TallyboardHelper.GetFriendItemDataCollection()).HasRank);
    }

    [Fact]
    public void An_upload_during_a_fetch_is_on_the_next_list()
    {
        using var game = AtHome();
        TallyboardHelper.ReserveUpdateAllCaches();
        // The delay catches just the early fetch: half a second later it is under way, and the
        // network is normal again before the upload. The early task must still be open afterwards,
        // or the test would prove nothing. The next read may not settle for that older answer,
        // since it has to contain the player.
        game.Play("net delay 3 /boards/players/list");
        var early = TallyboardHelper.GetGlobalPlayerItemDataCollection();
        game.Play("wait .5", "net ok");
        game.Await(LeaderboardDataHelper.UploadPlayerData(5, 5));

        Assert.False(early.IsCompleted);
        Assert.True(game.Await(TallyboardHelper.GetGlobalPlayerItemDataCollection())!.HasRank);
    }

    [Fact]
    public void The_friends_are_drawn_like_players_and_the_hall_of_fame_has_no_list()
    {
        using var game = AtHome(level: 30);
        game.Play("tap Tabs/Tallyboard", "wait 2");
        var root = Assert.Single(SceneObject.FindAll<LeaderboardRoot>());

        root.ChangeLeaderboard(Group.Friends, SubGroup.Global);
        game.Play("wait .5", "text View/Content/Tallyboard_LeaderboardFriendItem", "expect User", "expect 30");
        root.ChangeLeaderboard(Group.Players, SubGroup.HallOfFame);
        game.Play("until State/Disconnected 1");
    }

    [Fact]
    public void The_own_row_is_pinned_exactly_while_it_is_out_of_sight_and_a_tap_scrolls_to_it()
    {
        using var game = AtHome(level: 30);
        // The rivals score 0 to 29 and 31 to 60, leaving out the player's 30. Thirty of them are
        // ahead, so the player is 31st, far enough down to be out of sight when the list opens.
        for (int i = 0; i < 60; i++)
            game.Server.Data.Run("INSERT INTO board_players VALUES ($1, $1, $2, 0, 'US', '{}')", $"Rival{i}", i < 30 ? i : i + 1);

        // A player who replays an early level keeps their place.
        Root.Data.gameData.record.currPackIndex = 0;
        game.Play("tap Tabs/Tallyboard", "wait 2", "text Table/Pinned", "expect 31", "expect 30");
        game.Play("tap Pinned/Tallyboard_LeaderboardPlayerItem");
        game.Play("wait .6", "gone Table/Pinned 0", "text Table/List", "expect User", "wheel -1 0 0", "until Table/Pinned 1");
    }

    [Fact]
    public void At_the_lists_end_the_pinned_row_leaves_the_last_one_in_sight()
    {
        using var game = AtHome(level: 30);
        for (int i = 0; i < 30; i++)
            game.Server.Data.Run("INSERT INTO board_players VALUES ($1, $1, 1, 0, 'US', '{}')", $"Rival{i}");

        game.Play("tap Tabs/Tallyboard", "wait 2", "wheel -60 0 0", "wait 2", "until Table/Pinned 0");
        // ToDictionary throws on a repeated rank, so this also checks that the own row, first with
        // level 30 against thirty rivals at 1, is not drawn twice. The pinned row and row 31 may
        // touch but not overlap.
        var rows = SceneObject.FindAll<LeaderboardPlayerItem>().ToDictionary(row => row.Data!.Rank, row => row.Owner.WorldRect);
        Assert.True(rows[31].Min.Y >= rows[1].Max.Y);
    }

    [Fact]
    public void A_visit_uploads_at_most_every_ten_minutes()
    {
        using var game = AtHome();
        // The minutes are added to the clock one after the other: an upload at 0, none at 9, and
        // one again at 10. Going to another tab in between makes the next tap a new visit.
        foreach (var (minutes, uploads) in new[] { (0, 1), (9, 0), (1, 1) })
        {
            game.Host.Time.Advance(minutes * 60);
            game.Play("tap Tabs/Tallyboard", "wait 1.5", "tap Tabs/Covey", "wait .5");
            Assert.Equal(uploads, Asked(game, "players/update"));
        }
    }

    [Fact]
    public void A_silent_server_holds_nobody_and_the_list_comes_when_it_answers()
    {
        using var game = Game.Prepare();
        // The stall is set before the restart, so the fetches of the new run hang from their
        // beginning.
        game.Play("claimed", "open 0 2", "net stall /boards", "restart", "until MainTab/Play", "wait 1");
        game.Play("tap Tabs/Tallyboard", "until State/Loading .5", "wait 1");
        Assert.False(ScreenLock.IsAnyLock);
        game.Play("until State/Loading 0", "until State/Disconnected 60", "tap Tabs/Covey", "wait .5", "net ok", "tap Tabs/Tallyboard");
        game.Play("until Table/Empty 20", "gone State/Disconnected 0");
    }

    [Fact]
    public void A_run_that_began_without_the_server_finds_the_lists_once_it_is_back()
    {
        using var game = AtHome();
        game.Play("net fail 500 /account/", "restart", "until MainPage", "wait 7", "tap Tabs/Tallyboard", "until State/Disconnected 20", "wait 2");
        game.Play("tap Tabs/Main", "wait 2", "net ok", "tap Tabs/Tallyboard", "wait 4", "gone State/Disconnected 0", "text Table/List");
        game.Play("expect User");
    }

    [Theory]
    [InlineData("offline")]
    [InlineData("net fail 500")]
    [InlineData("net fail 500 /boards")]
    public void An_open_list_finds_its_way_back_with_the_players_entry(string trouble)
    {
        using var game = AtHome();
        // The tab stays open from here on, so the list has to recover by itself. Both "net ok" and
        // "online" follow because the cases break the connection in different ways. Finding User
        // in the list shows that the player's own entry has arrived as well.
        game.Play(trouble, "restart", "until MainPage", "wait 7", "tap Tabs/Tallyboard", "until State/Disconnected 20", "wait 2");
        game.Play("net ok", "online", "gone State/Disconnected 40", "wait 10", "text Table/List", "expect User");
    }
}
