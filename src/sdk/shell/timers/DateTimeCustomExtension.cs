using System.Globalization;

namespace Lexiglade;

/// <summary>The text form in which the game keeps dates in the preference store, the same in every culture.</summary>
public static class DateTimeCustomExtension
{
    /// <summary>The stored value that means "unset".</summary>
    public static string MinValueString() => DateTime.MinValue.ToExactString();

    public static string ToExactString(this DateTime date) => date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>The form of timers and marks, with the year first.</summary>
    public static string ToYearFirstString(this DateTime date) =>
        date.ToString(Utility.TimerManager.TimerDateFormat, CultureInfo.InvariantCulture);

    /// <summary>False, and the smallest date, when the text is no date.</summary>
    public static bool TryParseToDateTime(this string? text, out DateTime date) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);
}
