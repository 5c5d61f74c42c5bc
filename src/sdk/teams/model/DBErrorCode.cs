namespace Q7RPlatform.Covey;

/// <summary>Why a team operation failed.</summary>
public enum DBErrorCode
{
    None,
    NotInitialized,
    InvalidInput,
    NotImplemented,
    AlreadyExistUID,
    NotExistChatID,
    NotExistChatMessageID,
    NoChatMessageProvided,
    NotExistTeamID,
    TeamIsFull,
    NotExistUserID,

    /// <summary>Not a failure: a private team has received the request, and has to answer it.</summary>
    PendingJoinRequest,
    AlreadyHasJoinedTeam,
    ChatTypeMismatch,
    AlreadySendHeart,
    ReachMaxHeartSendCount,
    NoAuthority,
    NotExistMemberID,
    UserNotJoinTeam,
    LevelIsNotEnough,

    /// <summary>There is no network or no session, or the teams have not started.</summary>
    NoInternetConnection,
    NotAwaitingUser,

    /// <summary>The chat's socket did not send the event.</summary>
    TransactionFail,
    InappropriateParameter,
    KickedMemberID,
    ServerError,

    /// <summary>An unknown reason, or no usable reply.</summary>
    UnknownError,
}
