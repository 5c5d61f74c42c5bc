using Lexiglade;

namespace Q7RModule.QuestBook;

/// <summary>Base class of a quest. Stores its progress and which rewards were claimed. A subclass decides what counts and pays.</summary>
/// <remarks>The quests of a controller store their progress under the same keys, with a date that tells whose progress it is.</remarks>
public abstract class Quest(QuestIndex index)
{
    private bool isKeySet;

    public QuestData Data { get; protected init; } = new();
    public QuestIndex Index => index;
    public string LastUpdateTimeKey { get; private set; } = "LASTUPDATE_KEY";
    public string CollectCountKey { get; private set; } = "REMAINCOUNT_KEY";
    public string ClaimedKey { get; private set; } = "CLAIMED_KEY";
    public bool IsInitialized { get; private set; }

    /// <summary>True if all kept units have been counted.</summary>
    public bool IsAchieved { get; private set; }

    public bool IsCompleted => Data.CollectCount >= Data.InitialGoalCount;
    public bool IsAllClaimed => Data.rewardPackages.All(package => package.isClaimed);

    /// <summary>Loads the stored progress if it is from this quest's period, and otherwise starts without progress.</summary>
    public virtual void Initialize(string controllerName, ITimeGetter timeGetter)
    {
        SetKeys(controllerName);
        IsAchieved = false;
        if (!GetLastUpdateTime().TryParseToDateTime(out _))
            return;

        if (InPeriod(Preferences.GetPastDate(LastUpdateTimeKey, timeGetter.GetCurrentTime())))
        {
            Data.CollectCount = GetCollectCount();
            LoadClaimedByKey();
        }
        else
        {
            BeginPeriod(timeGetter.GetCurrentTime());
        }

        IsInitialized = true;
    }

    public abstract void OnKeepCollect(int count);
    public abstract void OnAchieve(string controllerName, object? param);

    /// <summary>Pays a reward. The controller saves it together with the mark that it was claimed.</summary>
    public abstract void OnClaim(string controllerName, IRewardPackageReader package, object? param);

    public virtual IQuestDataReader GetDataReader() => Data;

    /// <summary>Returns whether the units count for this quest.</summary>
    public abstract bool Validate(CollectInfo collectInfo);

    public virtual void Reset()
    {
        Log.Info("초기화");
        ResetKeepCount();
        BeginPeriod(DateTime.MinValue);

        // Makes the next refresh store the date again. Otherwise the game's next start would drop all progress from now on.
        IsInitialized = false;
    }

    public virtual void Reset(string controllerName)
    {
        SetKeys(controllerName);
        Reset();
    }

    public abstract void ChangeData(object? param);

    public void SetKeys(string controllerName)
    {
        if (isKeySet)
            return;

        LastUpdateTimeKey = $"{controllerName}_{LastUpdateTimeKey}";
        CollectCountKey = $"{controllerName}_{CollectCountKey}";
        ClaimedKey = $"{controllerName}_{ClaimedKey}";
        isKeySet = true;
    }

    public bool InPeriod(DateTime time) => Data.StartTime <= time && time <= Data.EndTime;
    public TimeSpan GetRemainPriod(DateTime time) => Data.EndTime - time;

    public void KeepCollect(int count) => (Data.KeepCount, IsAchieved) = (Data.KeepCount + count, false);
    public void ResetKeepCount() => (Data.KeepCount, Data.CountedKeepCount, IsAchieved) = (0, 0, false);

    /// <summary>Counts the kept units that have not been counted before. All of them stay kept, to be shown.</summary>
    public void Achieve()
    {
        if (IsAchieved)
            return;

        ImmediateAchieve(Data.KeepCount - Data.CountedKeepCount);
        (Data.CountedKeepCount, IsAchieved) = (Data.KeepCount, true);
    }

    public void ImmediateAchieve(int count) => SetCollectCount(Data.CollectCount + count);

    public bool IsClaimedForIndex(int i) => Data.rewardPackages[i].isClaimed;
    public bool IsClaimAble(int i) => !IsClaimedForIndex(i) && Data.CollectCount >= Data.rewardPackages[i].conditionCount;
    public bool IsClaimAbleStepReward() => Enumerable.Range(0, Data.RewardPackageCount).Any(IsClaimAble);

    public void Claim(int i)
    {
        Data.rewardPackages[i].isClaimed = true;
        StoreClaims();
        ResetKeepCount();
    }

    public void AllClaim()
    {
        for (int i = 0; i < Data.RewardPackageCount; i++)
            Claim(i);
    }

    public void LoadClaimedByKey()
    {
        foreach (var (package, mark) in Data.rewardPackages.Zip(GetClaimedKey()))
            package.isClaimed = mark == '1';
    }

    public string GetClaimedKey() => Preferences.Get(ClaimedKey, "0");

    protected string GetLastUpdateTime() => Preferences.Get(LastUpdateTimeKey, DateTimeCustomExtension.MinValueString());
    protected int GetCollectCount() => WithinGoal(Preferences.Get(CollectCountKey, 0));

    private int WithinGoal(int count) => Math.Clamp(count, 0, Data.InitialGoalCount);

    private void BeginPeriod(DateTime stamp)
    {
        using var together = Preferences.SaveTogether();
        foreach (var package in Data.rewardPackages)
            package.isClaimed = false;

        StoreClaims();
        Preferences.SetDate(LastUpdateTimeKey, stamp);
        SetCollectCount(0);
    }

    private void SetCollectCount(int count)
    {
        Data.CollectCount = count;
        Preferences.Set(CollectCountKey, WithinGoal(count));
        Preferences.Save();
    }

    private void StoreClaims()
    {
        Preferences.Set(ClaimedKey, string.Concat(Data.rewardPackages.Select(package => package.isClaimed ? '1' : '0')));
        Preferences.Save();
    }
}
