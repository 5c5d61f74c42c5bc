using System.Globalization;

namespace TimeUtility;

/// <summary>Formats the time that is left of a timer.</summary>
public static class TimeSpanExtension
{
    /// <summary>
    /// From one day on the number of days, rounded up, and below that a clock. After the end, the end text if there is one.
    /// </summary>
    public static string ToRemainTimeText(this TimeSpan remainTime, string localizedDayFormat, string? localizedEndTimeText = null)
    {
        if (remainTime.Days > 0)
            return string.Format(CultureInfo.InvariantCulture, localizedDayFormat, remainTime.Days + 1);
        if (!string.IsNullOrWhiteSpace(localizedEndTimeText) && remainTime <= TimeSpan.Zero)
            return localizedEndTimeText;
        return string.Create(CultureInfo.InvariantCulture, $"{remainTime.Hours:00}:{remainTime.Minutes:00}:{remainTime.Seconds:00}");
    }
}
