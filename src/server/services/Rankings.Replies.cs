/*
 * Builds the replies about seasons, groups and standings from the stored rows. Standings reads the
 * leaderboard once, with each player's shared values and team added by Value, and sends it both on
 * its own and inside Group. RowsOf decides the ranks, and Reward takes the place from the same
 * order, so the list that a player sees and the prize agree.
 */
using System.Globalization;

namespace Lexiglade.Server;

// Converts seasons, groups and prizes to the form in which they are sent.
public partial class Rankings
{
    private const int LastPrizePlace = 10;

    /// <summary>
    /// The keys run from "1" to "10", and places 4 to 10 each get one answer.
    /// </summary>
    private static Dictionary<string, Dictionary<string, int>> Prizes => Enumerable.Range(1, LastPrizePlace).ToDictionary(Key, PrizeOf);

    /// <summary>The prize for a place. The game has its own table with the same prizes, and pays by that one.</summary>
    private static Dictionary<string, int> PrizeOf(int place) => place switch
    {
        1 => new() { ["coin"] = 150, ["answer"] = 1, ["board"] = 1, ["magic"] = 1 },
        2 => new() { ["coin"] = 100, ["answer"] = 1, ["board"] = 1 },
        3 => new() { ["coin"] = 50, ["answer"] = 2 },
        <= LastPrizePlace => new() { ["answer"] = 1 },
        _ => [],
    };

    private static string Key(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The Z is a fixed letter and nothing is converted, so the time must already be in UTC.
    /// </summary>
    private static string Written(DateTime time) => time.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    /// <summary>
    /// Rounds up, so a running season with 0.2 seconds left reports 1 and not 0.
    /// </summary>
    private int SecondsLeft(Entry entry) => entry.IsOver ? 0 : (int)Math.Ceiling((entry.Season.End - Now.UtcDateTime).TotalSeconds);

    /// <summary>
    /// There is one tier more than Settings.Tiers has entries: with 3 entries, groupSizeInfo has
    /// the keys "1" to "4", the same range that Register accepts.
    /// </summary>
    private object Document(Season season, bool isOver) => new
    {
        rankingId = RankingId,
        seasonNumber = season.Number,
        rankingType = "rush",
        rewardInfo = Prizes,
        groupSizeInfo = Enumerable.Range(1, Settings.Tiers.Count + 1).ToDictionary(Key, _ => GroupSize),
        tierClassificationInfo = Settings.Tiers,
        startTime = Written(season.Start),
        endTime = Written(season.End),
        lastTimeToJoin = Written(season.End),
        lastTimeToCreateTable = Written(season.End),
        isAlive = !isOver,
        isJoinable = !isOver,
    };

    /// <summary>
    /// The index [0] needs an existing group row. EntryOf joins that table, so an Entry from it has
    /// one.
    /// </summary>
    private object Group(Entry entry, Dictionary<string, object> leaderboard) =>
        Data.Rows("SELECT tier, created, updated FROM ranking_groups WHERE id = $1", row => new
        {
            _id = entry.GroupId,
            rankingId = RankingId,
            seasonNumber = entry.Season.Number,
            groupSize = GroupSize,
            leaderboard,
            tier = row.GetInt32(0),
            rewardInfo = Prizes,
            createdAt = Written(row.GetTime(1)),
            updatedAt = Written(row.GetTime(2)),
            isOver = entry.IsOver,
            remainingTime = SecondsLeft(entry),
        }, entry.GroupId)[0];

    /// <param name="member">The name of the group's entries in the reply, which differs for each route.</param>
    private Reply Standings(string result, string member, Entry entry)
    {
        var leaderboard = Leaderboard(entry);
        return Reply.Result(result, "", new Dictionary<string, object>
        {
            [member] = leaderboard,
            ["group"] = Group(entry, leaderboard),
            ["remainingTime"] = SecondsLeft(entry),
            ["isOver"] = entry.IsOver,
        });
    }

    /// <summary>
    /// Scores of 50 at turn 7, 80 at turn 9 and 50 at turn 3 come out as 80, then turn 3, then turn
    /// 7. Leaderboard puts the account into its keys because names can repeat, and ToDictionary
    /// throws on a duplicate key.
    /// </summary>
    private List<(string UserId, string Name, int Score, bool IsRewarded)> RowsOf(Entry entry) => Data.Rows(
        "SELECT account, name, score, rewarded FROM ranking_entries WHERE grp = $1 ORDER BY score DESC, turn",
        row => (row.GetString(0), row.GetString(1), row.GetInt32(2), row.GetBoolean(3)), entry.GroupId);

    /// <summary>Returns the group's entries in the order of their ranks.</summary>
    private Dictionary<string, object> Leaderboard(Entry entry) =>
        RowsOf(entry).ToDictionary(row => $"{row.Name}|{row.UserId}", row => Value(row.UserId, row.Score, row.IsRewarded));

    private object Value(string userId, int score, bool isRewarded)
    {
        var common = Backend.Get<SharedValues>().Of(userId);
        Dictionary<string, object> metaData = [];
        if (Backend.Get<Teams>().Of(userId) is { } team)
            metaData["teamInfo"] = new { teamId = team.Id, teamName = team.Name, metaData = team.MetaData };

        // The key is left out instead of sent as false, like teamInfo for a player without a team.
        if (isRewarded)
            metaData["isRewarded"] = true;

        return new
        {
            userId,
            score,
            metaData,
            commonInt = common.intDataMap,
            commonFloat = common.floatDataMap,
            commonString = common.stringDataMap,
        };
    }
}
