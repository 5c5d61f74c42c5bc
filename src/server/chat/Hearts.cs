namespace Lexiglade.Server;

/// <summary>The hearts that members ask their team for, and those that wait for a player who was offline.</summary>
public sealed class Hearts(Backend backend) : Service(backend)
{
    private const int PerRequest = 5, MostWaiting = 100;

    public override string Tables => """
        CREATE TABLE IF NOT EXISTS hearts (
            id TEXT PRIMARY KEY, account TEXT NOT NULL, giver TEXT NOT NULL, name TEXT NOT NULL, listed INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX IF NOT EXISTS hearts_of_account ON hearts (account);
        CREATE INDEX IF NOT EXISTS hearts_of_giver ON hearts (giver);
        """;

    public override IEnumerable<Route> Routes => [];

    private ChatLines Lines => Backend.Get<ChatLines>();
    private ChatLog Log => Backend.Get<ChatLog>();
    private ChatRooms Rooms => Backend.Get<ChatRooms>();

    public override void Erase(string userId) =>
        Data.Run("DELETE FROM hearts WHERE account = $1; UPDATE hearts SET giver = '', name = '' WHERE giver = $1", userId);

    internal void Request(ChatEvent sent)
    {
        if (sent.Sender is not { Rank: >= Rank.Member } asker || sent["requestUserId"] != asker.UserId)
            return;

        if (sent["message"] is not { } text || !TeamLimits.IsMessage(text) || !Rooms.MaySpeak(asker.UserId))
            return;

        Rooms.Delete(Log.RequestOf(sent.TeamId, asker.UserId, ChatMessage.HeartRequest));
        Rooms.Post(sent.TeamId, ChatMessage.HeartRequest, "", asker.UserId, asker.Name, text);
    }

    internal void Give(ChatEvent sent)
    {
        if (sent.Sender is not { Rank: >= Rank.Member } giver || sent["senderUserId"] != giver.UserId)
            return;

        if (Log.RequestOf(sent.TeamId, sent["requestUserId"], ChatMessage.HeartRequest) is not { } request
            || request.userId == giver.UserId || request.senders.Contains(giver.UserId)
            || Backend.Get<TeamMembers>().RankOf(sent.TeamId, request.userId) < Rank.Member)
            return;

        // The clients also count the hearts, and remove a complete request themselves.
        if (request.senders.Length + 1 < PerRequest)
            Log.AddSender(request, giver.UserId);
        else
            Log.Delete(request);

        Rooms.Tell(sent.TeamId, "raiseHeartCount",
            new { request.teamId, requestUserId = request.userId, senderUserId = giver.UserId, request.type });
        Hand(request.userId, giver);
    }

    internal void List(ChatEvent sent)
    {
        if (sent["userId"] != sent.UserId)
            return;

        Data.Run("UPDATE hearts SET listed = 1 WHERE account = $1", sent.UserId);
        Lines.Emit(sent.Line, "heartMessage", Data.Rows("SELECT id, giver, name FROM hearts WHERE account = $1 ORDER BY rowid",
            row => new { _id = row.GetString(0), userId = row.GetString(1), senderName = row.GetString(2) }, sent.UserId));
    }

    /// <summary>Deletes the hearts that the client has received. Hearts that came after its list stay for the next one.</summary>
    internal void Confirm(ChatEvent sent)
    {
        if (sent["userId"] == sent.UserId)
            Data.Run("DELETE FROM hearts WHERE account = $1 AND listed", sent.UserId);
    }

    /// <summary>Stores a heart until the client has fetched and confirmed it.</summary>
    internal void Keep(string userId, Member giver)
    {
        if (Data.Number("SELECT count(*) FROM hearts WHERE account = $1", userId) < MostWaiting)
            Data.Run("INSERT INTO hearts VALUES ($1, $2, $3, $4, 0)", Secrets.NewId(), userId, giver.UserId, giver.Name);
    }

    // Send it to one connection only, because each device counts the hearts that it receives.
    private void Hand(string userId, Member giver)
    {
        if (Lines.Of(userId).LastOrDefault(line => line.IsConnected) is not { } line)
        {
            Keep(userId, giver);
            return;
        }

        line.Hearts.Add(giver);
        Lines.Emit(line, "heartReceive", new { userName = giver.Name });
    }
}
