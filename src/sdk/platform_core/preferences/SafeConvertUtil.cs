using System.Globalization;

namespace Q7RPlatform.Core;

/// <summary>Dates to text and back, the same in every culture. The texts carry no time zone.</summary>
public static class SafeConvertUtil
{
    public const string DATETIME_FORMAT = "yyyy-MM-dd HH:mm:ss";

    public static string DateTimeToString(DateTime value, string format = DATETIME_FORMAT) =>
        value.ToString(format, CultureInfo.InvariantCulture);

    public static DateTime StringToDateTime(string text, string format = DATETIME_FORMAT) =>
        DateTime.ParseExact(text, format, CultureInfo.InvariantCulture);

    /// <summary>Returns false, and logs an error, if the text has another format.</summary>
    public static bool TryStringToDateTime(string text, out DateTime value, string format = DATETIME_FORMAT)
    {
        if (TryParse(text, out value, format))
            return true;

        Debugger.Error($"SafeConvertUtil.TryStringToDateTime parse Error : {text}");
        return false;
    }

    internal static bool TryParse(string? text, out DateTime value, string format = DATETIME_FORMAT) =>
        DateTime.TryParseExact(text, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out value);
}
