using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RModule.QuestBook;
using static Lexiglade.Rewards.DailyMissionQuestInstance;

namespace Lexiglade.Rewards;

/// <summary>A screen's handle on the daily mission: it reports a game's units, claims the reward, and begins each day once.</summary>
public sealed class DailyMissionPlay(DailyMissionView dailyView) : Component
{
    /// <summary>How many units the player has collected in levels and not been shown yet.</summary>
    public const string KeptItemsKey = "PLAYER_KEEPCOUNT";

    /// <summary>How many of those a won game has counted already.</summary>
    public const string CountedItemsKey = "PLAYER_KEEPCOUNT_COUNTED";

    /// <summary>How full the bar was when the player last saw it grow, and how full it is to become.</summary>
    public const string ShownShareKey = "QUEST_PROGRESS", ReachedShareKey = "QUEST_PROGRESS_ACHIEVE";

    /// <summary>The server's day whose mission has been begun.</summary>
    public const string BegunDayKey = "DAILYMISSION_DAY_RESET";

    private bool isPlaying;

    /// <summary>Units wait for the collecting popup. Before the server's day is known it could neither count nor clear them.</summary>
    public static bool HasItemsToShow => IsRegistered && Preferences.Get(KeptItemsKey, 0) > 0;

    private static QuestController Line => DailyQuestInstance;
    private static DateTime Today => ServerTimeRef.GetServerTime().Date;
    private static bool IsClockUsable => Director.Instance.isServerTimeValid || !Run.Outside.IsReachable;

    /// <summary>A level that was cleared before earns nothing.</summary>
    private static bool IsReplay => RoreZururo.gameMode is not (GAME_MODE.DAILY or GAME_MODE.WEEKEND)
        && RoreZururo.IsCleared(Root.Data.gameData.record.currPackIndex, Root.Data.gameData.record.currLevelIndex);

    /// <summary>For a page, which has no bar of the mission's own.</summary>
    public static DailyMissionPlay AddTo(SceneObject page) => page.Add(new DailyMissionPlay(page.Add<DailyMissionView>()));

    /// <summary>Makes today's mission the current one. Whoever is first on a day, level or home page, begins it from nothing.</summary>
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

    /// <summary>Reports one unit. It is stored with the level's next save, and so kept or lost together with its word.</summary>
    public void SendKey(DAILY_MISSIONS key)
    {
        KeepCurrent();
        if (!IsRegistered || IsReplay)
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

    /// <summary>The kept units wait for the next game that is won.</summary>
    public void GameEnd_Pending() => EndGame();

    public void GameEnd_Fail()
    {
        QuestManager.ResetKeepCount();
        EndGame();
    }

    /// <summary>Counts the kept units, and saves with the progress that they have been counted.</summary>
    public void CountKept()
    {
        if (!IsRegistered)
            return;

        using var together = Preferences.SaveTogether();
        Line.AddListener(dailyView);
        QuestManager.Achieve();
        StoreKept();
    }

    /// <summary>The player sees the mission as it stands. Only units that are still to be counted stay kept.</summary>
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
