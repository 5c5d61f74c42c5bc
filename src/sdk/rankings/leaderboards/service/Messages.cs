namespace Q7RPlatform.Tallyboard;

/// <summary>The common fields of all replies of the leaderboards. Any of the lists in a reply can be null.</summary>
public abstract record Response
{
    public string? result { get; init; }
    public string? reason { get; init; }

    internal bool IsFailure => result == "failure";
}

public sealed record PlayersListRequest(string country);

public sealed record PlayersListResponse(PlayerItemData?[]? global, PlayerItemData?[]? local) : Response;

public sealed record PlayersUpdateRequest(
    string? userId, string name, int score1, int score2, string country, Dictionary<string, object?>? metaData);

public sealed record PlayersUpdateResponse : Response;

public sealed record PlayersUpdateMetaDataRequest(string[] userIds, Dictionary<string, object?> metaData);

public sealed record PlayersUpdateMetaDataResponse : Response;

public sealed record PlayersFriendsRequest(string[] userIds);

public sealed record PlayersFriendsResponse(FriendItemData?[]? friends) : Response;

public sealed record TeamsListRequest(string country);

/// <param name="capacity">The highest number of members in a team.</param>
public sealed record TeamsListResponse(int capacity, TeamItemData?[]? global, TeamItemData?[]? local) : Response;

public sealed record TeamsUpdateRequest(
    string teamId, string name, int score, int memberCount, string country, Dictionary<string, object?> metaData);

public sealed record TeamsUpdateResponse : Response;
