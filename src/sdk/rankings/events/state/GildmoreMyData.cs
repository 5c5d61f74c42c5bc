using Lexiglade.Accounts;
using Newtonsoft.Json;

namespace Q7RPlatform.Gildmore;

/// <summary>The player's own part in one season, which outlives the run.</summary>
public sealed class GildmoreMyData
{
    public string? rankingUniqueId;
    public DateTime localEndTime;

    /// <summary>It runs ahead of the server's while submits do not arrive.</summary>
    public int score;

    public int lastSubmittedScore;

    /// <summary>From 1, at the server's last report.</summary>
    public int rank;

    public bool isAlive = true, isJoinable = true;
    public Dictionary<string, object?>? metaDatas = [];

    /// <summary>The server has reported less than <see cref="score"/>.</summary>
    [JsonIgnore]
    public bool isNeedSubmit;

    [JsonIgnore]
    public GildmoreItemData? myItemData;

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
