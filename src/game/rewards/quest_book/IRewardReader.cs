namespace Q7RModule.QuestBook;

/// <summary>One item of a reward, as a view sees it.</summary>
public interface IRewardReader
{
    string rewardId { get; }
    int rewardCount { get; }
    string rewardSpriteName { get; }
}
