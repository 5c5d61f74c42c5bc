/*
 * Holds one row of standings, which subclasses fill through SetData and can fill with Take. JSON
 * is opt-in, so only marked properties are stored.
 */
using Newtonsoft.Json;
using Q7RPlatform.CommonDB;

namespace Q7RPlatform.Gildmore;

/// <summary>One row of a group's standings. Each kind of ranking has its own.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class GildmoreItemData
{
    /// <summary>
    /// Compared with the signed-in account's id to find the player's own row.
    /// </summary>
    [JsonProperty]
    public string? UserId { get; protected set; }

    [JsonProperty]
    public string Name { get; protected set; } = "";

    [JsonProperty]
    public int Score { get; protected set; }

    /// <summary>The first place is 1.</summary>
    [JsonProperty]
    public int Rank { get; protected set; }

    [JsonProperty]
    public Dictionary<string, object?>? MetaData { get; protected set; }

    public abstract TeamInfo? TeamInfo { get; }
    public abstract CommonDBData Common { get; }

    public abstract void SetData(string name, LeaderboardValue value, int rank);

    /// <summary>
    /// Shares the metadata dictionary with the value instead of copying it.
    /// </summary>
    protected void Take(string name, LeaderboardValue value, int rank) =>
        (MetaData, UserId, Name, Score, Rank) = (value.metaData, value.userId, name, value.score, rank);

    /// <summary>
    /// Builds a new object per call from stored metadata, so reloaded rows work too.
    /// </summary>
    protected TeamInfo? TeamInMetaData() => TeamInfo.AsMap(MetaData?.GetValueOrDefault("teamInfo")) is { } team ? new TeamInfo(team) : null;
}
