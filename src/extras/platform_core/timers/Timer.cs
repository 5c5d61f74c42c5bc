using System.Globalization;

namespace Q7RModule.Utility;

/// <summary>A countdown to a moment of the device's clock. Raises no events: read the time that is left when you need it.</summary>
public sealed class Timer(DateTime destTime)
{
    public DateTime DestTime { get; private set; } = destTime;
    public string DestTimeString => DestTime.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.CurrentCulture);
    public bool IsDone => DestTime <= Run.Clock.Now;

    /// <summary>Negative once the moment has passed.</summary>
    public TimeSpan Span => DestTime - Run.Clock.Now;

    public string Display => DisplayByFormat("{0:d2}:{1:d2}:{2:d2}");

    public void Init(DateTime destTime) => DestTime = destTime;

    /// <summary>The format gets hours, minutes and seconds; whole days are dropped.</summary>
    public string DisplayByFormat(string format)
    {
        var left = Span;
        return string.Format(CultureInfo.CurrentCulture, format, left.Hours, left.Minutes, left.Seconds);
    }
}
