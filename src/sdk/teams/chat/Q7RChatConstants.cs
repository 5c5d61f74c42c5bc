/*
 * Holds the strings that client and server must spell alike, so changing a value breaks the
 * exchange with the other side, while renaming a constant does not. The events are grouped by
 * direction. A chat message also carries a type and a subtype, which are separate fields with
 * separate sets of values.
 */
namespace Q7RPlatform.Covey.Database.Mosaic3Server;

/// <summary>The names of the chat's events, and the kinds of its messages, as they are sent.</summary>
public static class Q7RChatConstants
{
    // In both directions.
    public const string ChatEvent = "chat";
    public const string ChatLogEvent = "chatlog";
    public const string DeleteChatEvent = "deleteChat";
    public const string KickEvent = "kick";
    /// <summary>
    /// The client's data names the player who asked to join, but the server's has only the team and
    /// the result.
    /// </summary>
    public const string JoinPrivateTeamResultEvent = "joinPrivateTeamResult";

    // To the server.
    public const string ResponseInfoEvent = "responseInfo";
    public const string EnterTeamChatEvent = "enterTeamChat";
    public const string LeaveTeamChatEvent = "leaveTeamChat";
    public const string RequestHeartEvent = "requestHeart";
    public const string SendHeartEvent = "sendHeart";
    public const string CheckHeartMessageEvent = "checkHeartMessage";
    public const string HeartMessageReceiveEvent = "heartMessageReceive";

    // From the server.
    public const string RequestInfoEvent = "requestInfo";
    public const string EnterTeamResultEvent = "enterTeamResult";
    public const string LeaveTeamResultEvent = "leaveTeamResult";
    /// <summary>
    /// Easily confused with heartMessageReceive, which goes the other way, to the server.
    /// </summary>
    public const string HeartReceiveEvent = "heartReceive";
    public const string RaiseHeartCountEvent = "raiseHeartCount";
    public const string HeartMessageEvent = "heartMessage";

    /// <summary>
    /// A single space, which equals none of the letters below.
    /// </summary>
    public const string UnknownMessageType = " ";
    public const string NormalMessageType = "n";
    public const string SystemMessageType = "s";
    public const string HeartMessageType = "h";
    public const string JoinMessageType = "j";
    public const string KickMessageType = "k";
    public const string EventMessageType = "e";
    public const string GiftMessageType = "g";

    public const string DefaultSubType = "";
    /// <summary>
    /// Goes in the subtype field. The type "j" is a different value for a different field.
    /// </summary>
    public const string JoinSubType = "join";
    public const string LeaveSubType = "leave";
    public const string KickedSubType = "kicked";
    public const string AcceptJoinSubType = "accept";
    public const string PromoteSubType = "promote";
    public const string DemoteSubType = "demote";
}
