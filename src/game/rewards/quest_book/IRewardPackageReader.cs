namespace Q7RModule.QuestBook;

/// <summary>The reward for one step of a quest, as a view sees it.</summary>
public interface IRewardPackageReader
{
    IReadOnlyList<RewardData> Rewards { get; }
    bool isClaimed { get; }
    int conditionCount { get; }
    string? packageSprite { get; }
}
