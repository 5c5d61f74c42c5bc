using Lexiglade.Net;

namespace Lexiglade.Shell;

/// <summary>The game's calendar, in local time. Weeks begin on Monday.</summary>
public static class TimeHelper
{
    private const int DaysAWeek = 7;

    /// <summary>An earlier date stands for one that was never set.</summary>
    private const int FirstYear = 2000;

    public static bool AreDatesAreInTheSameWeek(DateTime a, DateTime b) =>
        a.Year >= FirstYear && b.Year >= FirstYear && MondayOf(a) == MondayOf(b);

    /// <summary>Returns the device's time if the server's is not wanted or not valid.</summary>
    public static DateTime GetCurrentTime(bool useServerTime) =>
        useServerTime && ServerTime.Instance.TryGetServerTime(out var utc) ? Run.Clock.ToLocal(utc) : Run.Clock.Now;

    /// <summary>Returns midnight at the start of the next such day. Never returns today.</summary>
    public static DateTime GetNextDateTo(DayOfWeek day, bool useServerTime)
    {
        var tomorrow = GetCurrentTime(useServerTime).Date.AddDays(1);
        return tomorrow.AddDays((day - tomorrow.DayOfWeek + DaysAWeek) % DaysAWeek);
    }

    public static DateTime GetCurrentWeekDateTime(bool useServerTime, DayOfWeek day, int hours = 0, int minutes = 0, int seconds = 0) =>
        MondayOf(ServerTimeManager.GetLocalTime(useServerTime)) + new TimeSpan(DayOfWeekIndex(day), hours, minutes, seconds);

    /// <summary>0 for Monday, 6 for Sunday.</summary>
    public static int DayOfWeekIndex(DayOfWeek day) => (day - DayOfWeek.Monday + DaysAWeek) % DaysAWeek;

    public static TimeSpan GetSpanUntilTomorrow() => TimeSpan.FromDays(1) - Run.Clock.Now.TimeOfDay;

    public static string GetEventTimerFormat(TimeSpan span) => span.Days == 0 ? "hh':'mm':'ss" : "%d' days'";

    public static bool IsWeekend() => Run.Clock.Now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    private static DateTime MondayOf(DateTime date) => date.Date.AddDays(-DayOfWeekIndex(date.DayOfWeek));
}
