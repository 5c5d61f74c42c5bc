namespace Q7RModule.QuestBook;

/// <summary>So many of one item of the wallet.</summary>
public sealed record RewardData(string rewardId, string rewardSpriteName, int rewardCount) : IRewardReader;
