/*
 * Handles the requests of players about team membership: joining, reading and updating their own
 * entry, changing ranks, answering requests and leaving or kicking. A handler reads the body,
 * throws Invalid if it is malformed, and then compares the caller and the target with the stored
 * rows. What the rules forbid comes back as a failure with a reason. Changes go through the
 * class's storage methods, such as Admit, EndRequest and Remove, which keep a player in at most
 * one team and a team with a leader. A request to join is a row of the same table with the rank
 * Awaiting.
 */
namespace Lexiglade.Server;

// Clients compare a reason exactly, and each route has its own spelling. So keep the capitals and full stops.
public partial class TeamMembers
{
    /// <summary>The most requests to join a team. Each is a message in its log, and a stranger could send thousands.</summary>
    private const int MostAskers = 100;

    /// <summary>How often each account may join or ask. The team gets a notice each time, which does not count as a message.</summary>
    private const int JoinsPerMinute = 20;

    private const string Full = "There is a limit on the number of team members.", Registered = "already a registered member.";

    private readonly Tally joins = new(backend.Setup.Time);

    /// <summary>
    /// One shape serves all the routes. A field that was not sent is null or 0, so each handler
    /// checks those it needs.
    /// </summary>
    private sealed record Request(
        string? teamId, string? targetUserId, string? name, string? userName, int score1, int score2, string? rank, string? deleteType,
        Dictionary<string, string?>? metaData);

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/teams/members/create", Who.Player, Join),
        Route.Post("/teams/members/read", Who.Player, Read),
        Route.Post("/teams/members/updateScore", Who.Player, UpdateScore),
        Route.Post("/teams/members/updateMetaData", Who.Player, UpdateMetaData),
        Route.Post("/teams/members/updateRank", Who.Player, UpdateRank),
        Route.Post("/teams/members/refuseJoin", Who.Player, Refuse),
        Route.Post("/teams/members/delete", Who.Player, Delete),
    ];

    private static Refusal Invalid => new("invalid input");
    private static Reply NotAuthorized => Reply.Failure("not authorized");

    /// <summary>
    /// A player who only asks has no team on the wire: teamId is empty, and waitingTeams lists the
    /// teams they asked. The other ranks are sent under their names in the enum, so renaming one
    /// there changes what clients receive.
    /// </summary>
    internal object OnWire(Member member)
    {
        var common = Backend.Get<SharedValues>().Of(member.UserId);
        return new
        {
            _id = member.UserId,
            teamId = member.Rank == Rank.Awaiting ? "" : member.TeamId,
            userID = member.UserId,
            name = member.Name,
            rank = member.Rank == Rank.CoLeader ? "Co-Leader" : member.Rank.ToString(),
            score1 = member.Score1,
            score2 = member.Score2,
            metaData = Json.Read<Dictionary<string, string>>(member.MetaData),
            commonInt = common.intDataMap,
            commonFloat = common.floatDataMap,
            commonString = common.stringDataMap,
            createdAt = member.Created,
            updatedAt = member.Updated,
            waitingTeams = member.Rank == Rank.Awaiting ? RequestsOf(member.UserId).ConvertAll(request => request.TeamId) : [],
        };
    }

    private static (Request Body, string TeamId, string Target) ReadTargeted(Call call) =>
        call.Read<Request>() is { teamId: { Length: > 0 } teamId, targetUserId: { Length: > 0 } target } body
            ? (body, teamId, target)
            : throw Invalid;

    private Reply Join(Call call)
    {
        var body = call.Read<Request>();
        var player = new Applicant(call.UserId, body.name ?? "", body.score1, body.score2);
        // An Applicant is sound without a name, because updates may omit it. Joining needs one,
        // hence the extra check.
        if (string.IsNullOrEmpty(body.teamId) || !player.IsSound || player.Name == "")
            throw Invalid;

        // Malformed bodies are not counted, but tries that fail below are.
        if (joins.Add(player.UserId, 1) > JoinsPerMinute)
            throw Refusal.TooMany();

        if (Teams.Find(body.teamId) is not { } team)
            return Reply.Failure("team not found");

        if (Obstacle(team, player) is { } reason)
            return Reply.Failure(reason);

        if (!team.IsPrivate)
        {
            // Admit also deletes the player's requests to other teams.
            Admit(team.Id, player, Rank.Member);
            return Reply.Success();
        }

        // Read this before Insert. Afterwards the rank would be Awaiting in either case.
        bool asksAgain = RankOf(team.Id, player.UserId) == Rank.Awaiting;
        // A repeated request replaces the old row and becomes the player's latest, which is the
        // one that Read shows.
        Insert(team.Id, player, Rank.Awaiting);
        // BytesOf charges 500 bytes for each row of the account, so the check follows the insert
        // to include this request.
        Backend.CheckRoom(player.UserId);
        Chat.PostJoinRequest(team.Id, player, asksAgain);
        return Reply.Success();
    }

    /// <summary>
    /// Returns the first reason that applies, or null if the player may join or ask. The player's
    /// own request is left out of the count: with 99 other askers they can ask again, with 100
    /// others they can't.
    /// </summary>
    private string? Obstacle(Team team, Applicant player) =>
        Of(player.UserId) != null ? Registered
        : IsBarred(team.Id, player.UserId) ? "user is included in the blacklist."
        : IsFull(team.Id) || (team.IsPrivate && AskersOf(team.Id, player.UserId) >= MostAskers) ? Full
        : player.Score1 < team.RequiredLevel ? "user level smaller than the required level"
        : null;

    /// <summary>
    /// A place in a team comes before requests. Without one, the latest request stands in for it.
    /// </summary>
    private Reply Read(Call call) => (Of(call.UserId) ?? RequestsOf(call.UserId).LastOrDefault()) is { } member
        ? Reply.Success(new { member = OnWire(member) })
        : Reply.Failure("user not found.");

    private Reply UpdateScore(Call call)
    {
        var (body, teamId, target) = ReadTargeted(call);
        var player = new Applicant(call.UserId, body.userName ?? "", body.score1, body.score2);
        if (!player.IsSound)
            throw Invalid;

        if (Teams.Find(teamId) == null)
            return Reply.Failure("team not found");

        // Players can only update themselves. A request is enough here, and since the statement
        // selects by account, it changes all the requests of a player who has no team yet.
        if (target != call.UserId || Find(teamId, target) is not { } own)
            return Reply.Failure("user not found");

        // A level is only raised, because a second device of the player can be behind.
        Data.Run("UPDATE team_members SET name = $2, score1 = max(score1, $3), score2 = max(score2, $4), updated = $5 WHERE account = $1",
            own.UserId, player.Name == "" ? own.Name : player.Name, LevelOf(player.Score1), LevelOf(player.Score2),
            Now.ToUnixTimeMilliseconds());
        return Reply.Success();
    }

    private Reply UpdateMetaData(Call call)
    {
        var (body, teamId, target) = ReadTargeted(call);
        // IsMetaData accepts null as nothing sent, but here there would be nothing to update.
        if (body.metaData == null || !TeamLimits.IsMetaData(body.metaData))
            throw Invalid;

        // The statement below selects by account. That is one row, because Admit deletes a
        // member's other rows.
        if (target != call.UserId || Find(teamId, target) is not { Rank: >= Rank.Member } own)
            return Reply.Failure("user not found");

        // Entries are added or replaced but not removed. If {"a":"1","b":"2"} is stored and
        // {"b":null} is sent, the result is {"a":"1","b":""}.
        string metaData = TeamLimits.Merge(Json.Read<Dictionary<string, string>>(own.MetaData)!, body.metaData);
        Data.Run("UPDATE team_members SET meta = $2, updated = $3 WHERE account = $1", own.UserId, metaData, Now.ToUnixTimeMilliseconds());
        return Reply.Success();
    }

    // "Member" either accepts a request or demotes a co-leader. The player's present rank decides.
    private Reply UpdateRank(Call call)
    {
        var (body, teamId, targetId) = ReadTargeted(call);
        if (body.rank is not ("Member" or "Co-Leader"))
            return Reply.Failure("invalid input : Only Member or Co-Leader can be entered in the rank field");

        if (Teams.Find(teamId) == null)
            return Reply.Failure("team not found");

        var (own, target, promotes) = (RankOf(teamId, call.UserId), Find(teamId, targetId), body.rank == "Co-Leader");
        // A caller from outside the team has the rank None and stops here too.
        if (own < Rank.CoLeader)
            return NotAuthorized;

        // An ordinary member also takes this way, and Accept answers that they are already
        // registered.
        if (!promotes && target is not { Rank: >= Rank.CoLeader })
            return Accept(target, targetId);

        // From here on a member's rank changes, which is up to the leader. Leaders can't name
        // themselves, or a demotion would leave the team without one.
        if (own != Rank.Leader || targetId == call.UserId)
            return NotAuthorized;

        if (target is not { Rank: >= Rank.Member })
            return Reply.Failure("not a member of the team.");

        SetRank(target, promotes ? Rank.CoLeader : Rank.Member);
        return Reply.Success();
    }

    private Reply Accept(Member? request, string userId)
    {
        // A player who got into another team meanwhile has lost this request through Admit, so the
        // reason is then that they are registered.
        if (request is not { Rank: Rank.Awaiting })
            return Reply.Failure(Of(userId) != null ? Registered : "user not found");

        // The team can have filled up since the player asked.
        if (IsFull(request.TeamId))
            return Reply.Failure(Full);

        // The name and scores come from the stored request, because the body is from the one who
        // accepts. Admit replaces the request with a new row.
        Admit(request.TeamId, new Applicant(userId, request.Name, request.Score1, request.Score2), Rank.Member);
        Chat.Answered(request.TeamId, userId, result: true);
        return Reply.Success();
    }

    private Reply Refuse(Call call)
    {
        var (_, teamId, target) = ReadTargeted(call);
        if (RankOf(teamId, call.UserId) < Rank.CoLeader)
            return NotAuthorized;

        // EndRequest only deletes a row with the rank Awaiting, so this can't remove a member.
        return EndRequest(teamId, target) ? Reply.Success() : Reply.Failure("not awaiting user");
    }

    private Reply Delete(Call call)
    {
        var (body, teamId, target) = ReadTargeted(call);
        return body.deleteType switch
        {
            "Leave" => target == call.UserId ? Leave(teamId, target) : NotAuthorized,
            "Kick" => Kick(teamId, target, RankOf(teamId, call.UserId)),
            _ => throw Invalid,
        };
    }

    private Reply Leave(string teamId, string userId)
    {
        // A request doesn't count as a membership to leave.
        if (Find(teamId, userId) is not { Rank: >= Rank.Member } member)
            return Reply.Failure("user not found.");

        // If the leader leaves, Remove passes the rank to the highest and then oldest member, or
        // disbands the team if nobody is left.
        Remove(member);
        Chat.Left(member);
        return Reply.Success();
    }

    private Reply Kick(string teamId, string userId, Rank by)
    {
        if (by < Rank.CoLeader)
            return NotAuthorized;

        if (Find(teamId, userId) is not { Rank: >= Rank.Member } member)
            return Reply.Failure("user not found.");

        // The caller must outrank the target. A co-leader can kick members but no other co-leader,
        // and nobody can kick themselves.
        if (member.Rank >= by)
            return NotAuthorized;

        Remove(member);
        // Obstacle finds this row when the player tries to join again.
        Data.Run("INSERT OR IGNORE INTO team_barred VALUES ($1, $2)", teamId, userId);
        return Reply.Success();
    }
}
