using Newtonsoft.Json;

namespace Q7RPlatform.Gildmore;

/// <summary>One season of one ranking, as the server describes it. Its dates are UTC.</summary>
public sealed class RankingDocument
{
    public string? rankingId;
    public int seasonNumber;
    public string? rankingType;

    /// <summary>The counts of items by name, for each rank.</summary>
    public Dictionary<string, Dictionary<string, int>>? rewardInfo;

    public Dictionary<string, int>? groupSizeInfo;

    /// <summary>The highest level of each tier but the last.</summary>
    public int[]? tierClassificationInfo;

    public Dictionary<string, string>? tierGroupMap;
    public Dictionary<string, int>? tierGroupCapacityMap;
    public DateTime startTime, endTime, lastTimeToJoin, lastTimeToCreateTable;
    public Dictionary<string, object?>? metaData;
    public bool isAlive, isJoinable;

    /// <summary>The id under which the device stores a season. The server's id is the same for all seasons of a ranking.</summary>
    [JsonIgnore]
    public string rankingUniqueId => UniqueId(rankingId, seasonNumber);

    internal static string UniqueId(string? rankingId, int seasonNumber) => FormattableString.Invariant($"{rankingId}-{seasonNumber}");
}
