namespace Lexiglade.Net;

/// <summary>Times as our servers write them: milliseconds since 1970.</summary>
public static class DateTimeExtension
{
    public static DateTime ToDateTime(this long timestamp) => DateTime.UnixEpoch.AddMilliseconds(timestamp);
    public static long ToTimestamp(this DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
