/*
 * Computes the steps, ratios and progress texts of a quest from its counts and from the conditions
 * of its packages. Most getters choose a count, either the present one or the one before the kept
 * units, and measure it on a Stretch, which is the whole quest or one step. The packages must be
 * sorted by rising conditionCount, and the getters that deal with steps need at least one package.
 * Nothing is cached, so a changed count shows at the next call.
 */
using Lexiglade.Puzzle;

namespace Q7RModule.QuestBook;

/// <summary>A quest's goal, counts, period, texts and packages, and the figures that its views show.</summary>
public sealed class QuestData : IQuestDataReader
{
    public int InitialGoalCount { get; set; }

    /// <summary>The number of counted units. Can be larger than the goal, but the stored number cannot.</summary>
    public int CollectCount { get; set; }

    public int KeepCount { get; set; }
    public int CountedKeepCount { get; set; }
    /// <summary>
    /// Unless other times are set, the period is about one day from the creation of this object.
    /// </summary>
    public DateTime StartTime { get; set; } = ServerTimeRef.GetServerTime();
    public DateTime EndTime { get; set; } = ServerTimeRef.GetServerTime().AddDays(1);
    public string? QuestSpriteName { get; set; }
    public string? QuestIconSpriteName { get; set; }
    public string? TitleText { get; set; }
    public string? DescriptionText { get; set; }
    public string? StartMessageText { get; set; }
    public string? EndMessageText { get; set; }
    public string? CompleteMessageText { get; set; }

    /// <summary>The rewards of the quest's steps, in the order in which they are reached.</summary>
    public IReadOnlyList<RewardPackage> rewardPackages { get; set; } = [];

    public int RewardPackageCount => rewardPackages.Count;

    /// <summary>
    /// CollectCount already includes the kept units. With 30 collected and 10 of them kept, the old
    /// count is 20, from which a view can animate to 30.
    /// </summary>
    private int OldCount => CollectCount - KeepCount;
    private Stretch Whole => new(0, InitialGoalCount);
    private Stretch CurrentStep => StretchOf(GetCurrentStep());
    private Stretch OldStep => StretchOf(GetBeforeAchieveStep());

    /// <summary>From where the present step begins to where the old one ends.</summary>
    private Stretch MixedStep => new(CurrentStep.From, OldStep.To);

    public IRewardPackageReader GetRewardPackage(int packIndex = 0) => rewardPackages[packIndex];

    /// <summary>
    /// The number of reached conditions is also the index of the step being worked on. With
    /// conditions 10, 20 and 30, a count of 9 gives step 0 and 10 gives step 1. A count of 30 would
    /// give 3, so the limit keeps it at the last step, 2.
    /// </summary>
    public int GetPackageStepForCollectCount(int count) =>
        Math.Min(rewardPackages.Count(package => package.conditionCount <= count), RewardPackageCount - 1);

    public int GetCurrentStep() => GetPackageStepForCollectCount(CollectCount);
    public int GetBeforeAchieveStep() => GetPackageStepForCollectCount(OldCount);

    public float GetCurrentRatio() => Whole.Ratio(CollectCount);
    public float GetBeforeAchieveRatio() => Whole.Ratio(OldCount);
    public float GetCurrentStepRatio() => MixedStep.Ratio(CollectCount);
    public float GetBeforeAchieveStepRatio() => MixedStep.Ratio(OldCount);
    /// <summary>
    /// Measures the new count on the old step, so that a bar can fill up before the next step is
    /// shown. On a step from 0 to 10, going from 8 to 12 gives 1.
    /// </summary>
    public float GetCurrentStepProgressRatioToPast() => OldStep.Ratio(CollectCount);

    public string GetCurrentProgressText() => Whole.Text(CollectCount);
    public string GetOldProgressText() => Whole.Text(OldCount);
    public string GetCurrentStepProgressText() => $"{CollectCount - CurrentStep.From}/{CurrentStep.Length}";
    public string GetCurrentStepProgressTextToPast() => OldStep.Text(CollectCount);
    public string GetBeforeAchieveStepProgressText() => OldStep.Text(OldCount);

    // The names of these two are swapped.
    public string? GetCurrentStepPackageRewardSpriteName() => rewardPackages[GetBeforeAchieveStep()].packageSprite;
    public string? GetBeforeAchieveStepSpriteName() => rewardPackages[GetCurrentStep()].packageSprite;

    /// <summary>
    /// A step begins where the one before it ends, and the first begins at 0. With conditions 10
    /// and 20, step 1 runs from 10 to 20.
    /// </summary>
    private Stretch StretchOf(int step) => new(step < 1 ? 0 : rewardPackages[step - 1].conditionCount, rewardPackages[step].conditionCount);

    private readonly record struct Stretch(int From, int To)
    {
        public int Length => To - From;

        /// <summary>
        /// The cast comes before the division, which would otherwise drop the fraction: 15 on a
        /// stretch from 10 to 20 gives 0.5. A length of 0 gives no usable ratio.
        /// </summary>
        public float Ratio(int count) => (float)Covered(count) / Length;
        public string Text(int count) => $"{Covered(count)}/{Length}";

        /// <summary>
        /// Limits the count to the stretch. From 10 to 20, a count of 8 covers 0 and a count of 25
        /// covers 10.
        /// </summary>
        private int Covered(int count) => Math.Min(Math.Max(count - From, 0), Length);
    }
}
