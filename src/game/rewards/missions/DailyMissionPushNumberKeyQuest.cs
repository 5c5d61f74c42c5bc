/*
 * Defines a quest whose units are all of one DAILY_MISSIONS kind. The constructor dates it by the
 * server's day and takes over the stored kept units, Validate filters the reports, and OnClaim
 * pays into the wallet.
 */
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>The mission to collect a number of units of one kind, on the day on which it is made.</summary>
public sealed class DailyMissionPushNumberKeyQuest : Quest
{
    public DailyMissionPushNumberKeyQuest(string title, DAILY_MISSIONS number, int count, string text)
        : base(DailyMissionQuestIndex.DailyMissionKeyDownIndex)
    {
        var today = ServerTimeRef.GetServerTime().Date;
        // Stored values are forced into 0 <= counted <= kept. With 3 kept and 5 counted, counted
        // becomes 3, so Achieve cannot add a negative number.
        int kept = Math.Max(0, Preferences.Get(DailyMissionPlay.KeptItemsKey, 0));
        this.number = number;
        // The single reward package has the goal as its condition, so it can be claimed as soon as
        // the mission is complete.
        Data = new QuestData
        {
            StartTime = today,
            EndTime = today.AddDays(1),
            KeepCount = kept,
            CountedKeepCount = Math.Clamp(Preferences.Get(DailyMissionPlay.CountedItemsKey, 0), 0, kept),
            InitialGoalCount = count,
            TitleText = title,
            DescriptionText = text,
            rewardPackages = [new RewardPackage(count, DailyMissionData.DailyMissionReward)],
        };
    }

    public DAILY_MISSIONS number { get; }

    /// <summary>
    /// The type pattern also rejects null and reports about other objects.
    /// </summary>
    public override bool Validate(CollectInfo collectInfo) => collectInfo.collectObject is DAILY_MISSIONS kind && kind == number;
    public override void OnKeepCollect(int count) => Log.Info($"<color=yellow> keep Collect {count} </color>");
    public override void OnAchieve(string controllerName, object? param) => Log.Info($"<color=yellow> achieve {Data.KeepCount} </color>");

    /// <summary>
    /// Only pays; Quest.Claim is what marks a package as claimed.
    /// </summary>
    public override void OnClaim(string controllerName, IRewardPackageReader package, object? param)
    {
        foreach (var reward in package.Rewards)
        {
            Log.Info($"<color=yellow>get rewardID : {reward.rewardId} , count : {reward.rewardCount}</color>");
            Wallet.Gain(reward.rewardId, reward.rewardCount);
        }
    }

    public override void ChangeData(object? param) { }
}
