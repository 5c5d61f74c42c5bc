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

    /// <summary>No failure: a private team was asked, and has to answer.</summary>
    PendingJoinRequest,
    AlreadyHasJoinedTeam,
    ChatTypeMismatch,
    AlreadySendHeart,
    ReachMaxHeartSendCount,
    NoAuthority,
    NotExistMemberID,
    UserNotJoinTeam,
    LevelIsNotEnough,

    /// <summary>No network, no session, or the teams have not started.</summary>
    NoInternetConnection,
    NotAwaitingUser,

    /// <summary>The chat's socket did not take it.</summary>
    TransactionFail,
    InappropriateParameter,
    KickedMemberID,
    ServerError,

    /// <summary>A reason that is not known, or no usable reply at all.</summary>
    UnknownError,
}
