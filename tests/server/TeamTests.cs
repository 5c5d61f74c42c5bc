/*
 * Tests teams over HTTP: founding, listing, joining, ranks, leaving, scores and the checks on
 * forms. TestTeam supplies a private team, Foxes, with five members, a player who waits to get in
 * and one who was kicked, and a second team, Owls. Players are addressed by a name such as "co" or
 * "stranger". Most tests act through its helpers and compare the outcome text; Expect also
 * compares dumps of the server's data before and after, so that a refusal with a side effect
 * fails.
 */
using static Lexiglade.Server.Tests.TestTeam;

namespace Lexiglade.Server.Tests;

public sealed class TeamTests : IDisposable
{
    /// <summary>
    /// Both texts are expected exactly, down to the full stop, as are the other reasons in the
    /// tables below, some of which differ in nothing but that stop.
    /// </summary>
    private const string Registered = "already a registered member.", Full = "There is a limit on the number of team members.";

    /// <summary>
    /// Foxes has leader, co, co2, member and member2, whose scores of 10 make 50. The asker waits
    /// for admission, kicked is on the blacklist, and rival belongs to another team.
    /// </summary>
    private readonly TestTeam team = new();

    private TestServer Server => team.Server;

    public void Dispose() => team.Dispose();

    [Fact]
    public void A_team_is_read_with_its_members_and_their_shared_values_but_without_askers()
    {
        // Shared values belong to the player, not the team, and must appear as commonInt in the
        // member's record.
        Server.Post("/shared/Update", team["leader"], """{"intDataMap":{"frame":3}}""");
        var reply = team.Read();

        Assert.Equal("leader:Leader co:Co-Leader co2:Co-Leader member:Member member2:Member", team.Roster());
        Assert.Equal(50, (int)reply["capacity"]!);
        // The ids do not follow the roster, which is sorted by rank. The asker is in neither, and
        // memberCount is 5.
        string ids = Json.Write(new[] { "leader", "member", "co", "co2", "member2" }.Select(name => team[name].Id));
        // Reading and writing the expected text removes its line breaks and spaces. The comparison
        // then covers the order of the properties as well.
        Assert.Equal(Json.Write(Json.Read<JObject>($$"""
            {"_id":"{{team.Id}}","name":"Foxes","country":"US","score":50,"requiredLevel":5,"type":"Private","members":{{ids}},
             "blacklist":["{{team["kicked"].Id}}"],"createdAt":"2026-03-10T12:00:00Z","updatedAt":"2026-03-10T12:00:00Z","metaData":{},
             "memberCount":5,"description":"Hi"}
            """)), Json.Write(reply["team"]));
        Assert.Equal(Json.Write(Json.Read<JObject>($$"""
            {"_id":"{{team["leader"].Id}}","teamId":"{{team.Id}}","userID":"{{team["leader"].Id}}","name":"leader","rank":"Leader",
             "score1":10,"score2":1,"metaData":{},"commonInt":{"frame":3},"commonFloat":{},"commonString":{},
             "createdAt":"2026-03-10T12:00:00Z","updatedAt":"2026-03-10T12:00:00Z","waitingTeams":[]}
            """)), Json.Write(reply["members"]![0]));
        Assert.Equal("Team Not Found", $"{team.Read("nowhere")["reason"]}");
    }

    /// <summary>
    /// Within a country the higher score comes first, but the caller's country goes before any
    /// score: for US, Bären with 99 stands behind Owls with 10. The search ignores surrounding
    /// spaces and case, also beyond ASCII. A percent sign and a quote are plain characters, not
    /// part of a pattern or a query.
    /// </summary>
    [Theory]
    [InlineData("US", "", "Foxes Owls Bären 100%")]
    [InlineData("DE", "", "Bären 100% Foxes Owls")]
    [InlineData(null, " oX ", "Foxes")]
    [InlineData("US", "BÄR", "Bären")]
    [InlineData("US", "%", "100%")]
    [InlineData("US", "' OR 1 --", "")]
    public void The_list_finds_a_piece_of_a_name_and_puts_the_own_country_first(string? country, string search, string found)
    {
        team.Found("a", "100%", country: "DE", score1: 20);
        team.Found("b", "Bären", country: "DE", score1: 99);
        Assert.Equal(found, string.Join(' ', Listed(country, search)));
    }

    [Fact]
    public void The_list_ends_at_a_hundred_and_the_rest_are_found_by_id()
    {
        // With Foxes and Owls there are 102 teams. The new ones score 100 each, so the two older
        // teams are those that fall off the list.
        for (int i = 0; i < 100; i++)
            team.Found($"founder{i}", $"Team {i}", score1: 100);

        Assert.Equal(100, Listed("US", "").Count);
        Assert.DoesNotContain("Owls", Listed("US", ""));
        Assert.Equal(["Owls"], Listed("US", team.OtherId));
    }

    /// <summary>
    /// The score1 sent with the request is the level that is checked. The team requires 5, so 4 is
    /// refused and 5 is enough. Belonging to any team, this one or another, rules a player out.
    /// </summary>
    [Theory]
    [InlineData("member", 10, Registered)]
    [InlineData("rival", 10, Registered)]
    [InlineData("kicked", 10, "user is included in the blacklist.")]
    [InlineData("stranger", 4, "user level smaller than the required level")]
    [InlineData("stranger", -1, "invalid input")]
    [InlineData("stranger", 5, "success")]
    public void Not_everyone_may_ask(string who, int level, string outcome) =>
        Expect(outcome, () => team.Join(who, score1: level), who);

    [Fact]
    public void The_fiftieth_place_is_the_last()
    {
        // Five members are there already, so the loop adds 45. A full team refuses both a new
        // request and the acceptance of one made earlier, and a single departure makes room again.
        for (int i = 5; i < 50; i++)
            team.Admit($"player{i}");

        Assert.Equal(Full, team.Join("stranger"));
        Assert.Equal(Full, team.SetRank("co", "asker", "Member"));
        Must(team.Remove("member", "member", "Leave"));
        Must(team.SetRank("co", "asker", "Member"));
    }

    [Fact]
    public void Whoever_joins_and_leaves_again_and_again_must_pause()
    {
        var stranger = team["stranger"];
        var leave = new { targetUserId = stranger.Id, teamId = team.OtherId, deleteType = "Leave" };
        // Owls takes a player in at once, so each round is a complete entry and exit. After twenty
        // of them the next entry is refused, and a pause of 60 seconds lifts that.
        for (int i = 0; i < 20; i++)
        {
            Must(team.Join("stranger", team.OtherId));
            Must(Server.Outcome("/teams/members/delete", stranger, leave));
        }

        Assert.Equal("Too many requests", team.Join("stranger", team.OtherId));
        Server.Pass(60);
        Must(team.Join("stranger", team.OtherId));
    }

    [Fact]
    public void The_hundredth_asker_is_the_last()
    {
        // These 99 and the asker make 100 requests waiting.
        for (int i = 1; i < 100; i++)
            Must(team.Join($"player{i}"));

        Assert.Equal(Full, team.Join("stranger"));
        // Repeating a request succeeds even at the limit, because the asker already has a place in
        // the queue.
        Must(team.Join("asker"));
        Must(team.Refuse("co", "asker"));
        Must(team.Join("stranger"));
    }

    [Theory]
    [InlineData("is accepted")]
    [InlineData("joins")]
    [InlineData("founds")]
    public void Getting_in_anywhere_ends_a_players_other_requests(string way)
    {
        // The asker now waits for two teams, and both must forget the request once any way leads
        // into a team.
        string second = team.Found("b", "Bears", "Private");
        Must(team.Join("asker", second));
        Assert.Equal("Awaiting", $"{team.RecordOf("asker")!["rank"]}");
        Assert.Equal([team.Id, second], team.RecordOf("asker")!["waitingTeams"]!.Values<string>());

        // The last arm founds the team right here, while for the other two this only picks the
        // team, and the step below does the joining.
        string home = way switch { "is accepted" => team.Id, "joins" => team.OtherId, _ => team.Found("asker", "Mine") };
        if (way != "founds")
            Must(way == "joins" ? team.Join("asker", home) : team.SetRank("co", "asker", "Member"));

        Assert.Equal(home, $"{team.RecordOf("asker")!["teamId"]}");
        Assert.Empty(team.RecordOf("asker")!["waitingTeams"]!);
        // The founder of the second team tries to accept the old request, which must not move a
        // player who has a team by now.
        var yes = new { targetUserId = team["asker"].Id, teamId = second, rank = "Member" };
        Assert.Equal(Registered, Server.Outcome("/teams/members/updateRank", team["b"], yes));
    }

    /// <summary>
    /// A rank can be changed only by someone above both the target's present rank and the new one:
    /// a co-leader accepts askers but neither promotes members nor touches another co-leader.
    /// Nobody sets their own rank. An asker must become a Member first, so a direct step to
    /// Co-Leader finds no member.
    /// </summary>
    [Theory]
    [InlineData("co", "asker", "Member", "success")]
    [InlineData("leader", "member", "Co-Leader", "success")]
    [InlineData("leader", "co", "Member", "success")]
    [InlineData("member", "asker", "Member", "not authorized")]
    [InlineData("asker", "asker", "Member", "not authorized")]
    [InlineData("rival", "asker", "Member", "not authorized")]
    [InlineData("co", "member", "Co-Leader", "not authorized")]
    [InlineData("co", "co2", "Member", "not authorized")]
    [InlineData("co", "leader", "Member", "not authorized")]
    [InlineData("leader", "leader", "Member", "not authorized")]
    [InlineData("leader", "asker", "Co-Leader", "not a member of the team.")]
    [InlineData("leader", "rival", "Co-Leader", "not a member of the team.")]
    [InlineData("co", "member", "Member", Registered)]
    [InlineData("co", "stranger", "Member", "user not found")]
    [InlineData("leader", "co", "Leader", "invalid input : Only Member or Co-Leader can be entered in the rank field")]
    public void Ranks_are_given_from_above(string by, string target, string rank, string outcome)
    {
        Expect(outcome, () => team.SetRank(by, target, rank), by, target);
        if (outcome == "success")
            Assert.Contains($" {target}:{rank}", team.Roster());
    }

    /// <summary>
    /// Leave works only for oneself, and Kick only from a higher rank, so a leader can neither kick
    /// themselves nor make others leave. Askers and players of other teams are not members here and
    /// are not found. The type is compared with its case, so "kick" is invalid.
    /// </summary>
    [Theory]
    [InlineData("member", "member", "Leave", "success")]
    [InlineData("co", "member", "Kick", "success")]
    [InlineData("leader", "co", "Kick", "success")]
    [InlineData("leader", "member", "Leave", "not authorized")]
    [InlineData("member", "member2", "Kick", "not authorized")]
    [InlineData("co", "co2", "Kick", "not authorized")]
    [InlineData("co", "leader", "Kick", "not authorized")]
    [InlineData("leader", "leader", "Kick", "not authorized")]
    [InlineData("rival", "member", "Kick", "not authorized")]
    [InlineData("leader", "rival", "Kick", "user not found.")]
    [InlineData("leader", "asker", "Kick", "user not found.")]
    [InlineData("rival", "rival", "Leave", "user not found.")]
    [InlineData("leader", "member", "kick", "invalid input")]
    public void One_leaves_oneself_or_is_kicked_by_a_higher_rank_for_good(string by, string target, string type, string outcome)
    {
        Expect(outcome, () => team.Remove(by, target, type), by, target);
        if (outcome != "success")
            return;

        Assert.Equal("user not found.", Server.Outcome("/teams/members/read", team[target], "{}"));
        // Both ways out delete the member's record, but only Kick puts the player on the
        // blacklist, so one who left may ask again at once.
        Assert.Equal(type == "Kick" ? "user is included in the blacklist." : "success", team.Join(target));
    }

    [Theory]
    [InlineData("co", "asker", "success")]
    [InlineData("member", "asker", "not authorized")]
    [InlineData("rival", "asker", "not authorized")]
    [InlineData("leader", "member", "not awaiting user")]
    public void A_request_is_refused_by_a_leader_and_may_come_again(string by, string target, string outcome)
    {
        Expect(outcome, () => team.Refuse(by, target), by, target);
        // The record goes exactly when the refusal succeeds.
        Assert.Equal(outcome == "success", team.RecordOf("asker") == null);
        // This holds in every row: a refused player may ask anew, and one who still waits may
        // repeat the request.
        Must(team.Join("asker"));
    }

    [Theory]
    [InlineData("co", "success")]
    [InlineData("member", "not authorized")]
    [InlineData("rival", "team id not matched")]
    [InlineData("asker", "user not found")]
    public void Leaders_edit_all_but_the_name(string by, string outcome)
    {
        // The form sends the name X, which must be ignored. It leaves out requiredLevel, which
        // falls from 5 to 0, so the form replaces the editable values as a whole and a client must
        // send them all.
        var form = new { teamId = team.Id, name = "X", description = "New", type = "Open", metaData = new { badgeIndex = "7" } };
        Expect(outcome, () => Server.Outcome("/teams/update", team[by], form), by);
        var read = team.Read()["team"]!;
        if (outcome == "success")
            Assert.Equal("Foxes New Open 0 7",
                $"{read["name"]} {read["description"]} {read["type"]} {read["requiredLevel"]} {read["metaData"]!["badgeIndex"]}");
    }

    [Fact]
    public void A_player_writes_only_their_own_record_and_the_team_scores_the_sum()
    {
        // Without this, the score of int.MaxValue at the end of the test would be above the
        // highest level allowed.
        Server.Backend.Settings.HighestLevel = int.MaxValue;
        // The target is the same member whoever calls, so a call by the leader shows that rank
        // gives no right to another player's record.
        string Write(string route, string by, int score1 = 500, int score2 = 7) => Server.Outcome($"/teams/members/{route}", team[by], new
        {
            targetUserId = team["member"].Id, teamId = team.Id, userName = "Ann", score1, score2, metaData = new { helpCount = "2" },
        });

        foreach (string route in new[] { "updateScore", "updateMetaData" })
        {
            Expect("user not found", () => Write(route, "leader"));
            Must(Write(route, "member"));
        }

        // A second device of the player can be behind.
        Must(Write("updateScore", "member", 3, 1));
        var own = team.RecordOf("member")!;
        Assert.Equal("Ann 500 7 2", $"{own["name"]} {own["score1"]} {own["score2"]} {own["metaData"]!["helpCount"]}");
        var teams = Server.Backend.Get<Teams>();
        // The other four members have 10 each, so the team has 40 + 500 = 540.
        Assert.Equal([("Foxes", 540), ("Owls", 10)], teams.Best(5).Select(each => (each.Name, each.Score)));
        Assert.Empty(teams.Best(5, "DE"));
        Assert.Equal(team.Id, teams.Of(team["member"].Id)?.Id);
        // Waiting for a team does not count as being in it.
        Assert.Null(teams.Of(team["asker"].Id));

        // A sum that no client can read would take the list away from everyone.
        Must(Write("updateScore", "member", int.MaxValue));
        // The true sum is 40 above the largest int. It has to stop at that limit, neither wrapping
        // to a negative number nor growing beyond it.
        Assert.Equal(int.MaxValue, (int)team.Read()["team"]!["score"]!);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_oldest_of_the_next_rank_follows_a_leader_and_the_last_takes_the_team_along(bool deletesAccount)
    {
        // The first to ask is the last to get in.
        team.Admit("late");
        // The asker asked before late did but is admitted after, so late must lead first. Time in
        // the team counts, not the time of the request.
        Must(team.SetRank("leader", "asker", "Member"));
        Must(team.Join("waiting"));
        // The order of succession: the co-leaders by age, then the members by age. Each name must
        // be the leader when its turn comes to go, whether by leaving or by deleting the account.
        foreach (string name in new[] { "leader", "co", "co2", "member", "member2", "late", "asker" })
        {
            Assert.StartsWith($"{name}:Leader", team.Roster());
            Must(deletesAccount ? Server.Outcome("/account/DeleteId", team[name]) : team.Remove(name, name, "Leave"));
        }

        // When the last member goes, the team is deleted together with the request that still
        // waited, and its id must be nowhere in the data.
        Assert.Null(team.RecordOf("waiting"));
        Assert.DoesNotContain(team.Id, Server.Dump());
    }

    /// <summary>
    /// Each row sets one member of a valid form. Twenty foxes are 40 UTF-16 units and still fit a
    /// name, whereas 21 letters do not, so units are not what is counted. One letter with 500
    /// accents is refused although it displays as one character. Joiners inside words and emoji are
    /// allowed, but a name of nothing visible and line breaks are not. Two metadata values of 250
    /// characters are too large together.
    /// </summary>
    public static TheoryData<string, string, string> Forms => new()
    {
        { "name", $"\"{string.Concat(Enumerable.Repeat("🦊", 20))}\"", "success" },
        { "description", $"\"{new string('x', 60)}\"", "success" },
        { "name", $"\"{new string('x', 21)}\"", "Invalid input" },
        { "name", $"\"x{new string('\u0301', 500)}\"", "Invalid input" },
        { "name", "\"می‌خواهم 👩‍👩‍👧 é\"", "success" },
        { "name", "\" \\u00ad\\u3164\\u2800\\u0301\"", "Invalid input" },
        { "name", "\"Bears\\u2028\"", "Invalid input" },
        { "userName", "\"Ann\\n\"", "Invalid input" },
        { "userName", $"\"{new string('x', 21)}\"", "Invalid input" },
        { "description", $"\"{new string('x', 61)}\"", "Invalid input" },
        { "country", $"\"{new string('x', 41)}\"", "Invalid input" },
        { "type", "\"private\"", "Invalid input" },
        { "requiredLevel", "-1", "Invalid input" },
        { "score1", "1e12", "Invalid input" },
        { "metaData", """{"a":null}""", "Invalid input" },
        { "metaData", Json.Write(new { a = new string('x', 250), b = new string('x', 250) }), "Too large" },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void A_form_is_checked(string member, string json, string outcome)
    {
        var form = JObject.Parse("""{"userName":"Ann","country":"US","name":"Bears","type":"Open"}""");
        // The row holds JSON text, so that it can also set numbers, objects and escaped
        // characters. It replaces the member or adds a missing one.
        form[member] = JToken.Parse(json);
        Expect(outcome, () => Server.Outcome("/teams/create", team["asker"], form));
    }

    [Fact]
    public void A_member_founds_no_second_team() => Expect("Error Some teams have already joined",
        () => Server.Outcome("/teams/create", team["member"], new { userName = "Ann", name = "Bears", type = "Open" }));

    /// <summary>
    /// Keeps the order of the reply, which the tests on sorting rely on.
    /// </summary>
    private List<string> Listed(string? country, string search) =>
        [.. Server.Post("/teams/list", team["stranger"], new { country, search })["teams"]!.Select(each => $"{each["name"]}")];

    /// <summary>A refusal must also have changed nothing.</summary>
    /// <param name="players">Players whose accounts must exist before the request.</param>
    private void Expect(string outcome, Func<string> request, params string[] players)
    {
        // Looking a player up by name can create the account. Done after the first dump, that
        // would look like a change made by the request.
        Array.ForEach(players, name => _ = team[name]);
        string before = Server.Dump();
        Assert.Equal(outcome, request());
        // Works both ways: a success must also have changed something, so a request that reports
        // success without effect fails too.
        Assert.Equal(outcome != "success", before == Server.Dump());
    }
}
