using Newtonsoft.Json;

namespace Q7RPlatform.Gildmore;

/// <summary>One group of a season.</summary>
public sealed class GroupDocument
{
    public string? _id;
    public string? rankingId;
    public int seasonNumber;
    public int groupSize;

    /// <summary>In the order of the ranks. A key is the player's name, a "|" and more.</summary>
    public Dictionary<string, LeaderboardValue?>? leaderboard;

    public Dictionary<string, string>? nameInfo;
    public int tier;
    public Dictionary<string, Dictionary<string, int>>? rewardInfo;
    public DateTime createdAt, updatedAt;
    public bool isOver;

    /// <summary>In seconds.</summary>
    public int remainingTime;

    [JsonIgnore]
    public string rankingUniqueId => RankingDocument.UniqueId(rankingId, seasonNumber);
}

/// <summary>One player's entry in a group.</summary>
public sealed class LeaderboardValue
{
    public string? userId;
    public int score;

    /// <summary>The player's team is under "teamInfo".</summary>
    public Dictionary<string, object?>? metaData;

    public Dictionary<string, int>? commonInt;
    public Dictionary<string, float>? commonFloat;
    public Dictionary<string, string>? commonString;
}
