/*
 * Takes a player through one season after another: Register puts them in a group, Submit raises
 * their score, a reward route pays once the season is over, and Confirm frees them for the next.
 * These steps depend on the unconfirmed entry that EntryOf finds; Joined and Ended turn a missing
 * or still running one into a refusal. Asking for the running season can start a new one, so even
 * a reading route can write. A reward must be claimed before Confirm, which hides the entry from
 * EntryOf.
 */
using System.Globalization;

namespace Lexiglade.Server;

/// <summary>The rush: the seasons, their groups, and the players' scores. A player stays in a season until they confirm its end.</summary>
public sealed partial class Rankings(Backend backend) : Service(backend)
{
    public const string RankingId = "rush";
    public const int GroupSize = 40;

    private const string InvalidInput = "invalid input", NotFound = "ranking not found", StillOngoing = "Ranking is still ongoing";

    private sealed record Request(string? deviceId, string? rankingId, string? tier, string? name, int? score);

    /// <summary>A player's part in a season.</summary>
    private sealed record Entry(string UserId, string GroupId, Season Season, bool IsOver, bool IsRewarded);

    // "turn" counts the changes of score within a group. Of two equal scores, the one that was reached first comes first.
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS ranking_groups (
            id TEXT PRIMARY KEY, season INTEGER NOT NULL, tier INTEGER NOT NULL, created INTEGER NOT NULL, updated INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS ranking_groups_of_season ON ranking_groups (season, tier);
        CREATE TABLE IF NOT EXISTS ranking_entries (
            grp TEXT NOT NULL, account TEXT NOT NULL, name TEXT NOT NULL, score INTEGER NOT NULL, turn INTEGER NOT NULL,
            rewarded INTEGER NOT NULL, confirmed INTEGER NOT NULL, PRIMARY KEY (grp, account));
        CREATE INDEX IF NOT EXISTS ranking_entries_of_account ON ranking_entries (account);
        """;

    /// <summary>
    /// ReceiveReward refuses when there is nothing to claim, while GetReward answers the same case
    /// with success and an empty reward.
    /// </summary>
    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/rankings/GetRankings", Who.Player, List),
        Post("UpdateDeviceId", (_, _) => Reply.Success()),
        Post("GetRankingDocuments", (userId, _) => Documents(userId)),
        Post("Register", Register),
        Post("GetMyGroup", (userId, sent) => Standings("success", "ranking", Joined(userId, sent))),
        Post("Submit", Submit),
        Post("Confirm", Confirm),
        Post("ReceiveReward", (userId, sent) => Reward(Ended(userId, sent))),
        Post("GetReward", (userId, _) => EntryOf(userId) is { IsOver: true, IsRewarded: false } entry
            ? Reward(entry)
            : Reply.Success(new { reward = new { }, rankingIds = Array.Empty<string>() })),
    ];

    private Seasons Seasons => Backend.Get<Seasons>();

    /// <summary>
    /// Lowers scores above a reduced limit but leaves turn alone. With a limit of 1000, scores of
    /// 1500 and 1200 become equal, and the one with the lower turn leads.
    /// </summary>
    public override void ApplySettings() =>
        Data.Run("UPDATE ranking_entries SET score = $1 WHERE score > $1", Settings.HighestRushScore);

    public override void Erase(string userId) => Data.Run("DELETE FROM ranking_entries WHERE account = $1", userId);

    // The device id is not used, but a request without one is not from the game.
    private static Route Post(string name, Func<string, Request, Reply> answer) => Route.Post($"/rankings/{name}", Who.Player, call =>
    {
        var sent = call.Read<Request>();
        Limits.Id(sent.deviceId);
        return answer(call.UserId, sent);
    });

    private static string NameIn(Request sent) =>
        sent.name is { Length: <= Limits.NameLength } name && NameRule.Allows(name) ? name : throw new Refusal(InvalidInput);

    /// <summary>
    /// Register inserts a row just when this returns null, so one unconfirmed entry is expected and
    /// the first row is enough. An entry is over when a later season has begun: one in season 4 is
    /// over once Running returns 5.
    /// </summary>
    private Entry? EntryOf(string userId)
    {
        var found = Data.Rows(
            "SELECT grp, season, rewarded FROM ranking_entries JOIN ranking_groups ON id = grp WHERE account = $1 AND NOT confirmed",
            row => (Group: row.GetString(0), Season: row.GetInt32(1), IsRewarded: row.GetBoolean(2)), userId);
        return found is [var own, ..]
            ? new Entry(userId, own.Group, Seasons.Find(own.Season), own.Season < Seasons.Running().Number, own.IsRewarded)
            : null;
    }

    private Entry Joined(string userId, Request sent) =>
        (sent.rankingId == RankingId ? EntryOf(userId) : null) ?? throw new Refusal(NotFound);

    private Entry Ended(string userId, Request sent) =>
        Joined(userId, sent) is { IsOver: true } entry ? entry : throw new Refusal(StillOngoing);

    private Reply List(Call call)
    {
        List<object> rankings = [Document(Seasons.Running(), isOver: false)];
        if (EntryOf(call.UserId) is { IsOver: true } ended)
            rankings.Add(Document(ended.Season, isOver: true));

        return Reply.Success(new { rankings });
    }

    // Never reply "user not found", because the client would then keep a season that was confirmed.
    private Reply Documents(string userId)
    {
        Entry[] own = EntryOf(userId) is { } entry ? [entry] : [];
        return Reply.Success(new
        {
            rankings = own.Select(each => Document(each.Season, each.IsOver)),
            groups = own.Select(each => Group(each, Leaderboard(each))),
            serverTime = Written(Now.UtcDateTime),
        });
    }

    private Reply Register(string userId, Request sent)
    {
        string name = NameIn(sent);
        // A missing tier fails to parse and is refused like one out of range.
        if (!int.TryParse(sent.tier, CultureInfo.InvariantCulture, out int tier) || tier < 1 || tier > Settings.Tiers.Count + 1)
            throw new Refusal(InvalidInput);

        if (sent.rankingId != RankingId)
            throw new Refusal("No Ranking Available");

        // An entry of an ended season also returns here, so the player gets no new group before
        // Confirm. The sent name and tier are then not stored.
        if (EntryOf(userId) is { } known)
            return Standings("In a group", "rankingGroup", known);

        string group = GroupWithRoom(Seasons.Running().Number, tier);
        // The entry starts with score 0, neither rewarded nor confirmed. The key of group and
        // account does not collide with an older entry, because Confirm needs an ended season and
        // the new group belongs to a later one.
        Data.Run("INSERT INTO ranking_entries VALUES ($1, $2, $3, 0, $4, 0, 0)", group, userId, name, NextTurn(group));
        return Standings("success", "rankingGroup", EntryOf(userId)!);
    }

    private string GroupWithRoom(int season, int tier)
    {
        const string Newest = "SELECT id FROM ranking_groups WHERE season = $1 AND tier = $2 ORDER BY rowid DESC LIMIT 1";
        const string Members = "SELECT count(*) FROM ranking_entries WHERE grp = $1";
        // Just the newest group is tried. With 39 members it takes one more; with 40, or with no
        // group yet, a new one is made.
        if (Data.Text(Newest, season, tier) is { } open && Data.Number(Members, open) < GroupSize)
            return open;

        string id = Secrets.NewId();
        Data.Run("INSERT INTO ranking_groups VALUES ($1, $2, $3, $4, $4)", id, season, tier, Now.ToUnixTimeMilliseconds());
        return id;
    }

    /// <summary>
    /// Also stamps the group as updated, which happens in Submit even when the score stays the
    /// same.
    /// </summary>
    private long NextTurn(string group)
    {
        Data.Run("UPDATE ranking_groups SET updated = $2 WHERE id = $1", group, Now.ToUnixTimeMilliseconds());
        return Data.Number("SELECT max(turn) FROM ranking_entries WHERE grp = $1", group) + 1;
    }

    // A score is always the whole score, and requests can arrive in another order. So the highest one counts.
    private Reply Submit(string userId, Request sent)
    {
        // A missing or negative score is refused, but one above the limit is lowered to it: with a
        // limit of 1000, 1200 counts as 1000.
        var (name, score) = (NameIn(sent), sent.score is >= 0 and var given ? Math.Min(given, Settings.HighestRushScore) : throw new Refusal(InvalidInput));
        var entry = Joined(userId, sent);
        if (entry.IsOver)
            throw new Refusal("Ranking is over");

        Data.Run("UPDATE ranking_entries SET name = $3 WHERE grp = $1 AND account = $2", entry.GroupId, userId, name);
        // The comparison is strict, so sending 50 again keeps the old turn, and with it the lead
        // over a player who reached 50 later.
        Data.Run("UPDATE ranking_entries SET score = $3, turn = $4 WHERE grp = $1 AND account = $2 AND score < $3",
            entry.GroupId, userId, score, NextTurn(entry.GroupId));
        // The entry was read before the updates but holds no score; Standings reads the rows
        // again.
        return Standings("success", "rankings", entry);
    }

    private Reply Confirm(string userId, Request sent)
    {
        Data.Run("UPDATE ranking_entries SET confirmed = 1 WHERE grp = $1 AND account = $2", Ended(userId, sent).GroupId, userId);
        return Reply.Success();
    }

    private Reply Reward(Entry entry)
    {
        if (entry.IsRewarded)
            throw new Refusal("rewards have been claimed by the user");

        // FindIndex counts from 0: index 2 is place 3 with 50 coins and 2 answers, and index 10 is
        // place 11 with an empty prize. Submit refuses an ended season, so it can no longer move
        // the places.
        var reward = PrizeOf(RowsOf(entry).FindIndex(row => row.UserId == entry.UserId) + 1);
        // Marked even when the prize is empty, so a second ReceiveReward is refused then too.
        Data.Run("UPDATE ranking_entries SET rewarded = 1 WHERE grp = $1 AND account = $2", entry.GroupId, entry.UserId);
        return Reply.Result("success", reward.Count == 0 ? "not ranked" : "", new { reward, rankingIds = new[] { RankingId } });
    }
}
