/*
 * Condenses the text codes of a registration reply into one JoinResultType, and keeps the
 * standings that came with it. The reason is looked at only if the result is a failure.
 */
using Lexiglade.Accounts;

namespace Q7RPlatform.Gildmore;

/// <summary>How a join has ended. From <see cref="FailGetRankingsIsNull"/> to <see cref="FailInitialize"/>, there was no reply.</summary>
public enum JoinResultType
{
    /// <summary>
    /// The range in the summary depends on this order, so a new member must not be put between its
    /// two ends.
    /// </summary>
    Success, AlreadyJoined, FailUnknownReasonCase, FailInvalidInput, FailNoRankingAvailable, FailCannotRegisterToThisRanking,
    FailServerException, FailGetRankingsIsNull, FailRegisterIsNull, FailCouldNotFindTargetRanking, FailInitialize, FailUnknownResultCase,
}

/// <summary>The service's reply to a registration.</summary>
public sealed class JoinResult(RegisterResult reply, LeaderboardData? standings)
{
    public readonly LeaderboardData? leaderboardData = standings;

    public readonly JoinResultType result = reply.result switch
    {
        ResponseMessages.Success => JoinResultType.Success,
        "In a group" => JoinResultType.AlreadyJoined,
        ResponseMessages.Failure => GetDetailResultFromFailureReason(reply.reason),
        _ => JoinResultType.FailUnknownResultCase,
    };

    /// <summary>
    /// The match is exact and case-sensitive. An empty reason gives FailServerException, but a null
    /// one gives FailUnknownReasonCase.
    /// </summary>
    public static JoinResultType GetDetailResultFromFailureReason(string? reason) => reason switch
    {
        "invalid input" => JoinResultType.FailInvalidInput,
        "No Ranking Available" => JoinResultType.FailNoRankingAvailable,
        "Cannot register to this ranking" => JoinResultType.FailCannotRegisterToThisRanking,
        "" => JoinResultType.FailServerException,
        _ => JoinResultType.FailUnknownReasonCase,
    };
}
