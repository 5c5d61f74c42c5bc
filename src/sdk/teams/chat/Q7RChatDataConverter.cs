/*
 * Maps the kinds of a chat message to their texts and back, and builds a ChatMessage from one
 * entry of chat data. The two switches serve both directions, because the reverse methods search
 * the enum for a value whose text matches. ConvertChatLogDataToChatMessage relies on those reverse
 * methods for its Type and SubType.
 */
using static Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatConstants;

namespace Q7RPlatform.Covey.Database.Mosaic3Server;

/// <summary>Converts between the chat's texts and the model. An unknown kind becomes None, or an empty text.</summary>
public static class Q7RChatDataConverter
{
    public static string ConvertChatTypeToChatTypeString(ChatType type) => type switch
    {
        ChatType.Normal => NormalMessageType,
        ChatType.System => SystemMessageType,
        ChatType.HeartRequest => HeartMessageType,
        ChatType.JoinRequest => JoinMessageType,
        ChatType.Kicked => KickMessageType,
        ChatType.Event => EventMessageType,
        ChatType.Gift => GiftMessageType,
        _ => UnknownMessageType,
    };

    public static string ConvertChatSubTypeToChatSubTypeString(ChatSubType subType) => subType switch
    {
        ChatSubType.Join => JoinSubType,
        ChatSubType.Leave => LeaveSubType,
        ChatSubType.Kicked => KickedSubType,
        ChatSubType.AcceptJoin => AcceptJoinSubType,
        ChatSubType.Promote => PromoteSubType,
        ChatSubType.Demote => DemoteSubType,
        _ => DefaultSubType,
    };

    /// <summary>
    /// Runs the switch for each enum value and takes the first whose text equals the input, so a
    /// new kind needs an arm only there. The comparison is case-sensitive, and without a match
    /// FirstOrDefault returns the enum's zero value.
    /// </summary>
    public static ChatType ConvertChatTypeStringToChatType(string? text) =>
        Enum.GetValues<ChatType>().FirstOrDefault(type => ConvertChatTypeToChatTypeString(type) == text);

    public static ChatSubType ConvertChatSubTypeStringToChatSubType(string? text) =>
        Enum.GetValues<ChatSubType>().FirstOrDefault(subType => ConvertChatSubTypeToChatSubTypeString(subType) == text);

    public static ChatMessage ConvertChatLogDataToChatMessage(ChatLogData data)
    {
        var type = ConvertChatTypeStringToChatType(data.type);
        Debugger.Assert(type != ChatType.None, "Q7RChatDataConverter :: ConvertChatLogDataToChatMessage : ChatType is not expected type");
        // Only a local time is converted to UTC; a time of kind Utc or Unspecified is passed on
        // unchanged. Missing texts and lists become empty ones, so these fields are not null for
        // the listeners.
        return new ChatMessage
        {
            SendTime = data.createdAt.Kind == DateTimeKind.Local ? data.createdAt.ToUniversalTime() : data.createdAt,
            UId = data._id ?? "",
            SenderId = data.userId ?? "",
            TeamId = data.teamId ?? "",
            Sender = data.userName ?? "",
            Message = data.context ?? "",
            Type = type,
            SubType = ConvertChatSubTypeStringToChatSubType(data.subType),
            HeartSenderIdList = data.senders ?? [],
        };
    }
}
