/*
 * Builds a team through the server's own requests, so that tests can start from a known set of
 * ranks. The constructor founds the team, admits and promotes its players, and leaves one kicked
 * and one still asking. Methods take players by name; the indexer turns a name into an account,
 * which it makes at first use and keeps. Join, SetRank, Remove and Refuse return the outcome for a
 * test to judge, and Must demands success.
 */
using User = Lexiglade.Server.Tests.TestServer.User;

namespace Lexiglade.Server.Tests;

/// <summary>A private team for level 5 and up, with a player of every rank, each named after the rank. Another team exists too.</summary>
public sealed class TestTeam : IDisposable
{
    private readonly Dictionary<string, User> players = [];

    public TestTeam()
    {
        Server.Backend.Settings.Rate = int.MaxValue;
        // The team comes first, because Admit and the rank changes send its Id and act as
        // "leader".
        Id = Found("leader", "Foxes", "Private", level: 5);
        foreach (string name in new[] { "member", "co", "co2", "member2", "kicked" })
            Admit(name);

        Must(SetRank("leader", "co", "Co-Leader"));
        Must(SetRank("leader", "co2", "Co-Leader"));
        // This player was admitted above, so a member is removed here, not a request.
        Must(Remove("leader", "kicked", "Kick"));
        // No SetRank follows as it does in Admit, so this request stays unanswered.
        Must(Join("asker"));
        OtherId = Found("rival", "Owls");
    }

    public TestServer Server { get; } = new();
    public string Id { get; }
    public string OtherId { get; }

    /// <summary>A new name is a new account.</summary>
    public User this[string name] => players.TryGetValue(name, out var known) ? known : players[name] = Server.NewPlayer();

    public static void Must(string outcome) => Assert.Equal("success", outcome);

    public string Found(string by, string name, string type = "Open", int level = 0, string country = "US", int score1 = 10)
    {
        var form = new { userName = by, country, name, description = "Hi", type, requiredLevel = level, score1, score2 = 1 };
        // A refusal has no teamId, so it stops the set-up here.
        return (string?)Server.Post("/teams/create", this[by], form)["teamId"] ?? throw new InvalidOperationException("Not founded.");
    }

    public string Join(string name, string? teamId = null, int score1 = 10) =>
        Server.Outcome("/teams/members/create", this[name], new { teamId = teamId ?? Id, name, score1, score2 = 2 });

    public void Admit(string name)
    {
        Must(Join(name));
        Must(SetRank("leader", name, "Member"));
    }

    /// <summary>
    /// A misspelt name throws nothing: the indexer makes a new account for it, and the server
    /// judges that one.
    /// </summary>
    public string SetRank(string by, string target, string rank) =>
        Server.Outcome("/teams/members/updateRank", this[by], new { targetUserId = this[target].Id, teamId = Id, rank });

    public string Remove(string by, string target, string deleteType) =>
        Server.Outcome("/teams/members/delete", this[by], new { targetUserId = this[target].Id, teamId = Id, deleteType });

    public string Refuse(string by, string target) =>
        Server.Outcome("/teams/members/refuseJoin", this[by], new { targetUserId = this[target].Id, teamId = Id });

    /// <summary>
    /// Asks as "stranger", whom the constructor puts in no team.
    /// </summary>
    public JObject Read(string? teamId = null) => Server.Post("/teams/read", this["stranger"], new { teamId = teamId ?? Id });
    public JToken? RecordOf(string name) => Server.Post("/teams/members/read", this[name], "{}")["member"];

    /// <summary>Like "leader:Leader co:Co-Leader".</summary>
    public string Roster() => string.Join(' ', Read()["members"]!.Select(member => $"{member["name"]}:{member["rank"]}"));

    /// <summary>Returns a connection that has registered and tried to enter the team's room, and has taken the replies.</summary>
    public TestLine Connect(string name, bool enter = true)
    {
        var line = new TestLine(Server, this[name]);
        line.Emit("responseInfo", new { userId = this[name].Id });
        if (enter)
            line.Emit("enterTeamChat", new { teamId = Id, userId = this[name].Id, userName = name });

        // Empties the line, so that a later TakeOnly does not count the replies to entering.
        line.Take();
        return line;
    }

    /// <summary>
    /// This also asserts that the back end had no faults, so a test can fail here.
    /// </summary>
    public void Dispose() => Server.Dispose();
}
