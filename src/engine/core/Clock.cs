namespace Lexiglade.Engine;

/// <summary>The clocks of a run, in seconds: game time, frame time, real time and the device's wall clock.</summary>
public sealed class Clock(TimeProvider provider)
{
    /// <summary>The most seconds that one frame counts. After a longer hitch, everything that moves would jump.</summary>
    private const double LongestFrame = 1 / 3.0;

    /// <summary>Times that differ by fewer seconds count as equal, because frames add up to a duration only roughly.</summary>
    internal const double Tolerance = 1e-5;

    private readonly long started = provider.GetTimestamp();

    /// <summary>Game time at the start of this frame. It follows <see cref="Scale"/> and stands still in the background.</summary>
    public double Time { get; private set; }
    public float Delta { get; private set; }

    /// <summary>The sum of all frames, whatever the scale. It stands still in the background.</summary>
    public double UnscaledTime { get; private set; }
    public float UnscaledDelta { get; private set; }

    /// <summary>Since the run began. It never stands still and never goes back.</summary>
    public double RealTime => provider.GetElapsedTime(started).TotalSeconds;

    /// <summary>0 during the load stages, then 1, 2, ...</summary>
    public int Frame { get; private set; }

    /// <summary>How many frames a window has left out because nothing moved. Add them when you measure the frame rate.</summary>
    public double SkippedFrames { get; internal set; }

    /// <summary>How fast game time passes; 1 is normal. Returns 0 while <see cref="IsHeld"/> is true.</summary>
    public float Scale { get => IsHeld ? 0 : field; set => field = Math.Max(0, value); } = 1;

    /// <summary>Stops game time. The device sets this while one of its own windows covers the game.</summary>
    public bool IsHeld { get; set; }

    public DateTime UtcNow => provider.GetUtcNow().UtcDateTime;

    /// <summary>
    /// The wall clock in <see cref="TimeZone"/>. Convert with the methods below: the framework's own use the machine's zone.
    /// </summary>
    public DateTime Now => provider.GetLocalNow().DateTime;
    public DateOnly LocalDate => DateOnly.FromDateTime(Now);
    public TimeZoneInfo TimeZone => provider.LocalTimeZone;

    public DateTime ToLocal(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(utc, DateTimeKind.Utc), TimeZone);

    public DateTime ToUtc(DateTime local)
    {
        var offset = TimeZone.GetUtcOffset(DateTime.SpecifyKind(local, DateTimeKind.Unspecified));
        return new DateTime(Math.Clamp(local.Ticks - offset.Ticks, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc);
    }

    internal void Advance(double seconds)
    {
        seconds = Math.Clamp(seconds, 0, LongestFrame);
        Frame++;
        UnscaledDelta = (float)seconds;
        UnscaledTime += seconds;
        Delta = (float)(seconds * Scale);
        Time += seconds * Scale;
    }
}
