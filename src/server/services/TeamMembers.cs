using Microsoft.Data.Sqlite;

namespace Lexiglade.Server;

/// <summary>Keep the numbers, because they are stored, and statements compare them.</summary>
public enum Rank { None = 0, Awaiting = 1, Member = 2, CoLeader = 3, Leader = 4 }

/// <summary>A player's place in a team, or their request for one.</summary>
public sealed record Member(
    string TeamId, string UserId, Rank Rank, string Name, int Score1, int Score2, string MetaData, DateTime Created, DateTime Updated);

/// <summary>The data that a player sends when they found or join a team, or update their own entry.</summary>
/// <param name="Name">Empty if none was sent, which is only allowed for an update.</param>
internal sealed record Applicant(string UserId, string Name, int Score1, int Score2)
{
    public bool IsSound => Score1 >= 0 && Score2 >= 0 && (Name == "" || TeamLimits.IsName(Name));
}

/// <summary>The members of each team, the players who ask to join, and those who may not. A player is in at most one team.</summary>
public sealed partial class TeamMembers(Backend backend) : Service(backend)
{
    private const int BytesOfRequest = 500;
    private const string Select = "SELECT team, account, rank, name, score1, score2, meta, created, updated FROM team_members";

    // A new member always gets a new row, even if they had a request. So the rows are in the order of joining.
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS team_members (
            team TEXT NOT NULL, account TEXT NOT NULL, rank INTEGER NOT NULL, name TEXT NOT NULL, score1 INTEGER NOT NULL,
            score2 INTEGER NOT NULL, meta TEXT NOT NULL, created INTEGER NOT NULL, updated INTEGER NOT NULL, PRIMARY KEY (team, account));
        CREATE INDEX IF NOT EXISTS team_members_of_account ON team_members (account);
        CREATE TABLE IF NOT EXISTS team_barred (team TEXT NOT NULL, account TEXT NOT NULL, PRIMARY KEY (team, account));
        CREATE INDEX IF NOT EXISTS team_barred_of_account ON team_barred (account);
        """;

    private Teams Teams => Backend.Get<Teams>();
    private ChatRooms Chat => Backend.Get<ChatRooms>();

    /// <summary>Returns the player's place in their team. A request to join does not count.</summary>
    public Member? Of(string? userId) => Data.Rows($"{Select} WHERE account = $1 AND rank > 1", ToMember, userId).FirstOrDefault();

    /// <summary>Returns the player's place in this team, or their request to join it.</summary>
    public Member? Find(string? teamId, string? userId) =>
        Data.Rows($"{Select} WHERE team = $1 AND account = $2", ToMember, teamId, userId).FirstOrDefault();

    public Rank RankOf(string? teamId, string? userId) => Find(teamId, userId)?.Rank ?? Rank.None;

    /// <summary>Returns the members without the requests. The highest rank comes first, and then the oldest member.</summary>
    public List<Member> In(string teamId) =>
        Data.Rows($"{Select} WHERE team = $1 AND rank > 1 ORDER BY rank DESC, rowid", ToMember, teamId);

    public List<string> IdsIn(string teamId) =>
        Data.Rows("SELECT account FROM team_members WHERE team = $1 AND rank > 1 ORDER BY rowid", row => row.GetString(0), teamId);

    public List<string> BarredFrom(string teamId) =>
        Data.Rows("SELECT account FROM team_barred WHERE team = $1", row => row.GetString(0), teamId);

    public bool IsBarred(string? teamId, string? userId) =>
        Data.Has("SELECT 1 FROM team_barred WHERE team = $1 AND account = $2", teamId, userId);

    public override void ApplySettings() => Data.Run(
        "UPDATE team_members SET score1 = min(score1, $1), score2 = min(score2, $1) WHERE score1 > $1", Settings.HighestLevel);

    public override bool IsUsed(string userId) => Of(userId) != null;

    public override void Erase(string userId)
    {
        if (Of(userId) is { } member)
            Remove(member);

        Data.Run("DELETE FROM team_members WHERE account = $1; DELETE FROM team_barred WHERE account = $1", userId);
    }

    public override long BytesOf(string owner) =>
        BytesOfRequest * Data.Number("SELECT count(*) FROM team_members WHERE account = $1", owner);

    /// <summary>Adds a player to a team, and deletes all their requests.</summary>
    internal void Admit(string teamId, Applicant player, Rank rank)
    {
        Data.Run("DELETE FROM team_members WHERE account = $1", player.UserId);
        Insert(teamId, player, rank);
        Chat.Admitted(teamId, player.UserId);
    }

    /// <summary>Refuses a request to join. Returns false if there is none.</summary>
    internal bool EndRequest(string teamId, string userId)
    {
        bool isEnded = Data.Run("DELETE FROM team_members WHERE team = $1 AND account = $2 AND rank = 1", teamId, userId) > 0;
        if (isEnded)
            Chat.Answered(teamId, userId, result: false);

        return isEnded;
    }

    internal void Forget(string teamId) =>
        Data.Run("DELETE FROM team_members WHERE team = $1; DELETE FROM team_barred WHERE team = $1", teamId);

    private static Member ToMember(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), (Rank)row.GetInt32(2), row.GetString(3), row.GetInt32(4), row.GetInt32(5), row.GetString(6),
        row.GetTime(7), row.GetTime(8));

    private int LevelOf(int claimed) => Math.Min(claimed, Settings.HighestLevel);

    private bool IsFull(string teamId) => IdsIn(teamId).Count >= Teams.Capacity;

    private long AskersOf(string teamId, string besides) =>
        Data.Number("SELECT count(*) FROM team_members WHERE team = $1 AND account != $2 AND rank = 1", teamId, besides);

    private List<Member> RequestsOf(string userId) =>
        Data.Rows($"{Select} WHERE account = $1 AND rank = 1 ORDER BY rowid", ToMember, userId);

    private void Insert(string teamId, Applicant player, Rank rank) =>
        Data.Run("INSERT OR REPLACE INTO team_members VALUES ($1, $2, $3, $4, $5, $6, '{}', $7, $7)",
            teamId, player.UserId, (int)rank, player.Name, LevelOf(player.Score1), LevelOf(player.Score2), Now.ToUnixTimeMilliseconds());

    private void SetRank(Member member, Rank rank) =>
        Data.Run("UPDATE team_members SET rank = $3, updated = $4 WHERE team = $1 AND account = $2",
            member.TeamId, member.UserId, (int)rank, Now.ToUnixTimeMilliseconds());

    private void Remove(Member member)
    {
        Data.Run("DELETE FROM team_members WHERE team = $1 AND account = $2", member.TeamId, member.UserId);
        if (member.Rank != Rank.Leader)
            return;

        if (In(member.TeamId) is [var heir, ..])
            SetRank(heir, Rank.Leader);
        else
            Teams.Disband(member.TeamId);
    }
}
