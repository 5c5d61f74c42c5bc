using Microsoft.Data.Sqlite;

namespace Lexiglade.Server;

/// <summary>A message in the form in which it is stored and sent.</summary>
/// <param name="senders">The players who have answered a request for hearts.</param>
internal sealed record ChatMessage(
    string _id, string teamId, string type, string subType, string userId, string userName, string context, string[] senders,
    DateTime createdAt)
{
    public const string HeartRequest = "h", JoinRequest = "j";

    public string extra => "";
    public DateTime updatedAt => createdAt;
}

/// <summary>The chat log of each team. Keeps up to a hundred messages, and every request to join until it is deleted.</summary>
public sealed class ChatLog(Backend backend) : Service(backend)
{
    private const int Kept = 100;
    private const string Select = "SELECT id, team, type, sub_type, account, name, text, senders, created FROM chat_messages";

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS chat_clocks (team TEXT PRIMARY KEY, last INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS chat_messages (
            id TEXT NOT NULL, team TEXT NOT NULL, type TEXT NOT NULL, sub_type TEXT NOT NULL, account TEXT NOT NULL, name TEXT NOT NULL,
            text TEXT NOT NULL, senders TEXT NOT NULL, created INTEGER NOT NULL, PRIMARY KEY (team, created));
        CREATE INDEX IF NOT EXISTS chat_messages_of_account ON chat_messages (account);
        """;

    public override IEnumerable<Route> Routes => [];

    /// <summary>Returns a team's messages, the oldest first.</summary>
    internal List<ChatMessage> Of(string teamId) => Data.Rows($"{Select} WHERE team = $1 ORDER BY created", ToMessage, teamId);

    internal List<ChatMessage> By(string userId) => Data.Rows($"{Select} WHERE account = $1", ToMessage, userId);

    internal ChatMessage? Find(string teamId, string? id) =>
        Data.Rows($"{Select} WHERE team = $1 AND id = $2", ToMessage, teamId, id).FirstOrDefault();

    /// <summary>Returns the player's request of this type in a team. There is at most one.</summary>
    internal ChatMessage? RequestOf(string teamId, string? userId, string type) =>
        Data.Rows($"{Select} WHERE team = $1 AND account = $2 AND type = $3", ToMessage, teamId, userId, type).FirstOrDefault();

    // Clients sort messages by time, so each message of a team needs a later time than the last one.
    internal ChatMessage Add(string teamId, string type, string subType, string userId, string name, string text)
    {
        string id = Secrets.NewId();
        Data.Run("""
            INSERT INTO chat_clocks VALUES ($1, $8) ON CONFLICT DO UPDATE SET last = max(last + 1, $8);
            INSERT INTO chat_messages SELECT $2, team, $3, $4, $5, $6, $7, '[]', last FROM chat_clocks WHERE team = $1
            """, teamId, id, type, subType, userId, name, text, Now.ToUnixTimeMilliseconds());
        if (Data.Number("SELECT count(*) FROM chat_messages WHERE team = $1 AND type != 'j'", teamId) > Kept)
            MakeRoom(teamId);

        return Data.Rows($"{Select} WHERE team = $1 ORDER BY created DESC LIMIT 1", ToMessage, teamId)[0];
    }

    internal void AddSender(ChatMessage request, string userId) => Data.Run(
        "UPDATE chat_messages SET senders = $3 WHERE team = $1 AND id = $2",
        request.teamId, request._id, Json.Write(request.senders.Append(userId)));

    internal void Delete(ChatMessage message) =>
        Data.Run("DELETE FROM chat_messages WHERE team = $1 AND id = $2", message.teamId, message._id);

    internal void Forget(string teamId) =>
        Data.Run("DELETE FROM chat_messages WHERE team = $1; DELETE FROM chat_clocks WHERE team = $1", teamId);

    // Deletes the oldest message of the member with the most messages, so that nobody can push out the messages of others. Notices and the
    // messages of former members count as one more member.
    private void MakeRoom(string teamId) => Data.Run("""
        DELETE FROM chat_messages WHERE team = $1 AND created = (
            SELECT min(created) FROM chat_messages AS message WHERE team = $1 AND type != 'j'
            GROUP BY CASE WHEN sub_type NOT IN ('accept', 'join', 'leave') AND EXISTS (
                SELECT 1 FROM team_members WHERE team = $1 AND account = message.account AND rank > 1) THEN account END
            ORDER BY count(*) DESC, min(created) LIMIT 1)
        """, teamId);

    private static ChatMessage ToMessage(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4), row.GetString(5), row.GetString(6),
        Json.Read<string[]>(row.GetString(7))!, row.GetTime(8));
}
