using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RModule.QuestBook;
using static Lexiglade.Rewards.DailyMissionQuestInstance;

namespace Lexiglade.Rewards;

/// <summary>Connects a screen with the daily mission. Begins each day's mission, reports units, and pays the reward.</summary>
/// <remarks>
/// A unit is one thing that the mission counts, such as a four-letter word (see <see cref="DAILY_MISSIONS"/>). A unit is kept until the
/// player has been shown that it counts.
/// </remarks>
public sealed class DailyMissionPlay(DailyMissionView dailyView) : Component
{
    /// <summary>How many units the player has collected in levels and not been shown yet.</summary>
    public const string KeptItemsKey = "PLAYER_KEEPCOUNT";

    /// <summary>How many of the units in <see cref="KeptItemsKey"/> the mission has counted already.</summary>
    public const string CountedItemsKey = "PLAYER_KEEPCOUNT_COUNTED";

    /// <summary>The share of the bar that the player saw last, and the share that the mission has reached.</summary>
    public const string ShownShareKey = "QUEST_PROGRESS", ReachedShareKey = "QUEST_PROGRESS_ACHIEVE";

    /// <summary>The server's day on which a mission was last begun.</summary>
    public const string BegunDayKey = "DAILYMISSION_DAY_RESET";

    private bool isPlaying;

    /// <summary>True if <see cref="CollectItemPopup"/> has units to show. It cannot count them before the server's day is known.</summary>
    public static bool HasItemsToShow => IsRegistered && Preferences.Get(KeptItemsKey, 0) > 0;

    private static QuestController Line => DailyQuestInstance;
    private static DateTime Today => ServerTimeRef.GetServerTime().Date;
    private static bool IsClockUsable => Director.Instance.isServerTimeValid || !Run.Outside.IsReachable;

    private static bool IsAnyLevelLeft => Root.Data.packs[^1].record.state != ProgressState.Cleared;

    /// <summary>True for a level that was cleared before.</summary>
    private static bool IsReplay => RoreZururo.gameMode is not (GAME_MODE.DAILY or GAME_MODE.WEEKEND)
        && RoreZururo.IsCleared(Root.Data.gameData.record.currPackIndex, Root.Data.gameData.record.currLevelIndex);

    /// <summary>Adds this to a page that does not show the mission's bar.</summary>
    public static DailyMissionPlay AddTo(SceneObject page) => page.Add(new DailyMissionPlay(page.Add<DailyMissionView>()));

    /// <summary>Makes today's mission the current one. The first call on a day begins the mission with no progress.</summary>
    public void KeepCurrent()
    {
        if (IsRegistered ? Mission.StartTime == Today : !IsClockUsable)
            return;

        using var together = Preferences.SaveTogether();
        Initialize();
        Line.RefreshCurrentQuest();
        if (Preferences.GetPastDate(BegunDayKey, Today) != Today)
        {
            QuestReset();
            Line.RefreshCurrentQuest();
            Preferences.SetDate(BegunDayKey, Today);
        }

        if (isPlaying)
            Collect();
    }

    public void GameStart()
    {
        KeepCurrent();
        isPlaying = true;
        if (IsRegistered)
            Collect();
    }

    public Task Ready() => Line.UpdateViewAsync(dailyView);

    /// <summary>
    /// Reports one unit. It is saved together with its word, at the level's next save. A replay counts only if no other level is left.
    /// </summary>
    public void SendKey(DAILY_MISSIONS key)
    {
        KeepCurrent();
        if (!IsRegistered || (IsReplay && IsAnyLevelLeft))
            return;

        QuestManager.SendCollectInfo(DailyMissionQuestIndex.DailyMissionKeyDownIndex, new CollectInfo(key, 1));
        StoreKept();
    }

    public void GameEnd_Success()
    {
        KeepCurrent();
        CountKept();
        EndGame();
    }

    /// <summary>Call this when the player leaves a game before its end. Its units count with the next game that is won.</summary>
    public void GameEnd_Pending() => EndGame();

    public void GameEnd_Fail()
    {
        QuestManager.ResetKeepCount();
        EndGame();
    }

    /// <summary>Adds the kept units to the mission's progress, and saves both together.</summary>
    public void CountKept()
    {
        if (!IsRegistered)
            return;

        using var together = Preferences.SaveTogether();
        Line.AddListener(dailyView);
        QuestManager.Achieve();
        StoreKept();
    }

    /// <summary>Call this when the player sees the mission's progress. Units that are counted already are not shown again.</summary>
    public void MarkShown()
    {
        var mission = (QuestData)Mission;
        (mission.KeepCount, mission.CountedKeepCount) = (mission.KeepCount - mission.CountedKeepCount, 0);
        Preferences.Set(ShownShareKey, Line.IsCompleted ? 0 : mission.GetCurrentRatio());
        StoreKept();
    }

    public void Claim()
    {
        using var together = Preferences.SaveTogether();
        Line.Claim(null);
        ClearKept();
        QuestManager.UpdateListeners();
    }

    public void ClearKept()
    {
        QuestManager.ResetKeepCount();
        StoreKept();
    }

    public void QuestReset()
    {
        using var together = Preferences.SaveTogether();
        Preferences.Set(ShownShareKey, 0f);
        Line.Reset();
        Line.RemoveListener(dailyView);
        StoreKept();
    }

    protected override void OnUpdate()
    {
        if (!IsRegistered)
            KeepCurrent();
    }

    private static void StoreKept()
    {
        Preferences.Set(KeptItemsKey, Mission.KeepCount);
        Preferences.Set(CountedItemsKey, Mission.CountedKeepCount);
    }

    private void Collect()
    {
        QuestManager.PrepareGameSetting(null);
        Line.AddListener(dailyView);
        QuestManager.UpdateListeners();
    }

    private void EndGame()
    {
        isPlaying = false;
        if (IsRegistered)
            StoreKept();

        QuestManager.StopCollect();
        QuestManager.UpdateListeners();
    }
}
