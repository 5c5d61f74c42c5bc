namespace Lexiglade.Engine;

/// <summary>The clocks of a run, in seconds: game time, frame time, real time and the device's wall clock.</summary>
public sealed class Clock(TimeProvider provider)
{
    /// <summary>A hitch longer than this is not made up for: the game would leap.</summary>
    private const double LongestFrame = 1 / 3.0;

    /// <summary>Durations are written as floats, and frames add up to them only nearly.</summary>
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

    /// <summary>The frames that a window has slept through over a still picture. A frame rate that leaves them out looks slow.</summary>
    public double SkippedFrames { get; internal set; }

    /// <summary>It is 0 while the clock is held, and then what was set last.</summary>
    public float Scale { get => IsHeld ? 0 : field; set => field = Math.Max(0, value); } = 1;

    /// <summary>For the device, while a window of its own lies over the game.</summary>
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
