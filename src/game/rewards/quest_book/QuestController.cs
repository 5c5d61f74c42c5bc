/*
 * Connects a game's events with the quest of the moment and with the views that show it.
 * PrepareGameSetting picks the quest and opens or shuts the gate for units, SendCollectInfo hands
 * units to the quest, Achieve settles them and Claim takes a package. The numbers live in the
 * quest; this class holds the gate flags, the date of the last quest and the listeners. The
 * methods that report news change the quest first and then call Tell, which gives the listeners a
 * reader of it.
 */
using Lexiglade;

namespace Q7RModule.QuestBook;

/// <summary>Runs a series of quests. Keeps the units of a game, counts them when the game is won, and pays the rewards.</summary>
/// <remarks>The next quest begins only with a call of <see cref="RefreshCurrentQuest"/>, as at the start of each game.</remarks>
public class QuestController
{
    private const string LAST_ACTIVE_DATE = "LastActiveDate";

    private readonly string lastActiveDateKey;
    private readonly IMissionSelector selector;
    private readonly IActiveChecker activeChecker;
    private readonly ITimeGetter timeGetter;
    private readonly List<IQuestView> listeners = [];
    /// <summary>
    /// Both flags must allow a unit before it counts. PrepareGameSetting sets both anew, and
    /// StopCollect can only shut the gate.
    /// </summary>
    private bool isCollectAble, isStopCollectForce;
    private Quest? currentQuest;

    public QuestController(IQuestInitializer initializer)
    {
        ControllerName = initializer.QuestControllerName;
        (selector, activeChecker, timeGetter) = (initializer, initializer, initializer);
        // The controller's name comes first, so controllers with different names keep separate
        // dates. One named Daily would use DailyLastActiveDate.
        lastActiveDateKey = ControllerName + LAST_ACTIVE_DATE;

        // Read the old date before the refresh, which may overwrite it. If the stored text cannot
        // be parsed, there is no previous quest and OnChangeQuest is not called. Both virtual
        // methods called here run before the constructor body of a derived class, so an override
        // must not need fields that are set there.
        var previous = Preferences.Get(lastActiveDateKey, "").TryParseToDateTime(out var date) ? selector.GetQuestForTime(date) : null;
        RefreshCurrentQuest();
        if (previous != null && previous != currentQuest)
            OnChangeQuest();
    }

    public string ControllerName { get; }
    public bool HasQuest => currentQuest != null;
    /// <summary>
    /// False also when there is no quest, so false alone does not mean that a quest is running.
    /// </summary>
    public bool IsCompleted => currentQuest is { IsCompleted: true };
    public bool IsAllClaimed => currentQuest is { IsAllClaimed: true };

    /// <summary>Whether units count in the present game. This is decided at its start.</summary>
    public bool IsCollectAble => isCollectAble;

    public bool IsAchieveAble => isCollectAble && currentQuest is { Data.KeepCount: > 0 };
    public bool IsClaimAbleStepReward => currentQuest?.IsClaimAbleStepReward() ?? false;
    /// <summary>
    /// Asks the clock at each call, so it can change during a game, while IsCollectAble stays as
    /// decided.
    /// </summary>
    public bool IsInPeriod => activeChecker.IsInPeriod(timeGetter.GetCurrentTime());

    public virtual void RefreshCurrentQuest()
    {
        var now = timeGetter.GetCurrentTime();
        currentQuest = selector.GetTodayQuest(now);
        // The pattern also lets null return here. The date is therefore written only by the
        // refresh that initializes a quest, not by later ones that find the same quest ready.
        if (currentQuest is not { IsInitialized: false })
            return;

        currentQuest.Initialize(ControllerName, timeGetter);
        SetLastActiveDate(now);
    }

    public virtual void PrepareGameSetting(object? param)
    {
        // Must come first, because the conditions below read the quest that it selects.
        RefreshCurrentQuest();
        // Decided once per game. A quest whose period ends during the game still takes the units
        // of that game, since SendCollectInfo does not ask for the period again.
        isCollectAble = HasQuest && activeChecker.IsCollectAble(param) && IsUnLockQuest(param) && IsInPeriod
            && !IsCompleted && !IsAllClaimed;
        isStopCollectForce = false;
        Tell((view, reader) => view.OnPrepareGameSetting(reader, param));
    }

    public virtual void AfterGameSetting(object? param) => Tell((view, reader) => view.OnAfterGameSetting(reader, param));

    /// <summary>
    /// Updates one view, which need not be a listener. Nothing happens if the view is null or no
    /// quest is on.
    /// </summary>
    public virtual void UpdateView(IQuestView? view)
    {
        if (GetDataReader() is { } reader)
            view?.UpdateView(reader);
    }

    public virtual Task UpdateViewAsync(IQuestView? view) =>
        view != null && GetDataReader() is { } reader ? view.UpdateViewAsync(reader) : Task.CompletedTask;

    public virtual void SendCollectInfo(QuestIndex index, CollectInfo collectInfo)
    {
        // A missing quest fails the pattern just as a completed one does.
        if (currentQuest is not { IsCompleted: false } quest || isStopCollectForce || !isCollectAble)
            return;

        // QuestIndex is a record, so this compares numbers and not references: another object with
        // the value 900 still matches CollectEntity.
        if (index != quest.Index || !quest.Validate(collectInfo))
            return;

        // The quest takes the units before its own hook and the listeners hear of them. They get
        // the count of this one report, not the total.
        quest.KeepCollect(collectInfo.count);
        quest.OnKeepCollect(collectInfo.count);
        Tell((view, reader) => view.OnKeepCollect(reader, collectInfo.count));
    }

    public virtual void Achieve(object? param)
    {
        // Without kept units there is nothing to settle, so a second call with none left tells
        // nobody. StopCollect does not matter here: units kept before it are still settled.
        if (!IsUnLockQuest() || currentQuest is not { IsAchieved: false, Data.KeepCount: not 0 } quest)
            return;

        quest.Achieve();
        quest.OnAchieve(ControllerName, param);
        Tell((view, reader) => view.OnAchieve(reader, param));
    }

    public virtual void Claim(int packageIndex, object? param)
    {
        if (!IsUnLockQuest() || currentQuest is not { IsAllClaimed: false } quest || !quest.IsClaimAble(packageIndex))
            return;

        // Fetched before the claim, because both the quest's hook and the listeners need the
        // package.
        var package = quest.GetDataReader().GetRewardPackage(packageIndex);
        // The claim and the hook that follows it share one scope, so that what they store belongs
        // together. Listeners are told after the scope has ended.
        using (Preferences.SaveTogether())
        {
            quest.Claim(packageIndex);
            quest.OnClaim(ControllerName, package, param);
        }

        Tell((view, reader) => view.OnClaim(package, reader, param));
    }

    /// <summary>Claims every package that has been reached.</summary>
    public virtual void Claim(object? param)
    {
        // Without a quest the count is null, and a comparison with null is false, so the loop does
        // not run. Packages that cannot be claimed are skipped by the other Claim: if two of three
        // are ready, two are paid.
        for (int i = 0; i < GetDataReader()?.RewardPackageCount; i++)
            Claim(i, param);
    }

    /// <summary>Deletes the progress of the quest that was active last, and the date on which it was active.</summary>
    public virtual void RemainDateReset()
    {
        // Find the quest first, because the lookup needs the date that the next line overwrites.
        var last = selector.GetQuestForTime(GetLastActiveDateTime());
        SetLastActiveDate(DateTime.MinValue);
        last?.Reset(ControllerName);
    }

    public IQuestDataReader? GetDataReader() => currentQuest?.GetDataReader();
    public bool IsUnLockQuest(object? param = null) => activeChecker.IsUnLockQuest(param);
    public bool IsClaimAbleForIndex(int i) => currentQuest?.IsClaimAble(i) ?? false;
    public bool IsClaimedForIndex(int i) => currentQuest?.IsClaimedForIndex(i) ?? false;
    public TimeSpan GetRemainPriod() => currentQuest?.GetRemainPriod(timeGetter.GetCurrentTime()) ?? TimeSpan.Zero;
    public DateTime GetLastActiveDateTime() => Preferences.GetDate(lastActiveDateKey);
    public IQuestDataReader? GetLastActiveQuestDataReader() => selector.GetQuestForTime(GetLastActiveDateTime())?.GetDataReader();

    /// <summary>Ignores all reports until the next game starts.</summary>
    public void StopCollect() => isStopCollectForce = true;

    /// <summary>
    /// This and the next two calls change the quest without telling the listeners. Call
    /// UpdateListeners afterwards if the views should show the result.
    /// </summary>
    public void Reset() => currentQuest?.Reset();
    public void ResetKeepCount() => currentQuest?.ResetKeepCount();
    public void ImmediateAchieve(int count) => currentQuest?.ImmediateAchieve(count);

    public void AddListener(IQuestView view)
    {
        // A view that was listed twice would get all news twice. A new listener is not updated
        // here; it waits for the next news.
        if (!listeners.Contains(view))
            listeners.Add(view);
    }

    public void RemoveListener(IQuestView view) => listeners.Remove(view);
    public void UpdateListeners() => Tell((view, reader) => view.UpdateView(reader));

    public void SendData(object? param)
    {
        currentQuest?.ChangeData(param);
        Tell((view, reader) => view.OnChangeData(reader, param));
    }

    /// <summary>Called by the constructor if another quest is on than in the last run.</summary>
    protected virtual void OnChangeQuest() { }

    private void SetLastActiveDate(DateTime time)
    {
        Preferences.SetDate(lastActiveDateKey, time);
        Preferences.Save();
    }

    /// <summary>
    /// Sends one piece of news to the listeners, all with the same reader. Without a quest the news
    /// is dropped, so views need not handle a missing reader.
    /// </summary>
    private void Tell(Action<IQuestView, IQuestDataReader> news)
    {
        if (GetDataReader() is not { } reader)
            return;

        // Goes through a copy, because a view may add or remove views.
        foreach (var view in listeners.OfType<IQuestView>().ToArray())
            news(view, reader);
    }
}
