/*
 * Maps a group and an area to one of TallyboardHelper's fetches and returns its rows. On the way,
 * RowsOf stores the player's own entry in the run state, so the rows and MyLeaderboardItemData
 * come from the same read. Use that entry only after GetLeaderboardData has finished; the next
 * read replaces it.
 */
namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Reads the rows for the group and the area that the player has chosen, and the player's own entry.</summary>
public static class LeaderboardDataHelper
{
    private sealed class State
    {
        public TallyboardItemData? Mine;
    }

    /// <summary>The player's own entry in the list that was read last.</summary>
    public static TallyboardItemData? MyLeaderboardItemData => Run.State<State>().Mine;

    public static bool HasRank => MyLeaderboardItemData != null;
    public static int TeamCapacity => TallyboardHelper.TeamCapacity;

    /// <summary>
    /// Friends ignore the area. A pair without a list, such as Team with HallOfFame, gives null
    /// without a fetch and leaves the stored entry as it was.
    /// </summary>
    public static async Task<List<TallyboardItemData>?> GetLeaderboardData(Group group, SubGroup subGroup) => (group, subGroup) switch
    {
        (Group.Players, SubGroup.Global) => RowsOf(await TallyboardHelper.GetGlobalPlayerItemDataCollection()),
        (Group.Players, SubGroup.Local) => RowsOf(await TallyboardHelper.GetLocalPlayerItemDataCollection()),
        (Group.Team, SubGroup.Global) => RowsOf(await TallyboardHelper.GetGlobalTeamItemDataCollection()),
        (Group.Team, SubGroup.Local) => RowsOf(await TallyboardHelper.GetLocalTeamItemDataCollection()),
        (Group.Friends, _) => RowsOf(await TallyboardHelper.GetFriendItemDataCollection()),
        _ => null,
    };

    /// <inheritdoc cref="TallyboardHelper.UploadPlayerData"/>
    public static Task<bool> UploadPlayerData(int score1, int score2, Dictionary<string, object?>? metaData = null) =>
        TallyboardHelper.UploadPlayerData(TallyboardHelper.ExFunctions?.MyName ?? "", score1, score2, metaData);

    public static bool IsWillUpdate(Group group)
    {
        if (!Enum.IsDefined(group))
            Debugger.Error($"not supported GroupType : {group}");

        // Friends have no cache flag here, so they count as due at each call.
        return group switch
        {
            Group.Players => TallyboardHelper.IsWillUpdatePlayersCache,
            Group.Team => TallyboardHelper.IsWillUpdateTeamsCache,
            _ => true,
        };
    }

    private static List<TallyboardItemData>? RowsOf<T>(TallyboardItemDataCollection<T>? list) where T : TallyboardItemData, new()
    {
        // Also written when the list is null, so that an entry from an earlier list does not
        // remain.
        Run.State<State>().Mine = list?.MyItemData;
        return list?.Datas;
    }
}
