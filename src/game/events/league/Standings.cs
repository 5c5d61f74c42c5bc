using Lexiglade.Puzzle;
using Lexiglade.Shell;

namespace Lexiglade.Events;

/// <summary>The standings of the league: the players of the group and ten made-up rivals, sorted by score.</summary>
public static class Standings
{
    /// <summary>The keys of the player's place, as last calculated and as last shown in the list. 0 means no place.</summary>
    public const string PlaceKey = "PLAYER_RANK_ORDER", LastPlaceKey = "RANKING_POPUP_LAST_ORDER";

    /// <summary>
    /// Returns the rows, and the player's place, which is also stored. The player's row is first among equal scores, and shows the best
    /// score even before the server has it.
    /// </summary>
    public static (List<RankingInfo> Rows, int MyPlace) Build()
    {
        string myId = FirebaseRanking.RankingId;
        int best = Root.Data.gameData.record.weekendBestScore;
        List<RankingInfo> rows =
        [
            .. FirebaseRanking.rankingInfos.Values
                .Select(row => row.id == myId ? new RankingInfo(myId, Math.Max(row.score, best), FirebaseRanking.GetUserName()) : row)
                .Concat(Director.Instance.GetDummyData())
                .OrderByDescending(row => (row.score, row.id == myId)),
        ];

        int place = rows.FindIndex(row => row.id == myId) + 1;
        Preferences.Set(PlaceKey, place);
        return (rows, place);
    }

    public static int StoreMyPlace() => Build().MyPlace;
}
