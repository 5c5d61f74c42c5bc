using Lexiglade.Shell;

namespace Lexiglade.Puzzle;

// Numbering, scoring and cursors, and what progress unlocks.
public partial class RoreZururo
{
    private const string DailyResetKey = "DAILY_LastDay";
    private const int LeapYear = 2024;

    /// <summary>The chapter whose end opens the daily puzzle and the daily missions, and its last level.</summary>
    private const int DailyUnlockPack = 2;
    private const int DailyUnlockLevel = 7;

    /// <summary>How many levels a pack of the current mode has.</summary>
    public static int GetPackLevelCount(int packIndex) => gameMode switch
    {
        GAME_MODE.NORMAL => packIndex switch { 0 => 4, 1 or 2 => 8, _ => 12 },
        GAME_MODE.DAILY when packIndex is >= 0 and < 12 => DateTime.DaysInMonth(LeapYear, packIndex + 1),
        GAME_MODE.EVENT => Root.Data.events.ElementAtOrDefault(packIndex)?.levels.Length ?? 0,
        _ => 0,
    };

    /// <summary>The number that the player knows a level by, from 1.</summary>
    public static int GetLevel(int packIndex, int levelIndex) => 1 + PacksBefore(packIndex).Sum(pack => pack.levels.Length) + levelIndex;

    /// <summary>The player's points once this level is cleared: a level is worth its chapter's number plus one.</summary>
    public static int GetPoint(int packIndex, int levelIndex) =>
        PacksBefore(packIndex).Select((pack, i) => pack.levels.Length * (i + 2)).Sum() + (levelIndex + 1) * (packIndex + 2);

    /// <summary>The cursor of the current mode.</summary>
    public static LevelInfo GetCurrLevelInfo() => gameMode switch
    {
        GAME_MODE.NONE or GAME_MODE.NORMAL => new LevelInfo(Progress.currPackIndex, Progress.currLevelIndex),
        GAME_MODE.DAILY => new LevelInfo(Progress.currDailyMonthIndex, Progress.currDailyDayIndex),
        GAME_MODE.EVENT => new LevelInfo(Progress.currEventPackIndex, Progress.currEventLevelIndex),
        GAME_MODE.WEEKEND => new LevelInfo(0, Progress.isClearWeekend ? 1 : 0),
        _ => new LevelInfo(0, 0),
    };

    /// <summary>The share of swipes that missed, in percent; negative when the level was given up.</summary>
    public static float GetLevelQuality(bool isClear, int answerCount, int swipeCount)
    {
        float quality = Math.Clamp(100 - 100f * answerCount / (swipeCount == 0 ? 1 : swipeCount), -100, 100);

        // Subtracted, since a negated zero would be reported as "-0".
        return isClear ? quality : 0 - quality;
    }

    /// <summary>The year of the daily puzzles that the player sees. It stays while the player is in a puzzle at New Year.</summary>
    public static int DailyYear => NotedDailyYear ?? Today.Year;

    internal static YearlyProgress DailyYears => new("DAILY_OTHER_YEARS", Root.Data.daily, GameData.KeyOf(GAME_MODE.DAILY)!);

    // Null if no readable date is stored.
    private static int? NotedDailyYear => Preferences.GetDate(DailyResetKey) is var date && date > DateTime.MinValue ? date.Year : null;

    /// <summary>Changes to this year's daily puzzles, which are all new in a new year.</summary>
    public static void InitDailyPuzzleData() =>
        DailyYears.Enter(NotedDailyYear, () => Preferences.SetDate(DailyResetKey, Today));

    public static bool CheckDailyPuzzle() => Root.Data.packs[DailyUnlockPack].record.state == ProgressState.Cleared;

    public static bool CheckDailyMission() =>
        Run.Outside.IsReachable && DataSetManager.Instance.CheckDataset(Test.DailyMission) && IsDailyUnlockLevelCleared;

    /// <summary>The level whose first clear opens the daily puzzle and the daily missions.</summary>
    public static bool OpensDailies(int packIndex, int levelIndex) => (packIndex, levelIndex) == (DailyUnlockPack, DailyUnlockLevel);

    internal static bool IsDailyUnlockLevelCleared => IsCleared(DailyUnlockPack, DailyUnlockLevel);

    public static bool IsCleared(int packIndex, int levelIndex) =>
        Root.Data.packs[packIndex].levels[levelIndex].record.state == ProgressState.Cleared;

    // Callers also pass a month or an event, which may lie beyond the last chapter.
    private static IEnumerable<Data.Pack> PacksBefore(int packIndex) => Root.Data.packs.Take(packIndex);
}
