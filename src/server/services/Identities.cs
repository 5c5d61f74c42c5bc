using System.Security.Cryptography;

namespace Lexiglade.Server;

/// <summary>The names that players sign in with, the accounts that know their passwords, and the account linked to each.</summary>
/// <remarks>An identity's id is no secret. It only works for an account that has sent the name's password.</remarks>
public sealed class Identities(Backend backend) : Service(backend)
{
    private const int ShortestPassword = 8, LongestPassword = 128, FailuresPerMinute = 5, SaltBytes = 16, HashBytes = 32;
    private const string NoMatch = "no match", NameTaken = "name taken";

    private readonly Tally failures = new(backend.Setup.Time);

    private sealed record Entered(string? name, string? password, bool create);
    private sealed record Social(string? socialType, string? socialId, string? previousId);
    private sealed record Identity(string Id, byte[] Salt, byte[] Hash, int Rounds);

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS identities (
            id TEXT PRIMARY KEY, name TEXT NOT NULL, folded TEXT NOT NULL UNIQUE,
            salt BLOB NOT NULL, hash BLOB NOT NULL, rounds INTEGER NOT NULL, account TEXT);
        CREATE INDEX IF NOT EXISTS identities_of_account ON identities (account);
        CREATE TABLE IF NOT EXISTS proofs (account TEXT NOT NULL, identity TEXT NOT NULL, PRIMARY KEY (account, identity));
        CREATE INDEX IF NOT EXISTS proofs_of_identity ON proofs (identity);
        """;

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/provider/SignIn", Who.Player, SignIn) with { Cost = 40 },
        Route.Post("/social/GetSocialId", Who.Player, LookUp),
        Route.Post("/social/LinkSocialId", Who.Player, Link),
        Route.Post("/social/UnlinkSocialId", Who.Player, Unlink),
    ];

    public bool HasProved(string userId, string? socialId) =>
        Data.Has("SELECT 1 FROM proofs WHERE account = $1 AND identity = $2", userId, socialId);

    public string? NameOf(string userId) => Data.Text("SELECT group_concat(name, ', ') FROM identities WHERE account = $1", userId);

    public override bool IsUsed(string userId) =>
        NameOf(userId) != null || Data.Has("SELECT 1 FROM proofs WHERE account = $1", userId);

    public override void Erase(string userId) => Data.Run("""
        DELETE FROM proofs WHERE account = $1 OR identity IN (SELECT id FROM identities WHERE account = $1);
        DELETE FROM identities WHERE account = $1
        """, userId);

    private static byte[] Stretch(string password, Identity identity) =>
        Rfc2898DeriveBytes.Pbkdf2(password, identity.Salt, identity.Rounds, HashAlgorithmName.SHA256, HashBytes);

    private Reply SignIn(Call call)
    {
        var entered = call.Read<Entered>();
        if (entered is not { name: not null, password: { } password })
            throw Refusal.Malformed();

        string name = entered.name.Trim(), folded = name.ToUpperInvariant();
        if (name is not { Length: > 0 and <= Limits.NameLength } || name.Any(char.IsControl))
            return Reply.Failure(entered.create ? "bad name" : NoMatch);

        if (password.Length is < ShortestPassword or > LongestPassword && entered.create)
            return Reply.Failure("bad password");

        var known = Find(folded);
        if (known != null && entered.create)
            return Reply.Failure(NameTaken);

        // Use a random identity for an unknown name, so that the time to reply does not reveal whether a name exists.
        var identity = known ?? new Identity(Secrets.NewId(), RandomNumberGenerator.GetBytes(SaltBytes), [], Backend.Setup.PasswordRounds);
        if (entered.create)
            return Reply.After(() => Stretch(password, identity), hash => Create(call, name, folded, identity with { Hash = hash }));

        // Count a try as failed until it has succeeded. Otherwise many tries at the same time would all be allowed.
        string trier = $"{call.From} {folded}";
        if (failures.Add(trier, 1) > FailuresPerMinute)
            return Reply.Failure("too many tries");

        return Reply.After(() => Stretch(password, identity), hash =>
        {
            if (!CryptographicOperations.FixedTimeEquals(hash, identity.Hash) || Find(folded)?.Id != identity.Id)
                return Reply.Failure(NoMatch);

            failures.Add(trier, -1);
            return Prove(call, identity);
        });
    }

    private Identity? Find(string folded) => Data.Rows(
        "SELECT id, salt, hash, rounds FROM identities WHERE folded = $1",
        row => new Identity(row.GetString(0), (byte[])row[1], (byte[])row[2], row.GetInt32(3)), folded).FirstOrDefault();

    private Reply Create(Call call, string name, string folded, Identity identity) =>
        Data.Run("INSERT OR IGNORE INTO identities VALUES ($1, $2, $3, $4, $5, $6, NULL)",
            identity.Id, name, folded, identity.Salt, identity.Hash, identity.Rounds) == 1
            ? Prove(call, identity)
            : Reply.Failure(NameTaken);

    private Reply Prove(Call call, Identity identity)
    {
        // The account may have been deleted while the password was hashed.
        if (!Backend.Get<Accounts>().Exists(call.UserId))
            throw new Refusal(Reply.Expired);

        Data.Run("INSERT OR IGNORE INTO proofs VALUES ($1, $2)", call.UserId, identity.Id);
        return Reply.Success(new { id = identity.Id });
    }

    /// <summary>Returns the identity in the call, and the account that it is linked to, whatever the kind of login.</summary>
    private (Social Named, string? Holder) Proved(Call call)
    {
        var named = call.Read<Social>();
        Limits.Name(named.socialType);
        return HasProved(call.UserId, Limits.Id(named.socialId))
            ? (named, Data.Text("SELECT account FROM identities WHERE id = $1", named.socialId))
            : throw new Refusal("not signed in");
    }

    private Reply LookUp(Call call)
    {
        if (Proved(call).Holder is not { } userId)
            return Reply.Result("not found");

        // Clients need a password in the reply, but use it only if the account is not their own.
        if (userId == call.UserId)
            return Reply.Success(new { userId, password = Secrets.NewSecret() });

        string password = Backend.Get<Accounts>().AddPassword(userId);
        Backend.CheckRoom(userId);
        return Reply.Success(new { userId, password });
    }

    private Reply Link(Call call)
    {
        var (named, holder) = Proved(call);
        if (holder != call.UserId && (holder ?? "") != (named.previousId ?? ""))
            return Reply.Failure("linked to another user");

        Data.Run("UPDATE identities SET account = $2 WHERE id = $1", named.socialId, call.UserId);
        return Reply.Success();
    }

    private Reply Unlink(Call call)
    {
        var (named, holder) = Proved(call);
        if (holder != null && holder != call.UserId)
            return Reply.Failure("linked to another user");

        Data.Run("UPDATE identities SET account = NULL WHERE id = $1", named.socialId);
        return Reply.Success();
    }
}
