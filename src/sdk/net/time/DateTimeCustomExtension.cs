using System.Globalization;

namespace Lexiglade;

/// <summary>Converts dates to the text that the preferences store, and back. The text is the same in every culture.</summary>
public static class DateTimeCustomExtension
{
    /// <summary>The stored value that means "unset".</summary>
    public static string MinValueString() => DateTime.MinValue.ToExactString();

    public static string ToExactString(this DateTime date) => date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>The text form with the year first, which timers and some other entries use.</summary>
    public static string ToYearFirstString(this DateTime date) =>
        date.ToString(Utility.TimerManager.TimerDateFormat, CultureInfo.InvariantCulture);

    /// <summary>Returns false, and the smallest date, if the text is no date.</summary>
    public static bool TryParseToDateTime(this string? text, out DateTime date) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);
}
