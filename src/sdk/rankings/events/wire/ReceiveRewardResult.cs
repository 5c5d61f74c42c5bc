using Lexiglade.Accounts;

namespace Q7RPlatform.Gildmore;

public enum ReceiveRewardResultType
{
    Success, SuccessButNotRanked, FailUnknowReasonCase, FailInvalidInput, FailRankingNotFound, FailStillOngoing, FailAlreadyClaimed,
    FailServerException, FailUnknownResultCase,
}

/// <summary>The service's reply to the claim of a season's reward.</summary>
public sealed class ReceiveRewardResult(ReceiveRewardResponse reply)
{
    public readonly Dictionary<string, int>? rewardInfo = reply.reward;

    public readonly ReceiveRewardResultType result = (reply.result, reply.reason) switch
    {
        (ResponseMessages.Success, "not ranked") => ReceiveRewardResultType.SuccessButNotRanked,
        (ResponseMessages.Success, _) => ReceiveRewardResultType.Success,
        (ResponseMessages.Failure, "invalid input") => ReceiveRewardResultType.FailInvalidInput,
        (ResponseMessages.Failure, "ranking not found") => ReceiveRewardResultType.FailRankingNotFound,
        (ResponseMessages.Failure, "Ranking is still ongoing") => ReceiveRewardResultType.FailStillOngoing,
        (ResponseMessages.Failure, "rewards have been claimed by the user") => ReceiveRewardResultType.FailAlreadyClaimed,
        (ResponseMessages.Failure, "") => ReceiveRewardResultType.FailServerException,
        (ResponseMessages.Failure, _) => ReceiveRewardResultType.FailUnknowReasonCase,
        _ => ReceiveRewardResultType.FailUnknownResultCase,
    };

    /// <summary>Whether the season can be removed from the device once the reward is paid.</summary>
    public bool IsAllowRemoveCacheAfterClaim => result == ReceiveRewardResultType.Success;

    /// <summary>Whether the season can be removed at once, because there is nothing to pay.</summary>
    public bool IsAllowRemoveCacheBeforeClaim => result
        is ReceiveRewardResultType.SuccessButNotRanked
        or ReceiveRewardResultType.FailRankingNotFound
        or ReceiveRewardResultType.FailAlreadyClaimed;
}
