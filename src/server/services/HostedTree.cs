using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>The hosted database: a tree of JSON, with one row for each leaf. A list is one leaf, and an empty object has none.</summary>
/// <remarks>The rights are checked for every leaf that a write sets or removes, whatever path the write names.</remarks>
public sealed class HostedTree(Backend backend) : Service(backend)
{
    private const string Address = "/hosted/db/*", Topic = "db:", Push = "push", League = "new_rankings";
    private const int Deepest = 32, DeepestList = 16, GroupsOfLeague = 1_000_000;

    /// <summary>The most rows in a group of the league. The game fills 40, and devices that join at the same time may add a few.</summary>
    private const int MostRows = 50;

    /// <summary>How many bytes a user who is no publisher may store. The game needs 500 a week, and anyone can get a key.</summary>
    private const int BytesOfPlayer = 64 << 10;

    /// <summary>A condition for a path and everything below it. '0' is the character after '/'.</summary>
    private const string Branch = "(path = $1 OR (path > $1 || '/' AND path < $1 || '0'))";

    /// <summary>One leaf before and after a write, as JSON. Null where it does not exist.</summary>
    private sealed record Change(string Path, string? Old, string? New);

    /// <param name="Version">The version of the database when it was read.</param>
    private sealed record Snapshot(string Path, (long, long) Version, string Tag, Reply Reply);

    /// <summary>The last value that was read. Many clients watch the same path, so the next check can often use it again.</summary>
    private Snapshot? latest;

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS hosted_leaves (path TEXT PRIMARY KEY, json TEXT NOT NULL, writer TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS hosted_leaves_of_writer ON hosted_leaves (writer);
        """;

    public override IEnumerable<Route> Routes =>
    [
        Route.Get(Address, Who.HostedUser, Read),
        new("PUT", Address, Who.HostedUser, call => Write(call, [(PathOf(call.Tail), Checked(call).Json())])) { LongestBody = Limits.Body },
        new("PATCH", Address, Who.HostedUser, call => Write(call,
            [.. Checked(call).Read<JObject>().Properties().Select(child => (PathOf($"{call.Tail}/{child.Name}"), child.Value))]))
        {
            LongestBody = Limits.Body,
        },
    ];

    public override IEnumerable<OperatorCommand> Commands => [new("push UID TITLE TEXT", SendPush)];

    private static Refusal Denied => new("Permission denied", 403);

    public override long BytesOf(string owner) => Data.Number(
        "SELECT sum(octet_length(path) + octet_length(json) + octet_length(writer)) FROM hosted_leaves WHERE writer = $1", owner);

    private static bool IsWithin(string path, string top) =>
        path.StartsWith(top, StringComparison.Ordinal) && (path.Length == top.Length || path[top.Length] == '/');

    private static string PathOf(string text)
    {
        string[] names = text.Split('/', StringSplitOptions.RemoveEmptyEntries);
        return names.Length is > 0 and <= Deepest ? string.Join('/', names.Select(NameOf)) : throw Refusal.Malformed();
    }

    private static string NameOf(string name) =>
        name is "." or ".." || name.Any(letter => letter == '/' || char.IsControl(letter)) ? throw Refusal.Malformed() : Limits.Id(name);

    private static IEnumerable<(string Path, string Json)> LeavesOf(string path, JToken value) => value switch
    {
        JObject members => members.Properties().SelectMany(member => LeavesOf(PathOf($"{path}/{NameOf(member.Name)}"), member.Value)),
        { Type: JTokenType.Null } => [],
        _ => IsReadable(value, DeepestList) ? [(path, Json.Write(value))] : throw Refusal.Malformed(),
    };

    // A leaf is sent as it came, so one that is too deep for clients would make all of its parents unreadable.
    private static bool IsReadable(JToken value, int depth) => value switch
    {
        JProperty member => IsReadable(member.Value, depth),
        JArray or JObject => depth > 0 && value.Children().All(child => IsReadable(child, depth - 1)),
        _ => true,
    };

    /// <summary>Only publishers may read the whole league, which is large. The game reads single groups and a week's "info".</summary>
    private bool MayRead(string uid, string path) => path.Split('/') switch
    {
        [Push, ..] => IsWithin(path, $"{Push}/{uid}"),
        [League, _, "groups", _, ..] or [League, _, "info", ..] => true,
        [League, ..] => Backend.Get<HostedUsers>().IsPublisher(uid),
        _ => true,
    };

    private bool MayWrite(string uid, Change change) => change.Path.Split('/') switch
    {
        [Push, ..] => MayRead(uid, change.Path) && IsShort(change.New),
        [League, _, "info", "current_group", var league] => IsNextGroup(league, change),
        [League, _, "groups", _, _, var field] => IsOwnRow(uid, change.Path[..^(field.Length + 1)]) && FitsRow(field, change.New),
        _ => Backend.Get<HostedUsers>().IsPublisher(uid),
    };

    /// <summary>Whether a row of the league belongs to this user: its first writer, as long as any part of it exists.</summary>
    private bool IsOwnRow(string uid, string row) => !Data.Has($"SELECT 1 FROM hosted_leaves WHERE {Branch} AND writer != $2", row, uid);

    private static bool FitsRow(string field, string? json) => json == null || (field, Json.Read<JToken>(json)) switch
    {
        ("score", JValue { Value: long }) or ("reward_received", JValue { Value: bool }) => true,
        ("name", JValue { Value: string { Length: <= Limits.NameLength } name }) => NameRule.Allows(name),
        _ => false,
    };

    /// <summary>A league's counter starts at its first group and rises by one. League 0 is for players who could not read theirs.</summary>
    private static bool IsNextGroup(string league, Change change) =>
        league is ['0' or '1' or '2' or '3'] && NumberOf(change.New) is { } next
        && next == (NumberOf(change.Old) + 1 ?? Math.Max(1, (league[0] - '0') * GroupsOfLeague));

    private static string? GroupOf(string path) =>
        path.Split('/') is [League, _, "groups", _, _, ..] names ? string.Join('/', names[..4]) : null;

    private bool IsOverfull(string? group) => MostRows < Data.Number(
        $"SELECT count(DISTINCT substr(path, 1, length($1) + instr(substr(path, length($1) + 2), '/'))) FROM hosted_leaves WHERE {Branch}",
        group);

    private static long? NumberOf(string? json) => long.TryParse(json, CultureInfo.InvariantCulture, out long number) ? number : null;

    private static bool IsShort(string? json) => json == null || json.Length <= Limits.TextLength;

    /// <summary>Refuses a large body from a user who is no publisher, because reading it takes long.</summary>
    private Call Checked(Call call) =>
        call.Body.Length <= Limits.SmallBody || Backend.Get<HostedUsers>().IsPublisher(call.UserId) ? call : throw Refusal.TooLarge();

    private Reply Read(Call call)
    {
        string path = PathOf(call.Tail);
        if (!MayRead(call.UserId, path))
            throw Denied;

        var (known, since) = (call.Query("unless"), Backend.Setup.Time.GetTimestamp());
        return Reply.When(Topic + path, () => At(path) is var present
            && (present.Tag != known || Backend.Setup.Time.GetElapsedTime(since) >= Backend.Setup.Heartbeat) ? present.Reply : null);
    }

    private Snapshot At(string path)
    {
        var version = Data.Version;
        if (latest?.Path == path && latest.Version == version)
            return latest;

        string json = Json.Write(ValueAt(path)), tag = Secrets.Hash(json)[..32];
        var reply = Reply.Json(new { tag, value = new JRaw(json), heartbeat = Backend.Setup.Heartbeat.TotalSeconds });
        return latest = new Snapshot(path, version, tag, reply);
    }

    private Reply Write(Call call, List<(string Path, JToken Value)> writes)
    {
        // The reply can reveal the stored value, so the caller must be allowed to read it.
        string top = PathOf(call.Tail);
        if (!MayRead(call.UserId, top))
            throw Denied;

        if (call.Query("if") is { } tag && At(top) is var present && present.Tag != tag)
            return present.Reply with { Status = 412 };

        long most = Backend.Get<HostedUsers>().IsPublisher(call.UserId) ? Limits.StoredBytes : BytesOfPlayer, room = most;
        foreach (var (path, value) in writes)
        {
            // Each leaf stores its whole path, so a small body can need very many bytes.
            var changes = ChangesOf(path, LeavesOf(path, value)
                .Select(leaf => (room -= leaf.Path.Length + leaf.Json.Length) >= 0 ? leaf : throw Refusal.TooLarge()));
            if (!changes.All(change => MayWrite(call.UserId, change)))
                throw Denied;

            Apply(path, changes, call.UserId);
            if (changes.Where(change => change.Old == null).Select(change => GroupOf(change.Path)).Distinct().Any(IsOverfull))
                throw Denied;
        }

        // A user above the limit must still be able to remove data.
        if (room < most)
            Backend.CheckRoom(call.UserId, most);

        return Reply.Success();
    }

    private List<(string Path, string Json)> Stored(string path) =>
        Data.Rows($"SELECT path, json FROM hosted_leaves WHERE {Branch} ORDER BY path", row => (row.GetString(0), row.GetString(1)), path);

    private JToken ValueAt(string path)
    {
        var top = new JObject();
        foreach (var leaf in Stored(path))
        {
            if (leaf.Path == path)
                return new JRaw(leaf.Json);

            string[] names = leaf.Path[(path.Length + 1)..].Split('/');
            names[..^1].Aggregate(top, (node, name) => (JObject)(node[name] ??= new JObject()))[names[^1]] = new JRaw(leaf.Json);
        }

        return top.HasValues ? top : JValue.CreateNull();
    }

    private List<Change> ChangesOf(string path, IEnumerable<(string Path, string Json)> leaves)
    {
        var (after, before) = (leaves.ToDictionary(), Stored(path).ToDictionary());

        // If a higher path is a leaf, this write replaces it.
        for (int end = path.LastIndexOf('/'); end > 0 && after.Count > 0; end = path.LastIndexOf('/', end - 1))
        {
            if (Data.Text("SELECT json FROM hosted_leaves WHERE path = $1", path[..end]) is { } json)
                before[path[..end]] = json;
        }

        return [.. before.Keys.Union(after.Keys)
            .Select(leaf => new Change(leaf, before.GetValueOrDefault(leaf), after.GetValueOrDefault(leaf)))];
    }

    private void Apply(string path, List<Change> changes, string writer)
    {
        foreach (var change in changes)
        {
            if (change.New == null)
                Data.Run("DELETE FROM hosted_leaves WHERE path = $1", change.Path);
            else
                Data.Run("INSERT OR REPLACE INTO hosted_leaves VALUES ($1, $2, $3)", change.Path, change.New, writer);
        }

        if (changes.Count > 0)
            Backend.Touch(topic => IsWithin(topic, Topic + path) || IsWithin(Topic + path, topic));
    }

    private IEnumerable<string> SendPush(IReadOnlyList<string> words)
    {
        if (!Backend.Get<HostedUsers>().Exists(words[0]))
            throw new OperatorError($"there is no hosted user '{words[0]}'");

        // The names are sorted in the order of sending.
        long count = Data.Number("SELECT max(rowid) FROM hosted_leaves");
        string path = string.Create(CultureInfo.InvariantCulture, $"{Push}/{words[0]}/{Now.ToUnixTimeMilliseconds():D15}-{count:D10}");
        var message = new JObject { ["title"] = Escape(words[1]), ["text"] = Escape(words[2]) };
        Apply(path, ChangesOf(path, LeavesOf(path, message)), writer: "");
        return ["The message is on its way."];

        // Games decode both texts like the parts of an address.
        static string Escape(string text) => Uri.EscapeDataString(Limits.Text(text));
    }
}
