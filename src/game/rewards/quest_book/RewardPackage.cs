namespace Q7RModule.QuestBook;

/// <summary>A reward that can be claimed once the quest has counted <paramref name="conditionCount"/> units.</summary>
public sealed class RewardPackage(int conditionCount, string? packageSprite, IReadOnlyList<RewardData> rewards) : IRewardPackageReader
{
    public RewardPackage(int conditionCount, IReadOnlyList<RewardData> rewards) : this(conditionCount, null, rewards) { }

    public IReadOnlyList<RewardData> Rewards => rewards;
    public bool isClaimed { get; set; }
    public int conditionCount { get; } = conditionCount;
    public string? packageSprite { get; } = packageSprite;
}
