/*
 * Keeps a queue of gifts in one table, from the operator's command to the player's device. Give
 * adds a row with no taker, Load lists the rows that still have none, and Take writes the caller's
 * device into the row. A taken row stays in the table, which is what lets Take recognise a
 * repeated request.
 */
namespace Lexiglade.Server;

/// <summary>The items that the operator has queued for each account.</summary>
public sealed class Gifts(Backend backend) : Service(backend)
{
    private sealed record Claim(string? itemId, string?[]? itemIds);

    /// <summary>
    /// taken_by is NULL while a gift waits, and then holds the device that took it.
    /// </summary>
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS gifts (
            id TEXT PRIMARY KEY, account TEXT NOT NULL, type TEXT NOT NULL, item TEXT NOT NULL, count INTEGER NOT NULL,
            text TEXT NOT NULL, taken_by TEXT);
        CREATE INDEX IF NOT EXISTS gifts_of_account ON gifts (account);
        """;

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/gifts/LoadItems", Who.Player, Load),
        Route.Post("/gifts/ReceiveItems", Who.Player, call => Take(call, [call.Read<Claim>().itemId])),
        Route.Post("/gifts/ReceiveMultipleItems", Who.Player, call => Take(call, call.Read<Claim>().itemIds ?? throw Refusal.Malformed())),
    ];

    public override IEnumerable<OperatorCommand> Commands => [new("gift USER ITEM COUNT [TEXT]", Give)];

    /// <summary>
    /// Gifts already taken do not count here, though Erase removes them too.
    /// </summary>
    public override bool IsUsed(string userId) => Data.Has("SELECT 1 FROM gifts WHERE account = $1 AND taken_by IS NULL", userId);

    public override void Erase(string userId) => Data.Run("DELETE FROM gifts WHERE account = $1", userId);

    /// <summary>
    /// Sorting by rowid lists the gifts in the order they were queued. The item's id also serves as
    /// its name.
    /// </summary>
    private Reply Load(Call call) => Reply.Success(new
    {
        items = Data.Rows("SELECT id, type, item, count, text FROM gifts WHERE account = $1 AND taken_by IS NULL ORDER BY rowid", row => new
        {
            _id = row.GetString(0),
            type = row.GetString(1),
            itemId = row.GetString(2),
            itemName = row.GetString(2),
            itemCount = row.GetInt32(3),
            inGameNotiTitle = "",
            inGameNotiMsg = row.GetString(4),
        }, call.UserId),
    });

    // The same device may take a gift again, because its first reply may have been lost.
    private Reply Take(Call call, string?[] ids)
    {
        // For a waiting gift, coalesce yields $3, so the test holds. For a taken one it holds only
        // if the same device asks. An unknown id or another account's gift changes 0 rows, which
        // Take answers with a refusal.
        const string Mark = "UPDATE gifts SET taken_by = $3 WHERE id = $1 AND account = $2 AND coalesce(taken_by, $3) = $3";
        return ids.All(id => Data.Run(Mark, Limits.Id(id), call.UserId, call.Caller!.Device) == 1)
            ? Reply.Success()
            : throw new Refusal("item not found");
    }

    private IEnumerable<string> Give(IReadOnlyList<string> words)
    {
        if (!Backend.Get<Accounts>().Exists(words[0]))
            throw new OperatorError($"there is no player '{words[0]}'");

        var gift = GiftItem.Read(words[1], words[2]);
        // TEXT is optional, so words may have only three entries, and words[3] would throw then.
        Data.Run("INSERT INTO gifts VALUES ($1, $2, $3, $4, $5, $6, NULL)",
            Secrets.NewId(), words[0], gift.Type, gift.Id, gift.Count, Limits.Text(words.ElementAtOrDefault(3)));
        return ["The gift waits for the player's next start."];
    }
}
