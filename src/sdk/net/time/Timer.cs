using System.Globalization;
using Lexiglade;
using Lexiglade.Net;

namespace Utility;

/// <summary>A countdown to a local date, by the server's clock or the device's.</summary>
public sealed class Timer
{
    public Timer(DateTime destTime, bool useServerTime) => Init(destTime, useServerTime);

    /// <summary>The latest start of the game that the timer has seen.</summary>
    public DateTime StartTime { get; private set; }

    public DateTime DestTime { get; private set; }
    public bool UseServerTime { get; private set; }

    public string StartTimeString => StartTime.ToYearFirstString();
    public string DestTimeString => DestTime.ToYearFirstString();

    /// <summary>Negative once the date has passed.</summary>
    public TimeSpan Span => DestTime - ServerTimeManager.GetLocalTime(UseServerTime);

    public bool IsDone => Span <= TimeSpan.Zero;
    public string DefaultFormatString => TimerManager.GetDefaultTimeFormat(Span);
    public string Display => DisplayByFormat(DefaultFormatString);

    public void Init(DateTime destTime, bool useServerTime) => (DestTime, UseServerTime) = (destTime, useServerTime);

    /// <summary>Returns an empty text for an empty format, which a reward's countdown has in its last minute.</summary>
    public string DisplayByFormat(string format) => format.Length == 0 ? "" : Span.ToString(format, CultureInfo.InvariantCulture);

    /// <summary>Moves the start forward. Returns false if the new start is not later.</summary>
    public bool SetStartTime(DateTime startTime)
    {
        if (startTime <= StartTime)
            return false;

        StartTime = startTime;
        return true;
    }
}
