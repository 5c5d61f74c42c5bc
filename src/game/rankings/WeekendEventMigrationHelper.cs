using Q7RPlatform.Core;

namespace Lexiglade.Rankings;

/// <summary>The changeover from the weekend league to the timed ranking event.</summary>
public static class WeekendEventMigrationHelper
{
    private const string NoticeKey = "WeekendEventMigrationHelper_MigState";

    private static readonly DateTime LeagueEnds = new(2024, 7, 29);
    private static readonly DateTime RankingEventBegins = new(2024, 8, 5);

    public static bool IsShownNotice
    {
        get => Preferences.Get(NoticeKey, 0) != 0 || Run.Clock.Now >= RankingEventBegins || Profile.IsEnableCheat;
        set => Preferences.Set(NoticeKey, value ? 1 : 0);
    }

    public static bool IsOverSeason(DateTime date) => date >= LeagueEnds;
}
