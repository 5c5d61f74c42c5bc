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
        CREATE TABLE IF NOT EXISTS signed_in (device TEXT PRIMARY KEY, identity TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS signed_in_of_identity ON signed_in (identity);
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

    /// <summary>
    /// Removes only the name of the caller's device if the account has other names too. Older games give one account to all names that are
    /// made on a device.
    /// </summary>
    /// <returns>False if the account has no other name.</returns>
    public bool LeaveShared(Caller caller)
    {
        // A device that has not signed in since "signed_in" exists gets the name whose password came last.
        const string LastFirst = """
            SELECT id FROM identities LEFT JOIN proofs ON identity = id AND proofs.account = identities.account
            WHERE identities.account = $1
            ORDER BY id = (SELECT identity FROM signed_in WHERE device = $2) DESC, proofs.rowid DESC
            """;
        if (Data.Rows(LastFirst, row => row.GetString(0), caller.Id, caller.Device) is not [var own, _, ..])
            return false;

        // If the reply is lost, the player tries again. That must not remove the next name, so all devices of this one are shut out.
        var accounts = Backend.Get<Accounts>();
        accounts.ShutOut(caller);
        foreach (string device in Data.Rows("SELECT device FROM signed_in WHERE identity = $1", row => row.GetString(0), own))
            accounts.ShutOut(caller with { Device = device });

        Remove(own);
        return true;
    }

    public override void Erase(string userId)
    {
        Data.Run("DELETE FROM proofs WHERE account = $1", userId);
        Data.Rows("SELECT id FROM identities WHERE account = $1", row => row.GetString(0), userId).ForEach(Remove);
    }

    private void Remove(string identity) => Data.Run("""
        DELETE FROM proofs WHERE identity = $1;
        DELETE FROM signed_in WHERE identity = $1;
        DELETE FROM identities WHERE id = $1
        """, identity);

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

        // A player who got no reply creates the same name again. The account has proved the name by then, so check the password instead.
        if (known != null && entered.create && !HasProved(call.UserId, known.Id))
            return Reply.Failure(NameTaken);

        // Use a random identity for an unknown name, so that the time to reply does not reveal whether a name exists.
        var identity = known ?? new Identity(Secrets.NewId(), RandomNumberGenerator.GetBytes(SaltBytes), [], Backend.Setup.PasswordRounds);
        if (known == null && entered.create)
            return Reply.After(() => Stretch(password, identity), hash => Create(call, name, folded, identity with { Hash = hash }));

        // Count a try as failed until it has succeeded. Otherwise many tries at the same time would all be allowed.
        string trier = $"{call.From} {folded}";
        if (failures.Add(trier, 1) > FailuresPerMinute)
            return Reply.Failure("too many tries");

        return Reply.After(() => Stretch(password, identity), hash =>
        {
            if (!CryptographicOperations.FixedTimeEquals(hash, identity.Hash) || Find(folded)?.Id != identity.Id)
                return Reply.Failure(entered.create ? NameTaken : NoMatch);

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

        // REPLACE moves a name that is signed in with again to the end of the table.
        Data.Run("INSERT OR REPLACE INTO proofs VALUES ($1, $2)", call.UserId, identity.Id);
        NoteSignIn(call.Caller!.Device, identity.Id);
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
        var (named, userId) = Proved(call);
        if (userId == null)
        {
            if (NameOf(call.UserId) == null)
                return Reply.Result("not found");

            // The caller's account belongs to another name. So this name gets an account of its own.
            userId = Backend.Get<Accounts>().Make(call);
            Data.Run("UPDATE identities SET account = $1 WHERE id = $2; INSERT INTO proofs VALUES ($1, $2)", userId, named.socialId);
        }

        // Clients need a password in the reply, but use it only if the account is not their own.
        if (userId == call.UserId)
        {
            NoteSignIn(call.Caller!.Device, named.socialId!);
            return Reply.Success(new { userId, password = Secrets.NewSecret() });
        }

        string password = Backend.Get<Accounts>().AddPassword(userId);
        NoteSignIn(Secrets.Hash(password), named.socialId!);
        Backend.CheckRoom(userId);
        return Reply.Success(new { userId, password });
    }

    /// <summary>Remembers the name that a device is signed in with.</summary>
    /// <param name="device">The device as in <see cref="Caller"/>.</param>
    private void NoteSignIn(string device, string identity) =>
        Data.Run("INSERT OR REPLACE INTO signed_in VALUES ($1, $2)", device, identity);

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
