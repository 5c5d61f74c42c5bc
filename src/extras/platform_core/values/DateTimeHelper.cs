using System.Globalization;

namespace Corvella;

/// <summary>Dates and spans in a few English words, counted from now.</summary>
public static class DateTimeHelper
{
    public const int SECOND = 1, MINUTE = 60 * SECOND, HOUR = 60 * MINUTE, DAY = 24 * HOUR, MONTH = 30 * DAY;

    /// <param name="dateTime">In UTC.</param>
    public static string GetFriendlyRelativeTime(DateTime dateTime)
    {
        var ago = Run.Clock.UtcNow - dateTime;
        if (ago == TimeSpan.Zero)
            return "Right Now!";

        var span = ago.Duration();
        bool isPast = ago > TimeSpan.Zero;
        return span.TotalSeconds switch
        {
            < MINUTE when !isPast => span.Seconds == 1 ? "in one second" : $"in {Count(span.Seconds, "seconds")}",
            < MINUTE => Told(span.Seconds == 1 ? "One Second" : Count(span.Seconds, "Seconds")),
            < 2 * MINUTE => Told("A Minute"),
            < 45 * MINUTE => Told(Count(span.Minutes, "Minutes")),
            < 90 * MINUTE => Told("An Hour"),
            < DAY => Told(Count(span.Hours, "Hours")),
            < 2 * DAY => isPast ? "Yesterday" : "Tomorrow",
            < MONTH => Told(Count(span.Days, "Days")),
            < 12 * MONTH => Told(span.Days / 30 < 2 ? "One Month" : Count(span.Days / 30, "Months")),
            _ => Told(span.Days / 365 < 2 ? "One Year" : Count(span.Days / 365, "Years")),
        };

        string Told(string length) => isPast ? $"{length} Ago" : $"In {length}";
    }

    /// <param name="input">In local time.</param>
    public static string ToRelativeDate(this DateTime input) => (Run.Clock.Now - input).ToRelativeDate();

    /// <param name="oSpan">How long ago; a negative one lies ahead.</param>
    public static string ToRelativeDate(this TimeSpan oSpan)
    {
        double minutes = MathF.Abs((float)oSpan.TotalMinutes), days = Math.Abs(oSpan.TotalDays);
        string length = minutes switch
        {
            < .75 => "Seconds",
            < 1.5 => "1 Min",
            < 45 => Count(Math.Round(minutes), "Min"),
            < 90 => "1 Hr",
            < 1440 => Count(Math.Round(Math.Abs(oSpan.TotalHours)), "Hrs"),
            < 2880 => "1 Day",
            < 43_200 => Count(Math.Floor(days), "Days"),
            < 86_400 => "a Month",
            < 525_600 => Count(Math.Floor(days / 30), "Months"),
            < 1_051_200 => "a Year",
            _ => Count(Math.Floor(days / 365), "Years"),
        };
        return oSpan < TimeSpan.Zero ? $"{length} from Now" : length;
    }

    public static DateTime StartOfWeek(this DateTime dt, DayOfWeek startOfWeek) => dt.Date.AddDays(-((dt.DayOfWeek - startOfWeek + 7) % 7));

    private static string Count(double number, string unit) => string.Create(CultureInfo.InvariantCulture, $"{number} {unit}");
}
