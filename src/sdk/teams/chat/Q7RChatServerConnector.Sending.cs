/*
 * Sends the player's chat actions to the server. Each method checks its arguments, packs them into
 * a request object and hands it to EmitStringAsJsonAsync, which waits for an open and registered
 * connection and returns false if that does not come in time. Init must have run for the methods
 * that take the player's id and name from the hooks. EnterTeamChatAsync and LeaveTeamChatAsync
 * also keep the shared EnteredTeamList, which the receiving side clears when the player leaves or
 * is kicked.
 */
using System.Runtime.CompilerServices;
using static Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatConstants;
using static Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatDataConverter;

namespace Q7RPlatform.Covey.Database.Mosaic3Server;

// Sends events to the server. Each method returns true if its event was sent, or if none was necessary.
public static partial class Q7RChatServerConnector
{
    public static async Task<bool> EnterTeamChatAsync(string teamId, bool isForceEnter = false)
    {
        if (string.IsNullOrEmpty(teamId))
        {
            Debugger.Warning($"{Name} :: EnterTeamChatAsync Rejected, teamId is null or empty");
            return false;
        }

        // A room that is already listed needs no event, so repeated calls are cheap. The force
        // flag skips this check, for a caller that must announce the player again.
        if (!isForceEnter && EnteredTeamList.Contains(teamId))
        {
            Debugger.Log($"{Name} :: EnterTeamChatAsync already entered");
            return true;
        }

        if (Hooks() is not { } covey
            || !await EmitStringAsJsonAsync(EnterTeamChatEvent, new EnterTeamChatRequestData(teamId, covey.MyUserId, covey.MyUserName)))
            return false;

        // Added only after the send has succeeded, so that after a failure the next call tries
        // again instead of reporting the room as entered.
        Own.EnteredTeamList.Add(teamId);
        return true;
    }

    public static async Task<bool> LeaveTeamChatAsync(string teamId)
    {
        Expect(teamId);
        // A room that is not listed needs no event, so the result is true.
        if (!EnteredTeamList.Contains(teamId))
            return true;

        if (Hooks() is not { } covey
            || !await EmitStringAsJsonAsync(LeaveTeamChatEvent, new LeaveTeamChatRequestData(teamId, covey.MyUserId, covey.MyUserName)))
            return false;

        // Removed only after the send, so a failed attempt can be repeated. If the list was
        // cleared during the wait, Remove does nothing.
        Own.EnteredTeamList.Remove(teamId);
        return true;
    }

    /// <summary>Requests the whole chat log. Returns false if it has already arrived, unless the request is forced.</summary>
    public static async Task<bool> RequestAllChatLogAsync(string teamId, bool forceRequest = false) =>
        Expect(teamId) && (forceRequest || !Own.IsChatLogUpdated)
        && await EmitStringAsJsonAsync(ChatLogEvent, new ChatLogRequestData(teamId));

    /// <summary>
    /// The kinds travel as texts from the same converter that reads incoming messages. The default
    /// sub-type None has no arm of its own there and is sent as DefaultSubType.
    /// </summary>
    public static Task<bool> SendChatAsync(
        string teamId, string userId, string userName, ChatType chatType, string message, ChatSubType chatSubType = ChatSubType.None)
    {
        Expect(teamId);
        Expect(userId);
        Expect(userName);
        Debugger.Assert(chatType != ChatType.None, $"{Name} :: SendChatAsync : chatType is None");
        Expect(message);
        return EmitStringAsJsonAsync(ChatEvent, new ChatRequestData(
            teamId, ConvertChatTypeToChatTypeString(chatType), ConvertChatSubTypeToChatSubTypeString(chatSubType),
            userId, userName, message));
    }

    public static Task<bool> RequestHeartAsync(string teamId, string userId, string userName, ChatType chatType, string message)
    {
        Expect(teamId);
        Expect(userId);
        Expect(userName);
        Debugger.Assert(chatType == ChatType.HeartRequest, $"{Name} :: RequestHeartAsync : chatType is not HeartRequest");
        Expect(message);
        return EmitStringAsJsonAsync(
            RequestHeartEvent, new RequestHeartData(teamId, ConvertChatTypeToChatTypeString(chatType), userId, userName, message));
    }

    /// <summary>
    /// The giver is the player from the hooks, and requestUserId is the one who asked. Reads
    /// Own.Covey directly, so a call before Init returns false without an assertion.
    /// </summary>
    public static async Task<bool> SendHeartAsync(string teamId, string requestUserId)
    {
        Expect(teamId);
        Expect(requestUserId);
        return Own.Covey is { } covey && await EmitStringAsJsonAsync(
            SendHeartEvent, new HeartSendData(teamId, requestUserId, covey.MyUserId, covey.MyUserName, null));
    }

    public static Task<bool> KickAsync(string teamId, string kickedUserId)
    {
        Expect(teamId);
        Expect(kickedUserId);
        return EmitStringAsJsonAsync(KickEvent, new KickRequestData(teamId, kickedUserId));
    }

    public static Task<bool> DeleteChatAsync(string teamId, string chatId)
    {
        Expect(teamId);
        Expect(chatId);
        return EmitStringAsJsonAsync(DeleteChatEvent, new DeleteChatRequestData(teamId, chatId));
    }

    /// <summary>
    /// The request object takes result before requestUserId, unlike this method's own parameters.
    /// </summary>
    public static Task<bool> ResponsePrivateTeamEnterAsync(string teamId, string requestUserId, bool result)
    {
        Expect(teamId);
        Expect(requestUserId);
        return EmitStringAsJsonAsync(JoinPrivateTeamResultEvent, new JoinPrivateTeamResultRequest(teamId, result, requestUserId));
    }

    public static Task<bool> CheckHeartMessageAsync(string userId)
    {
        Expect(userId);
        return EmitStringAsJsonAsync(CheckHeartMessageEvent, new HeartListRequestData(userId));
    }

    public static Task<bool> HeartMessageReceiveOk(string userId)
    {
        Expect(userId);
        var payload = new HeartMessageReceivedData(userId);
        Debugger.Log($"{Name} :: HeartMessageReceiveOk request only : {payload}");
        return EmitStringAsJsonAsync(HeartMessageReceiveEvent, payload);
    }

    /// <summary>
    /// The compiler supplies both names: Expect(userId) in SendChatAsync reports "SendChatAsync :
    /// userId is null or empty". The return value matters only to RequestAllChatLogAsync, where
    /// false prevents the request. A text of only spaces passes.
    /// </summary>
    private static bool Expect(
        string? text, [CallerArgumentExpression(nameof(text))] string argument = "", [CallerMemberName] string operation = "")
    {
        Debugger.Assert(!string.IsNullOrEmpty(text), $"{Name} :: {operation} : {argument} is null or empty");
        return !string.IsNullOrEmpty(text);
    }

    /// <summary>
    /// Returns null before Init, so callers must test the result. The receiving handlers use it
    /// too, and the assertion names the calling method.
    /// </summary>
    private static Covey? Hooks([CallerMemberName] string operation = "")
    {
        Debugger.Assert(Initialized, $"{Name} :: {operation} : covey is null");
        return Own.Covey;
    }
}
