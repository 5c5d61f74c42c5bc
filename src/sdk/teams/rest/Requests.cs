/*
 * Defines the bodies that the connector serializes to JSON, where each property name becomes a
 * field name. Most take a Covey object and copy the player's name, team, scores or key from it in
 * the constructor, so a request shows the player as they were when it was created. Create one
 * shortly before sending it. Flags and ranks are turned into the server's words by the converter.
 */
using static Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamDataConverter;

namespace Q7RPlatform.Covey.Database.Mosaic3Server;

// Requests to the team server. Keep the members' names and order. A request with a key is a class, because a record would print the key.

public sealed class TeamListRequest
{
    /// <summary>
    /// Both may stay null. The body has no key, which travels only in the header.
    /// </summary>
    public string? country { get; init; }
    public string? search { get; init; }
}

public sealed class TeamCreateRequest(
    Covey covey, string teamName, string teamDescription, bool isClosed, int requiredLevel, Dictionary<string, string>? metaData)
{
    public string userName { get; } = covey.MyUserName;
    public string country { get; } = covey.CurrentLocale;
    public string name => teamName;
    public string description => teamDescription;
    /// <summary>
    /// True is sent as "Private" and false as "Open".
    /// </summary>
    public string type => GetTeamTypeString(isClosed);
    public int requiredLevel { get; } = requiredLevel;
    /// <summary>
    /// Copied now: a player who rises from level 10 to 11 after this is still sent as 10. Level
    /// must stay in score1 and crowns in score2, because the converter reads them back that way.
    /// </summary>
    public int score1 { get; } = covey.Level;
    public int score2 { get; } = covey.Crown;
    public string apikey { get; } = covey.SessionKey;
    public Dictionary<string, string>? metaData { get; } = metaData;
}

/// <summary>
/// Changes the player's own team. Its name and country are not in the body, so this request cannot
/// alter them.
/// </summary>
public sealed class TeamUpdateRequest(
    Covey covey, string teamDescription, bool isClosed, int requiredLevel, Dictionary<string, string>? metaData)
{
    public string teamId { get; } = covey.MyTeamId;
    public string description => teamDescription;
    public string type => GetTeamTypeString(isClosed);
    public int requiredLevel { get; } = requiredLevel;
    public string apikey { get; } = covey.SessionKey;
    public Dictionary<string, string>? metaData { get; } = metaData;
}

public sealed record TeamReadInfoRequest(string teamId);

public sealed class TeamMemberCreateRequest(Covey covey, string teamId)
{
    /// <summary>
    /// Comes from the caller and not from the player's data, because this is the team to be joined.
    /// </summary>
    public string teamId { get; } = teamId;
    public string name { get; } = covey.MyUserName;
    public int score1 { get; } = covey.Level;
    public int score2 { get; } = covey.Crown;
    public string apikey { get; } = covey.SessionKey;
}

public sealed class TeamMemberScoreUpdateRequest(Covey covey, int score1, int score2)
{
    /// <summary>
    /// For a new name: sends the current scores along with it. The initializer first sets userName
    /// to the old name, and this body then replaces it.
    /// </summary>
    public TeamMemberScoreUpdateRequest(Covey covey, string userName) : this(covey, covey.Level, covey.Crown) => this.userName = userName;

    public string targetUserId { get; } = covey.MyUserId;
    public string userName { get; } = covey.MyUserName;
    public string teamId { get; } = covey.MyTeamId;
    public int score1 { get; } = score1;
    public int score2 { get; } = score2;
    public string apikey { get; } = covey.SessionKey;
}

public sealed class TeamMemberRankUpdateRequest(Covey covey, string targetUserId, MemberRank rank)
{
    public string targetUserId { get; } = targetUserId;
    public string teamId { get; } = covey.MyTeamId;
    /// <summary>
    /// MemberRank.None would be sent as an empty string.
    /// </summary>
    public string rank { get; } = ConvertMemberRankToRankString(rank);
    public string apikey { get; } = covey.SessionKey;
}

public sealed class TeamMemberMetaDataUpdateRequest(Covey covey, Dictionary<string, string>? metaData)
{
    public string targetUserId { get; } = covey.MyUserId;
    public string teamId { get; } = covey.MyTeamId;
    /// <summary>
    /// Keeps the caller's dictionary without copying it, so changes count until the connector
    /// serializes the body.
    /// </summary>
    public Dictionary<string, string>? metaData { get; } = metaData;
}

public sealed class TeamMemberDeleteRequest(Covey covey, string targetUserId, bool kicked)
{
    /// <summary>
    /// For the player's own membership: with kicked false it sends their own id and "Leave".
    /// </summary>
    public TeamMemberDeleteRequest(Covey covey, bool kicked) : this(covey, covey.MyUserId, kicked) { }

    public string targetUserId { get; } = targetUserId;
    public string teamId { get; } = covey.MyTeamId;
    public string deleteType => GetDeleteTypeString(kicked);
    public string apikey { get; } = covey.SessionKey;
}

/// <summary>Empty, because the key in the header says which player is meant.</summary>
public sealed class MyTeamMemberReadRequest;

/// <summary>
/// Both ids come from the caller, while the delete request takes the team from the player's data.
/// </summary>
public sealed class RefuseJoinRequest(string teamId, string targetUserId)
{
    public string targetUserId { get; } = targetUserId;
    public string teamId { get; } = teamId;
}
