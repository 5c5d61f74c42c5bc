/*
 * Tests the ranked lists of players and teams and the limits on the values that are shown in them.
 * Rows go in through Upload or straight into the database and come back through List, which asks
 * as a stranger from the US. The "local" part of the answer therefore holds US rows, while
 * "global" holds those of other countries as well. Names turns one part into a string of names in
 * ranked order, so that an expected ranking can be written as "b c a".
 */
namespace Lexiglade.Server.Tests;

public sealed class BoardTests : IDisposable
{
    private readonly TestTeam team = new();

    private TestServer Server => team.Server;

    public void Dispose() => team.Dispose();

    [Fact]
    public void Players_are_listed_by_score_and_by_who_was_first_of_the_country_and_of_the_world()
    {
        // Both a and c end at 7, but c got there first and stays ahead, also after sending 7
        // again. The player b leads the world with 9 and is missing from the local list because of
        // DE.
        Upload("a", 5);
        Upload("b", 9, "DE");
        Upload("c", 7);
        Upload("a", 7);
        Upload("c", 7);

        // A second device of the player can be behind.
        Upload("c", 3);
        Assert.Equal(("c a", "b c a"), (Names("players", "local"), Names("players", "global")));
        // Deleting the account must take its row off the list as well.
        Server.Post("/account/DeleteId", team["c"]);
        Assert.Equal("b a", Names("players", "global"));
    }

    [Fact]
    public void Only_the_own_row_can_be_written_and_the_team_in_it_is_the_servers_word()
    {
        // The forged team is dropped for a, who is in no team, and replaced by the real one for
        // member. The motto beside it is kept in both cases.
        var forged = new { teamInfo = new { teamId = team.OtherId }, motto = "hi" };
        Assert.Equal("not authorized", Server.Outcome("/boards/players/update", team["a"], Entry("member", 1, "US")));
        Upload("a", 2);
        Upload("member", 1);
        Assert.Equal(("success", "success", "not authorized"), (Describe("a", "a"), Describe("member", "member"), Describe("a", "member")));

        var listed = List("players")["global"]!;
        Assert.Equal("""{"motto":"hi"}""", Json.Write(listed[0]!["metaData"]));
        Assert.Equal(Json.Write(new { motto = "hi", teamInfo = new { teamId = team.Id, teamName = "Foxes", metaData = new { } } }),
            Json.Write(listed[1]!["metaData"]));

        string Describe(string by, string whom) =>
            Server.Outcome("/boards/players/updateMetaData", team[by], new { userIds = new[] { team[whom].Id }, metaData = forged });
    }

    /// <summary>
    /// When the leader sends the update, Foxes move to DE with badge 4, which leaves Owls alone in
    /// the US list. When co sends it, nothing changes and both teams stay. Name and score keep
    /// their values in both cases.
    /// </summary>
    [Theory]
    [InlineData("leader", "Owls", 4)]
    [InlineData("co", "Foxes Owls", null)]
    public void Only_its_leader_moves_a_team_and_nobody_sets_its_score(string by, string local, int? badge)
    {
        var sent = new { teamId = team.Id, name = "Wolves", score = 9999, country = "DE", metaData = new { badgeIndex = 4 } };
        Server.Post("/boards/teams/update", team[by], sent);

        var first = List("teams")["global"]![0]!;
        Assert.Equal(local, Names("teams", "local"));
        Assert.Equal(("Foxes", 50, 5, badge),
            ($"{first["name"]}", (int)first["score"]!, (int)first["memberCount"]!, (int?)first["metaData"]!["badgeIndex"]));
    }

    [Fact]
    public void Shared_values_stay_small_and_larger_ones_from_earlier_are_not_listed()
    {
        Assert.Equal("Too large", Server.Outcome("/shared/Update", team["a"],
            new { stringDataMap = new { a = new string('x', 500), b = new string('x', 500) } }));
        // The rows go straight into the table, past the check in /shared/Update, as older rows
        // would be. The scores are 90 for a and 110 for b, so b is listed first: its 1100
        // characters are left out and count as 0, while the 900 of a are shown.
        foreach (var (name, length) in new[] { ("a", 900), ("b", 1100) })
        {
            Upload(name, length / 10);
            Server.Backend.Data.Run("INSERT INTO shared_values VALUES ($1, $2)", team[name].Id,
                $$$"""{"stringDataMap":{"motto":"{{{new string('x', length)}}}"}}""");
        }

        Assert.Equal([0, 900], List("players")["global"]!.Select(row => $"{row["commonString"]?["motto"]}".Length));
    }

    [Fact]
    public void Values_that_would_hide_all_lists_from_other_games_are_refused()
    {
        Upload("a", 1);
        string deep = $$"""{"a":{{new string('[', 55)}}{{new string(']', 55)}}}""";
        // Json.NET reads the first value as a constructor call and fails on a $ref that has
        // another property beside it. The third is valid JSON and is refused for its depth. One
        // body carries the values under both field names, so it serves both routes.
        foreach (string values in new[] { """{"a":new X(1)}""", """{"$ref":"1","b":"1"}""", deep })
        {
            string body = $$"""{"userIds":["{{team["a"].Id}}"],"metaData":{{values}},"stringDataMap":{{values}}}""";
            Assert.Equal(400, Server.Send("POST /boards/players/updateMetaData", team["a"].Key, body).Status);
            Assert.Equal(400, Server.Send("POST /shared/Update", team["a"].Key, body).Status);
        }
    }

    /// <summary>
    /// The property names become the names in the JSON, so renaming score1 here changes what the
    /// server receives.
    /// </summary>
    private object Entry(string name, int score1, string country) => new { userId = team[name].Id, name, score1, country };

    private void Upload(string name, int score, string country = "US") =>
        TestTeam.Must(Server.Outcome("/boards/players/update", team[name], Entry(name, score, country)));

    private JObject List(string kind) => Server.Post($"/boards/{kind}/list", team["stranger"], new { country = "US" });
    private string Names(string kind, string area) => string.Join(' ', List(kind)[area]!.Select(row => row["name"]));
}
