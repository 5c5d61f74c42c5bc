/*
 * Stores the teams and serves the requests to list, read, create and update them. The rows hold no
 * members and no score: the score is added up from the members' rows on each read, and TeamMembers
 * supplies the rest. The two classes call each other. Create inserts a team and has its founder
 * admitted as leader, and when the last member goes, TeamMembers calls Disband to delete what
 * belongs to the team.
 */
using Microsoft.Data.Sqlite;

namespace Lexiglade.Server;

/// <summary>The data of a team that everyone can see.</summary>
/// <param name="Score">The sum of the members' first scores, which are their levels.</param>
public sealed record Team(
    string Id, string Name, string Country, string Description, bool IsPrivate, int RequiredLevel, Dictionary<string, string> MetaData,
    DateTime Created, DateTime Updated, int Score);

/// <summary>Founds, finds and edits teams. Their members are in <see cref="TeamMembers"/>.</summary>
public sealed class Teams(Backend backend) : Service(backend)
{
    /// <summary>
    /// TeamMembers compares the number of members with this, without the requests, and clients get
    /// it with each list or team.
    /// </summary>
    public const int Capacity = 50;

    private const int MostListed = 100;
    private const string Open = "Open", Private = "Private";

    /// <summary>
    /// ToTeam reads these columns by position, so change both together. Requests have rank 1 and
    /// add nothing to the score. A team without members would get 0 instead of null, and the sum
    /// stops at the largest int because ToTeam reads it as one.
    /// </summary>
    private const string Select = """
        SELECT id, name, country, description, private, level, meta, created, updated,
            (SELECT min(coalesce(sum(score1), 0), 2147483647) FROM team_members WHERE team = id AND rank > 1) AS score
        FROM teams
        """;

    private sealed record Search(string? country, string? search);

    private sealed record Form(
        string? teamId, string? userName, string? country, string? name, string? description, string? type, int requiredLevel,
        int score1, int score2, Dictionary<string, string?>? metaData)
    {
        /// <summary>
        /// Checks what Create and Update have in common. The type must be sent, while a missing
        /// description or metadata passes and a missing level counts as 0. Create checks the name
        /// and country itself.
        /// </summary>
        public bool IsSound =>
            type is Open or Private && requiredLevel >= 0 && TeamLimits.IsDescription(description) && TeamLimits.IsMetaData(metaData);
    }

    /// <summary>
    /// The column folded holds the name as Fold returns it, and List searches there. If Fold
    /// changes, the stored values have to be computed again.
    /// </summary>
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS teams (
            id TEXT PRIMARY KEY, name TEXT NOT NULL, folded TEXT NOT NULL, country TEXT NOT NULL, description TEXT NOT NULL,
            private INTEGER NOT NULL, level INTEGER NOT NULL, meta TEXT NOT NULL, created INTEGER NOT NULL, updated INTEGER NOT NULL);
        """;

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/teams/list", Who.Player, List),
        Route.Post("/teams/read", Who.Player, Read),
        Route.Post("/teams/create", Who.Player, Create),
        Route.Post("/teams/update", Who.Player, Update),
    ];

    private TeamMembers Members => Backend.Get<TeamMembers>();

    public Team? Find(string? teamId) => Data.Rows($"{Select} WHERE id = $1", ToTeam, teamId).FirstOrDefault();

    /// <summary>Returns null if the player has no team. A request to join does not count.</summary>
    public Team? Of(string userId) => Members.Of(userId) is { } member ? Find(member.TeamId) : null;

    /// <summary>Returns the teams with the highest scores. The oldest comes first among equals. Null means all countries.</summary>
    public List<Team> Best(int count, string? country = null) =>
        Data.Rows($"{Select} WHERE coalesce($2, country) = country ORDER BY score DESC, rowid LIMIT $1", ToTeam, count, country);

    /// <summary>
    /// Merge runs before the statement and throws if the metadata gets too long, so the team then
    /// stays as it was.
    /// </summary>
    internal void Move(Team team, string country, Dictionary<string, string?>? metaData) =>
        Data.Run("UPDATE teams SET country = $2, meta = $3, updated = $4 WHERE id = $1",
            team.Id, country, TeamLimits.Merge(team.MetaData, metaData), Now.ToUnixTimeMilliseconds());

    /// <summary>
    /// Requests and bars can remain when the last member is gone, because they are not members.
    /// Forget deletes them, so that nobody waits for a team that no longer exists.
    /// </summary>
    internal void Disband(string teamId)
    {
        Data.Run("DELETE FROM teams WHERE id = $1", teamId);
        Members.Forget(teamId);
        Backend.Get<ChatLog>().Forget(teamId);
    }

    private static Team ToTeam(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetBoolean(4), row.GetInt32(5),
        Json.Read<Dictionary<string, string>>(row.GetString(6))!, row.GetTime(7), row.GetTime(8), row.GetInt32(9));

    // Compare names in upper case here, because SQLite can only convert ASCII letters.
    private static string Fold(string text) => text.Trim().ToUpperInvariant();

    private Reply List(Call call)
    {
        var asked = call.Read<Search>();
        // One of the two fields is enough, and it may be empty.
        if (asked is { country: null, search: null } or { country.Length: > Limits.NameLength } or { search.Length: > Limits.TextLength })
            return Reply.Failure("Invalid input");

        string piece = asked.search?.Trim() ?? "";
        // An empty piece is found in each name, so it matches all teams. An id must match exactly,
        // so it is compared without folding. The country only sorts and does not filter: for "FR",
        // a French team with score 10 comes before a foreign one with 500.
        var teams = Data.Rows($"{Select} WHERE instr(folded, $1) OR id = $2 ORDER BY country = $3 DESC, score DESC, rowid LIMIT $4",
            ToTeam, Fold(piece), piece, asked.country ?? "", MostListed);
        return Reply.Success(new { capacity = Capacity, teams = teams.Select(OnWire) });
    }

    private Reply Read(Call call)
    {
        // Only the id is used, so IsSound is not asked. It would refuse a body without a type.
        if (call.Read<Form>().teamId is not { Length: > 0 } teamId)
            return Reply.Failure("Invalid input");

        return Find(teamId) is { } team
            ? Reply.Success(new { capacity = Capacity, team = OnWire(team), members = Members.In(teamId).Select(Members.OnWire) })
            : Reply.Failure("Team Not Found");
    }

    private Reply Create(Call call)
    {
        var form = call.Read<Form>();
        var founder = new Applicant(call.UserId, form.userName ?? "", form.score1, form.score2);
        // A founder needs a name, though an Applicant is sound without one.
        if (!form.IsSound || !founder.IsSound || founder.Name == "" || form.country?.Length > Limits.NameLength
            || !TeamLimits.IsName(form.name))
            return Reply.Failure("Invalid input");

        // Requests to other teams don't prevent this. Admit deletes them below.
        if (Members.Of(call.UserId) != null)
            return Reply.Failure("Error Some teams have already joined");

        string teamId = Secrets.NewId();
        // The values follow the order of the columns in Tables. The last parameter fills both
        // created and updated.
        Data.Run("INSERT INTO teams VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $9, $9)",
            teamId, form.name, Fold(form.name), form.country ?? "", form.description ?? "", form.type == Private, form.requiredLevel,
            TeamLimits.Merge([], form.metaData), Now.ToUnixTimeMilliseconds());
        Members.Admit(teamId, founder, Rank.Leader);
        return Reply.Success(new { teamId });
    }

    private Reply Update(Call call)
    {
        // This only checks the form. Whether the caller may edit the team is decided from their
        // stored membership below.
        if (call.Read<Form>() is not { IsSound: true, teamId.Length: > 0 } form)
            return Reply.Failure("invalid input");

        if (Members.Of(call.UserId) is not { } editor)
            return Reply.Failure("user not found");

        if (editor.TeamId != form.teamId)
            return Reply.Failure("team id not matched");

        if (editor.Rank < Rank.CoLeader)
            return Reply.Failure("not authorized");

        // The description, type and level are replaced, so a description that was not sent becomes
        // empty. Metadata is merged instead and keeps the entries that were not sent. The name and
        // country stay as they are. Find returns a team here because the editor is a member of it,
        // and Disband deletes a team together with its members' rows.
        Data.Run("UPDATE teams SET description = $2, private = $3, level = $4, meta = $5, updated = $6 WHERE id = $1",
            form.teamId, form.description ?? "", form.type == Private, form.requiredLevel,
            TeamLimits.Merge(Find(form.teamId)!.MetaData, form.metaData), Now.ToUnixTimeMilliseconds());
        return Reply.Success();
    }

    private object OnWire(Team team)
    {
        // The count comes from the same list as the ids, so the two agree. This and the bars take
        // two statements for each team, up to 200 for a list of 100 teams.
        var members = Members.IdsIn(team.Id);
        return new
        {
            _id = team.Id,
            name = team.Name,
            country = team.Country,
            score = team.Score,
            requiredLevel = team.RequiredLevel,
            type = team.IsPrivate ? Private : Open,
            members,
            blacklist = Members.BarredFrom(team.Id),
            createdAt = team.Created,
            updatedAt = team.Updated,
            metaData = team.MetaData,
            memberCount = members.Count,
            description = team.Description,
        };
    }
}
