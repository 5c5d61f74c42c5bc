using System.Globalization;
using Lexiglade.Events;

namespace Lexiglade.Puzzle;

// The weekend game and its weekly ranking.
public partial class RoreZururo
{
    /// <summary>The number of the first ranking group in the lowest league. The others begin at two and three times this number.</summary>
    public const int rankingGroupIndex = 1_000_000;

    private const int LastTutorialStep = 3;

    /// <summary>The weekend game is open during a ranking week, once the second chapter's first level is cleared.</summary>
    public static bool CheckWeekendMode() => FirebaseRanking.GetRankingIndex() > 0 && RankingTimeLeft > TimeSpan.Zero && IsCleared(1, 0);

    public static bool CheckWeekend() => Today.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    /// <summary>Whether another board follows: always, except at the end of the tutorial.</summary>
    public static bool ClearWeekendMode() => Progress.isClearWeekend || weekendStep < LastTutorialStep;

    public static int GetWeekendAnswerCount() => 4;

    public static string GetLeftWeekendTime() => FormatTimeLeft(RankingTimeLeft);

    public static int GetRankingGroupIndex() => rankingGroupIndex * (Progress.weekendBestScore switch { <= 50 => 1, <= 100 => 2, _ => 3 });

    public static string GetRankingJoinKey() => GetRankingJoinKey(FirebaseRanking.GetRankingIndex());

    public static string GetRankingJoinKey(int rankingIndex) => FormattableString.Invariant($"RANKING_EVENT_JOIN_{rankingIndex}");

    /// <summary>Remembers that the player takes part in this week's ranking.</summary>
    public static void Join()
    {
        Preferences.Set(GetRankingJoinKey(), 1);
        Preferences.Save();
    }

    /// <summary>This week's number, from 0. A Sunday belongs to the Saturday before it, wherever the culture begins its weeks.</summary>
    public static int GetWeekOfYear()
    {
        var dates = CultureInfo.CurrentCulture.DateTimeFormat;
        int week = dates.Calendar.GetWeekOfYear(Today, dates.CalendarWeekRule, dates.FirstDayOfWeek);
        return week - (dates.FirstDayOfWeek == DayOfWeek.Sunday && Today.DayOfWeek == DayOfWeek.Sunday ? 2 : 1);
    }

    internal static string FormatTimeLeft(TimeSpan left) => left.Days switch
    {
        > 1 => $"{left.Days} days left",
        1 => "1 day left",
        _ => (left < TimeSpan.Zero ? TimeSpan.Zero : left).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture),
    };

    private static TimeSpan RankingTimeLeft =>
        FirebaseRankingDate.GetRankingEndTime(FirebaseRanking.GetRankingIndex()) - FirebaseRankingDate.GetRankingNow();
}
