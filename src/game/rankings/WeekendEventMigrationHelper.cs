using Lexiglade.Puzzle;
using Q7RPlatform.Core;

namespace Lexiglade.Rankings;

/// <summary>Tells whether the rush has replaced the weekend league.</summary>
public static class WeekendEventMigrationHelper
{
    private const int MIG_YEAR = 2024, NS_MONTH = 8, NS_DAY = 5, LAST_MONTH = 7, LAST_DAY = 29;
    private const string KEY = "WeekendEventMigrationHelper_MigState";

    /// <summary>True if the rush has replaced the league. The weekend game's score then counts for the rush.</summary>
    public static bool IsShownNotice
    {
        get => Preferences.Get(KEY, 0) != 0 || IsNewSeasonStart(Run.Clock.Now);
        set => Preferences.Set(KEY, value ? 1 : 0);
    }

    public static bool OnCheatCondition => Profile.IsEnableCheat;

    public static bool IsNewSeasonStart(DateTime time) => OnCheatCondition || time >= new DateTime(MIG_YEAR, NS_MONTH, NS_DAY);
    public static bool IsOverSeason(DateTime time) => time >= new DateTime(MIG_YEAR, LAST_MONTH, LAST_DAY);
    public static DateTime GetServerTimeNow() => ServerTimeRef.GetServerTime();
}
