/*
 * Keeps one JSON record of purchases for each account and app, and lets clients read and change
 * it. Most requests go through Own, which loads the caller's record or creates it, and changes are
 * saved by Keep, which stamps the time and checks the account's room. The identity column stands
 * outside the JSON. UpdateSocial sets it, and Readable uses it to find records of other accounts
 * that share the identity.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>What each account has bought in each app, as the game reports it.</summary>
public sealed class Payers(Backend backend) : Service(backend)
{
    /// <summary>The app of a request that does not name one.</summary>
    private const string OwnApp = "lexiglade";

    /// <summary>
    /// HighestPrice limits one reported purchase, and HighestSum the total that Replace accepts.
    /// </summary>
    private const float HighestPrice = 100_000, HighestSum = 1e12f;

    /// <summary>
    /// One shape serves all the requests, so each handler must check the fields it needs. Here
    /// purchaseSum is text, unlike the number in Payer.
    /// </summary>
    private sealed record Sent(string? repoId, string? socialId, string? purchaseItem, string? purchaseSum, Payer? newData);

    // Never send null for a date, because the client could not read it.
    private sealed record Payer(
        string userId, string repoId, bool isRich, int purchaseCount, float purchaseSum, string lastPurchaseItem, JObject dataMap,
        DateTime createdAt, DateTime updatedAt, DateTime lastPurchaseAt);

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS payers (
            account TEXT NOT NULL, app TEXT NOT NULL, identity TEXT, json TEXT NOT NULL, PRIMARY KEY (account, app));
        CREATE INDEX IF NOT EXISTS payers_of_identity ON payers (identity);
        """;

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/payers/user/Create", Who.Player, call => Reply.Success(new { user = Own(call, OwnApp) })),
        Route.Post("/payers/user/Read", Who.Player, Read),
        Route.Post("/payers/user/ReadAll", Who.Player, ReadAll),
        Route.Post("/payers/user/UpdateSocial", Who.Player, UpdateSocial),
        Route.Post("/payers/user/UpdatePurchase", Who.Player, UpdatePurchase),
        Route.Post("/payers/user/Replace", Who.Player, Replace),
    ];

    /// <summary>
    /// A row alone does not prove use, because reading already creates an empty record. Only a
    /// purchase or the isRich flag counts.
    /// </summary>
    public override bool IsUsed(string userId) =>
        Data.Has("SELECT 1 FROM payers WHERE account = $1 AND (json ->> 'isRich' OR json ->> 'purchaseCount' > 0)", userId);

    public override void Erase(string userId) => Data.Run("DELETE FROM payers WHERE account = $1", userId);

    public override long BytesOf(string owner) => Data.Number("SELECT sum(octet_length(json)) FROM payers WHERE account = $1", owner);

    private Reply Read(Call call)
    {
        var sent = call.Read<Sent>();
        // Own is called first because it creates a missing record, so the list below holds at
        // least the caller's own. It can hold more, from accounts with the same identity.
        string app = Own(call, sent.repoId).repoId;
        return Reply.Success(new { user = Readable(call, sent.socialId).Where(payer => payer.repoId == app) });
    }

    private Reply ReadAll(Call call)
    {
        var all = Readable(call, Limits.Id(call.Read<Sent>().socialId));
        // The counts are widened before adding, because Sum over int throws on overflow and a
        // single record may already hold int.MaxValue.
        long purchaseCount = all.Sum(payer => (long)payer.purchaseCount);
        return Reply.Success(new { response = new { purchaseCount, purchaseSum = all.Sum(payer => payer.purchaseSum) } });
    }

    private Reply UpdateSocial(Call call)
    {
        var sent = call.Read<Sent>();
        // Own must come before the UPDATE below, which changes nothing if the row does not exist
        // yet.
        var own = Own(call, sent.repoId);
        if (!Backend.Get<Identities>().HasProved(call.UserId, Limits.Id(sent.socialId)))
            throw new Refusal("not signed in");

        // The identity is written here because Keep leaves that column alone when the row exists.
        Data.Run("UPDATE payers SET identity = $3 WHERE account = $1 AND app = $2", call.UserId, own.repoId, sent.socialId);
        return Reply.Success(new { user = Keep(own) });
    }

    private Reply UpdatePurchase(Call call)
    {
        var sent = call.Read<Sent>();
        // The range is written as a positive pattern so that NaN fails it too, as does infinity. A
        // missing sum does not parse and is refused as well.
        if (!float.TryParse(sent.purchaseSum, NumberStyles.Float, CultureInfo.InvariantCulture, out float price)
            || price is not (>= 0 and <= HighestPrice))
            throw Refusal.Malformed();

        var own = Own(call, sent.repoId);
        // The count stops at int.MaxValue instead of wrapping round. For example, a record with
        // count 2 and sum 5 that gets a price of 1.5 becomes count 3 and sum 6.5.
        return Reply.Success(new
        {
            user = Keep(own with
            {
                isRich = true,
                purchaseCount = Math.Min(own.purchaseCount, int.MaxValue - 1) + 1,
                purchaseSum = own.purchaseSum + price,
                lastPurchaseItem = Limits.Id(sent.purchaseItem),
                lastPurchaseAt = Now.UtcDateTime,
            }),
        });
    }

    private Reply Replace(Call call)
    {
        var sent = call.Read<Sent>();
        // The pattern also refuses a missing newData and a sum that is NaN.
        if (sent.newData is not { purchaseCount: >= 0, purchaseSum: >= 0 and <= HighestSum } data)
            throw Refusal.Malformed();

        // An empty userId is accepted, since the stored one replaces it below.
        if (!string.IsNullOrEmpty(data.userId) && data.userId != call.UserId)
            throw new Refusal("not your record");

        var own = Own(call, sent.repoId);
        // The owner, app and creation time come from the stored record, so a client cannot move or
        // re-date it. The flag, count, sum and last purchase time are taken as sent.
        return Reply.Success(new
        {
            user = Keep(data with
            {
                userId = own.userId,
                repoId = own.repoId,
                createdAt = own.createdAt,
                lastPurchaseItem = Limits.Text(data.lastPurchaseItem),
                dataMap = data.dataMap ?? [],
            }),
        });
    }

    /// <summary>Returns the caller's records, and those with an identity whose password the caller has sent.</summary>
    private List<Payer> Readable(Call call, string? socialId) => Data.Rows(
        "SELECT json FROM payers WHERE account = $1 OR identity = $2 ORDER BY rowid", row => Json.Read<Payer>(row.GetString(0))!,
        call.UserId, Backend.Get<Identities>().HasProved(call.UserId, socialId) ? socialId : null);

    /// <summary>
    /// A new record uses the Unix epoch as its last purchase date, meaning no purchase yet.
    /// </summary>
    private Payer Own(Call call, string? app) =>
        Data.Text("SELECT json FROM payers WHERE account = $1 AND app = $2", call.UserId, Limits.Name(app)) is { } json
            ? Json.Read<Payer>(json)!
            : Keep(new Payer(call.UserId, app!, false, 0, 0, "", [], Now.UtcDateTime, Now.UtcDateTime, DateTime.UnixEpoch));

    /// <summary>
    /// Returns the record with its new updatedAt, so handlers must reply with this result and not
    /// with what they passed in.
    /// </summary>
    private Payer Keep(Payer payer)
    {
        payer = payer with { updatedAt = Now.UtcDateTime };
        // The key is account and app. NULL is the identity of a new row only, and on a conflict
        // just the JSON changes, so a linked identity survives.
        Data.Run("INSERT INTO payers VALUES ($1, $2, NULL, $3) ON CONFLICT DO UPDATE SET json = $3",
            payer.userId, payer.repoId, Json.Write(payer));
        Backend.CheckRoom(payer.userId);
        return payer;
    }
}
