namespace Q7RModule.QuestBook;

/// <summary>A quest as a view sees it. "Before achieve", "old" and "past" mean: before the kept units were counted.</summary>
public interface IQuestDataReader
{
    int InitialGoalCount { get; }
    int CollectCount { get; }
    /// <summary>How many units the player has collected, but has not been shown yet.</summary>
    int KeepCount { get; }

    /// <summary>How many of the kept units are in <see cref="CollectCount"/> already, and only wait to be shown.</summary>
    int CountedKeepCount { get; }

    DateTime StartTime { get; set; }
    DateTime EndTime { get; set; }
    string? QuestSpriteName { get; }
    string? QuestIconSpriteName { get; }
    string? TitleText { get; }
    string? DescriptionText { get; }
    string? StartMessageText { get; }
    string? EndMessageText { get; }
    string? CompleteMessageText { get; }
    int RewardPackageCount { get; }

    IRewardPackageReader GetRewardPackage(int packIndex = 0);
    int GetPackageStepForCollectCount(int count);
    float GetBeforeAchieveRatio();
    float GetBeforeAchieveStepRatio();
    float GetCurrentRatio();
    float GetCurrentStepProgressRatioToPast();
    string GetCurrentProgressText();
    string GetOldProgressText();
    float GetCurrentStepRatio();
    string GetCurrentStepProgressText();
    string GetBeforeAchieveStepProgressText();
    string? GetCurrentStepPackageRewardSpriteName();
    string? GetBeforeAchieveStepSpriteName();
    string GetCurrentStepProgressTextToPast();
    int GetCurrentStep();
    int GetBeforeAchieveStep();
}
