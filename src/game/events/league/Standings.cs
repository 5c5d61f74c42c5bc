using Lexiglade.Puzzle;
using Lexiglade.Shell;

namespace Lexiglade.Events;

/// <summary>The league as the player sees it: their group and the house's ten rows, by score.</summary>
public static class Standings
{
    /// <summary>The place as it was last worked out, and as the list last showed it. 0 is none.</summary>
    public const string PlaceKey = "PLAYER_RANK_ORDER", LastPlaceKey = "RANKING_POPUP_LAST_ORDER";

    /// <summary>Also stores the place. The player's row has their best score even before the server has, and leads its equals.</summary>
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
