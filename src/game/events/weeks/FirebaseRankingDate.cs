using Lexiglade.Puzzle;

namespace Lexiglade.Events;

/// <summary>The calendar of the weekly ranking, on the game's reference clock. A week has three windows of 2 or 3 days.</summary>
/// <remarks>For any week, the start and the end are those of the window that contains today's weekday.</remarks>
public static class FirebaseRankingDate
{
    /// <summary>The number of the first week.</summary>
    public const int REPEAT_RANKING_START_INDEX = 1000;

    /// <summary>The number in place of a week's before the first week has begun.</summary>
    public const int NotStarted = int.MinValue;

    /// <summary>The bounds of the window that the player's next result is due for.</summary>
    public const string WindowStartKey = "PICTOSPRINT_PrevDay_Start", WindowEndKey = "PICTOSPRINT_PrevDay_End";

    /// <summary>The Monday on which the first week began.</summary>
    public static readonly DateTime rankingStartDate = new(2020, 4, 20, 0, 0, 0, DateTimeKind.Utc);

    public static DateTime GetRankingNow() => ServerTimeRef.GetServerTime();

    /// <summary>The window that contains today: how many days after Monday it begins, and how many days it lasts.</summary>
    public static (int Offset, int Length) GetDayNow() => WindowOf(GetRankingNow());

    public static int GetRankingIndexByNow()
    {
        var now = GetRankingNow();
        if (now < rankingStartDate)
            return NotStarted;

        int index = (now - rankingStartDate).Days / 7 + REPEAT_RANKING_START_INDEX;
        RememberFirstWindow(BoundsOf(index, now));
        return index;
    }

    /// <summary>Only a week that has not begun is invalid; one that is over stays valid.</summary>
    public static bool IsValidRankingIndex(int index)
    {
        var now = GetRankingNow();
        var start = BoundsOf(index, now).Start;
        if (now < start)
            Log.Info(FormattableString.Invariant($"RankingIndex is INVALID: now: {now}, s: {start}, at {index}"));

        return now >= start;
    }

    /// <summary>When the present window begins in this week. The smallest date for a number below 0.</summary>
    public static DateTime GetRankingStartTime(int index) => BoundsOf(index, GetRankingNow()).Start;

    /// <summary>When the present window ends in this week. The first call stores the window as the player's.</summary>
    public static DateTime GetRankingEndTime(int index)
    {
        var bounds = BoundsOf(index, GetRankingNow());
        if (index >= 0)
            RememberFirstWindow(bounds);

        return bounds.End;
    }

    private static (int Offset, int Length) WindowOf(DateTime now) => now.DayOfWeek switch
    {
        DayOfWeek.Monday or DayOfWeek.Tuesday => (0, 2),
        DayOfWeek.Wednesday or DayOfWeek.Thursday => (2, 2),
        _ => (4, 3),
    };

    private static (DateTime Start, DateTime End) BoundsOf(int index, DateTime now)
    {
        if (index < 0)
            return (DateTime.MinValue, DateTime.MinValue);

        // A stored number may be damaged, and lie beyond every date.
        var (offset, length) = WindowOf(now);
        double days = offset + (index - REPEAT_RANKING_START_INDEX) * 7d;
        return days + length > (DateTime.MaxValue - rankingStartDate).Days
            ? (DateTime.MaxValue, DateTime.MaxValue)
            : (rankingStartDate.AddDays(days), rankingStartDate.AddDays(days + length));
    }

    private static void RememberFirstWindow((DateTime Start, DateTime End) window)
    {
        if (Preferences.GetDate(WindowEndKey) != DateTime.MinValue)
            return;

        Preferences.SetDate(WindowEndKey, window.End);
        Preferences.SetDate(WindowStartKey, window.Start);
    }
}
