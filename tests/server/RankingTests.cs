/*
 * Tests the weekly rankings over HTTP: how seasons follow each other, how scores are ordered in a
 * group, and how rewards are claimed. A player registers, submits scores, claims the reward once
 * the season is over, and confirms, which frees them to register again. Pass moves the server's
 * clock, so that seasons end without waiting, and Operate("season") ends one early. Listed and
 * Standings turn replies into short text that shows order and content in one comparison.
 */
using static Lexiglade.Server.Tests.TestServer;

namespace Lexiglade.Server.Tests;

public sealed class RankingTests : IDisposable
{
    private const double Day = 86400;

    private readonly TestServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void Seasons_roll_by_the_clock_and_the_operator_and_skip_those_that_nobody_saw()
    {
        var ada = server.NewPlayer();
        Assert.Equal("1 03-09T08:00 03-16T08:00", Listed(ada));

        // Thirty days later the weekly grid has moved on by four weeks, from 03-09 to 04-06, but
        // the number rises only from 1 to 2, since the seasons between were never listed.
        server.Pass(30 * Day);
        Assert.Equal("2 04-06T08:00 04-13T08:00", Listed(ada));

        Join(ada, "Ada");
        server.Backend.Settings.SeasonDays = 2;
        server.Operate("season");
        // Season 2 now ends at the moment of the command, and season 3 starts there with the new
        // length of two days. Ada still sees the old one because she joined it and has not
        // confirmed.
        Assert.Equal("3 04-09T12:00 04-11T12:00, 2 04-06T08:00 04-09T12:00 over", Listed(ada));

        Assert.Equal("success", Ask("Confirm", ada));
        Assert.Equal("3 04-09T12:00 04-11T12:00", Listed(ada));
        Assert.Empty(Post("GetRankingDocuments", ada)["groups"]!);

        // A clock that is set back must not bring back an old number: the season for that time
        // gets the number 4.
        server.Pass(-30 * Day);
        Assert.Equal("4 03-09T08:00 03-11T08:00", Listed(ada));
    }

    [Fact]
    public void The_highest_score_stands_ties_go_to_the_earlier_and_nothing_counts_after_the_end()
    {
        // Cleo registers under the name Ben, so names need not be unique. Her first Submit renames
        // her.
        var (ada, ben, cleo) = (Join(server.NewPlayer(), "Ada"), Join(server.NewPlayer(), "Ben"), Join(server.NewPlayer(), "Ben"));
        Submit(cleo, "Cleo", 20);
        Submit(ada, "Ada", 20);
        Submit(ben, "Ben", 30);
        Submit(ben, "Benny", 5);
        // Repeating an equal score must not count as a later one, or Cleo would lose the tie to
        // Ada. Ben's 5 above changes his name but leaves his 30.
        Submit(cleo, "Cleo", 20);
        Assert.Equal("Benny 30, Cleo 20, Ada 20", Standings(ada));
        Assert.Equal("Ranking is still ongoing", Ask("Confirm", ada));
        Assert.Equal("Ranking is still ongoing", Ask("ReceiveReward", ada));

        server.Pass(7 * Day);
        Assert.Equal("Ranking is over", Submit(ada, "Ada", 99));
        Assert.Equal("In a group", server.Outcome("/rankings/Register", ada, Body(name: "Ada")));
        Assert.Equal("Benny 30, Cleo 20, Ada 20", Standings(ada));
        Assert.Equal("""{"coin":50,"answer":2}""", Json.Write(Post("ReceiveReward", ada)["reward"]));
        Assert.Equal("rewards have been claimed by the user", Ask("ReceiveReward", ada));
        Assert.Empty(Post("GetReward", ada)["rankingIds"]!);
        Assert.Equal(150, (int)Post("GetReward", ben)["reward"]!["coin"]!);

        // Until Confirm, the finished group holds Ada and Register answers "In a group".
        // Afterwards she starts in a new group with 0.
        Ask("Confirm", ada);
        Assert.Equal("Ada 0", Standings(Join(ada, "Ada")));
        server.Post("/account/DeleteId", ben);
        Assert.Equal("Cleo 20, Ada 20", Standings(cleo));
    }

    [Fact]
    public void A_group_holds_forty_of_one_tier()
    {
        // The 42 registrations come in quick succession and would otherwise run into the rate
        // limit.
        server.Backend.Settings.Rate = int.MaxValue;
        // This setting makes tier 2 valid. Without it, Register refuses that tier, as the first
        // row of the theory below expects.
        server.Backend.Settings.Tiers = [50];
        var players = Enumerable.Range(0, 41).Select(_ => Join(server.NewPlayer(), "Low")).ToList();
        var high = Join(server.NewPlayer(), "High", tier: "2");

        // The 41st player of the tier opens a second group, and the player of the other tier is
        // alone in a third.
        Assert.Equal([40, 1, 1], new[] { players[0], players[40], high }.Select(player => Post("GetMyGroup", player)["ranking"]!.Count()));
        server.Operate("season");
        // This player registered but never submitted a score, so there is no reward to receive.
        Assert.Equal("not ranked", Ask("ReceiveReward", players[10]));
    }

    [Theory]
    [InlineData("Register", "rush", "2", "Ada", 0, "invalid input")]
    [InlineData("Register", "rush", "1", "", 0, "invalid input")]
    [InlineData("Register", "other", "1", "Ada", 0, "No Ranking Available")]
    [InlineData("Submit", "rush", "1", "Ada", -1, "invalid input")]
    [InlineData("Submit", "rush", "1", "Ada", 1, "ranking not found")]
    [InlineData("GetMyGroup", "rush", "1", "Ada", 0, "ranking not found")]
    public void What_cannot_be_done_is_refused(string route, string rankingId, string tier, string name, int score, string reason) =>
        Assert.Equal(reason, server.Outcome($"/rankings/{route}", server.NewPlayer(), Body(name, tier, score, rankingId)));

    private static object Body(string name = "", string tier = "1", int score = 0, string rankingId = "rush") =>
        new { deviceId = "device", rankingId, tier, name, score };

    private JObject Post(string route, User user) => server.Post($"/rankings/{route}", user, Body());
    private string Ask(string route, User user) => server.Outcome($"/rankings/{route}", user, Body());
    private string Submit(User user, string name, int score) => server.Outcome("/rankings/Submit", user, Body(name, score: score));

    private User Join(User user, string name, string tier = "1")
    {
        Assert.Equal("success", server.Outcome("/rankings/Register", user, Body(name, tier)));
        return user;
    }

    /// <summary>
    /// Characters 5 to 15 of a time such as 2026-03-09T08:00:00Z are 03-09T08:00, without year and
    /// seconds.
    /// </summary>
    private string Listed(User user) => string.Join(", ", Post("GetRankings", user)["rankings"]!.Select(each =>
        $"{each["seasonNumber"]} {$"{each["startTime"]}"[5..16]} {$"{each["endTime"]}"[5..16]}{((bool)each["isAlive"]! ? "" : " over")}"));

    /// <summary>
    /// The ranking is a JSON object whose properties stand in order of rank. A property's name
    /// begins with the player's name, up to the first bar.
    /// </summary>
    private string Standings(User user) => string.Join(", ",
        ((JObject)Post("GetMyGroup", user)["ranking"]!).Properties().Select(row => $"{row.Name.Split('|')[0]} {row.Value["score"]}"));
}
