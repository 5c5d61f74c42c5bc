/*
 * Defines the bodies that Backend sends and the replies it returns. The replies inherit their
 * outcome from Response, and those about a group also inherit its document, remaining time and end
 * flag from GroupResponse. JsonConverter writes a parameter record under its property names, so
 * renaming a property changes the request.
 */
namespace Q7RPlatform.Gildmore;

// Requests and replies of the ranking events' service. A request contains the ranking's id without the season.

public sealed record RegisterParam(string deviceId, string? rankingId, string tier, string name);

public sealed record GetMyGroupParam(string deviceId, string? rankingId);

/// <param name="score">The whole score, not only the points that were added.</param>
public sealed record SubmitParam(string deviceId, string? rankingId, string name, int score);

public sealed record ReceiveRewardRequest(string deviceId, string? rankingId);

public sealed record GetRankingDocumentsParam(string deviceId);

public sealed record GetRewardParam(string deviceId);

public sealed record ConfirmRequest(string deviceId, string? rankingId);

public sealed record UpdateDeviceIdRequest(string deviceId);

public abstract class Response
{
    /// <summary>
    /// Null and empty differ here: JoinResult and ReceiveRewardResult read an empty reason of a
    /// failure as a server exception, and a null one as unknown.
    /// </summary>
    public string? result, reason;
}

/// <summary>A reply that contains the player's group.</summary>
public abstract class GroupResponse : Response
{
    public GroupDocument? group;
    public int remainingTime;
    public bool isOver;
}

public sealed class RegisterResult : GroupResponse
{
    public Dictionary<string, LeaderboardValue?>? rankingGroup;
}

public sealed class GetMyGroupResult : GroupResponse
{
    public Dictionary<string, LeaderboardValue?>? ranking;
}

public sealed class SubmitResult : GroupResponse
{
    /// <summary>
    /// A map of entries by player key, whereas the field of the same name in GetRankingsResult is
    /// an array of seasons.
    /// </summary>
    public Dictionary<string, LeaderboardValue?>? rankings;
}

public sealed class GetRankingsResult : Response
{
    public RankingDocument[]? rankings;
}

public sealed class ReceiveRewardResponse : Response
{
    public Dictionary<string, int>? reward;
}

public sealed class GetRankingDocumentsResult : Response
{
    public RankingDocument[]? rankings;
    public GroupDocument[]? groups;
    public DateTime serverTime;
}

public sealed class GetRewardResult : Response
{
    public Dictionary<string, object?>? reward;
    public string[]? rankingIds;
}

/// <summary>
/// Adds no fields, so the outcome is only in result and reason.
/// </summary>
public sealed class ConfirmResponse : Response;

public sealed class UpdateDeviceIdResponse : Response;
