using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>The leaderboards: the players by the scores that they report, and the teams by the sum of their members.</summary>
public sealed class Boards(Backend backend) : Service(backend)
{
    private const int MostListed = 200;
    private const string TeamKey = "teamInfo", BadgeKey = "badgeIndex";

    private const string Select = "SELECT account, name, score1, score2, country, meta FROM board_players";

    private sealed record Row(string UserId, string Name, int Score1, int Score2, string Country, string MetaData);

    private sealed record Entry(string? userId, string? name, int score1, int score2, string? country, JObject? metaData);

    private sealed record Players(string?[]? userIds, JObject? metaData);

    private sealed record TeamEntry(string? teamId, string? country, Dictionary<string, string?>? metaData);

    private sealed record Area(string? country);

    // A changed score gets a new row. So of two equal scores, the one that was reached first comes first.
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS board_players (
            account TEXT PRIMARY KEY, name TEXT NOT NULL, score1 INTEGER NOT NULL, score2 INTEGER NOT NULL, country TEXT NOT NULL,
            meta TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS board_players_by_score ON board_players (score1 DESC, score2 DESC);
        """;

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/boards/players/update", Who.Player, Update),
        Route.Post("/boards/players/updateMetaData", Who.Player, UpdateMetaData),
        Route.Post("/boards/players/list", Who.Player, ListPlayers),
        Route.Post("/boards/players/friends", Who.Player, ListFriends),
        Route.Post("/boards/teams/list", Who.Player, ListTeams),
        Route.Post("/boards/teams/update", Who.Player, UpdateTeam),
    ];

    private Teams Teams => Backend.Get<Teams>();
    private TeamMembers Members => Backend.Get<TeamMembers>();

    public override void ApplySettings() => Data.Run(
        "UPDATE board_players SET score1 = min(score1, $1), score2 = min(score2, $1) WHERE score1 > $1", Settings.HighestLevel);

    public override void Erase(string userId) => Data.Run("DELETE FROM board_players WHERE account = $1", userId);

    /// <summary>Returns the country, which is empty if the device does not know it.</summary>
    private static string CountryOf(string? country) => country is { Length: <= Limits.NameLength } ? country : throw Refusal.Malformed();

    /// <summary>Returns the JSON to store. Keeps entries that were not sent, but never the team, which the server adds itself.</summary>
    private static string Merge(Row? row, JObject? sent)
    {
        var kept = Json.Read<JObject>(row?.MetaData ?? "{}")!;
        foreach (var (name, value) in sent ?? [])
            kept[name] = value;

        kept.Remove(TeamKey);
        return Json.Write(kept) is { Length: <= Limits.TextLength } json ? json : throw Refusal.TooLarge();
    }

    /// <summary>Converts the badge to a number, because teams store only texts.</summary>
    private static JObject MetaDataOf(Team team)
    {
        var metaData = JObject.FromObject(team.MetaData);
        if (int.TryParse(team.MetaData.GetValueOrDefault(BadgeKey), CultureInfo.InvariantCulture, out int badge))
            metaData[BadgeKey] = badge;

        return metaData;
    }

    private List<Row> Rows(string sql, params ReadOnlySpan<object?> values) => Data.Rows(sql,
        row => new Row(row.GetString(0), row.GetString(1), row.GetInt32(2), row.GetInt32(3), row.GetString(4), row.GetString(5)), values);

    private List<Row> RowOf(string userId) => Rows($"{Select} WHERE account = $1", userId);

    private List<Row> Best(string? country) => Rows(
        $"{Select} WHERE coalesce($2, country) = country ORDER BY score1 DESC, score2 DESC, rowid LIMIT $1", MostListed, country);

    private Reply Update(Call call)
    {
        var entry = call.Read<Entry>();
        var (name, country) = (Limits.Text(entry.name), CountryOf(entry.country));
        if (entry.userId != call.UserId)
            return Reply.Failure("not authorized");

        if (!TeamLimits.IsName(name) || entry.score1 < 0 || entry.score2 < 0)
            return Reply.Failure("Invalid input");

        // A score is only raised, because a second device of the player can be behind.
        var row = RowOf(call.UserId).FirstOrDefault();
        int score1 = Math.Min(Math.Max(entry.score1, row?.Score1 ?? 0), Settings.HighestLevel);
        int score2 = Math.Min(Math.Max(entry.score2, row?.Score2 ?? 0), Settings.HighestLevel);
        string metaData = Merge(row, entry.metaData);
        Data.Run("""
            DELETE FROM board_players WHERE account = $1 AND (score1 != $3 OR score2 != $4);
            INSERT INTO board_players VALUES ($1, $2, $3, $4, $5, $6) ON CONFLICT DO UPDATE SET name = $2, country = $5, meta = $6
            """, call.UserId, name, score1, score2, country, metaData);
        return Reply.Success();
    }

    private Reply UpdateMetaData(Call call)
    {
        if (call.Read<Players>() is not { userIds: [_, ..] userIds, metaData: { } sent })
            throw Refusal.Malformed();

        if (userIds.Any(userId => userId != call.UserId))
            return Reply.Failure("not authorized");

        if (RowOf(call.UserId) is not [var row])
            return Reply.Failure("user not found");

        Data.Run("UPDATE board_players SET meta = $2 WHERE account = $1", call.UserId, Merge(row, sent));
        return Reply.Success();
    }

    private Reply ListPlayers(Call call)
    {
        // Many players are in both lists or in the same team, so look each of them up only once.
        var (local, global) = (Best(CountryOf(call.Read<Area>().country)), Best(country: null));
        Dictionary<string, Team?> teams = [];
        var players = local.Union(global).ToDictionary(row => row.UserId, row => OnWire(row, teams));
        var lists = new { local = local.Select(row => players[row.UserId]), global = global.Select(row => players[row.UserId]) };
        return Reply.After(() => Reply.Success(lists), reply => reply);
    }

    // The only friend is the player themselves, because the server knows no friendships.
    private Reply ListFriends(Call call) => call.Read<Players>().userIds == null
        ? throw Refusal.Malformed()
        : Reply.Success(new { friends = RowOf(call.UserId).Select(row => OnWire(row, [])) });

    private Reply ListTeams(Call call) => Reply.Success(new
    {
        capacity = Teams.Capacity,
        local = Teams.Best(MostListed, CountryOf(call.Read<Area>().country)).Select(OnWire),
        global = Teams.Best(MostListed).Select(OnWire),
    });

    // Ignore the name, the score and the members, which the teams' own tables contain.
    private Reply UpdateTeam(Call call)
    {
        var entry = call.Read<TeamEntry>();
        string country = CountryOf(entry.country);
        if (Members.RankOf(entry.teamId, call.UserId) != Rank.Leader)
            return Reply.Failure("not authorized");

        if (!TeamLimits.IsMetaData(entry.metaData))
            return Reply.Failure("Invalid input");

        Teams.Move(Teams.Find(entry.teamId)!, country, entry.metaData);
        return Reply.Success();
    }

    /// <param name="teams">The teams that were already looked up, because adding up a team's score takes time.</param>
    private object OnWire(Row row, Dictionary<string, Team?> teams)
    {
        var (metaData, common) = (Json.Read<JObject>(row.MetaData)!, Backend.Get<SharedValues>().Of(row.UserId));
        if (Members.Of(row.UserId)?.TeamId is { } teamId
            && (teams.TryGetValue(teamId, out var team) ? team : teams[teamId] = Teams.Find(teamId)) is { } found)
            metaData[TeamKey] = new JObject { ["teamId"] = found.Id, ["teamName"] = found.Name, ["metaData"] = MetaDataOf(found) };

        return new
        {
            userId = row.UserId,
            name = row.Name,
            score1 = row.Score1,
            score2 = row.Score2,
            country = row.Country,
            metaData,
            commonInt = common.intDataMap,
            commonFloat = common.floatDataMap,
            commonString = common.stringDataMap,
        };
    }

    private object OnWire(Team team) => new
    {
        teamId = team.Id,
        name = team.Name,
        score = team.Score,
        memberCount = Members.IdsIn(team.Id).Count,
        country = team.Country,
        metaData = MetaDataOf(team),
    };
}
