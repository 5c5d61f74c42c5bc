/*
 * Keeps one JSON text of named values per account and merges a player's changes into it. Write
 * serves both changing routes: Update starts from the stored values, and Replace from empty ones.
 * The merged whole is measured before it is saved, so a refused request leaves the old row as it
 * was. Leaderboards get the values through Of.
 */
using System.Text;

namespace Lexiglade.Server;

/// <summary>The named numbers and texts of each account, which other players see next to its name.</summary>
public sealed class SharedValues(Backend backend) : Service(backend)
{
    /// <summary>The limit for each account's JSON. It is low because a leaderboard contains the values of 400 players.</summary>
    private const int MostBytes = 1 << 10;

    /// <summary>
    /// Serves as request, stored JSON and reply. In a request the maps can be null, and its userId
    /// is not used.
    /// </summary>
    public sealed record Common(
        string userId, Dictionary<string, int> intDataMap, Dictionary<string, float> floatDataMap,
        Dictionary<string, string> stringDataMap);

    public override string Tables => "CREATE TABLE IF NOT EXISTS shared_values (account TEXT PRIMARY KEY, json TEXT NOT NULL);";

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/shared/Create", Who.Player, Read),
        Route.Post("/shared/Read", Who.Player, Read),
        Route.Post("/shared/Update", Who.Player, call => Write(call, Stored(call.UserId))),
        Route.Post("/shared/Replace", Who.Player, call => Write(call, Empty(call.UserId))),
    ];

    /// <summary>Returns the values that others see. Larger values from older versions of the server are left out.</summary>
    public Common Of(string userId) => Stored(userId, MostBytes);

    public override void Erase(string userId) => Data.Run("DELETE FROM shared_values WHERE account = $1", userId);

    /// <summary>
    /// Makes new maps at each call, because Merge changes them in place.
    /// </summary>
    private static Common Empty(string userId) => new(userId, [], [], []);

    /// <summary>
    /// Adds or overwrites, but does not remove: a = 1 and b = 2 merged with a sent b = 5 give a = 1
    /// and b = 5. A null map changes nothing.
    /// </summary>
    private static void Merge<T>(Dictionary<string, T>? sent, Dictionary<string, T> kept, Func<T, T> check)
    {
        foreach (var (name, value) in sent ?? [])
            kept[Limits.Name(name)] = check(value);
    }

    /// <summary>
    /// A row above the limit gives the same result as no row, which is empty maps.
    /// </summary>
    private Common Stored(string userId, int most = int.MaxValue) =>
        Data.Text("SELECT json FROM shared_values WHERE account = $1 AND octet_length(json) <= $2", userId, most) is { } json
            ? Json.Read<Common>(json)!
            : Empty(userId);

    private Reply Read(Call call) => Reply.Success(new { common = Stored(call.UserId) });

    private Reply Write(Call call, Common common)
    {
        var sent = call.Read<Common>();
        // An empty map passes, so a Replace with nothing else clears all values.
        if (sent is { intDataMap: null, floatDataMap: null, stringDataMap: null })
            throw Refusal.Malformed();

        Merge(sent.intDataMap, common.intDataMap, number => number);
        // JSON has no number for infinity or NaN.
        Merge(sent.floatDataMap, common.floatDataMap, number => float.IsFinite(number) ? number : throw Refusal.Malformed());
        Merge(sent.stringDataMap, common.stringDataMap, Limits.Text);
        string json = Json.Write(common);
        if (Encoding.UTF8.GetByteCount(json) > MostBytes)
            throw Refusal.TooLarge();

        Data.Run("INSERT OR REPLACE INTO shared_values VALUES ($1, $2)", call.UserId, json);
        return Reply.Success(new { common });
    }
}
