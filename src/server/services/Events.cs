using System.Globalization;
using System.Net;

namespace Lexiglade.Server;

/// <summary>Stores the newest analytics events that games and their solvers have sent, for the operator to read.</summary>
public sealed class Events(Backend backend) : Service(backend)
{
    private const int Kept = 10_000, LongestQuery = 8 << 10;

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS events (
            id INTEGER PRIMARY KEY, came INTEGER NOT NULL, path TEXT NOT NULL, query TEXT NOT NULL, guid TEXT UNIQUE, user TEXT);
        CREATE INDEX IF NOT EXISTS events_of_user ON events (user);
        """;

    // A game sends at most 600 events a minute. It repeats later those that the rate limit has refused.
    public override IEnumerable<Route> Routes =>
    [
        Route.Get("/events/", Who.Anyone, Keep) with { Cost = 1 },
        Route.Get("/log.xlg", Who.Anyone, Keep) with { Cost = 1 },
    ];

    public override IEnumerable<OperatorCommand> Commands => [new("events", _ => List())];

    public override void Erase(string userId) => Data.Run("DELETE FROM events WHERE user = $1", userId);

    /// <summary>Stores an event. A game repeats an event without a reply, so a known "log_guid" is not stored again.</summary>
    private Reply Keep(Call call)
    {
        string query = call.Address.Query.TrimStart('?');
        if (query.Length is 0 or > LongestQuery)
            throw query == "" ? Refusal.Malformed() : Refusal.TooLarge();

        string? user = call.Query("orrin_id");
        if (Backend.Get<Accounts>().IsErased(user))
            return Reply.Success();

        string? guid = call.Query("log_guid") is { Length: > 0 } named ? named : null;
        Data.Run("INSERT OR IGNORE INTO events (came, path, query, guid, user) VALUES ($1, $2, $3, $4, $5)",
            Now.ToUnixTimeMilliseconds(), call.Address.AbsolutePath, query, guid, user);
        Data.Run("DELETE FROM events WHERE id <= (SELECT MAX(id) FROM events) - $1", Kept);
        return Reply.Success();
    }

    private List<string> List() => Data.Rows("SELECT came, path, query FROM events ORDER BY id", row => string.Create(
        CultureInfo.InvariantCulture, $"{row.GetTime(0):s} {row.GetString(1)} {WebUtility.UrlDecode(row.GetString(2).Replace('&', ' '))}"));
}
