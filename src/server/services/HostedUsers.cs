/*
 * Signs devices in anonymously and later recognises them by their token. SignIn makes a uid and a
 * token and stores only the token's hash, so CallerOf must hash what it is given to find the uid.
 * Other services ask here whether a uid exists or may publish.
 */
using System.Globalization;

namespace Lexiglade.Server;

/// <summary>The anonymous users of the hosted services. Each device has one, which is independent of its account.</summary>
public sealed class HostedUsers(Backend backend) : Service(backend)
{
    public override string Tables =>
        "CREATE TABLE IF NOT EXISTS hosted_users (uid TEXT PRIMARY KEY, hash TEXT NOT NULL UNIQUE, made INTEGER NOT NULL);";

    public override IEnumerable<Route> Routes => [Route.Post("/hosted/signin", Who.Anyone, SignIn) with { Cost = 20 }];

    public Caller? CallerOf(string? token) =>
        Data.Text("SELECT uid FROM hosted_users WHERE hash = $1", Secrets.Hash(token ?? "")) is { } uid ? new Caller(uid) : null;

    public bool Exists(string uid) => Data.Has("SELECT 1 FROM hosted_users WHERE uid = $1", uid);
    /// <summary>
    /// With IsHome set, every uid counts as a publisher, even one that is not in the table.
    /// </summary>
    public bool IsPublisher(string uid) => Backend.Setup.IsHome || Settings.Publishers.Contains(uid);

    public IEnumerable<string> Listed() => Data.Rows("SELECT uid, made FROM hosted_users ORDER BY rowid", row => string.Create(
        CultureInfo.InvariantCulture, $"UID  {row.GetString(0)}  {DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(1)):yyyy-MM-dd HH:mm}"));

    private Reply SignIn(Call call)
    {
        Backend.CheckNewcomer(call);
        // This reply is the only time the token is sent, because it cannot be read back from its
        // hash.
        var (uid, token) = (Secrets.NewId(), Secrets.NewSecret());
        Data.Run("INSERT INTO hosted_users VALUES ($1, $2, $3)", uid, Secrets.Hash(token), Now.ToUnixTimeSeconds());
        return Reply.Json(new { uid, token });
    }
}
