using Lexiglade.Rankings;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template.Rush;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>The rules of the rush for the client of the ranking events: one point a submit, tiers by level, one season at a time.</summary>
[SendInterface(typeof(IGildmoreUser))]
public sealed class GildmoreRushUser : IGildmoreUser
{
    public const string RushKey = "GildmoreRush";

    private const string RankingType = "rush";

    public string Key => RushKey;
    public int SubmitScoreDelta => 1;
    public int AllowedLocalServerScoreDiffWithBackup => int.MaxValue;

    /// <summary>The player's name for the standings, which would cut it off at a "|".</summary>
    public string Name => ExternalFunctionsDelegate.MyName.Replace('|', '¦');

    public int StoredScore => RushSeason.BestScore;

    public int GetTier(RankingDocument ranking)
    {
        int level = ExternalFunctionsDelegate.GetCurrentLevel();
        return 1 + (ranking.tierClassificationInfo ?? []).TakeWhile(bound => bound < level).Count();
    }

    public RankingDocument? SelectRanking(RankingDocument[] rankings) => rankings.FirstOrDefault(IsTarget);

    /// <summary>Whether the player is in a season or may join it. A player who has joined one stays in it until it is dropped.</summary>
    public bool IsTarget(RankingDocument ranking) => ranking.rankingType == RankingType
        && (GildmoreRushHelper.GetMyData() is not { } myData || myData.rankingUniqueId == ranking.rankingUniqueId);

    public GildmoreItemData CreateGildmoreItemData(string name, LeaderboardValue value, int rank) => RushItemData.Create(name, value, rank);

    public void OnRecovered()
    {
        GildmoreRushManager.Instance.SendRedraw();
        RushPopupCore.Instance?.InitIfDisconnected();
    }

    public void OnSeasonTaken(GildmoreMyData myData)
    {
        RushSeason.BestScore = myData.score;
        RushSeason.MarkOpen();

        // The player may have joined and seen the introduction on another device, and must not see it again.
        GildmoreRushManager.Instance.HaveEverSeenTutorial = true;
    }

    public void OnScoreReported(GildmoreMyData myData)
    {
        RushSeason.BestScore = Math.Max(RushSeason.BestScore, myData.myItemData?.Score ?? -1);
        PlayerName.Follow(myData.myItemData?.Name.Replace('¦', '|'));
    }
}
