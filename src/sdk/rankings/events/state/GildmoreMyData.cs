using Lexiglade.Accounts;
using Lexiglade.Net;
using Newtonsoft.Json;

namespace Q7RPlatform.Gildmore;

/// <summary>The player's part in one season, which is stored.</summary>
public sealed class GildmoreMyData
{
    public string? rankingUniqueId;
    public DateTime localEndTime;

    /// <summary>The score on this device. Higher than the server's while submits do not arrive.</summary>
    public int score;

    public int lastSubmittedScore;

    /// <summary>The rank in the server's last reply. The first place is 1.</summary>
    public int rank;

    public bool isAlive = true, isJoinable = true;
    public Dictionary<string, object?>? metaDatas = [];

    /// <summary>Whether the server's score is lower than <see cref="score"/>.</summary>
    [JsonIgnore]
    public bool isNeedSubmit;

    [JsonIgnore]
    public GildmoreItemData? myItemData;

    internal SharedRequest<LeaderboardData?> Submits { get; } = new();

    public static GildmoreMyData Create(RankingDocument rankingDoc)
    {
        var myData = new GildmoreMyData();
        myData.UpdateWithRankingDocument(rankingDoc);
        return myData;
    }

    public void UpdateWithRankingDocument(RankingDocument? rankingDoc)
    {
        Debugger.Assert(rankingDoc != null, "Gildmore :: GildmoreMyData :: Join : rankingDoc is null !");
        if (rankingDoc != null)
            (rankingUniqueId, isAlive, isJoinable) = (rankingDoc.rankingUniqueId, rankingDoc.isAlive, rankingDoc.isJoinable);
    }

    public void UpdateWithLeaderboardData(LeaderboardData? leaderboardData)
    {
        Debugger.Assert(leaderboardData != null, "Gildmore :: GildmoreMyData :: UpdateWithLeaderboardData : leaderboardData is null !");
        if (leaderboardData == null)
            return;

        localEndTime = leaderboardData.localEndTime;
        foreach (var (position, row) in leaderboardData.itemDatas.Index().Where(each => each.Item.UserId == OrrinHelper.UserId))
        {
            isNeedSubmit = row.Score < score;
            if (!isNeedSubmit)
                score = lastSubmittedScore = row.Score;

            (rank, metaDatas, myItemData) = (position + 1, row.MetaData, row);
        }
    }

    public void AppendScore(int delta) => score += delta;
}
