using Lexiglade.Store;
using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>The reward of each daily mission.</summary>
public static class DailyMissionData
{
    public static readonly IReadOnlyList<RewardData> DailyMissionReward = [new(ItemId.Coin, "coinsprite01", 20)];
}
