using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>The rules of the team chat. The rights of the sender and of each receiver are checked for every event.</summary>
public sealed class ChatRooms(Backend backend) : Service(backend)
{
    /// <summary>How many notices follow when a player is accepted: "accept" and "join".</summary>
    private const int NoticesOfEntry = 2;

    /// <summary>How many messages an account may send in ten seconds, over all its connections.</summary>
    private const int MostMessages = 10;

    private readonly Tally messages = new(backend.Setup.Time, seconds: 10);

    /// <summary>How many notices about new members each team may still send without counting them as messages.</summary>
    private readonly Tally notices = new(backend.Setup.Time);

    public override IEnumerable<Route> Routes => [];

    private ChatLines Lines => Backend.Get<ChatLines>();
    private ChatLog Log => Backend.Get<ChatLog>();
    private Hearts Hearts => Backend.Get<Hearts>();
    private TeamMembers Members => Backend.Get<TeamMembers>();

    public override void Erase(string userId) => Log.By(userId).ForEach(Delete);

    /// <summary>Counts a message of the account. Returns false if there were too many lately, and this one must not be sent.</summary>
    internal bool MaySpeak(string userId) => messages.Add(userId, 1) <= MostMessages;

    internal void Handle(ChatLine line, string name, JObject payload)
    {
        string teamId = ChatEvent.TextOf(payload, "teamId") ?? "";
        Action<ChatEvent>? answer = name switch
        {
            "responseInfo" => Register,
            "enterTeamChat" => Enter,
            "leaveTeamChat" => Leave,
            "chatlog" => SendLog,
            "chat" => Say,
            "deleteChat" => Delete,
            "kick" => TellKicked,
            "requestHeart" => Hearts.Request,
            "sendHeart" => Hearts.Give,
            "checkHeartMessage" => Hearts.List,
            "heartMessageReceive" => Hearts.Confirm,

            // Also ignores "joinPrivateTeamResult", because the server itself tells the player the result.
            _ => null,
        };
        answer?.Invoke(new ChatEvent(line, payload, teamId, Members.Find(teamId, line.UserId)));
    }

    /// <summary>Posts a player's request to join. This works even if the player's chat is not connected.</summary>
    internal void PostJoinRequest(string teamId, Applicant player, bool again)
    {
        var earlier = Log.RequestOf(teamId, player.UserId, ChatMessage.JoinRequest);
        if (again && earlier != null)
            return;

        Delete(earlier);
        Post(teamId, ChatMessage.JoinRequest, "", player.UserId, player.Name, $"{player.Name} wants to join the team!");
    }

    // Delete the request. Accepting a player and demoting one are the same call, so an old request could cost a co-leader their rank.
    internal void Admitted(string teamId, string userId)
    {
        Delete(Log.RequestOf(teamId, userId, ChatMessage.JoinRequest));
        notices.Add(teamId, NoticesOfEntry);
        foreach (var line in Lines.Of(userId))
            line.Former = null;
    }

    /// <summary>
    /// Tells the player whether a team has accepted them. The leader's game announces only an acceptance, and may lose its connection.
    /// </summary>
    internal void Answered(string teamId, string userId, bool result)
    {
        foreach (var line in Lines.Of(userId))
            Lines.Emit(line, "joinPrivateTeamResult", new { teamId, result });
    }

    /// <summary>Remembers the place that a player has left, because their client announces this in the chat only afterwards.</summary>
    internal void Left(Member member)
    {
        foreach (var line in Lines.Of(member.UserId))
            (line.Former, line.HasAnnouncedLeaving) = (member, false);
    }

    /// <param name="alsoTo">A member who gets the message on all connections, even outside the room.</param>
    internal void Post(string teamId, string type, string subType, string userId, string name, string text, string? alsoTo = null) =>
        Tell(teamId, "chat", Log.Add(teamId, type, subType, userId, name, text), alsoTo);

    internal void Delete(ChatMessage? message)
    {
        if (message == null)
            return;

        Log.Delete(message);
        Tell(message.teamId, "deleteChat", new { chatId = message._id });
    }

    internal void Tell(string teamId, string name, object payload, string? alsoTo = null)
    {
        var (lines, packet) = (Lines, ChatLines.Event(name, payload));
        foreach (var line in Members.IdsIn(teamId).SelectMany(lines.Of))
        {
            if (line.Rooms.Contains(teamId) || line.UserId == alsoTo)
                lines.Emit(line, packet);
        }
    }

    private void Register(ChatEvent sent)
    {
        if (sent["userId"] != sent.UserId)
            Lines.End(sent.Line);
    }

    private void Enter(ChatEvent sent)
    {
        bool result = sent.Rank >= Rank.Awaiting && sent["userId"] == sent.UserId;
        if (result)
            sent.Line.Rooms.Add(sent.TeamId);

        Lines.Emit(sent.Line, "enterTeamResult", new { result });
    }

    private void Leave(ChatEvent sent)
    {
        sent.Line.Rooms.Remove(sent.TeamId);
        if (sent.Former != null)
            sent.Line.Former = null;

        Lines.Emit(sent.Line, "leaveTeamResult", new { result = true });
    }

    private void SendLog(ChatEvent sent)
    {
        if (sent.Rank >= Rank.Awaiting)
            Lines.Emit(sent.Line, "chatlog", sent.Rank == Rank.Awaiting ? [] : Log.Of(sent.TeamId));
    }

    private void Say(ChatEvent sent)
    {
        var (type, subType, text) = (sent["type"], sent["subType"] ?? "", sent["message"]);
        if (type is not ("n" or "s" or "k" or "e" or "g") || !TeamLimits.IsMessage(text)
            || subType is not ("" or "join" or "leave" or "kicked" or "accept" or "promote" or "demote"))
            return;

        if (SpeakerOf(sent, type, subType) is not { } speaker)
            return;

        if (speaker != sent.Former && !TakeNotice(sent.TeamId, subType) && !MaySpeak(sent.UserId))
            return;

        sent.Line.HasAnnouncedLeaving |= speaker == sent.Former;
        Post(sent.TeamId, type, subType, speaker.UserId, speaker.Name, text!, alsoTo: subType == "accept" ? speaker.UserId : null);
    }

    // Limit the notices to the number of new members. Otherwise a client could send any number of messages as "join".
    private bool TakeNotice(string teamId, string subType)
    {
        if (subType is not ("accept" or "join") || notices.Add(teamId, 0) == 0)
            return false;

        notices.Add(teamId, -1);
        return true;
    }

    /// <summary>Returns the member whose name the message gets, or null if the sender may not send it.</summary>
    private Member? SpeakerOf(ChatEvent sent, string type, string subType)
    {
        bool isOwn = sent["userId"] == sent.UserId;
        return (type, subType) switch
        {
            ("s", "accept") when !isOwn =>
                sent.Rank >= Rank.CoLeader && Members.Find(sent.TeamId, sent["userId"]) is { Rank: >= Rank.Member } accepted
                    ? accepted
                    : null,
            _ when !isOwn => null,
            ("k", _) or (_, "kicked") => sent.Rank >= Rank.CoLeader ? sent.Sender : null,
            _ when sent.Rank >= Rank.Member => sent.Sender,
            ("s", "leave") when !sent.Line.HasAnnouncedLeaving && Backend.Get<Teams>().Find(sent.TeamId) != null => sent.Former,
            _ => null,
        };
    }

    private void Delete(ChatEvent sent)
    {
        if (Log.Find(sent.TeamId, sent["chatId"]) is not { } message)
            return;

        bool mayDeleteOwn = sent.Rank >= Rank.Member || sent.Former != null;
        if (sent.Rank < Rank.CoLeader && !(mayDeleteOwn && message.userId == sent.UserId))
            return;

        // End the request too. Otherwise nobody could answer it, and the player could not ask again.
        if (message.type == ChatMessage.JoinRequest)
            Members.EndRequest(sent.TeamId, message.userId);

        Delete(message);
    }

    // A client that receives "kick" leaves the chat of its current team. So a player who has joined another team gets no "kick".
    private void TellKicked(ChatEvent sent)
    {
        if (sent.Rank < Rank.CoLeader || sent["userId"] is not { } userId)
            return;

        if (!Members.IsBarred(sent.TeamId, userId) || Members.Of(userId) != null)
            return;

        foreach (var line in Lines.Of(userId))
            Lines.Emit(line, "kick", new { userId });
    }
}
