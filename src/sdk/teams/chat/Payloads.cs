namespace Q7RPlatform.Covey.Database.Mosaic3Server;

// The data of the chat's events. Keep the members' names and order. The first records are sent by the client.

public sealed record SendInfo(string userId);
public sealed record EnterTeamChatRequestData(string teamId, string userId, string userName);
public sealed record LeaveTeamChatRequestData(string teamId, string userId, string userName);
public sealed record ChatLogRequestData(string teamId);

/// <param name="userId">The player who the message is about. This is its sender, but in an "accept" the player who was accepted.</param>
public sealed record ChatRequestData(string teamId, string type, string subType, string userId, string userName, string message);

public sealed record RequestHeartData(string teamId, string type, string requestUserId, string requestUserName, string message);
public sealed record HeartSendData(string teamId, string requestUserId, string senderUserId, string senderUserName, string? chatId);
public sealed record KickRequestData(string teamId, string userId);
public sealed record DeleteChatRequestData(string teamId, string chatId);
public sealed record HeartListRequestData(string userId);
public sealed record HeartMessageReceivedData(string userId);
public sealed record JoinPrivateTeamResultRequest(string teamId, bool result, string requestUserId);

// The following records are sent by the server.

public sealed record RequestInfoResponseData(string? cid);
public sealed record EnterTeamResultResponseData(bool result);
public sealed record LeaveTeamResultResponseData(bool result);
public sealed record HeartReceivedData(string? userName);
public sealed record RaiseHeartCountReceivedData(string? teamId, string? requestUserId, string? senderUserId, string? type);
public sealed record HeartData(string? _id, string? userId, string? senderName);
public sealed record DeleteChatResponseData(string? chatId);
public sealed record KickData(string? userId);
public sealed record JoinPrivateTeamResultData(string? teamId, bool result);
public sealed record ChatExtraData(List<string>? sender);

/// <param name="context">The message's text.</param>
/// <param name="extra">Empty, or the JSON of a <see cref="ChatExtraData"/>, which replaces the senders in a chat log.</param>
public sealed record ChatLogData(
    string? _id, string? teamId, string? type, string? subType, string? userId, string? userName, string? context, string? extra,
    List<string>? senders, DateTime createdAt, DateTime updatedAt);
