using System.Globalization;

namespace Lexiglade.Server;

/// <summary>Guest accounts, their passwords and their sessions.</summary>
public sealed class Accounts(Backend backend) : Service(backend)
{
    private const int IdLength = 10, SessionsKept = 20, BytesOfPassword = 200;
    private const int DaysUnused = 90, RowsPerTick = 50;

    /// <summary>Accounts up to this row number were checked for being unused.</summary>
    private long lookedAt;

    private sealed record Credentials(string? userId, string? password);

    // "seen" is the time of the last login, in Unix seconds. The player may go on playing for hours after it.
    public override string Tables => """
        CREATE TABLE IF NOT EXISTS accounts (id TEXT PRIMARY KEY, seen INTEGER, deleted INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE IF NOT EXISTS passwords (account TEXT NOT NULL, hash TEXT NOT NULL, PRIMARY KEY (account, hash));
        CREATE TABLE IF NOT EXISTS sessions (hash TEXT PRIMARY KEY, account TEXT NOT NULL, password TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS sessions_of_account ON sessions (account);
        """;

    // Accounts from before this column have no value in it, and are kept, because it is unknown whether their players came back.
    public override IReadOnlyList<(string Table, string Column)> NewColumns => [("accounts", "made INTEGER")];

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/account/CreateId", Who.Anyone, Create) with { Cost = 20 },
        Route.Post("/account/Login", Who.Anyone, Login) with { Cost = 10 },
        Route.Post("/account/DeleteId", Who.Player, Delete),
    ];

    public override IEnumerable<OperatorCommand> Commands => [new("players", _ => Players().Concat(Backend.Get<HostedUsers>().Listed()))];

    public Caller? CallerOf(string? key) => Data.Rows(
        "SELECT account, password FROM sessions WHERE hash = $1",
        row => new Caller(row.GetString(0), row.GetString(1)), Secrets.Hash(key ?? "")).FirstOrDefault();

    public bool Exists(string userId) => Data.Has("SELECT 1 FROM accounts WHERE id = $1 AND NOT deleted", userId);

    /// <summary>Whether the account was deleted. Store nothing more for it, such as the last events of a game that is closing.</summary>
    public bool IsErased(string? userId) => Data.Has("SELECT 1 FROM accounts WHERE id = $1 AND deleted", userId);

    public string AddPassword(string userId)
    {
        string password = Secrets.NewSecret();
        Data.Run("INSERT INTO passwords VALUES ($1, $2)", userId, Secrets.Hash(password));
        return password;
    }

    /// <summary>Creates an account without a password.</summary>
    /// <exception cref="Refusal">The caller may not create one.</exception>
    public string Make(Call call)
    {
        Backend.CheckNewcomer(call);

        // The id is short enough for a player to read out, so another account may already have it.
        string userId;
        do
            userId = Secrets.NewId()[..IdLength];
        while (Data.Run("INSERT OR IGNORE INTO accounts (id, made) VALUES ($1, $2)", userId, Now.ToUnixTimeSeconds()) == 0);

        return userId;
    }

    /// <summary>Shuts a device out of an account. It then continues with a new account.</summary>
    public void ShutOut(Caller caller) => Data.Run("""
        DELETE FROM passwords WHERE account = $1 AND hash = $2;
        DELETE FROM sessions WHERE account = $1 AND password = $2
        """, caller.Id, caller.Device);

    // Keep the id and the password hashes, so that the account's other devices, and nobody else, learn that it was deleted.
    public override void Erase(string userId) =>
        Data.Run("UPDATE accounts SET deleted = 1, seen = NULL WHERE id = $1; DELETE FROM sessions WHERE account = $1", userId);

    // Check only a few rows at a time, so that no request has to wait.
    public override void Tick()
    {
        if (Backend.Setup.IsHome)
            return;

        const string NeverSeenAgain = """
            SELECT id FROM accounts WHERE rowid > $1 AND rowid <= $1 + $2 AND NOT deleted AND made < $3 AND seen / 86400 = made / 86400
            """;
        var unused = Data.Rows(NeverSeenAgain, row => row.GetString(0),
            lookedAt, RowsPerTick, Now.AddDays(-DaysUnused).ToUnixTimeSeconds());
        lookedAt += RowsPerTick;
        if (lookedAt >= Data.Number("SELECT max(rowid) FROM accounts"))
            lookedAt = 0;

        unused.ForEach(Backend.RemoveIfUnused);
    }

    public override long BytesOf(string owner) => BytesOfPassword * Data.Number("SELECT count(*) FROM passwords WHERE account = $1", owner);

    /// <summary>Deletes the account itself. <see cref="Backend.RemoveIfUnused"/> has deleted everything else.</summary>
    internal void Remove(string userId) => Data.Run("""
        DELETE FROM accounts WHERE id = $1;
        DELETE FROM passwords WHERE account = $1;
        DELETE FROM sessions WHERE account = $1
        """, userId);

    private Reply Create(Call call)
    {
        string userId = Make(call), password = AddPassword(userId);
        return Reply.Success(new { userId, password, session = OpenSession(userId, password) });
    }

    private Reply Login(Call call)
    {
        var given = call.Read<Credentials>();
        var (userId, password) = (Limits.Id(given.userId), Limits.Id(given.password));
        if (!Data.Has("SELECT 1 FROM passwords WHERE account = $1 AND hash = $2", userId, Secrets.Hash(password)))
            return Reply.Failure("unknown user");

        // After the repair of a damaged file, a password can have lost its account. The game must not wipe itself for that.
        if (!Exists(userId))
            return IsErased(userId) ? Reply.Result("deleted") : Reply.Failure("unknown user");

        return Reply.Success(new { session = OpenSession(userId, password) });
    }

    private Reply Delete(Call call)
    {
        if (!Backend.Get<Identities>().LeaveShared(call.Caller!))
            Backend.Erase(call.UserId);

        return Reply.Success();
    }

    private string OpenSession(string userId, string password)
    {
        string key = Secrets.NewSecret();

        // Each device has a password of its own. Keep the last session of each password before older ones. Otherwise a game that stays open
        // on one computer would end once the player has started the game often enough on another.
        Data.Run("""
            INSERT INTO sessions VALUES ($2, $1, $3);
            DELETE FROM sessions WHERE rowid IN (
                SELECT rowid FROM sessions WHERE account = $1
                ORDER BY row_number() OVER (PARTITION BY password ORDER BY rowid DESC), rowid DESC LIMIT -1 OFFSET $4);
            UPDATE accounts SET seen = $5 WHERE id = $1
            """, userId, Secrets.Hash(key), Secrets.Hash(password), SessionsKept, Now.ToUnixTimeSeconds());
        return key;
    }

    private IEnumerable<string> Players() =>
        from account in Data.Rows("SELECT id, coalesce(seen, made, 0) FROM accounts WHERE NOT deleted ORDER BY rowid",
            row => (Id: row.GetString(0), Seen: DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(1))))
        let name = Backend.Get<Identities>().NameOf(account.Id) ?? "(guest)"
        select string.Create(CultureInfo.InvariantCulture, $"USER {account.Id}  {account.Seen:yyyy-MM-dd HH:mm}  {name}");
}
