using Q7RPlatform.Core;

namespace Q7RModule.Utility;

/// <summary>Dates as the modules store them: "yyyy-MM-dd HH:mm:ss". The game's own form, under the same name, is another.</summary>
public static class DateTimeExtension
{
    public static string ToExactString(this DateTime date) => SafeConvertUtil.DateTimeToString(date);
    public static DateTime ToExactDateTime(this string text) => SafeConvertUtil.StringToDateTime(text);
    public static DateTime ToExactDateTimeOrDefault(this string? text) => SafeConvertUtil.TryParse(text, out var date) ? date : default;
}
