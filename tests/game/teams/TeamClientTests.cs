/*
 * Tests the team server's REST client at its edges: the JSON it sends, what it logs, and how it
 * turns replies into a DBErrorCode plus data. One logged-in game supplies the session key, and
 * hooks with fixed values supply the player's data. Tests of odd replies use game.Fake to set the
 * body and status for a path before the call; others let the game's server answer, or make the
 * session expire.
 */
using Lexiglade.Accounts;
using Lexiglade.Tests.Accounts;
using Newtonsoft.Json;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.Database.Mosaic3Server;
using static Q7RPlatform.Covey.DBErrorCode;
using Rest = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamServerConnector;

namespace Lexiglade.Tests.Teams;

/// <summary>The team server's client: what it sends, and what it makes of replies that our own server would not give.</summary>
public sealed class TeamClientTests : IDisposable
{
    private readonly Game game = Game.StartNew().UntilLoggedIn();
    /// <summary>
    /// These values reappear in the expected texts: level 12 as score1 and crown 3 as score2.
    /// </summary>
    private readonly Covey hooks = new() { MyTeamId = "owls", MyUserName = "Ada", Level = 12, Crown = 3 };

    public void Dispose() => game.Dispose();

    [Fact]
    public void Requests_keep_the_order_of_their_members()
    {
        object[] requests =
        [
            new TeamCreateRequest(hooks, "Owls", "", true, 50, hooks.GetTeamMetaData("9")), new TeamListRequest { search = "" },
            new TeamMemberScoreUpdateRequest(hooks, "Adele"), new TeamMemberRankUpdateRequest(hooks, "ben", MemberRank.None),
            new MyTeamMemberReadRequest(), new RefuseJoinRequest("owls", "ben"),
        ];

        // Quotes are stripped and the run's session key replaced to keep the texts readable, so
        // this checks names, order and values but not whether a value is a string or a number. A
        // rank of None is sent as empty text, and an unset country as null.
        Assert.Equal(
        [
            $"{{userName:Ada,country:{hooks.CurrentLocale},name:Owls,description:,type:Private,requiredLevel:50,score1:12,score2:3,"
                + "apikey:KEY,metaData:{badgeIndex:9}}",
            "{country:null,search:}", $"{{targetUserId:{hooks.MyUserId},userName:Adele,teamId:owls,score1:12,score2:3,apikey:KEY}}",
            "{targetUserId:ben,teamId:owls,rank:,apikey:KEY}", "{}", "{targetUserId:ben,teamId:owls}",
        ], requests.Select(request => JsonConvert.SerializeObject(request).Replace("\"", "").Replace(hooks.SessionKey, "KEY")));
    }

    [Fact]
    public void The_log_shows_a_request_but_not_its_key()
    {
        // Switched on before the call, because the request and result lines are read from the
        // local log.
        Debugger.EnableLocalLog = true;

        Assert.Equal(NotExistTeamID, game.Await(Rest.CreateTeamMemberAsync(hooks.SessionKey, new(hooks, "none"))).error);

        string log = string.Join('\n', game.TakeLog().Select(line => line.Text));
        // The line ends after score2, where the apikey would follow in the body that is sent.
        Assert.Contains("""/teams/members/create, request: {"teamId":"none","name":"Ada","score1":12,"score2":3}""", log);
        Assert.Contains("CreateTeamMemberAsync :: result:DBResult error:NotExistTeamID", log);
        Assert.DoesNotContain(hooks.SessionKey, log);
    }

    /// <summary>
    /// Reasons and the result word are matched by case, so "invalid input" and "Success" both end
    /// in UnknownError. A 400 status overrides a reason that would be understood with 200. A
    /// success without teams is valid, but one with a null capacity or an unreadable date is not.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"failure","reason":"Invalid input"}""", 200, InvalidInput, 0)]
    [InlineData("""{"result":"failure","reason":"invalid input"}""", 200, UnknownError, 0)]
    [InlineData("""{"result":"failure","reason":"Invalid input"}""", 400, UnknownError, 2)]
    [InlineData("""{"result":"Success"}""", 200, UnknownError, 0)]
    [InlineData("""{"result":"success","capacity":null}""", 200, UnknownError, 1)]
    [InlineData("""{"result":"success","teams":[{"createdAt":"soon"}]}""", 200, UnknownError, 1)]
    [InlineData("""{"result":"success"}""", 200, None, 0)]
    [InlineData(" ", 200, UnknownError, 2)]
    [InlineData("null", 200, UnknownError, 0)]
    public void Any_reply_ends_in_a_code_and_a_list(string reply, int status, DBErrorCode code, int errorLines)
    {
        game.Fake("/teams/list", reply, status);

        var (error, list) = game.Await(Rest.GetTeamListAsync(hooks.SessionKey, new(), 10));

        // The list is present and empty in each case, so callers can read Teams without a null
        // check.
        Assert.Equal((code, 0, errorLines), (error, list.Teams.Count, game.TakeErrors().Count));
    }

    [Fact]
    public void After_an_expiry_nothing_more_is_sent()
    {
        game.Play("net expire /teams");

        Assert.Equal(UnknownError, game.Await(Rest.GetTeamInfoAsync(hooks.SessionKey, new("owls"))).error);
        Assert.Equal(LoginState.SessionExpired, OrrinHelper.CurrentState);
        // The first call has ended the session; this one fails locally, as the single recorded
        // "read" shows.
        Assert.Equal(UnknownError, game.Await(Rest.GetTeamInfoAsync(hooks.SessionKey, new("owls"))).error);
        Assert.Equal(["read"], game.Asked("teams"));
    }

    /// <summary>
    /// A maximum of 0 still returns one team, since the limit is applied after a team is added.
    /// Badge "0" is kept, while "abc" and a missing badge become 1. Only "Private" with a capital
    /// counts as closed.
    /// </summary>
    [Theory]
    [InlineData(0, "0 True")]
    [InlineData(2, "0 True, 1 False")]
    [InlineData(10, "0 True, 1 False, 1 False")]
    public void A_list_is_cut_and_its_teams_get_defaults(int maxCount, string badgesAndTypes)
    {
        game.Fake("/teams/list", """
            {"result":"success","capacity":30,"teams":[{"members":[],"type":"Private","metaData":{"badgeIndex":"0"}},
                {"members":[],"type":"private","metaData":{"badgeIndex":"abc"}},{"members":[]}]}
            """);

        var teams = game.Await(Rest.GetTeamListAsync(hooks.SessionKey, new(), maxCount)).data.Teams;

        Assert.Equal(badgesAndTypes, string.Join(", ", teams.Select(team => $"{team.BadgeIndex} {team.IsClosed}")));
        // The reply's capacity is copied to each team, and a missing black list becomes an empty
        // one.
        Assert.All(teams, team => Assert.Equal((30, 0), (team.MaxMemberCount, team.BlackList?.Count)));
    }

    [Fact]
    public void Members_with_a_doubled_or_missing_id_are_skipped()
    {
        // Three entries are unusable: the null, the one without an id and the second "a". The
        // first "a" wins.
        game.Fake("/teams/read", """
            {"result":"success","team":{"_id":"owls","members":["a","b"]},"members":[null,{"name":"nobody"},
                {"userID":"a","rank":"Co-Leader","metaData":{"helpCount":"4"},"commonInt":{"hat":2}},{"userID":"a"},
                {"userID":"b","rank":"leader"}]}
            """);

        var members = game.Await(Rest.GetTeamInfoAsync(hooks.SessionKey, new("owls"))).data.Members!;

        // "Co-Leader" and the text "4" are understood, but lower-case "leader" gives None, and
        // absent counts give 0.
        Assert.Equal(["a CoLeader 4 2", "b None 0 0"],
            members.Select(each => $"{each.Key} {each.Value.Rank} {each.Value.HelpCount} {each.Value.Common?.GetInt("hat")}"));
        Assert.Equal(3, game.TakeLog().Count(line => line.Text.Contains("skipped a member")));
    }
}
