/*
 * Turns the events that arrive on the chat socket into C# events for the game. Receive picks the
 * data type and the handler by the event's name, Take deserializes the payload and calls the
 * handler, and the handler checks the player's team or id where that matters before it raises
 * anything. Subscribers, entered rooms and flags live in the shared State behind Own.
 * OnRequestInfoEvent belongs to the start of a connection: until it has set IsRegistered, the
 * sending methods hold back their events.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatConstants;
using static Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatDataConverter;

namespace Q7RPlatform.Covey.Database.Mosaic3Server;

// Receives the server's events, and raises those that concern the player.
public static partial class Q7RChatServerConnector
{
    /// <summary>Raised when the whole chat log has arrived.</summary>
    public static event Action<List<ChatMessage>> ChatMessageListUpdated
    {
        add => Own.ChatMessageListUpdated.Add(value);
        remove => Own.ChatMessageListUpdated.Remove(value);
    }

    /// <summary>Raised for a new message in the chat of the player's own team.</summary>
    public static event Action<ChatMessage> ChatMessageAdded
    {
        add => Own.ChatMessageAdded.Add(value);
        remove => Own.ChatMessageAdded.Remove(value);
    }

    /// <summary>Raised when a team has accepted a player who had none. Passes the team's id.</summary>
    public static event Action<string> TeamInvited
    {
        add => Own.TeamInvited.Add(value);
        remove => Own.TeamInvited.Remove(value);
    }

    /// <summary>Raised when a team has accepted or refused the player's request. Passes the team's id.</summary>
    public static event Action<string> JoinAnswered
    {
        add => Own.JoinAnswered.Add(value);
        remove => Own.JoinAnswered.Remove(value);
    }

    /// <summary>
    /// Passes the chat id, or an empty text if the data has none. Raised only while the player has
    /// a team.
    /// </summary>
    public static event Action<string> ChatMessageDeleted
    {
        add => Own.ChatMessageDeleted.Add(value);
        remove => Own.ChatMessageDeleted.Remove(value);
    }

    /// <summary>Raised when the player was kicked from their team. Passes the player's id.</summary>
    public static event Action<string> KickedRequested
    {
        add => Own.KickedRequested.Add(value);
        remove => Own.KickedRequested.Remove(value);
    }

    /// <summary>
    /// The HeartData carries only the user name from the event; its first two values are empty
    /// texts.
    /// </summary>
    public static event Action<HeartData> OnlineHeartReceived
    {
        add => Own.OnlineHeartReceived.Add(value);
        remove => Own.OnlineHeartReceived.Remove(value);
    }

    /// <summary>
    /// The list has no null entries, and is empty if the server sent no list.
    /// </summary>
    public static event Action<List<HeartData>> OfflineHeartReceived
    {
        add => Own.OfflineHeartReceived.Add(value);
        remove => Own.OfflineHeartReceived.Remove(value);
    }

    /// <summary>Raised with two ids: the player who asked, and the player who gave.</summary>
    public static event Action<string, string> HeartCountRaised
    {
        add => Own.HeartCountRaised.Add(value);
        remove => Own.HeartCountRaised.Remove(value);
    }

    /// <summary>Handles an event of the server. Ignores an unknown name, and logs data that cannot be read.</summary>
    internal static void Receive(string eventName, JToken payload)
    {
        // Several of these names, such as ChatEvent and KickEvent, are also used for sending, but
        // with another payload type. The type argument must therefore fit the incoming data, not
        // the request.
        switch (eventName)
        {
            case RequestInfoEvent: Take<RequestInfoResponseData>(payload, OnRequestInfoEvent); break;
            case EnterTeamResultEvent: Take<EnterTeamResultResponseData>(payload, OnEnterTeamResultEvent); break;
            case ChatEvent: Take<ChatLogData>(payload, OnChatEvent); break;
            case ChatLogEvent: Take<List<ChatLogData?>?>(payload, OnChatLogEvent); break;
            case HeartReceiveEvent: Take<HeartReceivedData>(payload, OnHeartReceiveEvent); break;
            case RaiseHeartCountEvent: Take<RaiseHeartCountReceivedData>(payload, OnRaiseHeartCountEvent); break;
            case HeartMessageEvent: Take<List<HeartData?>?>(payload, OnHeartMessageEvent); break;
            case DeleteChatEvent: Take<DeleteChatResponseData>(payload, OnDeleteChatEvent); break;
            case KickEvent: Take<KickData>(payload, OnKickEvent); break;
            case JoinPrivateTeamResultEvent: Take<JoinPrivateTeamResultData>(payload, OnJoinPrivateTeamResultEvent); break;
            case LeaveTeamResultEvent: Take<LeaveTeamResultResponseData>(payload, OnLeaveTeamResultEvent); break;
        }
    }

    /// <summary>
    /// The compiler fills in name with the text of the handler argument, for example "OnKickEvent",
    /// so the log shows which handler failed.
    /// </summary>
    private static void Take<T>(JToken payload, Action<T> handler, [CallerArgumentExpression(nameof(handler))] string name = "")
    {
        try
        {
            // The handler runs inside the try as well, so an exception from a subscriber ends here
            // and is logged under the handler's name, instead of reaching the socket's callback.
            handler(payload.ToObject<T>()!);
        }
        catch (Exception error)
        {
            Debugger.Error($"{Name} :: {name} error : {error.Message}");
        }
    }

    // Send the reply directly, because EmitStringAsJsonAsync waits until it was sent.
    private static void OnRequestInfoEvent(RequestInfoResponseData data)
    {
        LogEntry();
        Debugger.Log($"{Name} :: OnRequestInfoEvent cid : {data.cid}");
        Debugger.Assert(!string.IsNullOrEmpty(data.cid), $"{Name} :: OnRequestInfoEvent : cid is null");
        // Without hooks there is no user id to answer with, so IsRegistered stays as it was.
        if (Hooks() is not { } covey)
            return;

        Debugger.Assert(HasSocket, $"{Name} :: OnRequestInfoEvent : socketManager is null");
        Own.Socket?.Emit(ResponseInfoEvent, new SendInfo(covey.MyUserId));
        // This opens the gate in EmitStringAsJsonAsync, which waits for an open socket and for
        // this flag. It comes after the reply, so that no waiting request can overtake the
        // player's identification.
        Own.IsRegistered = HasSocket;
    }

    private static void OnEnterTeamResultEvent(EnterTeamResultResponseData data)
    {
        LogEntry();
        Debugger.Log($"{Name} :: OnEnterTeamResultEvent isSuccess:{data.result}");
    }

    private static void OnLeaveTeamResultEvent(LeaveTeamResultResponseData data)
    {
        LogEntry();
        Debugger.Log($"{Name} :: OnLeaveTeamResultEvent isSuccess: {data.result}");
        // Empties the list of entered rooms and resets the log flag, so that the next
        // EnterTeamChatAsync really sends its event and RequestAllChatLogAsync may ask for a log
        // again.
        ClearTeamChatCache();
    }

    private static void OnChatLogEvent(List<ChatLogData?>? entries)
    {
        LogEntry();
        Debugger.Assert(entries != null, $"{Name} :: OnChatLogEvent : chatLogDataList is null");
        if (entries == null)
            return;

        List<ChatMessage> messages = [];
        // The try surrounds the whole loop, so a JsonException from one entry ends the reading. If
        // the extra text of the third entry is malformed, the list holds the first two.
        try
        {
            foreach (var entry in entries.OfType<ChatLogData>())
                messages.Add(ConvertChatLogDataToChatMessage(entry with { senders = SendersOf(entry) }));
        }
        catch (JsonException error)
        {
            Debugger.Assert(false, $"{Name}::OnChatLogEvent Exception Occured:{error.Message}");
        }

        // Subscribers run before the flag is set. If one of them throws, Take logs it and the flag
        // is not set here, so a log that was not fully handled does not block the next unforced
        // request.
        Own.ChatMessageListUpdated.Handlers?.Invoke(messages);
        Own.IsChatLogUpdated = true;

        // A filled extra text is JSON and takes precedence over the senders field. If it holds no
        // sender list, the result is null, which the converter turns into an empty list.
        static List<string>? SendersOf(ChatLogData entry) =>
            string.IsNullOrEmpty(entry.extra) ? entry.senders : JsonConvert.DeserializeObject<ChatExtraData>(entry.extra)?.sender;
    }

    private static void OnChatEvent(ChatLogData data)
    {
        LogEntry("OnChatReceived");
        if (Hooks() is not { } covey)
            return;

        // A player in team "A" gets messages for "A", while those for "B" are dropped. A player
        // without a team gets only a System message that carries their own id as sender, and it is
        // reported as TeamInvited with the team's id.
        var message = ConvertChatLogDataToChatMessage(data);
        if (HasTeam(covey) && message.TeamId == covey.MyTeamId)
            Own.ChatMessageAdded.Handlers?.Invoke(message);
        else if (!HasTeam(covey) && message.Type == ChatType.System && message.SenderId == covey.MyUserId)
            Own.TeamInvited.Handlers?.Invoke(message.TeamId);
    }

    private static void OnDeleteChatEvent(DeleteChatResponseData data)
    {
        if (EnterAsMember())
            Own.ChatMessageDeleted.Handlers?.Invoke(data.chatId ?? "");
    }

    /// <summary>
    /// Acts only if the kicked id is the player's own; the kick of a teammate changes nothing here.
    /// </summary>
    private static void OnKickEvent(KickData data)
    {
        if (!EnterAsMember() || data.userId is not { } kicked || kicked != Own.Covey?.MyUserId)
            return;

        // Clear before raising the event. A listener may enter another team at once, and clearing
        // afterwards would erase that new entry.
        ClearTeamChatCache();
        Own.KickedRequested.Handlers?.Invoke(kicked);
    }

    /// <summary>
    /// Does not go through EnterAsMember, because a player who waits for an answer may have no team
    /// yet, and that check would drop the event.
    /// </summary>
    private static void OnJoinPrivateTeamResultEvent(JoinPrivateTeamResultData data)
    {
        LogEntry();
        Own.JoinAnswered.Handlers?.Invoke(data.teamId ?? "");
    }

    private static void OnHeartReceiveEvent(HeartReceivedData data)
    {
        if (EnterAsMember())
            Own.OnlineHeartReceived.Handlers?.Invoke(new HeartData("", "", data.userName));
    }

    private static void OnRaiseHeartCountEvent(RaiseHeartCountReceivedData data)
    {
        if (EnterAsMember())
            Own.HeartCountRaised.Handlers?.Invoke(data.requestUserId ?? "", data.senderUserId ?? "");
    }

    private static void OnHeartMessageEvent(List<HeartData?>? hearts)
    {
        LogEntry();
        Own.OfflineHeartReceived.Handlers?.Invoke([.. hearts?.OfType<HeartData>() ?? []]);
    }

    /// <summary>Logs the event for a player with a team, and returns true. Returns false if there is no team.</summary>
    private static bool EnterAsMember([CallerMemberName] string handler = "")
    {
        // Passes the handler's name on explicitly. Otherwise the assertion in Hooks would name
        // EnterAsMember instead of the handler that called it.
        if (Hooks(handler) is not { } covey || !HasTeam(covey))
            return false;

        LogEntry(handler);
        return true;
    }

    /// <summary>
    /// A team id of only spaces counts as no team.
    /// </summary>
    private static bool HasTeam(Covey covey) => !string.IsNullOrWhiteSpace(covey.MyTeamId);
    private static void LogEntry([CallerMemberName] string handler = "") => Debugger.Log($"{Name} :: {handler} response");
}
