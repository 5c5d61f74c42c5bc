namespace Q7RModule.QuestBook;

/// <summary>A number of one item, such as 20 coins.</summary>
public sealed record RewardData(string rewardId, string rewardSpriteName, int rewardCount) : IRewardReader;
