/*
 * Connects the controller to the chat server: it enters rooms, sends messages and keeps Chats in
 * step with what the server reports. When the socket connects, JoinChatRooms enters the rooms, and
 * the player's own room is usually asked for its log. Messages then arrive through the handlers
 * that ListenToChat adds, which change Chats and tell the listeners of OnMyChatValueChanged.
 * Events about membership change nothing here themselves, but start UpdateMyInfoAsync.
 */
using Q7RPlatform.Covey.Database.Mosaic3Server;
using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;

namespace Q7RPlatform.Covey;

// The team's chat: entering its rooms, sending messages and receiving them.
public sealed partial class TeamDBController
{
    /// <summary>Sends a message. It is added to <see cref="Chats"/> when the server sends it back.</summary>
    public async Task<DBResult> SendNormalChatMessageAsync(string message)
    {
        if (!IsTeamDBValid)
            return new(NoInternetConnection);
        if (!HasTeam)
            return new(UserNotJoinTeam);

        // Success only means that the message was sent. TeamChatUI.Send therefore waits for the
        // echo in Chats before it trusts the result.
        var result = await SendChatMessageAsync(covey.MyTeamId, covey.MyUserId, covey.MyUserName, ChatType.Normal, message);
        if (result.error == None)
            SendLog(TeamLogAction.Chat);

        return result;
    }

    public async Task<DBResult> SendChatMessageAsync(
        string teamId, string userId, string userName, ChatType chatType, string message, ChatSubType chatSubType = ChatSubType.None) =>
        IsTeamDBValid
            ? Sent(await Chat.SendChatAsync(teamId, userId, userName, chatType, message, chatSubType))
            : new(NoInternetConnection);

    public async Task<DBResult> DeleteChatMessageAsync(string teamId, string chatId) =>
        IsTeamDBValid ? Sent(await Chat.DeleteChatAsync(teamId, chatId)) : new(NoInternetConnection);

    /// <summary>Enters the team's room again, which makes the server send the whole chat log.</summary>
    public void RequestAllChatLog()
    {
        // Does nothing without a team, when the id is empty.
        if (covey is { MyTeamId: not "" and var teamId })
            EnterRoom(teamId, force: true).Forget();
    }

    /// <summary>
    /// The connector reports only true or false, so each failed send or deletion becomes
    /// TransactionFail.
    /// </summary>
    private static DBResult Sent(bool hasLeft) => new(hasLeft ? None : TransactionFail);

    private static Task<bool> Announce(Covey covey, string teamId, string text, ChatSubType about) =>
        Chat.SendChatAsync(teamId, covey.MyUserId, covey.MyUserName, ChatType.System, text, about);

    // Also enter the rooms of the teams that the player has asked to join. Their answers are sent there.
    private void JoinChatRooms(Covey covey)
    {
        // These rooms are only entered. Their logs are not requested, because Chats holds the log
        // of one team.
        foreach (string teamId in pendingTeamIdList)
            Chat.EnterTeamChatAsync(teamId).Forget();

        if (covey.MyTeamId != "")
            EnterRoom(covey.MyTeamId, force: false).Forget();
    }

    private async Task EnterRoom(string teamId, bool force)
    {
        // Enter the room before asking for its log. With force, the log is requested even if
        // hasChatRequestTrouble is set; without force, that option skips the request.
        await Chat.EnterTeamChatAsync(teamId, force);
        if (force || !TestOption.hasChatRequestTrouble)
            await Chat.RequestAllChatLogAsync(teamId, force);
    }

    /// <summary>
    /// The events are static, so they keep this controller alive and calling it until
    /// StopListeningToChat removes the handlers. An event added here must be removed there too.
    /// </summary>
    private void ListenToChat()
    {
        Chat.OnlineHeartReceived += OnOnlineHeartReceived;
        Chat.OfflineHeartReceived += OnOfflineHeartReceived;
        Chat.KickedRequested += OnKickedRequested;
        Chat.TeamInvited += OnTeamInvited;
        Chat.JoinAnswered += OnJoinAnswered;
        Chat.ChatMessageAdded += OnChatMessageAdded;
        Chat.ChatMessageDeleted += OnChatMessageRemoved;
        Chat.ChatMessageListUpdated += OnChatMessageListUpdated;
        Chat.HeartCountRaised += OnHeartCountRaised;
        Chat.SocketStatusChanged += OnSocketStatusChanged;
    }

    private void StopListeningToChat()
    {
        Chat.OnlineHeartReceived -= OnOnlineHeartReceived;
        Chat.OfflineHeartReceived -= OnOfflineHeartReceived;
        Chat.KickedRequested -= OnKickedRequested;
        Chat.TeamInvited -= OnTeamInvited;
        Chat.JoinAnswered -= OnJoinAnswered;
        Chat.ChatMessageAdded -= OnChatMessageAdded;
        Chat.ChatMessageDeleted -= OnChatMessageRemoved;
        Chat.ChatMessageListUpdated -= OnChatMessageListUpdated;
        Chat.HeartCountRaised -= OnHeartCountRaised;
        Chat.SocketStatusChanged -= OnSocketStatusChanged;
    }

    private void OnSocketStatusChanged(SocketStatusEvent status)
    {
        Debugger.Log($"{Name} :: OnSocketStatusChanged : {status}");
        if (status == SocketStatusEvent.Connected)
        {
            var hooks = GetCovey();
            if (hooks.EnableHeartSystem)
                Chat.CheckHeartMessageAsync(hooks.MyUserId).Forget();

            // Start entering the rooms before telling the listeners that the socket is connected.
            JoinChatRooms(hooks);
            All.SocketConnected.Handlers?.Invoke();
        }
        else if (status == SocketStatusEvent.Disconnected)
        {
            Chat.ClearAllCache();
            All.SocketDisconnected.Handlers?.Invoke();
        }
    }

    private void OnChatMessageAdded(ChatMessage chatMessage)
    {
        if (!Expect(chatMessage.UId, "OnChatMessageAdded chatMessage.UId can't be null"))
            return;

        Debugger.Log($"{Name} :: OnChatMessageAdded chatId: {chatMessage.UId}, type: {chatMessage.Type}");
        // Adds at the end, whatever the send time. TeamChatUI sorts its own copy.
        Chats.Add(chatMessage);
        OnMyChatValueChanged.ThrottleInvoke(Chats);
    }

    private void OnChatMessageListUpdated(List<ChatMessage> chatMessages)
    {
        Debugger.Log($"{Name} :: OnChatMessageListUpdated count: {chatMessages.Count}");
        // Replaces the list and merges nothing, so a message that the new log lacks is gone.
        // OnHeartCountRaised also calls this with Chats itself, just to tell the listeners.
        Chats = chatMessages;
        OnMyChatValueChanged.ThrottleInvoke(Chats);
    }

    private void OnChatMessageRemoved(string chatId)
    {
        if (!Expect(chatId, "OnChatMessageRemoved : chatId can't be null or empty"))
            return;

        // Removes every message with this id. The listeners are told even if none was found.
        int removed = Chats.RemoveAll(message => message.UId == chatId);
        Debugger.Log($"{Name} :: OnChatMessageRemoved chatId: {chatId}, removeCount:{removed}");
        OnMyChatValueChanged.ThrottleInvoke(Chats);
    }

    private void OnKickedRequested(string kickedUserId)
    {
        if (!Expect(kickedUserId, "OnKickedRequested : kickedUserId is null or empty"))
            return;

        // The team id is read before the refresh starts, because the refresh may change the
        // player's team.
        Chat.LeaveTeamChatAsync(GetCovey().MyTeamId).Forget();
        UpdateMyInfoAsync().Forget();
    }

    /// <summary>
    /// The answer itself is not in the event, so the refresh has to find out whether the player is
    /// now in the team.
    /// </summary>
    private void OnJoinAnswered(string teamId) => UpdateMyInfoAsync().Forget();

    private void OnTeamInvited(string teamId)
    {
        if (Expect(teamId, "OnTeamInvited : teamId can't be null or empty"))
            UpdateMyInfoAsync().Forget();
    }
}
