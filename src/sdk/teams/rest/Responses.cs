/*
 * Describes the JSON replies that the connector reads. Each reply derives from Response, whose
 * result decides between success and failure before anything else is used. The connector also
 * creates empty replies for failed calls, so the types need a constructor without parameters and
 * must make sense with nothing filled in. The converter then turns the team and member records
 * into the model.
 */
namespace Q7RPlatform.Covey.Database.Mosaic3Server;

// Replies of the team server.

public class Response
{
    public string? result { get; init; }
    public string? reason { get; init; }

    /// <summary>
    /// Prints the name of the derived type, so replies without their own version can still be told
    /// apart in the log.
    /// </summary>
    public override string ToString() => $"{GetType().Name}[result:{result}, reason:{reason}]";
}

public sealed class TeamListResponse : Response
{
    /// <summary>
    /// One limit for all teams in the list. If the server leaves it out, it is 0, and that replaces
    /// the converter's default of 50.
    /// </summary>
    public int capacity { get; init; }
    public List<TeamData?>? teams { get; init; }
}

public sealed class TeamCreateResponse : Response
{
    public string? teamId { get; init; }

    public override string ToString() => $"TeamCreateResponse[result:{result}, reason:{reason}, teamID:{teamId}]";
}

public sealed class TeamReadInfoResponse : Response
{
    public int capacity { get; init; }
    public TeamData? team { get; init; }
    /// <summary>
    /// Fills the team's members, while their count comes from the list in team. With 3 entries
    /// there and one doubled id here, the count is 3 but only 2 members are kept.
    /// </summary>
    public List<TeamMemberData?>? members { get; init; }
}

public sealed class TeamMemberReadInfoResponse : Response
{
    public TeamMemberData? member { get; init; }
}

public sealed class TeamData
{
    public string? _id { get; init; }
    public string? name { get; init; }
    public string? country { get; init; }
    public int score { get; init; }
    public int requiredLevel { get; init; }
    public string? type { get; init; }
    /// <summary>
    /// Only the number of entries is used. Null makes the converter reject the team.
    /// </summary>
    public List<string>? members { get; init; }
    public List<string>? blacklist { get; init; }
    public DateTime createdAt { get; init; }
    public DateTime updatedAt { get; init; }
    /// <summary>
    /// Values are text, so the converter parses numbers such as the badge index.
    /// </summary>
    public Dictionary<string, string>? metaData { get; init; }
    public int memberCount { get; init; }
    public string? description { get; init; }

    public override string ToString() => $"Team[_id:{_id}, name:{name}]";
}

public sealed class TeamMemberData
{
    public string? _id { get; init; }
    public string? teamId { get; init; }
    /// <summary>
    /// The key under which the converter stores a member, in place of _id. A member of a team reply
    /// without it is skipped.
    /// </summary>
    public string? userID { get; init; }
    public string? name { get; init; }
    public string? rank { get; init; }
    public int score1 { get; init; }
    public int score2 { get; init; }
    public Dictionary<string, string>? metaData { get; init; }
    public Dictionary<string, int>? commonInt { get; init; }
    public Dictionary<string, float>? commonFloat { get; init; }
    public Dictionary<string, string>? commonString { get; init; }
    public DateTime createdAt { get; init; }
    public DateTime updatedAt { get; init; }
    public List<string>? waitingTeams { get; init; }

    public override string ToString() => $"TeamMember[name:{name}, rank:{rank}, teamId:{teamId}]";
}
