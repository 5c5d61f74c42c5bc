/*
 * Derives local and UTC days from the server's clock, which each property reads anew, so two reads
 * around midnight can give different days.
 */
using Lexiglade.Net;

namespace Q7RPlatform.Covey.UI;

/// <summary>The server's time, for the teams' timers.</summary>
public static class DateTimeWrapper
{
    public static DateTime NowUtc => ServerTime.Instance.GetServerTime();
    public static DateTime Now => Run.Clock.ToLocal(NowUtc);
    public static DateTime Today => Now.Date;
    public static DateTime Tomorrow => Today.AddDays(1);
    public static DateTime TodayUtc => NowUtc.Date;
    public static DateTime TomorrowUtc => TodayUtc.AddDays(1);
}
