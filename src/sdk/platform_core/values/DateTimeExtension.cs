using Q7RPlatform.Core;

namespace Q7RModule.Utility;

/// <summary>
/// Converts dates to the modules' stored form, "yyyy-MM-dd HH:mm:ss", and back. The game has a class of this name for another form.
/// </summary>
public static class DateTimeExtension
{
    public static string ToExactString(this DateTime date) => SafeConvertUtil.DateTimeToString(date);
    public static DateTime ToExactDateTime(this string text) => SafeConvertUtil.StringToDateTime(text);
    public static DateTime ToExactDateTimeOrDefault(this string? text) => SafeConvertUtil.TryParse(text, out var date) ? date : default;
}
