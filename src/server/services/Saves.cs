namespace Lexiglade.Server;

/// <summary>The cloud copy of each account's progress: named texts, a stamp, and the id of the only device that may change them.</summary>
public sealed class Saves(Backend backend) : Service(backend)
{
    /// <summary>The most texts for each account. The game has six, and each one takes time whenever the copy is read.</summary>
    private const int MostSets = 200;

    private sealed record Asked(string? deviceId, string? lastUpdatedAt, int keyCounts);

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS saves (account TEXT PRIMARY KEY, device TEXT NOT NULL, stamp TEXT);
        CREATE TABLE IF NOT EXISTS save_sets (account TEXT NOT NULL, name TEXT NOT NULL, text TEXT NOT NULL, PRIMARY KEY (account, name));
        """;

    public override IEnumerable<Route> Routes =>
    [
        Route.Post("/save/LoadDataIfNotEqual", Who.Player, Load),
        Route.Post("/save/ReplaceDataIfNotEqual", Who.Player, Replace) with { LongestBody = Limits.Body },
        Route.Post("/save/UpdateData", Who.Player, Update) with { LongestBody = Limits.Body },
        Route.Post("/save/UpdateDeviceId", Who.Player, UpdateDevice),
    ];

    public Dictionary<string, string> SetsOf(string userId) => Data.Rows(
        "SELECT name, text FROM save_sets WHERE account = $1 ORDER BY rowid", row => (row.GetString(0), row.GetString(1)), userId)
        .ToDictionary();

    public override void Erase(string userId) =>
        Data.Run("DELETE FROM saves WHERE account = $1; DELETE FROM save_sets WHERE account = $1", userId);

    public override long BytesOf(string owner) =>
        Data.Number("SELECT sum(octet_length(account) + octet_length(name) + octet_length(text)) FROM save_sets WHERE account = $1", owner);

    /// <summary>Reads a form with texts named like "maps[wallet]". Refuses one without any, which would only empty the copy.</summary>
    /// <returns>Last is the stamp that the device knows. Stamp is for the new copy, and comes from the server if an older game sends none.
    /// </returns>
    private static (string Device, string? Last, string Stamp, Dictionary<string, string> Sets) Upload(Call call, string map)
    {
        var form = call.Form();
        var sets = form.Where(pair => pair.Key.StartsWith($"{map}[", StringComparison.Ordinal) && pair.Key.EndsWith(']'))
            .ToDictionary(pair => pair.Key[(map.Length + 1)..^1], pair => pair.Value);
        bool isSound = sets.Count is > 0 and <= MostSets && sets.Keys.All(name => name.Length is > 0 and <= Limits.NameLength);
        return isSound && form.GetValueOrDefault("deviceId") is { Length: > 0 and <= Limits.IdLength } device
            ? (device, form.GetValueOrDefault("lastUpdatedAt"), Limits.Id(form.GetValueOrDefault("stamp", Secrets.NewId())), sets)
            : throw new Refusal("Invalid input");
    }

    private string? StampOf(string userId) => Data.Text("SELECT stamp FROM saves WHERE account = $1", userId);
    private string? DeviceOf(string userId) => Data.Text("SELECT device FROM saves WHERE account = $1", userId);

    private Reply Load(Call call)
    {
        var asked = call.Read<Asked>();
        string device = Limits.Id(asked.deviceId);
        var serverData = SetsOf(call.UserId);
        if (serverData.Count == 0)
            return Reply.Result("firstSync");

        string? lastUpdatedAt = StampOf(call.UserId);
        bool isEqual = asked.lastUpdatedAt == lastUpdatedAt && device == DeviceOf(call.UserId) && asked.keyCounts == serverData.Count;
        return Reply.Success(new { isEqual, lastUpdatedAt, serverData });
    }

    private Reply Replace(Call call)
    {
        var (device, last, stamp, sets) = Upload(call, "clientData");

        // Another device can upload while a player chooses between two copies. Its purchases would be missing in the chosen copy.
        if (call.Form().TryGetValue("replaced", out string? replaced) && replaced != StampOf(call.UserId))
            return Reply.Failure("Changed since");

        Register(call.UserId, device);
        bool isNewer = last == StampOf(call.UserId);
        if (isNewer && SetsOf(call.UserId).ToHashSet().IsSupersetOf(sets))
            return Reply.Result("No Need for Data Sync", "", new { lastUpdatedAt = last });

        // Keep the other texts if the device has the server's latest copy. It may run an older game that does not know all of them.
        if (!isNewer)
            Data.Run("DELETE FROM save_sets WHERE account = $1", call.UserId);

        return Store(call.UserId, stamp, sets);
    }

    private Reply Update(Call call)
    {
        var (device, _, stamp, sets) = Upload(call, "maps");
        return device == DeviceOf(call.UserId) ? Store(call.UserId, stamp, sets) : Reply.Failure("Unauthorized device");
    }

    private Reply UpdateDevice(Call call)
    {
        Register(call.UserId, Limits.Id(call.Read<Asked>().deviceId));
        return Reply.Success();
    }

    private void Register(string userId, string device) =>
        Data.Run("INSERT INTO saves VALUES ($1, $2, NULL) ON CONFLICT DO UPDATE SET device = $2", userId, device);

    private Reply Store(string userId, string lastUpdatedAt, Dictionary<string, string> sets)
    {
        foreach (var (name, text) in sets)
            Data.Run("INSERT INTO save_sets VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET text = $3", userId, name, text);

        Backend.CheckRoom(userId);
        if (SetsOf(userId).Count > MostSets)
            throw new Refusal("Storage is full", 413);

        Data.Run("UPDATE saves SET stamp = $2 WHERE account = $1", userId, lastUpdatedAt);
        return Reply.Success(new { lastUpdatedAt });
    }
}
