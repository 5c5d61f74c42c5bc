/*
 * Answers a game's profile request with the flags and recent messages that an operator stored for
 * its vendor id. Send and SetFlags fill the two tables from operator commands, and Read turns
 * their rows into one reply. The query is opened and the reply sealed with the same Channel.
 * Reading changes nothing, so a message goes out again with the same id at each request until it
 * is too old.
 */
using System.Globalization;

namespace Lexiglade.Server;

/// <summary>The operator's data for one installed game, by its vendor id: flags, and messages that can contain items.</summary>
public sealed class Profiles(Backend backend) : Service(backend)
{
    private const int PlainFlags = 1024, DaysKept = 30;
    private const string Title = "A message for you";

    /// <summary>The game does not call <see cref="Read"/> in countries where a player must agree to the use of their data for ads.</summary>
    private const string WhoIsLeftOut = "No message and no flags reach players in the European Union, the United Kingdom and Brazil. "
        + "The commands gift and push do reach them.";

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS profile_flags (vid TEXT PRIMARY KEY, flags INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS profile_messages (
            id TEXT PRIMARY KEY, vid TEXT NOT NULL, sent INTEGER NOT NULL, text TEXT NOT NULL,
            source TEXT NOT NULL, item TEXT NOT NULL, count INTEGER NOT NULL);
        """;

    public override IEnumerable<Route> Routes => [Route.Get("/api/v1/profile", Who.Anyone, Read)];

    public override IEnumerable<OperatorCommand> Commands => [new("message VID TEXT [ITEM COUNT]", Send), new("flags VID N", SetFlags)];

    /// <summary>
    /// Read shows rows with sent above this bound and Send deletes the others, so a row that can
    /// still be shown is not deleted.
    /// </summary>
    private long Oldest => Now.AddDays(-DaysKept).ToUnixTimeSeconds();

    private Reply Read(Call call)
    {
        var channel = new Channel(Settings.ChannelKey);
        string vid = Limits.Id(channel.OpenQuery(call.Query("data"))["vid"].FirstOrDefault());
        long flags = Data.Number("SELECT flags FROM profile_flags WHERE vid = $1", vid);
        // New rows get higher rowids, so older messages come first.
        var message = Data.Rows("SELECT id, text, source, item, count FROM profile_messages WHERE vid = $1 AND sent > $2 ORDER BY rowid",
            row => new
            {
                idx = row.GetString(0),
                title = Uri.EscapeDataString(Title),
                desc = Uri.EscapeDataString(row.GetString(1)),
                source = row.GetString(2),
                item = row.GetString(3),
                amount = row.GetInt32(4).ToString(CultureInfo.InvariantCulture),
                needAck = "0",
                url = "",
            }, vid, Oldest);
        // Zero or less counts as no flags, and PlainFlags goes out instead.
        return new Reply(200, channel.Seal(Json.Write(new { protocolVer = "2.1", userLv = flags > 0 ? flags : PlainFlags, message })));
    }

    private IEnumerable<string> Send(IReadOnlyList<string> words)
    {
        // words[3] is read as soon as words[2] exists, so an item needs its count. Without an
        // item, the empty id marks a plain message.
        var gift = words.Count > 2 ? GiftItem.Read(words[2], words[3]) : new GiftItem("", "", 0);
        if (words[1] == "" && gift.Id == "")
            throw new OperatorError("a message needs a text or an item");

        // Expired rows stay in the table until the next message to any player.
        Data.Run("DELETE FROM profile_messages WHERE sent <= $1", Oldest);
        Data.Run("INSERT INTO profile_messages VALUES ($1, $2, $3, $4, $5, $6, $7)",
            Secrets.NewId(), Limits.Id(words[0]), Now.ToUnixTimeSeconds(), Limits.Text(words[1]), gift.Type, gift.Id, gift.Count);
        return [$"The message waits for {DaysKept} days. {WhoIsLeftOut}"];
    }

    private IEnumerable<string> SetFlags(IReadOnlyList<string> words)
    {
        // A second command for the same id replaces the whole number; it is not combined with the
        // old one.
        Data.Run("INSERT OR REPLACE INTO profile_flags VALUES ($1, $2)", Limits.Id(words[0]), OperatorCommand.Number(words[1], 1));
        return [$"The flags hold from the game's next start. {WhoIsLeftOut}"];
    }
}
